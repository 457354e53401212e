/*
 * Checks a cut that finds no product: photo and name stay, no `uncut` is noted, and the toast
 * explains how to photograph instead of offering an undo. The removal code itself is not mocked,
 * just the worker beneath it, so the worker's null has to come up as NoProductFound for the hint
 * to appear.
 */
import { expect, test, vi } from 'vitest'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import type { MasterImage } from '#media/convert/convert-image.ts'
import { DEFAULT_FOCUS_BOX } from '#media/formats.ts'
import { cutOutPhoto } from './cut-out-photo.ts'

vi.mock('#media/convert/convert-file.ts', () => ({
  convertImageFile: async () =>
    ({
      master: new Blob(),
      width: 1200,
      height: 900,
      focus: DEFAULT_FOCUS_BOX,
      pick: { format: 'square' },
    }) as MasterImage,
}))
/** The net has looked, and found nothing. */
vi.mock('#media/worker/start-worker.ts', () => ({
  startWorker: () => ({ run: async () => null, end: () => {} }),
}))
vi.mock('#core/ui/overlay/toast.ts')

test('a photo without a product stays, and the person learns how to take a better one', async () => {
  await handlePhotoFile(new File([], 'wall'))
  const { photo } = currentDraft()
  await cutOutPhoto()
  expect(currentDraft()).toMatchObject({ photo, picked: { name: 'wall' } })
  expect(currentDraft().picked!.uncut).toBeUndefined()
  expect(toast.info).toHaveBeenCalledWith(
    'Öne çıkan bir ürün bulunamadı; fotoğraf olduğu gibi kaldı.',
    expect.objectContaining({ description: expect.stringContaining('Ürünü düz bir zeminde') }),
  )
  // A success toast would offer to undo a cut that never took place.
  expect(toast.success).not.toHaveBeenCalled()
})
