/*
 * Lays out one guide from the content that its loader has gathered: title and date, introduction,
 * sections with ads between them, questions, a call to act and links to other guides. The fixed
 * words follow `lang`, while the rest comes ready in the props. Nothing is fetched or parsed here.
 */
import { AdSlot } from '#ads/AdSlot.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { wholeWords } from '#core/ui/whole-words.tsx'
import { formatDay } from '#locale/dates.ts'
import { ClosingCall } from './ClosingCall.tsx'
import { GuideBlockView } from './GuideBlockView.tsx'
import type { GuideContent } from './load-guide.ts'
import { MoreGuides } from './MoreGuides.tsx'
import './guide.css'

const GUIDE_ARTICLE_TEXTS = defineTexts({
  tr: {
    updated: 'Güncelleme',
    faq: 'Sık sorulan sorular',
    cta: "Hemen Pelora'da uygula",
    more: 'Diğer rehberler',
  },
  en: { updated: 'Updated', faq: 'Frequently asked questions', cta: 'Try it in Pelora', more: 'More guides' },
})

/** The number of a section, and the order of the ad that stands before it. */
const AD_ORDERS: Partial<Record<number, 1 | 2 | 3>> = { 3: 1, 6: 2, 9: 3 }

/**
 * Intro texts, headings and questions serve as React keys, so each must be unique among its
 * siblings. An intro text is a bare string and is wrapped as `{ p: text }`, so that its links are
 * drawn like those in the sections.
 */
export function GuideArticle({ lang, title, updated, body, faq, action, related, alternate }: GuideContent) {
  const texts = GUIDE_ARTICLE_TEXTS[lang]
  return (
    <article className="guide">
      <header className="guide-text">
        <h1 className="hyphens-auto">{wholeWords(title)}</h1>
        <p className="text-small text-soft">
          Dovrel Works · {texts.updated}: <time dateTime={updated}>{formatDay(updated, lang, 'year')}</time>
          {alternate && (
            <>
              {' · '}
              <a
                href={alternate.href}
                hrefLang={alternate.hrefLang}
                lang={alternate.hrefLang}
                className="ui-link inline-block text-ink"
              >
                {alternate.label}
              </a>
            </>
          )}
        </p>
        {body.intro.map((text) => (
          <GuideBlockView key={text} block={{ p: text }} />
        ))}
      </header>
      {body.sections.map(({ heading, blocks }, index) => {
        // Sections count from 1 in the table and from 0 here: index 2 looks up 3 and gets ad 1. A
        // guide of seven sections shows ads 1 and 2, one of two sections shows none.
        const adOrder = AD_ORDERS[index + 1]
        return (
          <section key={heading} className="guide-text">
            {adOrder && <AdSlot placement="guide" order={adOrder} />}
            <h2>{heading}</h2>
            {blocks.map((block, place) => (
              <GuideBlockView key={place} block={block} />
            ))}
          </section>
        )
      })}
      <section>
        <h2 className="border-b-2 border-ink pb-3">{texts.faq}</h2>
        {faq.map(({ q, a }) => (
          <div key={q} className="border-b py-4">
            <h3 className="font-bold">{q}</h3>
            <p className="mt-1">{a}</p>
          </div>
        ))}
      </section>
      {action && <ClosingCall title={texts.cta} action={action} />}
      <MoreGuides lang={lang} title={texts.more} links={related} />
    </article>
  )
}
