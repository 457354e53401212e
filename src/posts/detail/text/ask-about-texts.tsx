/*
 * Builds the dialog in which a person reads an AI-written caption with its hashtags and accepts or
 * declines it. The caption is split into platform sections where it has them, and the promise from
 * `ask` carries the answer back to the caller.
 */
import { defineTexts } from '#core/config/locale.ts'
import { ask } from '#core/ui/overlay/ask.tsx'
import { langOf } from '#locale/letters.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { listSections, unescapeLabels } from '#platforms/caption/sections.ts'
import { platformDisplayName } from '#platforms/names.ts'
import type { Rewritten } from '#posts/rewrite-options.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Yeni metin kullanılsın mı?',
    description: 'Yapay zekâ yazdı. Fiyatı, adları ve yerleri kontrol et.',
    confirmLabel: 'Bunu kullan',
    cancelLabel: 'Eskisi kalsın',
  },
  en: {
    title: 'Use the new text?',
    description: 'AI wrote it. Check the price, the names and the places.',
    confirmLabel: 'Use this one',
    cancelLabel: 'Keep the old one',
  },
})

/** Shows what was written, and answers whether the person wants it. */
export function askAboutTexts({ caption, hashtags }: Rewritten): Promise<boolean> {
  // A caption without platform sections gives an empty list, and is then shown whole as one
  // paragraph.
  const sections = listSections(caption)
  // `pageLocale()` is read directly because this runs outside a component, where a hook could not
  // be called. The body takes its `lang` from the caption, which may differ from the page's, and
  // `translate="no"` keeps browser translation from altering the words to be checked.
  return ask({
    ...TEXTS[pageLocale()],
    children: (
      <div translate="no" lang={langOf(caption)} className="grid gap-4 wrap-anywhere whitespace-pre-line">
        {sections.length === 0 && <p>{unescapeLabels(caption)}</p>}
        {sections.map(([platform, text]) => (
          <section key={platform}>
            <h3 className="text-smallest text-soft">{platformDisplayName(platform)}</h3>
            <p>{text}</p>
          </section>
        ))}
        {hashtags && <p className="text-small text-soft">{hashtags}</p>}
      </div>
    ),
  })
}
