/*
 * Tests how a video travels and how a failed transfer is worded. XMLHttpRequest and fetch are
 * replaced by recorders: the first takes its statuses from a script, the second stands for the
 * relay and succeeds. Both write to one list, so a case can compare the requests and their order
 * at once. The phone app is played by a kit that answers, refuses or stays silent, and the silent
 * case runs on fake time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { enterPhoneApp, type PhoneApp } from '#tests/kit/phone-app.ts'
import { videoUploadErrorText } from './video-texts.ts'
import { canUploadNatively, transferVideo } from './video-transfer.ts'
import { type OpenTicket, UnansweredUpload } from './video-upload.ts'

const SIZE = 7_000_000
const FILE = new Blob([new Uint8Array(SIZE)])
/**
 * Chunk ends are inclusive: 0 to 4,999,999 is 5,000,000 bytes, which leaves 2,000,000 for the
 * second chunk.
 */
const TICKET: OpenTicket = {
  ok: true,
  message: '',
  platform: 'tiktok',
  uploadUrl: 'https://upload.example/1',
  mime: 'video/mp4',
  size: SIZE,
  chunks: [
    { start: 0, end: 4_999_999 },
    { start: 5_000_000, end: SIZE - 1 },
  ],
  publishId: 'p1',
  privacy: 'SELF_ONLY',
}

/**
 * Used up from the front by the fake requests, so a test that sends chunks sets it first.
 */
let statuses: number[]
let sent: string[]

class FakeRequest extends EventTarget {
  upload = new EventTarget()
  headers = new Map<string, string>()
  status = 0
  responseText = ''
  open() {}
  setRequestHeader = (name: string, value: string) => this.headers.set(name, value)
  send(body: Blob) {
    // The header and the size of the body are noted together, so a right range with a wrongly cut
    // slice still fails the test.
    sent.push(`${this.headers.get('content-range')} (${body.size})`)
    // Once the script has run out, a request succeeds with 201.
    this.status = statuses.shift() ?? 201
    // Fired within send itself, so a listener has to be attached before the call.
    this.dispatchEvent(new Event('loadend'))
  }
}

const saying = (message: string): PhoneApp => ({
  uploadVideo: { saying: [{ ok: false, status: 0, body: '', message }] },
})

