// Short stand-ins for the maker's legal documents. Each says so in its first section.
import { LEGAL_SITE_ORIGIN } from '#core/config/hosts.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { BUILT_IN_SELLER } from '#core/config/maker.ts'
import type { LegalDocRef } from '#locale/legal-urls.ts'
import type { LegalDocument, LegalDocumentSection, SellerDetails } from '#locale/legal/legal-document.ts'
import { ENGLISH_DOCUMENTS } from './documents-en.ts'
import { TURKISH_DOCUMENTS } from './documents-tr.ts'

/**
 * Appended to the origin as it stands, hence the leading slash.
 */
export const SELLER_PATH = '/api/seller'

/**
 * The spread comes last, so a field that `BUILT_IN_SELLER` also has replaces the sample value
 * written above it.
 */
export const SAMPLE_SELLER: SellerDetails = {
  name: 'Örnek Satıcı',
  taxOffice: 'Örnek Vergi Dairesi',
  vkn: '0000000000',
  address: 'Örnek Mahallesi, Çarşı Sokak 1, İstanbul',
  ...BUILT_IN_SELLER,
}

const STAND_IN_NOTE: Bilingual<LegalDocumentSection> = {
  tr: {
    heading: 'Bu bir örnek metindir',
    paragraphs: ['Bu kurulumda gerçek metnin yerini tutar; hukuken bağlayıcı değildir.'],
  },
  en: {
    heading: 'This is a sample text',
    paragraphs: ['It stands in for the real document on this installation and is not legally binding.'],
  },
}

/**
 * Builds a new list with the note in front, so the shared records stay unchanged between calls.
 * One section with the `seller` mark is enough for an endpoint: `mesafeli-satis` gets one, `kvkk`
 * does not.
 */
export function legalDocument({ id, lang }: LegalDocRef): LegalDocument {
  const { title, sections } = (lang === 'en' ? ENGLISH_DOCUMENTS : TURKISH_DOCUMENTS)[id]
  return {
    title,
    effective: '2026-10-07',
    version: '1.0',
    sections: [STAND_IN_NOTE[lang], ...sections],
    sellerEndpoint: sections.some(({ seller }) => seller) ? LEGAL_SITE_ORIGIN + SELLER_PATH : undefined,
  }
}
