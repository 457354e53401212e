import { langOf } from '#locale/letters.ts'

export interface BioCard {
  id: string
  name: string
  /** The address of a picture, or empty. */
  photo: string
  price: number | null
  /** In percent. */
  discount?: number
  /** What is paid with the discount. Only the local service says this. */
  sum?: number | null
  /** Its page in the shop's online store. Only the local service says this. */
  storeUrl?: string
}

/** All that a stranger learns of a shop. What the shop has not filled in is empty. */
export interface BioPageData {
  slug: string
  name: string
  bio: string
  avatar: string
  place: string
  /** False where `place` is no more than a town, to which nobody needs the way. Only the local service says this. */
  hasAddress?: boolean
  /** As the owner typed it. */
  whatsapp: string
  phone: string
  /** The user name, without its "@". */
  instagram: string
  cards: BioCard[]
}

/**
 * The `lang` of the shop's words. A name such as "Kot yama" does not tell it alone; all of them together do. A shop that
 * writes English may still have a Turkish name among many.
 */
export function shopLang({ name, bio, cards }: BioPageData): (text: string) => 'tr' | undefined {
  const words = [name, bio, ...cards.map((card) => card.name)].filter(Boolean)
  const isTurkish = words.filter(langOf).length > words.length / 5
  return (text) => (isTurkish ? 'tr' : langOf(text))
}

export const BIO_TAP_KINDS = ['whatsapp', 'phone', 'instagram', 'maps', 'card'] as const
export type BioTapKind = (typeof BIO_TAP_KINDS)[number]

/** In the address of the page it names the card that comes first. */
export const BIO_PRODUCT_PARAM = 'urun'

export const BIO_CLICK_PATH = '/api/bio-click'
export const MAX_TAP_SOURCE_LENGTH = 20

export interface BioClickBeacon {
  slug: string
  kind: BioTapKind
  /** The id of the card that was tapped; empty for the other kinds. */
  target: string
  /** The start of the address's `utm_source`, as it stands there. */
  src: string
}
