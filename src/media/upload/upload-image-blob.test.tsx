/*
 * Checks that an upload that broke off finds its path again through the tab's storage, with
 * transfer and registration both mocked.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { uploadBlob } from './upload-client.ts'

vi.mock('./operations.ts', () => ({ registerMediaUpload: async () => ({ ref: '', assetId: 'a' }) }))
vi.mock('./upload-client.ts', () => ({
  uploadBlob: vi.fn<typeof uploadBlob>(),
  untilAnswered: (call: () => unknown) => call(),
}))

beforeEach(() => sessionStorage.clear())

test('a page loaded anew goes on with the same file, until that has arrived', async () => {
  const upload = vi.mocked(uploadBlob)
  async function send(name: string) {
    // Gives the module an empty map of paths, as a new page has, so only the storage can remember.
    vi.resetModules()
    const { uploadImageBlob } = await import('./upload-image-blob.ts')
    const file = new File(['12'], name, { lastModified: 1 })
    await uploadImageBlob(file, 'mp4', 'video').catch(() => undefined)
    return upload.mock.lastCall?.[0]
  }

  upload.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const path = await send('simit.mp4')
  upload.mockResolvedValue({ url: 'stored' })
  expect(await send('börek.mp4')).not.toBe(path)
  expect(await send('simit.mp4')).toBe(path)
  // The arrival just before removed the stored path, so the same file begins anew.
  expect(await send('simit.mp4')).not.toBe(path)
})
