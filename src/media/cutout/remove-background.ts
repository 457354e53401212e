import { defineTexts } from '#core/config/locale.ts'
import { runMediaJob } from '#media/worker/client.ts'

export const CUTOUT_DONE = defineTexts({ tr: 'Arka plan kaldırıldı!', en: 'Background removed!' })
export const CUTOUT_FAILED = defineTexts({
  tr: 'Arka plan kaldırılırken bir hata oluştu.',
  en: 'Failed to remove background.',
})

/** The photo was read, but no product stands out from its ground. */
export class NoProductFound extends Error {}

/** The photo at its own size, with a transparent background. One that has transparency already is left as it is. */
export async function removeBackground(address: string): Promise<File> {
  const picture = await runMediaJob('cutOut', address)
  if (!picture) throw new NoProductFound('No product stands out from the ground')
  return new File([picture], `pelora-nobg-${Date.now()}.png`, { type: 'image/png' })
}
