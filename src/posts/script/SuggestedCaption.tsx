/*
 * Shows a caption under a title, with a button that copies it. The copied text and the shown one
 * come from the same `text`, the first through `handOverText`, the second through `CaptionText`.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { CopyButton } from '#core/ui/CopyButton.tsx'
import { handOverText, type TaggedCaption } from '#platforms/caption/hand-over.ts'
import { CaptionText } from './CaptionText.tsx'

const TEXTS = defineTexts({
  tr: { copy: 'Metni Kopyala', copied: 'Kopyalandı!' },
  en: { copy: 'Copy text', copied: 'Copied!' },
})

export function SuggestedCaption({
  title,
  text,
  locale,
}: {
  title: string
  text: TaggedCaption
  locale: Locale
}) {
  // The caller's `locale` decides the button's words, not the page's language.
  const texts = TEXTS[locale]

  return (
    <section className="grid grid-cols-1 gap-2 border-t pt-3">
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <h3 className="font-bold">{title}</h3>
        <CopyButton text={handOverText(text)} label={texts.copy} told={texts.copied} locale={locale} />
      </div>
      <CaptionText {...text} />
    </section>
  )
}
