// The routes call this in their loaders. What the server has loaded travels with its HTML, so on a first visit
// the browser fetches neither this file nor a text.
import { notFound } from '@tanstack/react-router'
import { MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { type EnglishGuideSlug, GUIDE_SLUGS, guidePath, type GuideSlug } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'
import { GUIDE_UPDATED } from '#guides/catalog/updated.ts'
import type { FaqItem } from '#site/content/faq-item.ts'
import {
  DEFAULT_GUIDE_ACTION_EN,
  GUIDE_ACTIONS_EN,
  GUIDE_ACTIONS_TR,
  type GuideCallToAction,
} from './guide-actions.ts'
import type { GuideBody } from './guide-body.ts'
import { loadGuideText } from './guide-texts.ts'

/**
 * One line in the list of further guides, whether it leads to a guide here or to another site.
 */
export interface GuideRelatedLink {
  /**
   * A path for guides of this site, a full address for the outside ones. It is also the React key
   * in `MoreGuides`, so no two links of a list may share it.
   */
  href: string
  title: string
}

export interface GuideAlternateLink {
  href: string
  label: string
  /**
   * Also set as the link's `lang`, so `label` has to be written in this language.
   */
  hrefLang: Locale
}

/** All that one article shows. */
export interface GuideContent {
  lang: Locale
  title: string
  /**
   * Goes unchanged into `dateTime`, so it must be in a form that HTML accepts there.
   */
  updated: string
  body: GuideBody
  faq: FaqItem[]
  action?: GuideCallToAction
  related: GuideRelatedLink[]
  alternate?: GuideAlternateLink
}

const SELLING_ON_INSTAGRAM = {
  href: `${MAKER_SITE_ORIGIN}/rehber/instagramda-urun-satisi`,
  title: "Instagram'da ürün satışı (Dovrel Works rehberi)",
}

/**
 * An outside link stands before the other guides; only the Turkish loader looks here.
 */
const GUIDE_OUTSIDE_LINKS: Partial<Record<GuideSlug, GuideRelatedLink>> = {
  'telefonla-urun-fotografi-cekme': SELLING_ON_INSTAGRAM,
  'urun-fotografi-aciklamasi-yazma': SELLING_ON_INSTAGRAM,
  'sosyal-medya-icerik-takvimi': {
    href: `${MAKER_SITE_ORIGIN}/rehber/kucuk-isletmeler-icin-sosyal-medya`,
    title: 'Küçük işletmeler için sosyal medya (Dovrel Works rehberi)',
  },
}

function otherGuides(slug: GuideSlug | EnglishGuideSlug, lang: Locale): GuideRelatedLink[] {
  // A pair without an English slug yields an empty array, which `flatMap` drops; a slug is a
  // string and stays whole.
  return GUIDE_SLUGS.flatMap(([tr, en]) => (lang === 'en' ? (en ?? []) : tr))
    .filter((other) => other !== slug)
    .map((other) => ({ href: guidePath(other, lang), title: GUIDE_TITLES[other].title }))
}

export async function loadTurkishGuide(slug: string): Promise<GuideContent> {
  // With no match the empty array leaves both names undefined, and the check below answers
  // not-found. A guide whose text file is absent fails differently: `loadGuideText` throws a plain
  // error.
  const [tr, en] = GUIDE_SLUGS.find((slugs) => slugs[0] === slug) ?? []
  if (!tr) throw notFound()
  const outside = GUIDE_OUTSIDE_LINKS[tr]
  return {
    lang: 'tr',
    title: GUIDE_TITLES[tr].title,
    updated: GUIDE_UPDATED[tr],
    ...(await loadGuideText(tr, 'tr')),
    action: GUIDE_ACTIONS_TR[tr],
    related: [...(outside ? [outside] : []), ...otherGuides(tr, 'tr')],
    alternate: en && { href: guidePath(en, 'en'), label: 'Read in English', hrefLang: 'en' },
  }
}

export async function loadEnglishGuide(slug: string): Promise<GuideContent> {
  // The search goes by the second slug, but the first is needed too: the date is stored under it,
  // so both languages show the same one.
  const [tr, en] = GUIDE_SLUGS.find((slugs) => slugs[1] === slug) ?? []
  if (!tr || !en) throw notFound()
  return {
    lang: 'en',
    title: GUIDE_TITLES[en].title,
    updated: GUIDE_UPDATED[tr],
    ...(await loadGuideText(en, 'en')),
    action: GUIDE_ACTIONS_EN[en] ?? DEFAULT_GUIDE_ACTION_EN,
    related: otherGuides(en, 'en'),
    alternate: { href: guidePath(tr, 'tr'), label: 'Türkçe oku', hrefLang: 'tr' },
  }
}
