import { isRecord } from '#core/config/is-record.ts'
import type { Locale } from '#core/config/locale.ts'

export interface LegalTable {
  caption: string
  columns: string[]
  /** The first cell names the row. */
  rows: string[][]
}

export interface LegalDocumentSection {
  heading: string
  paragraphs?: string[]
  list?: string[]
  table?: LegalTable
  /** The section ends with the seller's details, shown on request. */
  seller?: boolean
}

/** One document in one language, as the legal site serves it. All of it is plain text. */
export interface LegalDocument {
  title: string
  /** `YYYY-MM-DD` */
  effective: string
  version: string | number
  sections: LegalDocumentSection[]
  sellerEndpoint?: string
}

export interface SellerDetails {
  name: string
  tradeName: string
  taxOffice: string
  /** The tax number. */
  vkn: string
  address: string
  email: string
}

/** `seller` is null for a visitor who is not signed in. */
export interface SellerDetailsAnswer {
  seller?: SellerDetails | null
}

export function formatLegalDate(date: string, lang: Locale): string {
  return lang === 'en' ? date : date.split('-').reverse().join('.')
}

type Check = (value: unknown) => boolean

const text: Check = (value) => typeof value === 'string' || typeof value === 'number'
const optional =
  (check: Check): Check =>
  (value) =>
    value == null || check(value)
const listOf =
  (check: Check): Check =>
  (value) =>
    Array.isArray(value) && value.every(check)
const recordOf =
  (checks: Record<string, Check>): Check =>
  (value) =>
    isRecord(value) && Object.entries(checks).every(([name, check]) => check(value[name]))

const table = recordOf({ caption: text, columns: listOf(text), rows: listOf(listOf(text)) })
const section = recordOf({
  heading: text,
  paragraphs: optional(listOf(text)),
  list: optional(listOf(text)),
  table: optional(table),
})
const seller = recordOf({
  name: text,
  tradeName: text,
  taxOffice: text,
  vkn: text,
  address: text,
  email: text,
})

/** Another site answers, and what cannot be drawn must not take the page under the dialog along. */
export function isLegalDocument(value: unknown): value is LegalDocument {
  const effective: Check = (date) => typeof date === 'string'
  return recordOf({ title: text, effective, version: text, sections: listOf(section) })(value)
}

export function isSellerDetailsAnswer(value: unknown): value is SellerDetailsAnswer {
  return recordOf({ seller: optional(seller) })(value)
}
