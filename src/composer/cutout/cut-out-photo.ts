import { currentDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { handlePhotoFile, reworkPhoto, setPhotoFromDataUrl } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import {
  CUTOUT_DONE,
  CUTOUT_FAILED,
  NoProductFound,
  removeBackground,
} from '#media/cutout/remove-background.ts'

const TEXTS = defineTexts({
  tr: {
    working: 'Arka plan yapay zekâ ile temizleniyor...',
    advice: 'Ürünü düz bir zeminde, ortada ve çevresinde boşluk bırakarak çek.',
  },
  en: {
    working: 'Removing background with client AI...',
    advice: 'Photograph the product on a plain ground, in the middle, with room around it.',
  },
})

/** Only a photo without a file of its own is a data URL. */
function bringBack({ photo, photoMeta }: Draft) {
  if (photoMeta?.source) return handlePhotoFile(photoMeta.source)
  return photo && setPhotoFromDataUrl(() => Promise.resolve(photo))
}

/** Not every wrong mask is recognised, and a photo from the camera may exist nowhere else: it can be had back. */
export async function cutOutPhoto(): Promise<void> {
  const texts = TEXTS[pageLocale()]
  const before = currentDraft()
  const id = toast.loading(texts.working)
  try {
    if (!(await reworkPhoto(removeBackground))) return toast.dismiss(id)
    const { photo } = currentDraft()
    toast.success(CUTOUT_DONE[pageLocale()], {
      id,
      undo: () => currentDraft().photo === photo && bringBack(before),
    })
  } catch (error) {
    console.warn('The background could not be removed', error)
    const description = error instanceof NoProductFound ? texts.advice : undefined
    toast.error(CUTOUT_FAILED[pageLocale()], { id, description })
  }
}