beforeEach(() => {
  sent = []
  vi.stubGlobal('XMLHttpRequest', FakeRequest)
  vi.stubGlobal('fetch', (_address: string, { headers, body }: { headers: Headers; body: Blob }) => {
    sent.push(`relay ${headers.get('x-pelora-start')}-${headers.get('x-pelora-end')} (${body.size})`)
    return Promise.resolve(Response.json({ ok: true }))
  })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

const FIRST = 'bytes 0-4999999/7000000 (5000000)'
const SECOND = 'bytes 5000000-6999999/7000000 (2000000)'
const RELAYED = [
  'relay 0-2999999 (3000000)',
  'relay 3000000-5999999 (3000000)',
  'relay 6000000-6999999 (1000000)',
]

// Relaying needs a first chunk that got no answer at all. After a 206 or a refusal such as 401 it
// does not happen. When the app says no-uri the chunks are tried, but without the relay, while
// another failure from the app ends the transfer with no request.
test.for([
  { name: 'goes in the agreed chunks', answers: [206, 201], ok: true, requests: [FIRST, SECOND] },
  { name: 'is relayed when TikTok is out of reach', answers: [0], ok: true, requests: [FIRST, ...RELAYED] },
  { name: 'is not relayed once it has begun', answers: [206, 0], ok: false, requests: [FIRST, SECOND] },
  { name: 'is not relayed after a refusal', answers: [401], ok: false, requests: [FIRST] },
  {
    name: 'is never relayed in the phone app',
    app: saying('no-uri'),
    answers: [0],
    ok: false,
    requests: [FIRST],
  },
  {
    name: 'is not sent again when the app failed',
    app: saying('Koptu'),
    answers: [],
    ok: false,
    requests: [],
  },
  {
    name: 'goes as in a browser when the app refuses the call',
    app: { uploadVideo: 'refusing' } satisfies PhoneApp,
    answers: [0],
    ok: true,
    requests: [FIRST, ...RELAYED],
  },
])('a video $name', async ({ app, answers, ok, requests }) => {
  statuses = answers
  if (app) enterPhoneApp(app)
  expect(await transferVideo(TICKET, FILE, 'simit', () => {})).toMatchObject({ ok })
  expect(sent).toEqual(requests)
})

test('an app that falls silent holds up no other video, and is asked again once it has answered', async () => {
  vi.useFakeTimers()
  const calls = enterPhoneApp({ uploadVideo: 'silent' })
  const onFraction = vi.fn()
  // The catch is attached at once, since the promise rejects while the clock is being moved and
  // would otherwise count as unhandled.
  const lost = transferVideo(TICKET, FILE, 'simit', onFraction).catch((error: unknown) => error)
  // Twelve minutes pass with a report after every four, and the transfer is still listening at the
  // end. 140 is capped to 1, NaN is not passed on, and 50 becomes 0.5.
  for (const percent of [140, NaN, 50]) {
    await vi.advanceTimersByTimeAsync(4 * 60_000)
    window.__peloraUploadProgress?.(percent)
  }
  expect(onFraction.mock.calls).toEqual([[1], [0.5]])
  // Five minutes without a report are enough to give the upload up as unanswered.
  await vi.advanceTimersByTimeAsync(5 * 60_000)
  const silence = await lost
  expect(silence).toBeInstanceOf(UnansweredUpload)

  statuses = [206, 201]
  // The array is evaluated in order, so the app is seen to be unavailable before the second video
  // sets off in chunks.
  expect([canUploadNatively(), await transferVideo(TICKET, FILE, 'poğaça', () => {})]).toMatchObject([
    false,
    { ok: true },
  ])
  // The single call shows that the app was not asked for the second video.
  expect([sent, calls.length]).toEqual([[FIRST, SECOND], 1])
  // A late report for the upload that was given up no longer reaches its listener, so the count
  // stays at 2.
  window.__peloraUploadProgress?.(60)
  expect(onFraction).toHaveBeenCalledTimes(2)

  // The late answer still arrives through the error that was thrown, and after it the app can be
  // used again and its callback is gone.
  const arrived = { ok: true, status: 200, body: '', message: '' }
  window.__peloraUploadDone?.(arrived)
  expect(await (silence as UnansweredUpload).lateAnswer).toEqual(arrived)
  expect([canUploadNatively(), window.__peloraUploadDone]).toEqual([true, undefined])
})

test('an answer that says nothing of the video leaves open what became of it', async () => {
  enterPhoneApp({ uploadVideo: { saying: ['?'] } })
  // The app may have sent the video, so the transfer neither reports a failure nor tries another
  // way.
  await expect(transferVideo(TICKET, FILE, 'simit', () => {})).rejects.toBeInstanceOf(UnansweredUpload)
  expect(sent).toEqual([])
})

const error = (value: object) => JSON.stringify({ error: value })

// The word own stands for the transfer's own message, so those rows show where it is preferred to
// a platform text. Several rows pair a status with a code that points elsewhere, to pin down which
// of the two wins.
test.for([
  ['youtube', 0, '', 'own'],
  ['youtube', 401, 'No  YouTube\nchannel here', 'YouTube kanalı yok'],
  ['youtube', 403, error({ errors: [{ reason: 'uploadLimitExceeded' }] }), 'günlük yükleme'],
  ['youtube', 403, error({ errors: [{ reason: 'authError' }] }), 'süresi doldu'],
  ['youtube', 403, 'null', 'izni yok'],
  ['youtube', 500, error({ errors: 5 }), 'kabul etmedi'],
  ['tiktok', 401, error({ code: 'rate_limit_exceeded' }), 'süresi doldu'],
  ['tiktok', 403, error({ code: 'privacy_level_option_mismatch' }), 'yalnızca sana'],
  ['tiktok', 401, error({ code: 'ok' }), 'own'],
  ['tiktok', 502, '<html>', 'gönderiyi kabul etmedi'],
] as const)('%s answering %i %j is told as "%s"', ([platform, status, body, words]) => {
  expect(videoUploadErrorText(platform, { ok: false, status, body, message: 'own' })).toContain(words)
})
