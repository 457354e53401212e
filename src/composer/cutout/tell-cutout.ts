import { defineTexts } from '#core/config/locale.ts'
import { serverAnswers } from '#core/errors/connection.ts'
import { reloadOffer } from '#core/errors/not-loaded.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { NoProductFound } from '#media/cutout/remove-background.ts'
import { isNotLoaded } from '#media/failures.ts'

const TEXTS = defineTexts({
  tr: {
    working: 'Arka plan yapay zekâ ile temizleniyor...',
    done: 'Arka plan kaldırıldı!',
    noProduct: 'Öne çıkan bir ürün bulunamadı; fotoğraf olduğu gibi kaldı.',
    howToPhotograph: 'Ürünü düz bir zeminde, ortada ve çevresinde boşluk bırakarak çek.',
    failed: 'Arka plan kaldırılırken bir hata oluştu.',
    needsInternet: 'İlk kullanımda 7,4 MB iner. Bağlantını kontrol edip tekrar dene.',
  },
  en: {
    working: 'Removing background with client AI...',
    done: 'Background removed!',
    noProduct: 'No product stands out, so the photo stays as it is.',
    howToPhotograph: 'Photograph the product on a plain ground, in the middle, with room around it.',
    failed: 'Failed to remove background.',
    needsInternet: 'The first use downloads 7.4 MB. Check your connection and try again.',
  },
})

export const DOWNLOADING = defineTexts({ tr: '7,4 MB indiriliyor…', en: 'Downloading 7.4 MB…' })

/** The photo's own button brings it back too. */
const UNDO_SHOWN_MS = 6000

/**
 * Tells how a cut goes. `cut` answers whether the photo was still wanted. Not every wrong cut is recognised, so a
 * photo can be had back.
 */
export async function tellCutout(cut: () => Promise<boolean>, undo: () => unknown): Promise<void> {
  const texts = TEXTS[pageLocale()]
  const id = toast.loading(texts.working)
  try {
    if (await cut()) toast.success(texts.done, { id, undo, duration: UNDO_SHOWN_MS })
    else toast.dismiss(id)
  } catch (error) {
    console.warn('The background could not be removed', error)
    if (error instanceof NoProductFound)
      toast.info(texts.noProduct, { id, description: texts.howToPhotograph })
    else {
      const hasLine = await serverAnswers()
      const description = isNotLoaded(error) || !hasLine ? texts.needsInternet : undefined
      // The worker's own file may be gone since a release, which it cannot tell.
      toast.error(texts.failed, { id, description, ...(hasLine && reloadOffer()) })
    }
  }
}
