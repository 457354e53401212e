import { currentDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile, historyAfterTool, reworkPhoto } from '#composer/intake/take-photo.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { DOWNLOADING, tellCutout } from './tell-cutout.ts'

/** The photo as it was before its background was removed. The editor's logo and words stay on top of it. */
export async function bringBackgroundBack(): Promise<void> {
  const { uncut, ...history } = historyAfterTool()
  if (uncut?.file) await handlePhotoFile(uncut.file, { ...history, edited: uncut.edited })
}

export function cutOutPhoto(): Promise<void> {
  const { picked } = currentDraft()
  const uncut = picked?.uncut ?? picked ?? undefined
  const cut = () =>
    reworkPhoto(
      (photo, report) =>
        removeBackground(photo, (percentage) =>
          report(percentage < 100 ? percentage : null, DOWNLOADING[pageLocale()]),
        ),
      { uncut },
    )
  return tellCutout(cut, bringBackgroundBack)
}
