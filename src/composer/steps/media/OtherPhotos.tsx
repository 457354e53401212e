/*
 * Offers two buttons for getting a photo without picking a file: a sample, and an AI image whose
 * dialog belongs to the caller. Both are off while the intake is busy with a photo, and generating
 * also needs a shop.
 */
import { FlaskConical, Sparkles } from 'lucide-react'
import { useShop } from '#composer/draft/use-shop.ts'
import { useIntake } from '#composer/intake/intake.ts'
import { trySample } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: { sample: 'Örnekle dene', generate: 'Yapay Zeka ile Görsel Üret (Gemini)' },
  en: { sample: 'Try a sample', generate: 'Generate an image with AI (Gemini)' },
})

interface OtherPhotosProps {
  /**
   * Called after onChosen, so the menu is told to close before the caller opens anything.
   */
  onGenerate: () => void
  /** Told of a press on either tool, for a menu that then closes. */
  onChosen?: () => void
}

/** The ways to a photo for whoever has none to pick. */
export function OtherPhotos({ onGenerate, onChosen }: OtherPhotosProps) {
  const texts = useTexts(TEXTS)
  const shop = useShop()
  const { mediaBusy } = useIntake()

  // Builds a click handler around a tool. The tool is called without arguments, so the click event
  // does not reach trySample or onGenerate.
  const choose = (tool: () => unknown) => () => {
    onChosen?.()
    tool()
  }

  return (
    <>
      <button type="button" className="ui-tool" disabled={mediaBusy} onClick={choose(trySample)}>
        {mediaBusy ? <Spinner className="size-5" /> : <FlaskConical />}
        {texts.sample}
      </button>
      <button type="button" className="ui-tool" disabled={mediaBusy || !shop} onClick={choose(onGenerate)}>
        <Sparkles />
        {texts.generate}
      </button>
    </>
  )
}
