/*
 * Runs the cut, its undo and the editor on the real draft store, while conversion, background
 * removal, worker and toast are mocked. The tests follow what becomes of the photo, the hand crop
 * and the edits on the way there and back. The undo is reached through the success toast, as a
 * person would reach it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { changeCrop, handCropOf, placeByHand } from '#composer/draft/crop-store.ts'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { prepareEdit } from '#composer/editor/editing.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { convertImageFile } from '#media/convert/convert-file.ts'
import type { MasterImage } from '#media/convert/convert-image.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { NO_EDIT, type PhotoEdit } from '#media/editor/photo-edit.ts'
import { DEFAULT_FOCUS_BOX } from '#media/formats.ts'
import { cutOutPhoto } from './cut-out-photo.ts'

// Mocked without a factory, so the function answers nothing useful until beforeEach or a test says
// what it gives.
vi.mock('#media/convert/convert-file.ts')
vi.mock('#media/cutout/remove-background.ts')
vi.mock('#media/data-url.ts', () => ({ fetchBlob: async () => new Blob() }))
vi.mock('#media/worker/client.ts', () => ({ runMediaJob: async () => new Blob() }))
vi.mock('#core/ui/overlay/toast.ts')

const pickedName = () => currentDraft().picked?.name
/**
 * Takes the undo from the latest success toast, so a cut must have succeeded before this is
 * called.
 */
const undo = () => vi.mocked(toast.success).mock.lastCall![1]!.undo!()

// The answers are set anew each time, so a rejection from one test does not reach the next. The
// draft is not reset here.
beforeEach(() => {
  vi.mocked(convertImageFile).mockResolvedValue({
    master: new Blob(),
    width: 1200,
    height: 900,
    focus: DEFAULT_FOCUS_BOX,
    pick: { format: 'square' },
  } as MasterImage)
  vi.mocked(removeBackground).mockResolvedValue(new File([], 'cut'))
})

// A second cut keeps the `uncut` of the first, so the undo leads to "cup" and not to the first
// cut-out.
test('"Geri al" brings the background back after a second cut and other tools, but replaces no other photo', async () => {
  await handlePhotoFile(new File([], 'cup'))
  await cutOutPhoto()
  await cutOutPhoto()
  // The second argument hands on the history of the current photo, `uncut` included. "bowl" below
  // comes without it, so the undo finds no file and returns early.
  await handlePhotoFile(new File([], 'edited'), currentDraft().picked!)
  expect(pickedName()).toBe('edited')
  await undo()
  expect(pickedName()).toBe('cup')

  await cutOutPhoto()
  await handlePhotoFile(new File([], 'bowl'))
  await undo()
  expect(pickedName()).toBe('bowl')
})

/**
 * The changes lie over NO_EDIT, so whatever a call does not name is back at its default.
 */
async function edit(changes: Partial<PhotoEdit>): Promise<void> {
  const { photo, photoMeta } = currentDraft()
  const finish = await prepareEdit(photo!, photoMeta!, { ...NO_EDIT, ...changes })
  await finish()
}

test('a crop stays, made before the cut or after it, by hand or in the editor', async () => {
  const byHand = { x: 0.1, y: 0, scale: 1.5 }
  await handlePhotoFile(new File([], 'cup'))
  changeCrop(byHand)
  await cutOutPhoto()
  expect(handCropOf(currentDraft())).toEqual(byHand)
  // The hand crop makes cutOutPhoto pass cutAt as null, and the conversion is then told not to
  // centre the product.
  expect(vi.mocked(convertImageFile).mock.lastCall![2]).toMatchObject({ centreCutOut: false })

  await edit({ filter: 'warm' })
  expect(handCropOf(currentDraft())).toEqual(byHand)

  // A crop in the editor changes the frame, so the hand crop no longer holds. The undo repeats
  // this edit on the uncut file, which is why crop and mark survive it.
  await edit({ crop: 'portrait', mark: 'Taş Fırın' })
  expect(handCropOf(currentDraft())).toBeUndefined()
  changeCrop(byHand)
  await undo()
  const { picked } = currentDraft()
  expect(picked).toMatchObject({ edited: { change: { crop: 'portrait' } }, marks: { mark: 'Taş Fırın' } })
  expect(picked!.uncut).toBeUndefined()
  expect(handCropOf(currentDraft())).toEqual(byHand)
})

test('of what was done to a cut-out on its own canvas, the filter stays in the photo, but neither crop nor format', async () => {
  const photo = await convertImageFile(new File([], 'cup'))
  await handlePhotoFile(new File([], 'cup'))
  // Set after the photo was taken, so that this one answer goes to the conversion of the cut. Its
  // cutAt says that the cut-out has a canvas of its own.
  vi.mocked(convertImageFile).mockResolvedValueOnce({ ...photo, cutAt: { x: 0, y: 1 } })
  await cutOutPhoto()
  await edit({ filter: 'warm', zoom: 2, ox: 1 })
  expect(currentDraft().picked).toMatchObject({ cutAt: { x: 0, y: 1 }, edited: { change: { zoom: 2 } } })
  placeByHand({ x: 0, y: 0, scale: 2 }, { x: 0, y: 0, scale: 1 })
  expect(currentDraft().picked!.placedIn).toBe('square')
  await undo()
  // Zoom and offset were measured on the cut-out's canvas, so they fall back to 1 and 0 and just
  // the filter is carried over.
  expect(currentDraft().picked).toMatchObject({ edited: { change: { filter: 'warm', zoom: 1, ox: 0 } } })
  expect(currentDraft().picked).toMatchObject({ cutAt: undefined, placedIn: undefined })
})

test('an old page, whose worker is gone since a release, offers the reload, but none without a line', async () => {
  vi.mocked(removeBackground).mockRejectedValue(new Error('The photo worker stopped'))
  const offered = () => vi.mocked(toast.error).mock.lastCall![1]
  // The stub must stand before the cut, because the connection is checked while the failure is
  // being handled.
  vi.stubGlobal('fetch', async () => new Response())
  await cutOutPhoto()
  expect(offered()).toHaveProperty('action.label', 'Sayfayı yenile')

  vi.stubGlobal('fetch', async () => Promise.reject(new TypeError('Failed to fetch')))
  await cutOutPhoto()
  expect(offered()?.description).toContain('Bağlantını kontrol edip tekrar dene.')
  expect(offered()).not.toHaveProperty('action')
})
