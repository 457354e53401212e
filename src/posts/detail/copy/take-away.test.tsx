import { afterEach, expect, test, vi } from 'vitest'
import { copyText } from '#core/browser/clipboard.ts'
import { enterPhoneApp } from '#tests/kit/phone-app.ts'
import { copyForGoogleBusiness, downloadPostImage } from './take-away.ts'

const IMAGE = 'data:image/jpeg;base64,AAAA'

function playClipboard(works: boolean) {
  const write = vi.spyOn(navigator.clipboard, 'writeText')
  return works ? write.mockResolvedValue() : write.mockRejectedValue(new Error('denied'))
}

// Otherwise a refused clipboard or a replaced fetch would carry over into the next test.
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a text counts as copied only when the clipboard or the phone app took it', async () => {
  playClipboard(false)
  expect(await copyText('Simit')).toBe(false)

  // The clipboard still refuses, so the success can come from the app alone.
  const calls = enterPhoneApp()
  expect(await copyText('Simit')).toBe(true)
  expect(calls).toEqual([['copyText', 'Simit']])
})

test('the phone app gets the image in place of a download', async () => {
  playClipboard(false)
  const calls = enterPhoneApp()
  expect(await downloadPostImage({ productName: 'Limonlu kek', processedImage: IMAGE })).toBe('saved')
  expect(await copyForGoogleBusiness({ caption: 'Kek', hashtags: '', imageUrl: IMAGE })).toBe('both')
  // The copy for Google passes no product name, hence the general file name.
  expect(calls).toEqual([
    ['saveImage', IMAGE, 'pelora-Limonlu-kek.jpg'],
    ['copyText', 'Kek'],
    ['saveImage', IMAGE, 'pelora-gorsel.jpg'],
  ])
})

test.each([
  { clipboard: true, imageUrl: IMAGE, outcome: 'both' },
  { clipboard: false, imageUrl: IMAGE, outcome: 'image' },
  { clipboard: true, imageUrl: '/api/media/gone.jpg', outcome: 'text' },
  { clipboard: false, imageUrl: 'javascript:alert(1)', outcome: 'nothing' },
])('the copy for Google says what happened: $outcome', async ({ clipboard, imageUrl, outcome }) => {
  playClipboard(clipboard)
  // Makes the missing file fail. The data image succeeds all the same, so it does not depend on
  // this answer.
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }))
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()

  expect(await copyForGoogleBusiness({ caption: 'Simit', hashtags: '', imageUrl })).toBe(outcome)
})
