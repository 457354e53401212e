import { expect, test, vi } from 'vitest'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { convertImageFile } from '#media/convert/convert-file.ts'
import type { MasterImage } from '#media/convert/convert-image.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { cutOutPhoto } from './cut-out-photo.ts'

vi.mock('#media/convert/convert-file.ts')
vi.mock('#media/cutout/remove-background.ts')
vi.mock('#core/ui/overlay/toast.ts')

const pickedName = () => currentDraft().picked?.name
const undo = () => vi.mocked(toast.success).mock.lastCall![1]!.undo!()

test('"Geri al" brings the background back after a second cut and other tools, but replaces no other photo', async () => {
  vi.mocked(convertImageFile).mockResolvedValue({
    master: new Blob(),
    pick: { format: 'square' },
  } as MasterImage)
  vi.mocked(removeBackground).mockResolvedValue(new File([], 'cut'))
  await handlePhotoFile(new File([], 'cup'))
  await cutOutPhoto()
  await cutOutPhoto()
  await handlePhotoFile(new File([], 'edited'), currentDraft().picked!)
  expect(pickedName()).toBe('edited')
  await undo()
  expect(pickedName()).toBe('cup')

  await cutOutPhoto()
  await handlePhotoFile(new File([], 'bowl'))
  await undo()
  expect(pickedName()).toBe('bowl')
})

test('an old page, whose worker is gone since a release, offers the reload', async () => {
  vi.mocked(removeBackground).mockRejectedValue(new Error('The photo worker stopped'))
  await cutOutPhoto()
  expect(vi.mocked(toast.error).mock.lastCall![1]).toHaveProperty('action.label', 'Sayfayı yenile')
})
