/*
 * Runs the publisher against a mocked server and checks the rows it answers, the calls it makes
 * and what it shows on the way. Most cases turn on one distinction: a call that surely failed, a
 * call that was refused, and a call whose answer was lost and which may have published after all.
 * For the last kind the publisher repeats the same idempotency key and reads the post again before
 * it settles on a row. Each test builds its own server and publisher with `setUp`, since open keys
 * and run states live in the publisher between presses.
 */
import { expect, test, vi } from 'vitest'
import { UnsentCall } from '#core/operations/fetch-json.ts'
import { loadEnglishMessages } from '#locale/server-messages.ts'
import { GENERAL_ERROR } from '#posts/describe-error.ts'
import { type Post, POST_CHANGED, type PublishResult } from '#posts/post.ts'
import { createPublisher, type RunOrder } from './publish-run.ts'
import type { PublishServer } from './requests.ts'
import { approvalRow, correctRows } from './run-rows.ts'
import { NO_TIKTOK_CHOICES } from './tiktok-options.ts'
import { type OpenTicket, UnansweredUpload } from './video-upload.ts'

// Awaited at the top of the module, so that loading has ended before the first test starts; some
// cases below expect English texts.
await loadEnglishMessages()

/**
 * The kind of error a browser's `fetch` throws when the network fails. It does not tell whether
 * the request reached the server, so the publisher has to treat the outcome as open.
 */
const LOST = new TypeError('Failed to fetch')
/**
 * The ticket is private, which is why the tests of lost reports expect the text for a hidden
 * video.
 */
const TICKET: OpenTicket = {
  ok: true,
  message: '',
  platform: 'youtube',
  uploadUrl: 'https://upload.example/1',
  mime: 'video/mp4',
  size: 1,
  chunks: [],
  publishId: 'p1',
  privacy: 'private',
}

function setUp() {
  // With `spy: true` the functions keep the behaviour given here while their calls are recorded. A
  // test overrides only the answers it is about, and a `…Once` override falls back to these
  // defaults afterwards.
  const server = vi.mockObject<PublishServer>(
    {
      publishPostDirect: async ({ platforms }) => ({
        results: platforms.map((platform) => ({ platform, ok: true, message: 'Tamam' })),
      }),
      readPost: async () => ({ publishRefs: [] }),
      storeVideo: async () => ({}),
      videoTransport: () => 'browser',
      startVideoUpload: async () => TICKET,
      // The id in this body is what later appears as `remoteId: 'abc123'` in the report and in the
      // watch address.
      transferVideo: async () => ({ ok: true, status: 200, body: '{"id":"abc123"}', message: '' }),
      reportVideoUpload: async ({ ok, message }) => ({ ok, message }),
    },
    { spy: true },
  )
  const publisher = createPublisher()
  // Stands for one press of the button. Repeated calls within a test share one publisher, and so
  // its open keys.
  const run = (runnable: RunOrder['plan']['runnable'], changes: Partial<RunOrder> = {}) =>
    publisher.run(server, {
      postId: 'simit',
      plan: { runnable, skipped: [] },
      caption: 'Simit',
      hashtags: '',
      noLocation: false,
      locale: 'tr',
      detailed: false,
      ...changes,
    })
  // Gives the idempotency keys in the order of the calls, repetitions included.
  const keys = () => server.publishPostDirect.mock.calls.map(([request]) => request.idempotencyKey)
  return { server, publisher, run, keys }
}

test('a second press starts nothing; skipped rows come first, and a failure stops no other platform', async () => {
  const { server, run, keys } = setUp()
  server.publishPostDirect.mockRejectedValueOnce(new Error('db down'))
  const skipped = [
    { platform: 'x', kind: 'unlinked', message: 'Bu hesap bağlı değil.' },
    { platform: 'instagram', kind: 'live', message: 'Zaten yayında.' },
  ] as const
  // Both presses start in the same tick. The first marks the post as busy before its first
  // `await`, so the second already finds it busy and answers undefined.
  const [rows, second] = await Promise.all([
    run([], { plan: { runnable: ['facebook', 'linkedin'], skipped: [...skipped] } }),
    run(['facebook']),
  ])

  expect(second).toBeUndefined()
  expect(rows?.map(({ platform, ok, message }) => [platform, ok, message])).toEqual([
    ['x', false, 'Bu hesap bağlı değil.'],
    ['instagram', true, 'Zaten yayında.'],
    ['facebook', false, GENERAL_ERROR],
    ['linkedin', true, 'Tamam'],
  ])
  // A key is the id of the run, a colon and the platform. The id is a UUID and contains no colon,
  // so the first part is the whole id, and both platforms must share it.
  const runId = keys()[0]?.split(':')[0]
  expect(keys()).toEqual([`${runId}:facebook`, `${runId}:linkedin`])
})

