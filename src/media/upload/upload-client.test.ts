import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { uploadBlob } from './upload-client.ts'

/** A request that the test answers, or leaves hanging. */
class FakeRequest {
  static sent: FakeRequest[] = []
  upload: { onprogress?: (event: { loaded: number }) => void } = {}
  onloadend?: () => void
  address = ''
  status = 0
  response: unknown = null
  open = (_: string, address: string) => void (this.address = address)
  setRequestHeader = () => {}
  send = () => FakeRequest.sent.push(this)
  /**
   * The status is still 0 here, which the client takes for a lost connection.
   */
  abort = () => this.onloadend?.()
}

async function answer(status: number, response: unknown = null) {
  Object.assign(FakeRequest.sent.at(-1)!, { status, response }).onloadend?.()
  // Lets the waiting promises run, so a request that follows at once has been sent when this
  // returns.
  await vi.advanceTimersByTimeAsync(0)
}

const addresses = () => FakeRequest.sent.map(({ address }) => address.replace('/api/media/upload', ''))
/**
 * The blob has eight bytes, so each one moves the bar by 12.5.
 */
const start = (options: { onProgress?: (percentage: number) => void; signal?: AbortSignal } = {}) =>
  uploadBlob('uploads/a.mp4', new Blob(['12345678']), {
    clientPayload: '',
    multipart: true,
    contentType: '',
    ...options,
  })

beforeEach(() => {
  FakeRequest.sent = []
  vi.useFakeTimers()
  vi.stubGlobal('XMLHttpRequest', FakeRequest)
})
afterEach(() => void vi.useRealTimers())

test('a part that stops moving is sent again, a slow one is not, and the bar never goes back', async () => {
  const progress: number[] = []
  const upload = start({ onProgress: (percentage) => progress.push(percentage) })
  await answer(200, { token: 't', partSize: 4 })
  // Two minutes pass in all, more than the 90 seconds allowed, but each sign of progress starts
  // that wait afresh.
  for (const loaded of [1, 2, 3]) {
    await vi.advanceTimersByTimeAsync(40_000)
    FakeRequest.sent.at(-1)?.upload.onprogress?.({ loaded })
  }
  expect(addresses()).toEqual(['', '/t/0'])

  // Silence ends the request after 90 seconds, and the part goes out again 250 ms later.
  await vi.advanceTimersByTimeAsync(91_000)
  FakeRequest.sent.at(-1)?.upload.onprogress?.({ loaded: 1 })
  await answer(200, {})
  await answer(502)
  await vi.advanceTimersByTimeAsync(1000)
  await answer(200, { blob: { url: 'stored' } })

  expect(await upload).toEqual({ url: 'stored' })
  expect(addresses()).toEqual(['', '/t/0', '/t/0', '/t/1', '/t/1'])
  // The second 37.5 is the repeated part telling 1 byte where 3 were already counted.
  expect(progress).toEqual([0, 12.5, 25, 37.5, 37.5, 50, 100])
})

test('only what is missing is sent, four parts at a time where they are quick', async () => {
  const upload = start()
  await answer(200, { token: 't', partSize: 1, missingParts: [1, 3, 4, 6, 7] })
  const atOnce: number[] = []
  for (let open = FakeRequest.sent.slice(1); open.length > 0;) {
    atOnce.push(open.length)
    const count = FakeRequest.sent.length
    for (const request of open)
      Object.assign(request, { status: 200, response: { blob: { url: 'stored' } } }).onloadend?.()
    await vi.advanceTimersByTimeAsync(0)
    open = FakeRequest.sent.slice(count)
  }
  expect(await upload).toEqual({ url: 'stored' })
  expect(addresses()).toEqual(['', '/t/1', '/t/3', '/t/4', '/t/6', '/t/7'])
  // Four go first because the test before ended on a quick part. Begun at one part, this would be
  // 1 and then 4.
  expect(atOnce).toEqual([4, 1])
})

test('where parts beside each other stop moving, they go on one after another', async () => {
  const upload = start()
  await answer(200, { token: 't', partSize: 2 })
  await vi.advanceTimersByTimeAsync(91_000)
  // Each part goes back to the front of the queue after its 250 ms, so the last to return, part 3,
  // is sent first.
  expect(addresses()).toEqual(['', '/t/0', '/t/1', '/t/2', '/t/3', '/t/3'])
  for (const blob of [undefined, undefined, undefined, { url: 'stored' }]) {
    const count = FakeRequest.sent.length
    // Two seconds is over the 1500 ms of a quick part, so the client stays at one at a time.
    await vi.advanceTimersByTimeAsync(2000)
    expect(FakeRequest.sent).toHaveLength(count)
    await answer(200, { blob })
  }
  expect(await upload).toEqual({ url: 'stored' })
})

test('a file that has arrived whole is not sent again', async () => {
  const upload = start()
  await answer(200, { token: 't', partSize: 8, missingParts: [], blob: { url: 'stored' } })
  expect(await upload).toEqual({ url: 'stored' })
  expect(addresses()).toEqual([''])
})

test('an upload that may be given up ends at once and repeats nothing', async () => {
  const giveUp = new AbortController()
  const failure = start({ signal: giveUp.signal }).catch((error: unknown) => error)
  await answer(200, { token: 't', partSize: 8 })
  giveUp.abort()
  expect(await failure).toEqual(new TypeError('Failed to fetch'))
  await vi.runAllTimersAsync()
  // Without the signal, the part would have gone out again after 250 ms.
  expect(addresses()).toEqual(['', '/t/0'])
})

test('a connection that stays away ends as a lost connection', async () => {
  const failure = start().catch((error: unknown) => error)
  await vi.runAllTimersAsync()
  expect(await failure).toEqual(new TypeError('Failed to fetch'))
  // One request at the start, then one after each of the six pauses.
  expect(addresses()).toHaveLength(7)
})

test("a proxy's page in place of an answer is a lost answer", async () => {
  const failure = start().catch((error: unknown) => error)
  await answer(200, null)
  await vi.runAllTimersAsync()
  expect(await failure).toEqual(new TypeError('Failed to fetch'))
})

test.each([
  [401, { message: 'No token' }, 'Unauthorized'],
  [413, null, 'Gönderilen veri çok büyük.'],
  [429, { error: 'Too Many Requests' }, 'Kısa sürede çok istek geldi. Biraz bekleyip yeniden dene.'],
  [409, { error: 'Bu dosya silinmiş.' }, 'Bu dosya silinmiş.'],
  [500, null, 'Yükleme tamamlanamadı. Yeniden dene.'],
])('a refusal with %i and %o is told, and not asked for again', async (status, response, told) => {
  const failure = start().catch((error: unknown) => error)
  await answer(status, response)
  expect(await failure).toMatchObject({ message: told })
  expect(addresses()).toEqual([''])
})
