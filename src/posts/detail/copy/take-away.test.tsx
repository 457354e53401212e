import { afterEach, expect, test, vi } from 'vitest'
import { copyText } from '#core/browser/clipboard.ts'
import { copyForGoogleBusiness, downloadPostImage } from './take-away.ts'

const IMAGE = 'data:image/jpeg;base64,AAAA'

function playClipboard(works: boolean) {
  const write = vi.spyOn(navigator.clipboard, 'writeText')
  return works ? write.mockResolvedValue() : write.mockRejectedValue(new Error('denied'))
}

afterEach(() => {
  delete window.PeloraNative
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a text counts as copied only when the clipboard or the phone app took it', async () => {
  playClipboard(false)
  expect(await copyText('Simit')).toBe(false)

  const appCopies = vi.fn()
  window.PeloraNative = { copyText: appCopies }
  expect(await copyText('Simit')).toBe(true)
  expect(appCopies).toHaveBeenCalledWith('Simit')
})

test('the phone app gets the image in place of a download', async () => {
  const saveImage = vi.fn()
  window.PeloraNative = { saveImage }
  expect(await downloadPostImage({ productName: 'Limonlu kek', processedImage: IMAGE })).toBe('saved')
  expect(saveImage).toHaveBeenCalledWith(IMAGE, 'pelora-Limonlu-kek.jpg')
})

test.each([
  { clipboard: true, imageUrl: IMAGE, outcome: 'both', tabs: 1 },
  { clipboard: false, imageUrl: IMAGE, outcome: 'image', tabs: 1 },
  { clipboard: true, imageUrl: '/api/media/gone.jpg', outcome: 'text', tabs: 2 },
  { clipboard: false, imageUrl: 'javascript:alert(1)', outcome: 'nothing', tabs: 0 },
])('the copy for Google says what happened: $outcome', async ({ clipboard, imageUrl, outcome, tabs }) => {
  playClipboard(clipboard)
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }))
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
  const open = vi.spyOn(window, 'open').mockReturnValue(null)

  expect(await copyForGoogleBusiness({ caption: 'Simit', hashtags: '', imageUrl })).toBe(outcome)
  expect(open).toHaveBeenCalledTimes(tabs)
})
