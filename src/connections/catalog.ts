/*
 * Builds the list of social platforms with what a screen needs to show one: name, colour, mark,
 * default status and a hint in two languages. Two constant tables keyed by platform id are joined
 * with the name and the status once, when the module loads, in the order of `PLATFORM_IDS`. A new
 * id fails type checking until both tables have an entry for it.
 */
import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import { TIKTOK_GLYPH_PATH, X_GLYPH_PATH } from '#platforms/logos/glyphs.ts'
import { TILE_GLYPHS } from '#platforms/logos/tile-glyphs.ts'
import { platformName } from '#platforms/names.ts'
import { defaultPlatformStatus, type PlatformStatus } from './platform-statuses.ts'

export interface SocialPlatform {
  id: PlatformId
  name: string
  brandColor: string
  /**
   * Worked out at load, so a status that changes later does not reach this field.
   */
  defaultStatus: PlatformStatus
  /** The mark as one path in a box of 24 by 24. */
  svgPath: string
  /**
   * Both languages travel with the entry, so the list does not depend on the reader's language and
   * whoever shows the hint picks one.
   */
  hintTr: string
  hintEn: string
}

/**
 * Six marks are named here, two of them imported, and the spread has to bring those of all the
 * other ids, or the `Record` type is not met.
 */
const GLYPHS: Record<PlatformId, string> = {
  facebook:
    'M9.101 23.691v-7.98H6.627v-3.667h2.474v-1.58c0-4.085 1.848-5.978 5.858-5.978.401 0 .955.042 1.468.103a8.68 8.68 0 0 1 1.141.195v3.325a8.623 8.623 0 0 0-.653-.036 26.805 26.805 0 0 0-.733-.009c-.707 0-1.259.096-1.675.309a1.686 1.686 0 0 0-.679.622c-.258.42-.374.995-.374 1.752v1.297h3.919l-.386 2.103-.287 1.564h-3.246v8.245C19.396 23.238 24 18.179 24 12.044c0-6.627-5.373-12-12-12s-12 5.373-12 12c0 5.628 3.874 10.35 9.101 11.647Z',
  instagram:
    'M7 0h10a7 7 0 0 1 7 7v10a7 7 0 0 1-7 7H7a7 7 0 0 1-7-7V7a7 7 0 0 1 7-7zm0 2.2A4.8 4.8 0 0 0 2.2 7v10A4.8 4.8 0 0 0 7 21.8h10a4.8 4.8 0 0 0 4.8-4.8V7A4.8 4.8 0 0 0 17 2.2zm5 3.6a6.2 6.2 0 0 1 0 12.4 6.2 6.2 0 0 1 0-12.4zM12 8a4 4 0 0 0 0 8 4 4 0 0 0 0-8zm6.4-3.8a1.4 1.4 0 0 1 0 2.8 1.4 1.4 0 0 1 0-2.8z',
  x: X_GLYPH_PATH,
  linkedin:
    'M3 0a2.9 2.9 0 0 1 0 5.8A2.9 2.9 0 0 1 3 0zM.5 8h5v16h-5zm8 0h4.8v2.2c.7-1.3 2.3-2.6 4.7-2.6 5.1 0 6 3.3 6 7.6V24h-5v-7.8c0-1.9 0-4.2-2.6-4.2s-2.9 2-2.9 4.1V24h-5z',
  youtube:
    'M23.498 6.186a3.016 3.016 0 0 0-2.122-2.136C19.505 3.545 12 3.545 12 3.545s-7.505 0-9.377.505A3.017 3.017 0 0 0 .502 6.186C0 8.07 0 12 0 12s0 3.93.502 5.814a3.016 3.016 0 0 0 2.122 2.136c1.871.505 9.376.505 9.376.505s7.505 0 9.377-.505a3.015 3.015 0 0 0 2.122-2.136C24 15.93 24 12 24 12s0-3.93-.502-5.814zM9.545 15.568V8.432L15.818 12l-6.273 3.568z',
  tiktok: TIKTOK_GLYPH_PATH,
  ...TILE_GLYPHS,
}

/**
 * The order inside a tuple matters: all three parts are strings, so Turkish and English hints that
 * changed places would still pass type checking.
 */
const DETAILS: Record<PlatformId, [brandColor: string, hintTr: string, hintEn: string]> = {
  facebook: ['#1877F2', 'Sayfa ve Gönderi Yönetimi', 'Page & Post Management'],
  instagram: ['#E4405F', 'Feed, Hikaye ve Reels', 'Feed, Story & Reels'],
  x: ['#000000', 'Gönderi ve Konu Başlıkları', 'Posts & Threads'],
  linkedin: ['#0A66C2', 'Şirket ve Profil Akışı', 'Company & Profile Feed'],
  youtube: ['#FF0000', 'Shorts ve Video Yayınları', 'Shorts & Video Publishing'],
  tiktok: ['#000000', 'Dikey Video ve Akış', 'Vertical Video & Feed'],
  pinterest: ['#BD081C', 'Pin ve Pano Paylaşımı', 'Pins & Boards Publishing'],
  threads: ['#000000', 'Mikro Paylaşımlar', 'Micro-posts & Community'],
  bluesky: ['#0285FF', 'Açık Sosyal Protokol', 'Open Social Protocol'],
  telegram: ['#26A5E4', 'Kanal ve Grup Yayınları', 'Channel & Group Broadcasts'],
  whatsapp: ['#25D366', 'İşletme Bildirimleri ve Katalog', 'Business Notifications & Catalog'],
  google_business: ['#4285F4', 'Harita, Yorum ve Güncellemeler', 'Maps, Reviews & Updates'],
  reddit: ['#FF4500', 'Topluluk ve Tartışma', 'Community & Discussions'],
  tumblr: ['#36465D', 'Mikroblog ve Görsel Akış', 'Microblog & Visuals'],
  mastodon: ['#6364FF', 'Merkeziyetsiz Fediverse Ağı', 'Decentralized Fediverse Network'],
}

/**
 * `bluesky`, for instance, gets '#0285FF' and 'Open Social Protocol' from `DETAILS` and its path
 * from `TILE_GLYPHS`. Importers share this one array; `readonly` keeps them from reordering it at
 * compile time, but does not cover the fields of an entry.
 */
export const SOCIAL_PLATFORMS: readonly SocialPlatform[] = PLATFORM_IDS.map((id) => {
  const [brandColor, hintTr, hintEn] = DETAILS[id]
  return {
    id,
    name: platformName(id, 'catalog'),
    brandColor,
    defaultStatus: defaultPlatformStatus(id),
    svgPath: GLYPHS[id],
    hintTr,
    hintEn,
  }
})
