/** In the order in which they are shown; the first of each is chosen at the start. */
export const ONBOARDING_CATEGORIES = {
  butik: { label: 'Butik & Moda' },
  firin_kafe: { label: 'Fırın & Kafe & Restoran' },
  eticaret: { label: 'E-ticaret & Ürün' },
  hizmet: { label: 'Hizmet & Atölye' },
}

export const ONBOARDING_TONES = {
  esnaf: { label: 'Esnaf Dili', description: 'Samimi, sıcak, mahalle esnafı doğallığında' },
  samimi: { label: 'Samimi & Modern', description: 'Genç, dinamik ve enerjik anlatım' },
  kurumsal: { label: 'Kurumsal & Şık', description: 'Prestijli, profesyonel ve sade' },
}

export const ONBOARDING_STORE_TYPES = {
  none: { label: 'Mağazam Yok / Manuel Ekleyeceğim', description: 'Fotoğraf yükleyerek devam et' },
  shopify: { label: 'Shopify Mağazası', description: 'Webhook ile anlık ürün ve stok senkronu' },
  ikas: { label: 'ikas E-Ticaret', description: 'Yeni ürün eklendiğinde anında taslak oluştur' },
  xml: { label: 'XML Ürün Beslemesi (Ticimax / IdeaSoft)', description: 'Ürün kataloğunu tek URL ile bağla' },
}

export interface OnboardingProfile {
  category: keyof typeof ONBOARDING_CATEGORIES
  tone: keyof typeof ONBOARDING_TONES
  businessName: string
  city: string
  storeType: keyof typeof ONBOARDING_STORE_TYPES
  xmlFeedUrl: string
}

export const NO_ANSWERS: OnboardingProfile = {
  category: 'butik',
  tone: 'esnaf',
  businessName: '',
  city: '',
  storeType: 'none',
  xmlFeedUrl: '',
}

/** Sent in place of a name that was left empty. */
export const UNNAMED_BUSINESS = 'İşletmem'

export const MAX_CITY_LENGTH = 200
export const MAX_FEED_URL_LENGTH = 2000

export function profileOf(typed: OnboardingProfile): OnboardingProfile {
  return {
    ...typed,
    businessName: typed.businessName.trim() || UNNAMED_BUSINESS,
    xmlFeedUrl: typed.xmlFeedUrl.trim(),
  }
}

export const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[]
