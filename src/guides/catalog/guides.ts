import type { Locale } from '#core/config/locale.ts'
import type { FaqItem } from '#site/content/faq-item.ts'
import { GUIDE_DESCRIPTIONS } from './descriptions.ts'
import { GUIDE_QUESTIONS } from './questions.ts'
import { type EnglishGuideSlug, GUIDE_SLUGS, type GuideSlug } from './slugs.ts'
import { GUIDE_TITLES, type GuideTitles } from './titles.ts'
import { GUIDE_UPDATED } from './updated.ts'

interface GuideText extends GuideTitles {
  slug: string
  description: string
  faq: FaqItem[]
}

export interface Guide extends GuideText {
  /** The day of the last revision, YYYY-MM-DD. It serves the English version too. */
  updated: string
  en?: GuideText
}

function guideText(slug: GuideSlug | EnglishGuideSlug): GuideText {
  return { slug, ...GUIDE_TITLES[slug], description: GUIDE_DESCRIPTIONS[slug], faq: GUIDE_QUESTIONS[slug] }
}

export const GUIDES: Guide[] = GUIDE_SLUGS.map(([slug, englishSlug]) => ({
  ...guideText(slug),
  updated: GUIDE_UPDATED[slug],
  en: englishSlug && guideText(englishSlug),
}))

export const GUIDES_WITH_ENGLISH = GUIDES.filter((guide): guide is Required<Guide> => guide.en !== undefined)

// These two are agreed with others. An article's route does without them, so that it need not load all texts.
export function findGuideBySlug(slug: string): Guide | undefined {
  return GUIDES.find((guide) => guide.slug === slug)
}

export function findGuideByEnglishSlug(slug: string): Required<Guide> | undefined {
  return GUIDES_WITH_ENGLISH.find((guide) => guide.en.slug === slug)
}

/** A guide as one page shows it: in one language. */
export type GuideVersion = Omit<Guide, 'en'>

export function guidesIn(lang: Locale): GuideVersion[] {
  return lang === 'en' ? GUIDES_WITH_ENGLISH.map(({ en, updated }) => ({ ...en, updated })) : GUIDES
}
