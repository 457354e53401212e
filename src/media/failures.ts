import type { Bilingual } from '#core/config/locale.ts'
import { serverAnswers } from '#core/errors/connection.ts'

/** What the photo routines fail with. A failure crosses from the worker to the page as its message alone. */
export const PHOTO_FAILURES = {
  unreadable: 'Fotoğraf okunamadı',
  damaged: 'Bu fotoğraf okunamadı. Dosyası eksik ya da bozuk olabilir: başka bir fotoğraf seç.',
  heic: 'HEIC çözülemedi',
  tiff: 'TIFF çözülemedi',
  raw: 'Bu RAW dosyası okunamadı. JPEG olarak dışa aktarıp tekrar dene.',
  offline: 'Bu fotoğrafı açmak için internet gerekiyor. Bağlantını kontrol edip tekrar dene.',
  outdated: 'Fotoğrafı açan bölüm yüklenemedi. Sayfayı yenileyip tekrar dene.',
  noCanvas: 'Bu cihaz fotoğrafı hazırlayamadı.',
  png: 'PNG kaydedilemedi',
  jpeg: 'Fotoğraf kaydedilemedi.',
} as const

export const HEIC_FAIL_MESSAGE = 'Bu fotoğraf okunamadı. JPEG olarak tekrar dene.'

/** For code that is loaded on demand and did not arrive: the photo is not to blame, but the line or a release. */
export async function failAsNotLoaded(cause: unknown): Promise<never> {
  throw new Error((await serverAnswers()) ? PHOTO_FAILURES.outdated : PHOTO_FAILURES.offline, { cause })
}

export function isNotLoaded(error: unknown): boolean {
  const { offline, outdated } = PHOTO_FAILURES
  return error instanceof Error && (error.message === offline || error.message === outdated)
}

/** Then nothing but a reload brings the code. */
export const isOutdated = (error: unknown): boolean =>
  error instanceof Error && error.message === PHOTO_FAILURES.outdated

/** Why the photo failed, where that is known better than "try it as a JPEG". */
export const isExplained = (error: unknown): boolean =>
  isNotLoaded(error) || (error instanceof Error && error.message === PHOTO_FAILURES.damaged)

/** The file itself is at fault, so a second attempt would end the same way. */
export function isUnreadableInput(error: unknown): boolean {
  return error instanceof Error && /okunamadı|çözülemedi/.test(error.message)
}

export function isPhotoFailure(error: unknown): boolean {
  return error instanceof Error && Object.values<string>(PHOTO_FAILURES).includes(error.message)
}

/** The sentence for the person whose photo failed: what happened, and what to do. */
export function adviceForPhotoFailure(error: unknown): Bilingual {
  switch (error instanceof Error ? error.message : '') {
    case PHOTO_FAILURES.raw:
      return {
        tr: PHOTO_FAILURES.raw,
        en: "This RAW file couldn't be read. Export it as a JPEG and try again.",
      }
    case PHOTO_FAILURES.damaged:
      return {
        tr: PHOTO_FAILURES.damaged,
        en: "This photo couldn't be read. Its file may be incomplete or damaged: pick another photo.",
      }
    case PHOTO_FAILURES.offline:
      return {
        tr: PHOTO_FAILURES.offline,
        en: 'Opening this photo needs the internet. Check your connection and try again.',
      }
    case PHOTO_FAILURES.outdated:
      return {
        tr: PHOTO_FAILURES.outdated,
        en: "The part that opens photos couldn't be loaded. Reload the page and try again.",
      }
    case PHOTO_FAILURES.noCanvas:
    case PHOTO_FAILURES.png:
    case PHOTO_FAILURES.jpeg:
      return {
        tr: `${PHOTO_FAILURES.noCanvas} Diğer sekmeleri kapat ya da daha küçük bir fotoğraf seç.`,
        en: "This device couldn't prepare the photo. Close other tabs or pick a smaller photo.",
      }
    default:
      return { tr: HEIC_FAIL_MESSAGE, en: "This photo couldn't be read. Try again as a JPEG." }
  }
}

/** What drawing a picture from a photo can fail with. */
export const DRAWING_FAILURES = {
  notLoaded: 'Görsel yüklenemedi',
  notSaved: 'Görsel kaydedilemedi',
  noCanvas: 'Bu tarayıcı fotoğrafı hazırlayamadı. Başka bir tarayıcı dene.',
  noFrameCanvas: 'Bu tarayıcı fotoğrafı hazırlayamadı.',
  noOverlayCanvas: 'Canvas context oluşturulamadı',
} as const
