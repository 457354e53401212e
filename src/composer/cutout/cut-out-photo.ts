import { changeCrop, handCropOf } from '#composer/draft/crop-store.ts'
import { currentDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { prepareEdit } from '#composer/editor/editing.ts'
import { handlePhotoFile, historyAfterTool, reworkPhoto } from '#composer/intake/take-photo.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { NO_EDIT, type PhotoChange } from '#media/editor/photo-edit.ts'
import { DOWNLOADING, tellCutout } from './tell-cutout.ts'

const sizeOf = ({ photoMeta }: Draft) => [photoMeta?.width, photoMeta?.height].join()

/** Neither the cut nor the way back moves anything in the photo, so a crop made by hand stays. */
async function keepingCrop(change: () => Promise<boolean>): Promise<boolean> {
  const before = currentDraft()
  const isDone = await change()
  const after = currentDraft()
  const crop = handCropOf({ ...after, photo: before.photo })
  if (isDone && crop && sizeOf(after) === sizeOf(before)) changeCrop(crop)
  return isDone
}

/** Crops and filters the photo as the editor did with the one before. */
async function editAlike(change: PhotoChange): Promise<boolean> {
  const { photo, photoMeta, picked, editorLogo } = currentDraft()
  const edit = { ...NO_EDIT, ...picked?.marks, logo: editorLogo ?? '', ...change }
  const finish = await prepareEdit(photo!, photoMeta!, edit)
  if (currentDraft().photo !== photo) return false
  await finish()
  return true
}

/**
 * The photo as it was before its background was removed. What the editor has done since stays: crop and filter, and
 * the logo and words on top.
 */
export async function bringBackgroundBack(): Promise<void> {
  const since = currentDraft().picked?.edited?.change
  const { uncut, ...history } = historyAfterTool()
  const file = uncut?.file
  if (!file) return
  await keepingCrop(async () =>
    since
      ? (await handlePhotoFile(file, history)) && editAlike(since)
      : handlePhotoFile(file, { ...history, edited: uncut.edited }),
  )
}

export function cutOutPhoto(): Promise<void> {
  const { picked } = currentDraft()
  const uncut = picked?.uncut ?? picked ?? undefined
  const cut = () =>
    keepingCrop(() =>
      reworkPhoto(
        (photo, report) =>
          removeBackground(photo, (percentage) =>
            report(percentage < 100 ? percentage : null, DOWNLOADING[pageLocale()]),
          ),
        { uncut },
      ),
    )
  return tellCutout(cut, bringBackgroundBack)
}
