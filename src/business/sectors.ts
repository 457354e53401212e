/**
 * Fixed list of business sectors with labels in Turkish and English; `as const` keeps each id as a
 * literal type instead of a plain string.
 */
export const SECTOR_OPTIONS = [
  { id: 'food', tr: 'Yeme-içme', en: 'Food & drink' },
  { id: 'fashion', tr: 'Moda ve giyim', en: 'Fashion' },
  { id: 'beauty', tr: 'Güzellik ve bakım', en: 'Beauty' },
  { id: 'home', tr: 'Ev ve dekorasyon', en: 'Home & decor' },
  { id: 'craft', tr: 'El yapımı ve sanat', en: 'Handmade & art' },
  { id: 'retail', tr: 'Mağaza ve perakende', en: 'Retail' },
  { id: 'service', tr: 'Hizmet', en: 'Services' },
  { id: 'other', tr: 'Diğer', en: 'Other' },
] as const
