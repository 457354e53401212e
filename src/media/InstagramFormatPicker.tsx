/*
 * Offers the Instagram formats as a radio group of thumbnails, with a suggestion that holds until
 * one is chosen. The owner keeps the value: a press only calls onChange, and the checked format is
 * worked out from value and autoPick at each render. While the value is auto, the suggested format
 * carries a suffix; after a choice, a button to return to auto takes the place of the note.
 */
import { Sparkles } from 'lucide-react'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { moveInRadioGroup } from '#core/ui/form/radio-keys.ts'
import { useLocale } from '#locale/use-locale.ts'
import {
  INSTAGRAM_FORMAT_KEYS,
  INSTAGRAM_FORMATS,
  type FocusBox,
  type InstagramFormatKey,
} from './formats.ts'
import { FormatThumbnail } from './FormatThumbnail.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Instagram biçimi',
    picked: 'Fotoğrafına göre seçildi',
    pickForMe: 'Otomatik seç',
    auto: ' · oto',
    storyNote: "Instagram'da Hikaye olarak paylaşılır. Diğer platformlara 4:5 sürümü gider.",
  },
  en: {
    title: 'Instagram format',
    picked: 'Picked from your photo',
    pickForMe: 'Pick for me',
    auto: ' · auto',
    storyNote: 'Shared as an Instagram Story. Other platforms get a 4:5 version.',
  },
})

/** `auto` follows the suggestion that was made from the photo. */
export type FormatChoice = InstagramFormatKey | 'auto'

interface InstagramFormatPickerProps {
  value: FormatChoice
  autoPick: InstagramFormatKey
  /**
   * Without one, each thumbnail is an empty box in the shape of its format.
   */
  photo?: string | null
  focus?: FocusBox | null
  /**
   * Gets a format's key from its radio, even from the one already checked, and auto from the
   * button.
   */
  onChange: (value: FormatChoice) => void
  /** For a page whose language is not the reader's choice. */
  lang?: Locale
}

export function InstagramFormatPicker({
  value,
  autoPick,
  photo,
  focus,
  onChange,
  lang,
}: InstagramFormatPickerProps) {
  const { locale } = useLocale()
  // Selects the texts as well as the format names, so a given lang changes the whole picker.
  const language = lang ?? locale
  const texts = TEXTS[language]
  // Kept apart from shown: landscape as a choice and landscape as the suggestion check the same
  // radio, but only the first offers the way back.
  const automatic = value === 'auto'
  // The one radio that is checked and that Tab reaches; the others have tabIndex -1 and rely on
  // moveInRadioGroup. The story note follows it too, so it also appears for a story that was only
  // suggested.
  const shown = automatic ? autoPick : value

  return (
    <div data-testid="ig-format" className="@container grid gap-1">
      <div className="flex min-h-9 flex-wrap items-center justify-between gap-x-4">
        <span className="text-small font-semibold">{texts.title}</span>
        {automatic ? (
          <span className="flex items-center gap-1.5 text-smallest text-soft">
            <Sparkles className="size-3.5" />
            {texts.picked}
          </span>
        ) : (
          <Button variant="ghost" size="sm" onClick={() => onChange('auto')}>
            {texts.pickForMe}
          </Button>
        )}
      </div>
      <div role="radiogroup" aria-label={texts.title} className="flex @max-[17rem]:flex-wrap">
        {INSTAGRAM_FORMAT_KEYS.map((key) => (
          <button
            key={key}
            type="button"
            role="radio"
            aria-checked={key === shown}
            tabIndex={key === shown ? 0 : -1}
            data-testid={`ig-format-${key}`}
            className="ui-choice flex flex-auto flex-col items-center px-1.5 py-2 text-smallest hover:bg-hover"
            onClick={() => onChange(key)}
            onKeyDown={moveInRadioGroup}
          >
            <FormatThumbnail format={INSTAGRAM_FORMATS[key]} photo={photo} focus={focus} />
            <span className="mt-1 font-semibold">{INSTAGRAM_FORMATS[key][language]}</span>
            <span className="text-soft tabular-nums">
              {INSTAGRAM_FORMATS[key].ratio}
              {automatic && key === autoPick && texts.auto}
            </span>
          </button>
        ))}
      </div>
      {shown === 'story' && <p className="mt-1 text-smallest text-soft">{texts.storyNote}</p>}
    </div>
  )
}
