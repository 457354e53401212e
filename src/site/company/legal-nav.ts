/*
 * Supplies the labelled links to the legal and company pages, one list for each language. Both
 * lists hold the same entries in the same order, so a new document belongs at the same place in
 * both. About and contact use `to`, as they are routes of this app; the others use `href`. The
 * data deletion links carry no code, so the route guard at those paths sends a plain visit on to
 * the legal text.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PageLinkItem } from '#site/chrome/PageLink.tsx'

/** The documents are no screens: a click opens their dialog, and their paths lead to the legal site. */
const LEGAL_NAV_LINKS = defineTexts<PageLinkItem[]>({
  tr: [
    { label: 'Hakkımızda', to: '/hakkimizda' },
    { label: 'Satıcı bilgileri', href: '/satici-bilgileri' },
    { label: 'Gizlilik', href: '/gizlilik' },
    { label: 'Koşullar', href: '/kosullar' },
    { label: 'Mesafeli satış', href: '/yasal/mesafeli-satis' },
    { label: 'Ön bilgilendirme', href: '/yasal/on-bilgilendirme' },
    { label: 'İptal ve iade', href: '/yasal/iptal-iade' },
    { label: 'KVKK', href: '/yasal/kvkk' },
    { label: 'Açık rıza', href: '/yasal/acik-riza' },
    { label: 'Çerezler', href: '/cerezler' },
    { label: 'Veri silme', href: '/veri-silme' },
    { label: 'İletişim', to: '/iletisim' },
  ],
  en: [
    { label: 'About', to: '/about' },
    { label: 'Seller details', href: '/seller-information' },
    { label: 'Privacy', href: '/privacy' },
    { label: 'Terms', href: '/terms' },
    { label: 'Distance sales', href: '/legal/distance-sales' },
    { label: 'Pre-information', href: '/legal/pre-information' },
    { label: 'Cancellation and refunds', href: '/legal/cancellation' },
    { label: 'Privacy notice (KVKK)', href: '/legal/privacy-notice' },
    { label: 'Explicit consent', href: '/legal/consent' },
    { label: 'Cookies', href: '/cookies' },
    { label: 'Data deletion', href: '/data-deletion' },
    { label: 'Contact', to: '/contact' },
  ],
})

/**
 * Returns the stored list itself, so a caller that sorts or extends it must copy it first.
 */
export function legalNavLinks(lang: Locale): PageLinkItem[] {
  return LEGAL_NAV_LINKS[lang]
}