test('a key is used again until the server has answered it', async () => {
  const { server, run, keys } = setUp()
  server.publishPostDirect
    .mockRejectedValueOnce(LOST)
    .mockRejectedValueOnce(new Error('504 Gateway Time-out'))
    .mockRejectedValueOnce(new Error('Platform içeriği reddetti'))
  for (let press = 0; press < 5; press++) await run(['x'])
  // Each key is replaced by the index of its first use. Presses 1 to 3 give 0 because the first
  // two errors leave the outcome open. The third error is an answer, so press 4 starts a new key,
  // and press 5 another since press 4 succeeded.
  expect(keys().map((key) => keys().indexOf(key))).toEqual([0, 0, 0, 3, 4])
})

test('after a lost refusal, the mended text is tried at once', async () => {
  const { server, run, keys } = setUp()
  server.publishPostDirect
    .mockRejectedValueOnce(LOST)
    .mockResolvedValueOnce({ results: [{ platform: 'x', ok: false, message: 'Metin çok uzun.' }] })
  await run(['x'])
  // This press makes two calls. The first repeats the open key and gets the refusal of the old
  // text; as that says nothing of the new caption, a second call follows under a fresh key and
  // succeeds.
  expect(await run(['x'], { caption: 'Kısa' })).toMatchObject([{ ok: true }])
  // Three calls in two presses: the lost one, its repetition under key 0, and the new one at index
  // 2.
  expect(keys().map((key) => keys().indexOf(key))).toEqual([0, 0, 2])
})

test('what was pressed offline is called a failure, since nothing can have been published', async () => {
  const { server, run } = setUp()
  // Unlike `LOST`, this error says that the call never left, so the row is a plain failure even
  // though the post cannot be read either. `toEqual` would also reject an `unanswered: true` on
  // it.
  server.publishPostDirect.mockRejectedValue(new UnsentCall())
  server.readPost.mockRejectedValue(LOST)
  expect(await run(['instagram'])).toEqual([
    {
      platform: 'instagram',
      ok: false,
      message: 'Bağlantı kurulamadı. İnternetini kontrol edip yeniden dene.',
    },
  ])
})

test('a lost answer is never shown as a failure when the platform has the post', async () => {
  const { server, publisher, run } = setUp()
  const shown: PublishResult[] = []
  // Collects the rows of each state that is shown, not just the last. A failure that flashed up
  // while `facebook` was still running would stay in the list.
  publisher.runs.subscribe(() => shown.push(...(publisher.runs.get().simit?.rows ?? [])))
  server.publishPostDirect.mockRejectedValueOnce(LOST)
  server.readPost.mockResolvedValue({
    publishRefs: [{ platform: 'x', url: 'https://x.example/1', remoteId: '1' }],
  })

  expect(await run(['x', 'facebook'])).toMatchObject([{ ok: true, url: 'https://x.example/1' }, { ok: true }])
  // While the next platform runs, the row without an answer is shown as pending; the reading of
  // the post then turns it into a success.
  expect(shown.filter((row) => !row.ok && !row.pending)).toEqual([])
})

test('a refusal whose answer was lost is read in the post, unless it is an earlier one', async () => {
  const { server, run } = setUp()
  // The `key` tells one refusal from another. In the second run the order already holds `k1`, so
  // finding it in the post says nothing about the call just lost, and the row stays unanswered.
  const refusals = { x: { tr: 'X kabul etmedi.', en: 'X said no.', key: 'k1' } }
  server.publishPostDirect.mockRejectedValue(LOST)
  server.readPost.mockResolvedValue({ publishRefs: [], refusals })
  expect(await run(['x'])).toEqual([{ platform: 'x', ok: false, message: 'X kabul etmedi.' }])
  expect(await run(['x'], { refusals })).toMatchObject([{ unanswered: true }])
})

