/*
 * Sets the sample, clear and generate tools side by side. The sample goes straight to the intake,
 * whose busy flag comes back to disable both photo buttons. The generate button only sets a local
 * flag, which mounts the dialog, and the dialog's onClose clears it.
 */
import { FlaskConical, Sparkles } from 'lucide-react'
import { useState } from 'react'
import { useShop } from '#composer/draft/use-shop.ts'
import { useIntake } from '#composer/intake/intake.ts'
import { trySample } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Spinner } from '#core/ui/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ClearForm } from './ClearForm.tsx'

/**
 * Imported on demand, so the dialog's code is not part of what the tools themselves need.
 */
const ImageDialog = lazyPart(async () => (await import('./ImageDialog.tsx')).ImageDialog)

const TEXTS = defineTexts({
  tr: { sample: 'Örnekle dene', generate: 'Yapay Zeka ile Görsel Üret (Gemini)' },
  en: { sample: 'Try a sample', generate: 'Generate an image with AI (Gemini)' },
})

export function PhotoTools() {
  const texts = useTexts(TEXTS)
  // Generating waits for a shop, while the sample works without one.
  const shop = useShop()
  const { mediaBusy } = useIntake()
  const [dialogOpen, setDialogOpen] = useState(false)

  return (
    <>
      <button type="button" className="ui-tool" disabled={mediaBusy} onClick={trySample}>
        {mediaBusy ? <Spinner className="size-5" /> : <FlaskConical />}
        {texts.sample}
      </button>
      <ClearForm />
      <button
        type="button"
        className="ui-tool"
        disabled={mediaBusy || !shop}
        onClick={() => setDialogOpen(true)}
      >
        <Sparkles />
        {texts.generate}
      </button>
      {dialogOpen && <ImageDialog onClose={() => setDialogOpen(false)} fallback={null} />}
    </>
  )
}
