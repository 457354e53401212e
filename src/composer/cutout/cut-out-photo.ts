import { handCropOf, keepingCrop } from '#composer/draft/crop-store.ts'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { editPhoto } from '#composer/editor/editing.ts'
import { reworkPhoto } from '#composer/intake/take-photo.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { convertImageFile } from '#media/convert/convert-file.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { changeOf, NO_EDIT, type PhotoChange } from '#media/editor/photo-edit.ts'
import { DOWNLOADING, tellCutout } from './tell-cutout.ts'

async function editAlike(file: File, change: PhotoChange) {
  const { master, width, height, focus } = await convertImageFile(file)
  const address = URL.createObjectURL(master)
  return editPhoto(master, address, { width, height }, focus, change).finally(() =>
    URL.revokeObjectURL(address),
  )
}

/**
 * The photo as it was before its background was removed. What the editor has done since stays: crop and filter, and
 * the logo and words on top. Only a crop of the cut-out's own canvas means nothing in the photo.
 */
export async function bringBackgroundBack(): Promise<void> {
  const { uncut: { file, edited, placedIn } = {}, edited: since, cutAt } = currentDraft().picked ?? {}
  if (!file) return
  const change = since && cutAt ? { ...changeOf(NO_EDIT), filter: since.change.filter } : since?.change
  await keepingCrop(() =>
    reworkPhoto(async () => ({
      ...(change ? await editAlike(file, change) : { file, edited }),
      ...(cutAt && { placedIn }),
      uncut: undefined,
      cutAt: undefined,
    })),
  )
}

export function cutOutPhoto(): Promise<void> {
  const { picked } = currentDraft()
  const uncut = picked?.uncut ?? picked ?? undefined
  const isPlaced = handCropOf(currentDraft()) !== undefined
  const cut = () =>
    keepingCrop(() =>
      reworkPhoto(async (photo, report) => {
        const file = await removeBackground(photo, (percentage) =>
          report(percentage < 100 ? percentage : null, DOWNLOADING[pageLocale()]),
        )
        // Whoever has placed the product by hand has said where it stands.
        return { file, uncut, cutAt: picked?.cutAt ?? (isPlaced ? null : undefined) }
      }),
    )
  return tellCutout(cut, bringBackgroundBack)
}
