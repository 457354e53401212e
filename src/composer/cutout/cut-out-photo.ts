import { currentDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { handlePhotoFile, historyAfterTool, reworkPhoto } from '#composer/intake/take-photo.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { DOWNLOADING, tellCutout } from './tell-cutout.ts'

/** What the editor has put on the photo since then stays. */
const bringBack = ({ picked }: Draft) =>
  picked?.file && handlePhotoFile(picked.file, { ...historyAfterTool(), edited: picked.edited })

export async function cutOutPhoto(): Promise<void> {
  const before = currentDraft()
  let cut: string | null = null
  await tellCutout(
    async () => {
      const isWanted = await reworkPhoto((photo, report) =>
        removeBackground(photo, (percentage) =>
          report(percentage < 100 ? percentage : null, DOWNLOADING[pageLocale()]),
        ),
      )
      cut = currentDraft().photo
      return isWanted
    },
    () => currentDraft().photo === cut && bringBack(before),
  )
}
