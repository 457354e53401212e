import { fetchStockImage, PHOTO_NOT_LOADED } from '#collections/stock/fetch-stock-image.ts'
import { isStockPhotoUrl } from '#collections/stock/stock-photo.ts'
import { runIntake } from '#composer/intake/intake.ts'
import { takeFile } from '#composer/intake/take-photo.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'

/** The download is a pick like any other, so it does not replace a photo that was chosen meanwhile. */
export async function takeStockPhoto(address: string): Promise<void> {
  if (!isStockPhotoUrl(address)) return
  await runIntake(async (intake) => {
    const file = await fetchStockImage(address).catch(() => null)
    if (!intake.counts()) return
    if (file) await takeFile(intake, file)
    else toast.error(PHOTO_NOT_LOADED[pageLocale()])
  })
}