// Neither call gets through during the run, so its rows come back uncorrected. `correctRows` is
// then applied by hand, as if the post had become readable later.
test('a share that went to the owner is told as such as soon as the post can be read', async () => {
  const { server, run } = setUp()
  server.publishPostDirect.mockRejectedValue(LOST)
  server.readPost.mockRejectedValue(LOST)
  const waiting: Pick<Post, 'publishRefs' | 'approval'> = { publishRefs: [], approval: 'pending' }
  const rowsAfter = async (changes = {}) => correctRows((await run(['x'], changes)) ?? [], waiting, 'tr')
  expect(await rowsAfter()).toEqual([approvalRow('x', 'tr')])
  // The approval was already pending when the button was pressed, so seeing it pending afterwards
  // does not prove that this share went to the owner.
  expect(await rowsAfter({ approval: 'pending' })).toMatchObject([{ unanswered: true }])
})

test('a private video whose report was lost is not told as open to all', async () => {
  const { server, run } = setUp()
  server.reportVideoUpload.mockRejectedValue(LOST)
  // The post lists the video but not its privacy. The publisher has to remember what to say of a
  // hidden video from before the answer was lost.
  server.readPost.mockResolvedValue({ publishRefs: [{ platform: 'youtube', url: '', remoteId: 'abc123' }] })
  expect(await run(['youtube'], { video: new File(['.'], 'simit.mp4') })).toMatchObject([
    { ok: true, message: 'Video gizli yüklendi. Doğrulama sonrası herkese açılabilir.' },
  ])

  server.publishPostDirect.mockRejectedValue(LOST)
  // Without a file there is no ticket to take the privacy from. For YouTube the publisher assumes
  // `private` on this path, so the same note must appear.
  expect(await run(['youtube']), 'sent by the server').toMatchObject([
    { ok: true, message: expect.stringContaining('Video gizli yüklendi.') },
  ])
})

test('the server has a video before the owner is asked about it', async () => {
  const { server, run } = setUp()
  await run(['youtube'], { video: new File(['.'], 'simit.mp4'), shown: { toOwner: true } })
  expect(server.startVideoUpload).not.toHaveBeenCalled()
  // The order matters: the owner is asked by `publishPostDirect`, and what they are to look at
  // must be stored by then.
  expect(server.storeVideo).toHaveBeenCalledBefore(server.publishPostDirect)
})

test('a video that this device does not hold is sent by the server, with the answers for TikTok', async () => {
  const { server, run } = setUp()
  const tiktok = { ...NO_TIKTOK_CHOICES, privacy: 'SELF_ONLY' }
  expect(await run(['tiktok', 'youtube'], { tiktok })).toMatchObject([{ ok: true }, { ok: true }])
  // Without a local file both platforms go through `publishPostDirect`, one call each. The choices
  // for TikTok travel only with the TikTok call.
  expect(server.publishPostDirect.mock.calls.map(([request]) => request.tiktok)).toEqual([tiktok, undefined])
})

test('a video of which the phone app says nothing is looked for, and reported when the app answers late', async () => {
  const { server, run } = setUp()
  const arrived = { ok: true, status: 200, body: '{"id":"abc123"}', message: '' }
  const late = Promise.withResolvers<typeof arrived>()
  // This error carries the promise of the late answer. The run does not wait for it: it ends with
  // an unanswered row after reading the post once.
  server.transferVideo.mockRejectedValueOnce(new UnansweredUpload(late.promise))
  const video = new File(['.'], 'simit.mp4')
  expect(await run(['youtube'], { video })).toMatchObject([{ unanswered: true }])
  expect(server.readPost).toHaveBeenCalledOnce()
  expect(server.reportVideoUpload).not.toHaveBeenCalled()
  late.resolve(arrived)
  // The run is long over, so no promise is left to await. Polling waits for the report and then
  // for the second reading of the post.
  await expect
    .poll(() => server.reportVideoUpload.mock.lastCall)
    .toMatchObject([{ ok: true, remoteId: 'abc123' }])
  await expect.poll(() => server.readPost).toHaveBeenCalledTimes(2)
})

test('when the post cannot be read either, the row says that nobody knows', async () => {
  const { server, run } = setUp()
  server.publishPostDirect.mockRejectedValue(LOST)
  server.readPost.mockRejectedValue(LOST)
  // Nothing contradicts a success here, so the text must say that the post may have been
  // published.
  expect(await run(['x'])).toMatchObject([
    { ok: false, message: expect.stringContaining('yayınlanmış olabilir') },
  ])
})

