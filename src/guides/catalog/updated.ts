/*
 * Records when each guide was last updated, as year-month-day strings that sort correctly as text.
 */
import type { GuideSlug } from './slugs.ts'

/**
 * Keyed by the Turkish slug alone, so both language versions of a guide share one date; with an
 * English slug, find its pair in `GUIDE_SLUGS` first. A new guide fails to compile until it has a
 * date here.
 */
export const GUIDE_UPDATED: Record<GuideSlug, string> = {
  'instagram-tiktok-youtube-ayni-anda-paylasim': '2026-10-07',
  'sosyal-medya-icerik-takvimi': '2026-10-07',
  'instagram-hashtag-secimi': '2026-10-07',
  'urun-fotografi-aciklamasi-yazma': '2026-10-07',
  'sosyal-medya-gorsel-olculeri': '2026-10-07',
  'instagram-otomatik-paylasim-nasil-yapilir': '2026-10-10',
  'instagram-gonderi-boyutlari': '2026-10-10',
  'heic-fotografi-instagrama-yukleme': '2026-10-10',
  'instagram-hikaye-boyutu': '2026-10-10',
  'instagram-en-iyi-paylasim-saatleri': '2026-10-10',
  'e-ticaret-urun-gorseli-ipuclari': '2026-10-10',
  'telefonla-urun-fotografi-cekme': '2026-10-10',
  'instagram-isletme-hesabi-acma': '2026-10-10',
  'kucuk-isletme-instagram-gonderi-fikirleri': '2026-10-10',
  'instagram-aciklama-karakter-siniri': '2026-10-10',
  'pelora-apk-indir-kurulum': '2026-10-11',
  'instagram-gonderi-planlama': '2026-10-11',
  'sosyal-medya-planlama-uygulamasi-secimi': '2026-11-10',
  'instagram-profil-izgara-duzeni': '2026-10-11',
  'indirim-haftasi-sosyal-medya-plani': '2026-11-10',
}
