import { isReservedName, RESERVED_NAME_MESSAGE } from '#accounts/identity/reserved-names.ts'
import type { Refused } from '#core/operations/answers.ts'
import { foldTurkish } from '#locale/letters.ts'
import type { BioPageData } from './bio-page.ts'

export interface BioSettings {
  /** Empty before the first save. */
  slug: string
  enabled: boolean
  /** As the owner typed it. */
  whatsapp: string
}

/** What the owner's editor is told beside. Only the local service says it. */
export interface BioSettingsRead extends BioSettings {
  /** What strangers find on the page. */
  shown?: Pick<BioPageData, 'avatar' | 'phone' | 'place' | 'instagram'> & { products: number }
  /** The number of the sign-up stood on the page until an update. */
  lostPhone?: boolean
}

/** What the editor begins with. A page gets its name and goes public in one save, unless the owner unticks it. */
export const editedSettingsOf = ({ slug, enabled, whatsapp }: BioSettings): BioSettings => ({
  slug,
  enabled: enabled || !slug,
  whatsapp,
})

export type BioSaveAnswer = { ok: true } | Refused

const MIN_SLUG_LENGTH = 3
export const MAX_SLUG_LENGTH = 30
export const MAX_WHATSAPP_LENGTH = 20

export const BIO_RESERVED_SLUGS = new Set(
  'admin api pelora dovrelworks login yonetim owner destek support help app www'.split(' '),
)

export const SLUG_FAULTS = {
  short: { tr: 'Ad en az 3 karakter olmalı.', en: 'The name needs at least 3 characters.' },
  reserved: RESERVED_NAME_MESSAGE,
}

/** The name in what was typed or pasted, which may be the page's whole address. */
export function normalizeBioSlug(typed: string): string {
  const name = typed.replace(/[?#].*/s, '').replace(/^.*[/@](?=.)/s, '')
  return foldTurkish(name.toLocaleLowerCase('tr'))
    .replace(/[^a-z\d._]/g, '')
    .replace(/^[._]+|(?<![._])[._]+$/g, '')
    .slice(0, MAX_SLUG_LENGTH)
}

export function checkBioSlug(slug: string): keyof typeof SLUG_FAULTS | undefined {
  if (slug.length < MIN_SLUG_LENGTH) return 'short'
  return BIO_RESERVED_SLUGS.has(slug) || isReservedName(slug) ? 'reserved' : undefined
}
