// The catalog comes in four weights: this file travels with every page, `titles.ts` with pages that link to
// guides and tools, `descriptions.ts` and `tools.ts` with pages that describe them. `guides.ts` joins it all,
// the questions of every guide included, and is for the server.
import type { Bilingual, Locale } from '#core/config/locale.ts'

/** Every guide in display order: its Turkish slug, and its English one where it has an English version. */
export const GUIDE_SLUGS = [
  ['instagram-tiktok-youtube-ayni-anda-paylasim'],
  ['sosyal-medya-icerik-takvimi'],
  ['instagram-hashtag-secimi'],
  ['urun-fotografi-aciklamasi-yazma'],
  ['sosyal-medya-gorsel-olculeri'],
  ['instagram-otomatik-paylasim-nasil-yapilir', 'how-to-auto-post-to-instagram'],
  ['instagram-gonderi-boyutlari', 'instagram-post-sizes'],
  ['heic-fotografi-instagrama-yukleme', 'upload-heic-photos-to-instagram'],
  ['instagram-hikaye-boyutu', 'instagram-story-size'],
  ['instagram-en-iyi-paylasim-saatleri', 'best-time-to-post-on-instagram'],
  ['e-ticaret-urun-gorseli-ipuclari', 'ecommerce-product-photo-tips'],
  ['telefonla-urun-fotografi-cekme', 'product-photography-with-phone'],
  ['instagram-isletme-hesabi-acma', 'instagram-business-account-setup'],
  ['kucuk-isletme-instagram-gonderi-fikirleri', 'instagram-post-ideas-small-business'],
  ['instagram-aciklama-karakter-siniri', 'instagram-caption-length-limit'],
  ['pelora-apk-indir-kurulum'],
  ['instagram-gonderi-planlama'],
  ['sosyal-medya-planlama-uygulamasi-secimi'],
  ['instagram-profil-izgara-duzeni'],
  ['indirim-haftasi-sosyal-medya-plani'],
] as const

export type GuideSlug = (typeof GUIDE_SLUGS)[number][0]
export type EnglishGuideSlug = NonNullable<(typeof GUIDE_SLUGS)[number][1]>

export const TOOL_SLUGS = [
  { id: 'resizer', tr: 'instagram-boyut-donusturucu', en: 'instagram-resizer' },
  { id: 'hashtags', tr: 'hashtag-uretici', en: 'hashtag-generator' },
] as const

export type ToolId = (typeof TOOL_SLUGS)[number]['id']

export const GUIDES_PATH = { tr: '/rehber', en: '/en/guides' } as const satisfies Bilingual
export const TOOLS_PATH = { tr: '/araclar', en: '/en/tools' } as const satisfies Bilingual

export function guidePath(slug: string, lang: Locale): string {
  return `${GUIDES_PATH[lang]}/${slug}`
}

export function toolPath(slug: string, lang: Locale): string {
  return `${TOOLS_PATH[lang]}/${slug}`
}

export function isGuideSlug(slug: string, lang: Locale): boolean {
  return GUIDE_SLUGS.some(([tr, en]) => slug === (lang === 'en' ? en : tr))
}

export function isToolSlug(slug: string, lang: Locale): boolean {
  return TOOL_SLUGS.some((tool) => tool[lang] === slug)
}
