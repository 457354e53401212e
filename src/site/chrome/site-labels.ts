import type { Locale } from '#core/config/locale.ts'

/** The labels of headers and footers, which the family's sites share in Turkish. */
const SITE_LABELS_EN: Record<string, string> = {
  'Mobil uygulama': 'Mobile app',
  Ürünler: 'Products',
  Kaynaklar: 'Resources',
  Rehber: 'Guide',
  'Ücretsiz Araçlar': 'Free tools',
  SSS: 'FAQ',
  Şirket: 'Company',
  Hakkımızda: 'About',
  İletişim: 'Contact',
  'Satıcı bilgileri': 'Seller details',
  Yasal: 'Legal',
  Gizlilik: 'Privacy',
  Koşullar: 'Terms',
  Çerezler: 'Cookies',
  'Mesafeli satış': 'Distance sales',
  'Açık kaynak lisansları': 'Open-source licenses',
  'Giriş yap': 'Sign in',
  'Panele git': 'Open the app',
  Sonvel: 'Sonvel',
  'İptal ve iade': 'Cancellation',
  'Veri silme': 'Data deletion',
  Özellikler: 'Features',
  Popüler: 'Popular',
  Ardena: 'Ardena',
  Uygulamalar: 'Apps',
  'KVKK aydınlatma metni': 'Privacy notice (KVKK)',
  'Açık rıza': 'Explicit consent',
  'Ön bilgilendirme formu': 'Pre-contract information',
  'Mesafeli satış sözleşmesi': 'Distance sales contract',
  'Cayma, iptal ve iade': 'Withdrawal and refunds',
  'Abonelik ve yenileme': 'Subscription and renewal',
  'Tüm yasal metinler': 'All legal documents',
}

/** A label without a row, such as a product's name, is the same in both languages. */
export function translateSiteLabel(lang: Locale, label: string): string {
  return (lang === 'en' && Object.hasOwn(SITE_LABELS_EN, label) && SITE_LABELS_EN[label]) || label
}
