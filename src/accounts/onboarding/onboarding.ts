/*
 * Holds the choices of the onboarding questions as bilingual tables, together with the shape of
 * the answers and the limits on typed text. A table's keys are what an answer carries and what the
 * server's schema accepts, while its texts are there to be read. Two helpers work on the edges:
 * one tidies the typed answers before they are sent, the other turns a stored sector back into a
 * category key.
 */
import type { Bilingual } from '#core/config/locale.ts'

export interface Option extends Bilingual {
  note?: Bilingual
}

/** Each is a sector of the shop. */
export const ONBOARDING_CATEGORIES = {
  butik: { tr: 'Butik & Moda', en: 'Boutique & fashion', sector: 'fashion' },
  firin_kafe: { tr: 'Fırın & Kafe & Restoran', en: 'Bakery, café & restaurant', sector: 'food' },
  eticaret: { tr: 'E-ticaret & Ürün', en: 'Online shop & products', sector: 'retail' },
  hizmet: { tr: 'Hizmet & Atölye', en: 'Services & workshop', sector: 'service' },
} satisfies Record<string, Option & { sector: string }>

/**
 * `satisfies` checks every entry against Option yet keeps the literal keys, from which
 * OnboardingProfile takes its unions. An annotation with Record would widen them to string.
 */
export const ONBOARDING_TONES = {
  esnaf: {
    tr: 'Esnaf Dili',
    en: 'Shopkeeper',
    note: {
      tr: 'Samimi, sıcak, mahalle esnafı doğallığında',
      en: 'Warm and natural, like the shop round the corner',
    },
  },
  samimi: {
    tr: 'Samimi & Modern',
    en: 'Friendly & modern',
    note: { tr: 'Genç, dinamik ve enerjik anlatım', en: 'Young, lively and full of energy' },
  },
  kurumsal: {
    tr: 'Kurumsal & Şık',
    en: 'Professional & elegant',
    note: { tr: 'Prestijli, profesyonel ve sade', en: 'Refined, professional and plain' },
  },
} satisfies Record<string, Option>

/**
 * Shared by the store types that ask for nothing during onboarding; xml has its own note, because
 * it comes with an address.
 */
const CONNECTED_LATER = {
  tr: 'Mağazanı sonra Otomasyon sayfasından bağlarsın',
  en: 'You connect the store later, on the Automation page',
}

export const ONBOARDING_STORE_TYPES = {
  none: {
    tr: 'Mağazam Yok / Manuel Ekleyeceğim',
    en: 'No online store, I’ll add products myself',
    note: { tr: 'Fotoğraf yükleyerek devam et', en: 'Go on by uploading photos' },
  },
  shopify: { tr: 'Shopify Mağazası', en: 'Shopify store', note: CONNECTED_LATER },
  ikas: { tr: 'ikas E-Ticaret', en: 'ikas store', note: CONNECTED_LATER },
  xml: {
    tr: 'XML Ürün Beslemesi (Ticimax / IdeaSoft)',
    en: 'XML product feed (Ticimax / IdeaSoft)',
    note: {
      tr: 'Ürünlerini sonra Otomasyon sayfasında bu adresten alırsın',
      en: 'You import the products from this address later, on the Automation page',
    },
  },
} satisfies Record<string, Option>

/** A question that was passed over has no answer, and changes nothing that is stored. */
export interface OnboardingProfile {
  category?: keyof typeof ONBOARDING_CATEGORIES
  tone?: keyof typeof ONBOARDING_TONES
  businessName: string
  city: string
  storeType?: keyof typeof ONBOARDING_STORE_TYPES
  xmlFeedUrl: string
}

/** Sent in place of a name that was left empty. */
export const UNNAMED_BUSINESS = 'İşletmem'

export const MAX_CITY_LENGTH = 200
export const MAX_FEED_URL_LENGTH = 2000

/**
 * Replaces a name of blanks, so '  ' becomes 'İşletmem', and cuts the blanks around the feed
 * address. The server refuses a name that is empty after trimming, so answers have to pass through
 * here first. The other answers go on as they were typed, and the argument itself is not changed.
 */
export function profileOf(typed: OnboardingProfile): OnboardingProfile {
  return {
    ...typed,
    businessName: typed.businessName.trim() || UNNAMED_BUSINESS,
    xmlFeedUrl: typed.xmlFeedUrl.trim(),
  }
}

/**
 * Object.keys is typed as string[], so the cast gives the literal keys back. It holds as long as
 * the table has no keys beyond its type. The order is that in which the table is written.
 */
export const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[]

/**
 * Goes from a stored sector to its category: 'food' gives 'firin_kafe'. An unknown or undefined
 * sector gives undefined, which leaves the question unanswered. If two categories shared a sector,
 * the first in the table would win.
 */
export const categoryOfSector = (sector: string | undefined) =>
  keysOf(ONBOARDING_CATEGORIES).find((key) => ONBOARDING_CATEGORIES[key].sector === sector)
