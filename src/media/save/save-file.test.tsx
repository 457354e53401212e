/*
 * Checks how a file leaves the phone app and what the person is told about it. A fake app records
 * the calls it gets, while the upload, the file link and the toasts are replaced, so saveAndTell
 * and the saving code behind it run for real. The network is down in all cases, which matters only
 * to a file given as an address.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { enterPhoneApp, type PhoneApp } from '#tests/kit/phone-app.ts'
import { saveAndTell } from './save-file.ts'

/**
 * Hoisted, because the mock factories below are lifted above the imports and need these already
 * there.
 */
const told = vi.hoisted(() => vi.fn())
const uploadBlob = vi.hoisted(() => vi.fn())

vi.mock('#media/upload/operations.ts', () => ({ createFileLink: async () => ({ path: '/api/files/key' }) }))
vi.mock('#media/upload/upload-client.ts', () => ({
  uploadBlob,
  untilAnswered: (call: () => unknown) => call(),
}))
// Success, failure and dismissal all land in one mock, so a test can see that exactly one of them
// ended the loading toast.
vi.mock('#core/ui/overlay/toast.ts', () => ({
  toast: { loading: () => 'id', dismiss: () => told('nothing'), success: told, error: told },
}))

const PICTURE = new Blob(['x'], { type: 'image/jpeg' })
const DATA = new Blob(['{}'], { type: 'application/json' })
const LINK = ['openExternal', `${location.origin}/api/files/key`]
const FOREIGN = 'https://pictures.example/1.jpg'

beforeEach(() => {
  told.mockClear()
  uploadBlob.mockReset().mockResolvedValue({ url: '/api/media/key.raw' })
  // Reading another site's picture therefore fails, and the app has to open its address instead.
  vi.stubGlobal('fetch', () => Promise.reject(lostAnswer()))
})

test.for<[string, Blob | string, PhoneApp, { calls: unknown[]; words: string }]>([
  [
    'a picture',
    PICTURE,
    {},
    { calls: [['saveImage', 'data:image/jpeg;base64,eA==', 'a.jpg']], words: 'Görsel telefona kaydedildi' },
  ],
  [
    'a picture that the app does not take',
    PICTURE,
    { saveImage: 'missing' },
    { calls: [LINK], words: 'nothing' },
  ],
  ['another site’s picture', FOREIGN, {}, { calls: [['openExternal', FOREIGN]], words: 'nothing' }],
  ['any other file', DATA, {}, { calls: [LINK], words: 'nothing' }],
  [
    'a file that the app refuses',
    DATA,
    { openExternal: 'refusing' },
    { calls: [LINK], words: 'Dosya uygulamadan kaydedilemedi' },
  ],
])('%s arrives, or the page says that it cannot', async ([, file, app, { calls, words }]) => {
  const made = enterPhoneApp(app)
  await saveAndTell(file, file === DATA ? 'a.json' : 'a.jpg')
  expect(made).toEqual(calls)
  // A dismissal records just the word 'nothing'; a message must also carry the id, or it would not
  // replace the loading toast.
  expect(told.mock.calls).toEqual([
    [expect.stringContaining(words), ...(words === 'nothing' ? [] : [{ id: 'id' }])],
  ])
})

test('an upload without a line says so', async () => {
  enterPhoneApp()
  // This error has a sentence of its own, which must win over the general one that a refusing app
  // leads to.
  uploadBlob.mockRejectedValue(lostAnswer())
  await saveAndTell(DATA, 'a.json')
  expect(told).toHaveBeenCalledWith(expect.stringContaining('Bağlantı kurulamadı'), { id: 'id' })
})
