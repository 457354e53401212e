/*
 * Compares three pairs of times on one running app: publishing with push off and on, reading the
 * broadcast panel before and after many messages, and an ordinary reading at rest and during a
 * broadcast. The steps build on each other's data, so their order is part of the measurement.
 * Publishing comes first, then the template and the customers are set up, and the broadcasts
 * follow.
 */
import type { OwnApp } from '../../tests/kit/app.ts'
import { makeWish } from '../../tests/kit/make-post.ts'
import { median, timeOf } from '../../tests/kit/measuring.ts'
import { makeBrowser, playPushService } from '../../tests/kit/push.ts'
import type { Measure } from '../bench.ts'

const ROUNDS = 21
const CUSTOMERS = 2000

const post = <T>(app: OwnApp, name: string, data: unknown) => app.call<T>('POST', name, { as: 'shop', data })

async function timeRead(app: OwnApp, name: string): Promise<number> {
  const times: number[] = []
  while (times.length < ROUNDS) times.push(await timeOf(() => app.call('GET', name, { as: 'shop' })))
  return median(times)
}

async function makeDraft(app: OwnApp): Promise<string> {
  const { jobId } = await post<{ jobId: string }>(app, 'startPostGenerationJob', makeWish())
  // Asks again until the post is there; a failed call counts as not ready yet.
  while (!(await app.call('GET', 'getPost', { as: 'shop', data: jobId }).catch(() => false)));
  return jobId
}

/** With push off and on in turn, so that a busy moment of the machine hits both. */
async function timePublishing(app: OwnApp): Promise<number[]> {
  const service = await playPushService()
  service.status = undefined
  // The app has to be restarted with the address of the played service before a target is
  // registered.
  await app.restart({ PUSH_API_ORIGIN: service.origin })
  await post(app, 'registerPushTarget', makeBrowser().target)
  await post(app, 'saveNotifyPreferences', { quiet_hours: false })
  const times: number[][] = [[], []]
  // Even rounds run with push off and odd ones with push on, so 42 rounds give 21 times each. The
  // draft is made before the clock starts, and only the publishing is timed.
  for (let round = 0; round < 2 * ROUNDS; round++) {
    await post(app, 'setPushEnabled', { enabled: round % 2 === 1 })
    const id = await makeDraft(app)
    times[round % 2]?.push(await timeOf(() => post(app, 'publishPostNow', { id })))
  }
  service.close()
  return times.map(median)
}

async function addCustomers(app: OwnApp, from: number, to: number): Promise<void> {
  // The upper end is left out, so the calls with 0 to 100 and 100 to 2,000 share no number. Number
  // 42 becomes the digits 000042, which keeps the phones distinct.
  for (let number = from; number < to; number++) {
    const phone = `0532${String(number).padStart(6, '0')}1`
    await post(app, 'addBroadcastContact', { phone, name: '', source: 'form', note: '', confirmed: true })
  }
}

/** A first broadcast to 100 customers; the list then grows. */
async function beginBroadcasts(app: OwnApp): Promise<void> {
  const postId = await makeDraft(app)
  await post(app, 'saveWhatsAppCloudNumber', { phoneNumberId: '1', token: 'key', lang: 'tr' })
  await post(app, 'saveWhatsAppBusinessAccount', { wabaId: '2', appId: '' })
  await post(app, 'requestWhatsAppTemplate', { name: 'yeni', postId })
  await post(app, 'selectWhatsAppTemplate', { name: 'yeni' })
  // The sandbox page is the source of the template's value, which the approval below sends back.
  // This has to come after the request for the template and before the first broadcast.
  const template = /name="template" value="(.+?)"/.exec(
    (await app.request('/whatsapp', { site: 'sandbox' })).text,
  )?.[1]
  await app.request('/whatsapp', { site: 'sandbox', body: `template=${template}&verdict=approve` })
  await addCustomers(app, 0, 100)
  await post(app, 'sendWhatsAppBroadcast', { postId })
  await addCustomers(app, 100, CUSTOMERS)
}

/** What a silent push service costs a share, and what broadcasts cost a reading. */
export const measure: Measure = async ({ app }) => {
  const publishing = await timePublishing(app)
  await beginBroadcasts(app)
  const panel = [await timeRead(app, 'getWhatsAppBroadcast')]
  const ordinary = [await timeRead(app, 'getOwnChannels')]
  for (let round = 0; round < 5; round++) {
    // Left running on purpose, so that the first round can time an ordinary reading meanwhile. It
    // is awaited before the next round, so the broadcasts do not overlap. Five of them to 2,000
    // customers, plus the first 100, make the 10,100 messages of the table.
    const sending = post(app, 'sendWhatsAppBroadcast', { postId: await makeDraft(app) })
    if (round === 0) ordinary.push(await timeRead(app, 'getOwnChannels'))
    await sending
  }
  panel.push(await timeRead(app, 'getWhatsAppBroadcast'))

  return Object.entries({
    'a share: push off, then its service silent': publishing,
    'the broadcast panel: after 100, then 10,100 messages': panel,
    'an ordinary reading: at rest, then during a broadcast': ordinary,
  }).map(([what, [first = 0, second = 0]]) => ({
    what,
    'first ms': first.toFixed(1),
    'then ms': second.toFixed(1),
  }))
}