/**
 * Leaves out the platform on purpose; the row must take it from the call, as the expected rows
 * with `x` show.
 */
const refusal = (message: string) => ({ results: [{ ok: false, message }] })

// Messages the app knows are kept or put into the reader's language. Technical text such as `OAuth
// exception 190` is replaced by the general error unless `detailed` is set. An answer that is
// empty or malformed, like `ok: 'yes'`, counts as a failure, not as a success.
test.for<[unknown, Partial<RunOrder>, string]>([
  [refusal('X bağlantısının süresi doldu.'), {}, 'X bağlantısının süresi doldu.'],
  [refusal('Paylaşım bulunamadı.'), { locale: 'en' }, 'Post not found.'],
  [refusal(POST_CHANGED.en), { locale: 'en' }, POST_CHANGED.en],
  [refusal('OAuth exception 190'), {}, GENERAL_ERROR],
  [refusal('OAuth exception 190'), { detailed: true }, 'OAuth exception 190'],
  [{ results: [] }, {}, 'Yayın sırasında beklenmeyen bir hata oldu.'],
  [{ results: [{ ok: 'yes' }] }, {}, 'Yayın sırasında beklenmeyen bir hata oldu.'],
  [null, { locale: 'en' }, 'Something unexpected went wrong while publishing.'],
])('the answer %j is a failed row', async ([answer, order, message]) => {
  const { server, run } = setUp()
  // The cast lets answers of the wrong shape past the type of the mock.
  server.publishPostDirect.mockResolvedValue(answer as undefined)
  expect(await run(['x'], order)).toEqual([{ platform: 'x', ok: false, message }])
})

test("of Instagram's message only the known notes stay", async () => {
  const { server, run } = setUp()
  const message = 'media 179 Hikâye olarak da paylaşıldı. Yorumlar kapatıldı. Etiketler ilk yoruma yazıldı.'
  // The notes arrive in another order than they are shown in: the one about the story comes first
  // here and last in the row, while `media 179` is dropped.
  server.publishPostDirect.mockResolvedValue({ results: [{ platform: 'instagram', ok: true, message }] })
  expect((await run(['instagram']))?.[0]?.message).toBe(
    "Instagram'da yayınlandı Yorumlar kapatıldı. Etiketler ilk yoruma yazıldı. Hikâye olarak da paylaşıldı.",
  )
})

test('a video that arrived is only reported again, until the report is answered or another file picked', async () => {
  const { server, run } = setUp()
  const video = new File(['.'], 'simit.MOV')
  // The first press meets the unsent report, the second the lost one, and the third gets an
  // answer. Even the unsent report gives an unanswered row, because the file itself has already
  // arrived.
  server.reportVideoUpload.mockRejectedValueOnce(new UnsentCall()).mockRejectedValueOnce(LOST)
  expect(await run(['youtube'], { video })).toMatchObject([{ unanswered: true }])
  await run(['youtube'], { video })
  expect(await run(['youtube'], { video })).toMatchObject([
    { ok: true, message: expect.stringContaining('https://www.youtube.com/watch?v=abc123 ') },
  ])
  // Three presses with the same file, yet one transfer: the later two only repeat the report.
  expect(server.transferVideo).toHaveBeenCalledTimes(1)

  server.reportVideoUpload.mockRejectedValueOnce(LOST)
  await run(['youtube'], { video })
  await run(['youtube'], { video: new File(['.'], 'börek.mp4') })
  // The answered report closed the first upload, so the same file is sent again as the second
  // transfer. Its report is lost, but another file is picked, which makes the third.
  expect(server.transferVideo).toHaveBeenCalledTimes(3)
})

test('a file that is no video sends nothing; a platform served by the server gets the file stored first', async () => {
  const { server, run } = setUp()
  server.storeVideo.mockRejectedValue(new Error('Sunucuda yer kalmadı.'))
  // YouTube turns the file down by its name before a ticket is asked for. Instagram is no video
  // platform here, so its file goes to `storeVideo` first, and the failure there keeps
  // `publishPostDirect` from being called.
  const rows = await run(['youtube', 'instagram'], { video: new File(['.'], 'simit.avi') })
  expect(rows).toMatchObject([
    { ok: false, message: 'Bu video açılamadı. Başka bir video seç.' },
    { ok: false },
  ])
  expect(server.startVideoUpload).not.toHaveBeenCalled()
  expect(server.publishPostDirect).not.toHaveBeenCalled()
})
