/*
 * Holds the fixed wording shown around a legal document, in Turkish and English, and turns a
 * document's edition and a seller's details into text ready to show. Both functions take the
 * language from the caller and look it up in the one table, so a label and the value beside it
 * can't end up in different languages.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatLegalDate, type LegalDocument, type SellerDetails } from './legal-document.ts'

/** The language is the document's, not the page's. */
export const LEGAL_MODAL_TEXTS = defineTexts({
  tr: {
    loading: 'Yükleniyor…',
    failed: 'Metin şu an yüklenemedi.',
    full: 'Tam sayfada aç',
    version: 'Sürüm',
    effective: 'Yürürlük',
    reveal: 'Satıcı bilgilerini göster',
    sellerFail: 'Satıcı bilgileri şu an alınamadı; tam sayfada tekrar dene.',
    sellerHidden: 'Satıcı bilgileri giriş yaptığında gösterilir.',
    labels: {
      name: 'Satıcı (ad soyad)',
      tradeName: 'Ticari ad',
      tax: 'Vergi dairesi ve VKN',
      address: 'Adres',
      email: 'E-posta',
    },
  },
  en: {
    loading: 'Loading…',
    failed: 'The text could not be loaded right now.',
    full: 'Open full page',
    version: 'Version',
    effective: 'Effective',
    reveal: 'Show seller details',
    sellerFail: 'Seller details could not be loaded; try again on the full page.',
    sellerHidden: 'Seller details are shown when you are signed in.',
    labels: {
      name: 'Seller (legal name)',
      tradeName: 'Trade name',
      tax: 'Tax office and ID',
      address: 'Address',
      email: 'Email',
    },
  },
})

/**
 * Only the date depends on the language beyond its label; the version goes in as it is. In
 * English, version 3 ends the line with "· Version 3".
 */
export function editionLine({ effective, version }: LegalDocument, lang: Locale): string {
  const texts = LEGAL_MODAL_TEXTS[lang]
  return `${texts.effective}: ${formatLegalDate(effective, lang)} · ${texts.version} ${version}`
}

/**
 * The rows keep this order. Tax office and number share one row, so six fields give five rows, and
 * an empty field still gets its row.
 */
export function sellerLines(seller: SellerDetails, lang: Locale): [label: string, value: string][] {
  const { labels } = LEGAL_MODAL_TEXTS[lang]
  return [
    [labels.name, seller.name],
    [labels.tradeName, seller.tradeName],
    [labels.tax, `${seller.taxOffice} · ${seller.vkn}`],
    [labels.address, seller.address],
    [labels.email, seller.email],
  ]
}
