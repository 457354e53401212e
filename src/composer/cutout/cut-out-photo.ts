import { reworkPhoto } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { CUTOUT_FAILED, NoProductFound, removeBackground } from '#media/cutout/remove-background.ts'

const TEXTS = defineTexts({
  tr: {
    working: 'Arka plan yapay zekâ ile temizleniyor...',
    done: 'Arka plan kaldırıldı!',
    advice: 'Ürünü düz bir zeminde, ortada ve çevresinde boşluk bırakarak çek.',
  },
  en: {
    working: 'Removing background with client AI...',
    done: 'Background removed!',
    advice: 'Photograph the product on a plain ground, in the middle, with room around it.',
  },
})

export async function cutOutPhoto(): Promise<void> {
  const texts = TEXTS[pageLocale()]
  const id = toast.loading(texts.working)
  try {
    if (await reworkPhoto(removeBackground)) toast.success(texts.done, { id })
    else toast.dismiss(id)
  } catch (error) {
    console.warn('The background could not be removed', error)
    const description = error instanceof NoProductFound ? texts.advice : undefined
    toast.error(CUTOUT_FAILED[pageLocale()], { id, description })
  }
}
