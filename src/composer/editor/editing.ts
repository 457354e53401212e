import { handCropOf, keepingCrop } from '#composer/draft/crop-store.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import type { Draft, PhotoHistory } from '#composer/draft/draft.ts'
import { handlePhotoFile, historyAfterTool } from '#composer/intake/take-photo.ts'
import type { Entitlement } from '#core/session/account.ts'
import { fetchBlob } from '#media/data-url.ts'
import {
  boxInCrop,
  changeOf,
  cropRectOf,
  NO_EDIT,
  type PhotoChange,
  type PhotoEdit,
} from '#media/editor/photo-edit.ts'
import {
  DEFAULT_FOCUS_BOX,
  pickInstagramFormat,
  type Crop,
  type FocusBox,
  type Size,
} from '#media/formats.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { readSavedLogo } from './saved-logo.ts'

const FILE_NAME = 'duzenlenmis.jpg'

const sameChange = (one: PhotoEdit, other: object = {}) =>
  JSON.stringify(changeOf(one)) === JSON.stringify(changeOf({ ...NO_EDIT, ...other }))

/** Another filter leaves everything in the photo where it is. */
const samePart = (one: PhotoEdit, other: object = {}) =>
  sameChange({ ...one, filter: 'none' }, { ...other, filter: 'none' })

/** The editor goes on from the last settings. A photo that it has not seen gets the logo that the shop has saved. */
export function lastEdit({ picked, editorLogo }: Draft, account?: Entitlement): PhotoEdit {
  const { edited, marks } = picked ?? {}
  const saved = account && !marks ? readSavedLogo(account) : ''
  return { ...NO_EDIT, ...edited?.change, ...marks, logo: editorLogo ?? saved }
}

const focusBefore = ({ picked, photoMeta }: Draft) =>
  picked?.edited?.fromFocus ?? photoMeta?.focus ?? DEFAULT_FOCUS_BOX

/** The draft as it will be with this edit, and its crop, if that was made by hand. `photo` is the one before the edit. */
export function draftAfter(draft: Draft, photo: Size, edit: PhotoEdit): { draft: Draft; handCrop?: Crop } {
  const { photoMeta, picked } = draft
  if (!photoMeta || samePart(edit, picked?.edited?.change)) return { draft, handCrop: handCropOf(draft) }
  const { w: width, h: height } = cropRectOf(photo, edit)
  const fromFocus = focusBefore(draft)
  const focus = boxInCrop(fromFocus, photo, edit)
  const pick = pickInstagramFormat(width, height, focus).format
  const edited = { fromFocus, focus, change: changeOf(edit) }
  return {
    draft: {
      ...draft,
      picked: picked && { ...picked, edited, placedIn: undefined },
      photoMeta: { ...photoMeta, width, height, focus, pick },
    },
  }
}

/** Crops and filters a photo. `edited` lets the editor go on from the one before. */
export async function editPhoto(
  from: Blob,
  address: string,
  size: Size,
  fromFocus: FocusBox,
  change: PhotoChange,
) {
  const photo = await runMediaJob('renderEditedPhoto', { address, edit: change })
  return {
    file: new File([photo], FILE_NAME, { type: 'image/jpeg' }),
    edited: { from, fromFocus, change, focus: boxInCrop(fromFocus, size, change) },
  }
}

/**
 * Makes the edit ready, and hands back what puts it into the draft. Logo and words change no photo: they are drawn on
 * the finished picture, wherever its layout leaves room.
 */
export async function prepareEdit(address: string, photo: Size, edit: PhotoEdit): Promise<() => unknown> {
  const draft = currentDraft()
  const { picked, editorLogo } = draft
  const { text, textPos, textDark, logoCorner, logoSize, mark } = edit
  const isSameLogo = edit.logo === (editorLogo ?? '')
  const newLogo = edit.logo ? await fetchBlob(edit.logo) : undefined
  const logo = isSameLogo ? picked?.marks?.logo : newLogo
  const marks = { text, textPos, textDark, logoCorner, logoSize, mark, logo }
  const history = { ...historyAfterTool(), marks }

  if (picked && sameChange(edit, picked.edited?.change)) {
    return () =>
      changeDraft({
        picked: { ...picked, ...history },
        editorLogo: isSameLogo ? editorLogo : logo ? URL.createObjectURL(logo) : null,
      })
  }
  const putIn = (file: File, edited?: PhotoHistory['edited']) =>
    samePart(edit, picked?.edited?.change)
      ? keepingCrop(() => handlePhotoFile(file, { ...history, edited }))
      : handlePhotoFile(file, { ...history, edited, placedIn: undefined })
  const from = picked?.edited?.from ?? (await fetchBlob(address))
  if (sameChange(edit)) return () => putIn(new File([from], FILE_NAME))

  const { file, edited } = await editPhoto(from, address, photo, focusBefore(draft), changeOf(edit))
  return () => putIn(file, edited)
}
