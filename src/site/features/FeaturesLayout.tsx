/*
 * Frames a features page and supplies its building blocks. `FeaturesLayout` places the caller's
 * sections between the intro and the invitation, with an optional question section after them.
 * `Feature` draws one titled section, and `ShopDeskFeatureList` turns content entries into such
 * sections.
 */
import type { ReactNode } from 'react'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { type BreadcrumbItem, Breadcrumbs } from '#site/chrome/Breadcrumbs.tsx'
import type { FaqItem, FeatureQuestion } from '#site/content/faq-item.ts'
import { Cutout } from '#site/home/Cutout.tsx'
import { StartButton } from '#site/home/sections/StartButton.tsx'

/**
 * Holds just the labels that the layout itself writes; the page's own texts arrive as props.
 */
const TEXTS = defineTexts({
  tr: { features: 'Özellikler', faq: 'Sık sorulan sorular', start: 'Başlamak için', cta: 'Ücretsiz başla' },
  en: {
    features: 'Features',
    faq: 'Frequently asked questions',
    start: 'Getting started',
    cta: 'Start free',
  },
})

interface FeaturesLayoutProps {
  lang: Locale
  home: BreadcrumbItem
  title: string
  intro: string
  /**
   * When this is left out, no question section is drawn. Questions serve as React keys, so they
   * must differ.
   */
  faq?: FaqItem[]
  /** The closing sentence, which invites the reader to start. */
  invitation: ReactNode
  /**
   * Best given as `Feature` sections without a wrapper, so that they stay siblings and the border
   * rule in `Feature` works across them.
   */
  children: ReactNode
}

/** What the features pages of both sites share. Each brings its own texts, so a visitor loads one language. */
export function FeaturesLayout({ lang, home, title, intro, faq, invitation, children }: FeaturesLayoutProps) {
  // `lang` also goes on the outer element, so browsers and screen readers treat the texts as that
  // language.
  const texts = TEXTS[lang]
  return (
    <div lang={lang} className="@container page pt-3 pb-16 sm:pt-8">
      <Breadcrumbs lang={lang} items={[home, { label: texts.features }]} />
      <h1 className="max-w-3xl text-decision sm:text-title">{title}</h1>
      <p className="mt-3 mb-10 max-w-prose text-lead text-soft sm:mb-12">{intro}</p>
      {children}
      {faq && (
        <Feature title={texts.faq}>
          {faq.map(({ q, a }) => (
            <div key={q}>
              <h3 className="font-bold">{q}</h3>
              <p className="mt-1">{a}</p>
            </div>
          ))}
        </Feature>
      )}
      <section className="field mt-6 flex items-end gap-8 sm:counter-wide">
        <div className="min-w-0 flex-1 py-8">
          <h2 className="text-decision">{texts.start}</h2>
          <p className="mt-2 mb-5 max-w-prose">{invitation}</p>
          <StartButton lang={lang} label={texts.cta} />
        </div>
        <Cutout name="tulips" className="w-36 max-sm:hidden" />
      </section>
    </div>
  )
}

/**
 * Draws a title beside its content on wide containers and above it on narrow ones. The first
 * section among its siblings gets the thick ink line and later ones a thin line, so wrapping each
 * `Feature` in its own element would give them all the thick line. A bare `ul` in the content gets
 * its bullets from here.
 */
export function Feature({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="grid grid-cols-1 gap-y-3 border-t py-8 first-of-type:border-t-2 first-of-type:border-ink @4xl:grid-cols-3">
      <h2 className="text-section @4xl:pr-8">{title}</h2>
      <div className="max-w-prose space-y-4 @4xl:col-span-2 [&_ul]:list-disc [&_ul]:pl-5">{children}</div>
    </section>
  )
}

/**
 * Drops entries marked `soon` and makes one section of each remaining one, with a `p` for each
 * paragraph. It returns an array without a wrapper, which keeps the sections siblings in the
 * layout. Question and paragraph texts are keys, so repeated texts would clash.
 */
export function ShopDeskFeatureList({ features }: { features: FeatureQuestion[] }) {
  return features
    .filter(({ soon }) => !soon)
    .map(({ q, paragraphs }) => (
      <Feature key={q} title={q}>
        {paragraphs.map((paragraph) => (
          <p key={paragraph}>{paragraph}</p>
        ))}
      </Feature>
    ))
}
