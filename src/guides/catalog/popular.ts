// The few titles that the footer shows. They stand apart so that a public page need not wait for all the others.
import type { Bilingual } from '#core/config/locale.ts'
import type { EnglishGuideSlug, GuideSlug, ToolId } from './slugs.ts'

/** The first six guides that have an English version. */
export const POPULAR_TITLES = {
  'instagram-otomatik-paylasim-nasil-yapilir': "Instagram'da otomatik paylaşım nasıl yapılır?",
  'how-to-auto-post-to-instagram': 'How to auto-post to Instagram the official way',
  'instagram-gonderi-boyutlari': 'Instagram gönderi boyutları: dikey, kare ve yatay ölçüler',
  'instagram-post-sizes': 'Instagram post sizes: portrait, square, landscape and story',
  'heic-fotografi-instagrama-yukleme': "iPhone'daki HEIC fotoğraf Instagram'a nasıl yüklenir?",
  'upload-heic-photos-to-instagram': 'How to upload HEIC photos from an iPhone to Instagram',
  'instagram-hikaye-boyutu': 'Instagram hikaye boyutu kaç olmalı, yazı nereye konmalı?',
  'instagram-story-size': 'Instagram story size: dimensions and safe zones',
  'instagram-en-iyi-paylasim-saatleri': "Instagram'da en iyi paylaşım saatini nasıl bulursun?",
  'best-time-to-post-on-instagram': 'How to find your best time to post on Instagram',
  'e-ticaret-urun-gorseli-ipuclari': 'E-ticarette satış getiren ürün görseli nasıl hazırlanır?',
  'ecommerce-product-photo-tips': 'E-commerce product photo tips that help you sell',
} satisfies Partial<Record<GuideSlug | EnglishGuideSlug, string>>

export const TOOL_NAMES: Record<ToolId, Bilingual> = {
  resizer: { tr: 'Instagram boyut dönüştürücü', en: 'Instagram resizer' },
  hashtags: { tr: 'Hashtag üretici', en: 'Hashtag generator' },
}
