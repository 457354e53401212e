/*
 * Follows a push from notify through the outbox to a local push service, and reads back what each
 * browser received. notify queues, sendDue runs the due jobs, and the browser's readFrom lists all
 * that has come to it so far, so the counts in a test add up from step to step. The clock is set
 * by hand, because quiet hours, due jobs and the days before a special day depend on it. The tests
 * share one service, whose answer is set through its status.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import type { Actor } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import { openJobs } from '#service/jobs/records.ts'
import {
  optOut,
  readMarketingConsent,
  setMarketingConsent,
} from '#service/notifications/marketing-consent.ts'
import { listNotifications, markRead, type Message, notify } from '#service/notifications/notify.ts'
import { specialDayJob } from '#service/notifications/special-day-reminders.ts'
import { savePrefs, setPushEnabled } from '#service/notifications/switches.ts'
import { publishPostDirect } from '#service/publishing/publish.ts'
import { shareRingJob } from '#service/publishing/share-result.ts'
import { asUserId, SERVICE } from '#service/store/owner.ts'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { makeBrowser, playPushService } from '#tests/kit/push.ts'
import { listOutbox, pushJob, resendPush } from './outbox.ts'
import { isRegisteredHere, registerTarget, targets } from './targets.ts'
import { pushPublicKey } from './web-push.ts'

const ORDER: Message = {
  product: 'tarvik',
  kind: 'new_order',
  title: { tr: 'Yeni sipariş', en: 'New order' },
  path: '/siparisler',
  isOpen: false,
}

const service = await playPushService()
vi.stubEnv('PUSH_API_ORIGIN', service.origin)
afterAll(service.close)

beforeEach(() => {
  // Noon in Turkey is outside the quiet hours, so a push is due at once unless a test moves the
  // clock. The status goes back to 201 because some tests leave a refusal behind.
  vi.setSystemTime('2027-03-01T12:00:00+03:00')
  service.status = 201
})

/**
 * Push is switched on for the person and the browser is registered under their session. Passing
 * the same person again adds a second device for them.
 */
function withPush(person = makeActor()) {
  const browser = makeBrowser()
  setPushEnabled(person.userId, true)
  registerTarget(person, browser.target)
  return { person, userId: person.userId, browser }
}

/** Runs the person's pushes that are due. The jobs stay open, so each later call repeats them, as a restart would. */
async function sendDue({ userId }: Actor): Promise<void> {
  // The limit follows the set clock, so a push held for the morning runs only after a test has
  // moved the time.
  for (const job of openJobs.list(userId, {
    where: { kind: pushJob.name },
    upTo: new Date().toISOString(),
  })) {
    await pushJob.run(makeJob(userId, job.input as string))
  }
}

const rowsOf = (key: string) => listOutbox(200).filter(({ dedupeKey }) => dedupeKey.startsWith(key))

test('a message reaches each device once, encrypted, signed, and in the language of its registration', async () => {
  const { person, userId, browser } = withPush()
  const english = withPush({ ...person, locale: 'en' }).browser
  // Each of the 3000 emoji takes four bytes, 12,000 in all, far more than one push message holds,
  // and the message must still arrive.
  const message = { ...ORDER, key: 'once', body: { tr: '🥐'.repeat(3000), en: '' } }
  const id = notify(userId, message)
  expect(notify(userId, message)).toBe(id)
  // The second run meets the same open jobs and must send nothing more.
  await sendDue(person)
  await sendDue(person)

  expect(browser.readFrom(service)).toMatchObject([
    { title: 'Yeni sipariş', url: expect.stringContaining(id) },
  ])
  expect(english.readFrom(service)).toMatchObject([{ title: 'New order' }])
  expect(service.pushes.at(-1)?.headers.authorization).toContain(`k=${pushPublicKey().publicKey}`)
  expect(rowsOf('once').map(({ status }) => status)).toEqual(['sent', 'sent'])
  expect(JSON.stringify(recordsOf(userId))).not.toContain('push.example.com')
})

test('a browser with both sites on rings once, by the other site where one is off by now', async () => {
  const { internalAdapter } = await auth.$context
  const { id } = await internalAdapter.createUser(
    { name: 'Can', email: 'two@example.com' },
    { method: 'seed' },
  )
  const signIn = async () => {
    const { id: sessionId } = await internalAdapter.createSession(id)
    return makeActor({ userId: asUserId(id), sessionId })
  }
  const person = await signIn()
  // Two targets under one session count as one browser with both sites; the phone has a session of
  // its own and rings as well.
  const [pelora, ardena] = [withPush(person).browser, withPush(person).browser]
  const phone = withPush(await signIn()).browser
  const count = () => pelora.readFrom(service).length + ardena.readFrom(service).length
  notify(person.userId, ORDER)
  await sendDue(person)
  expect([count(), phone.readFrom(service).length]).toEqual([1, 1])
  expect([isRegisteredHere(person), isRegisteredHere({ ...person, sessionId: 'tablet' })]).toEqual([
    true,
    false,
  ])

  service.status = 410
  notify(person.userId, ORDER)
  await sendDue(person)
  // One push from before and two now: the first target answers 410, so the other is tried.
  expect(count()).toBe(3)
})

// The columns are the case, the changes to the message, what the person does beforehand, and the
// expected pushes and items. Switches stop the push but leave the item; a campaign without consent
// gives neither.
test.each<[string, Partial<Message>, (person: Actor) => unknown, number, number]>([
  ['push is off', {}, ({ userId }) => setPushEnabled(userId, false), 0, 1],
  ['its kind is off', {}, ({ userId }) => savePrefs(userId, { new_order: false }), 0, 1],
  ['it has no kind', { kind: undefined }, ({ userId }) => savePrefs(userId, { new_order: false }), 1, 1],
  ['a campaign lacks consent', { kind: 'campaign' }, () => {}, 0, 0],
])('when %s', async (_case, changes, prepare, pushes, items) => {
  const { person, userId, browser } = withPush()
  prepare(person)
  notify(userId, { ...ORDER, ...changes })
  await sendDue(person)
  expect([browser.readFrom(service).length, listNotifications(person).items.length]).toEqual([pushes, items])
})

test('a device rings until its session is closed, also for what was on its way', async () => {
  const { internalAdapter } = await auth.$context
  const user = await internalAdapter.createUser(
    { name: 'Ayşe', email: 'push@example.com' },
    { method: 'seed' },
  )
  const { id: sessionId, token } = await internalAdapter.createSession(user.id)
  const { person, userId, browser } = withPush(makeActor({ userId: asUserId(user.id), sessionId }))
  notify(userId, ORDER)
  await sendDue(person)
  // This one is queued while the session is open and the next after it has closed. Neither may
  // ring, so the count stays at one.
  notify(userId, ORDER)
  await internalAdapter.deleteSession(token)
  notify(userId, ORDER)
  await sendDue(person)
  expect(browser.readFrom(service)).toHaveLength(1)

  const next = await internalAdapter.createSession(user.id)
  registerTarget({ ...person, sessionId: next.id }, browser.target)
  notify(userId, ORDER)
  await sendDue(person)
  expect(browser.readFrom(service)).toHaveLength(2)
})

test('at night only the urgent rings; the rest goes at eight, if still unread and wanted', async () => {
  vi.setSystemTime('2027-03-01T22:00:00+03:00')
  const { person, userId, browser } = withPush()
  const tell = (tr: string, changes: Partial<Message> = {}) =>
    notify(userId, { ...ORDER, title: { tr, en: tr }, ...changes })
  const rung = async (at: string) => {
    vi.setSystemTime(at)
    await sendDue(person)
    const titles = browser.readFrom(service).map(({ title }) => title)
    return titles.sort((one = '', other = '') => one.localeCompare(other))
  }
  tell('acil', { severity: 'critical' })
  // 03:30 UTC is 06:30 in Turkey, before eight, so this one cannot wait. 05:30 UTC is 08:30, so
  // the next is held until eight.
  tell('06:30 planı', { dueAt: '2027-03-02T03:30:00.000Z' })
  tell('bekler', { dueAt: '2027-03-02T05:30:00.000Z' })
  markRead(userId, [tell('okundu')])
  tell('kapatıldı', { kind: 'support_reply' })
  // The switch goes off after the message was queued, so it has to be looked up again at sending.
  savePrefs(userId, { support_reply: false })

  expect(await rung('2027-03-02T07:59:00+03:00')).toEqual(['06:30 planı', 'acil'])
  expect(await rung('2027-03-02T08:00:00+03:00')).toEqual(['06:30 planı', 'acil', 'bekler'])
})

test('a campaign carries the one address that withdraws its consent', async () => {
  const { person, userId, browser } = withPush()
  setMarketingConsent(userId, true, 'settings')
  notify(userId, { ...ORDER, kind: 'campaign' })
  await sendDue(person)
  const proof = new URL(browser.readFrom(service)[0]?.optOut ?? '').pathname.split('/').at(-1) ?? ''

  // A proof is derived from one user's id, so it does not work for another.
  expect([optOut(makeActor().userId, proof), optOut(userId, 'guess')]).toEqual([false, false])
  expect(readMarketingConsent(userId).granted).toBe(true)
  expect([optOut(userId, proof), optOut(userId, proof)]).toEqual([true, true])
  expect(readMarketingConsent(userId).granted).toBe(false)
})

test('a refused push waits for the staff, and a device that is gone is dropped', async () => {
  const { person, userId, browser } = withPush()
  notify(userId, { ...ORDER, key: 'refused' })
  const id = rowsOf('refused')[0]?.id ?? ''
  const attempt = async (status: number) => {
    service.status = status
    await sendDue(person)
    return [rowsOf('refused')[0]?.status, browser.readFrom(service).length]
  }

  expect(await attempt(500)).toEqual(['failed', 1])
  // A failed push is not tried again by itself, even with the service well again; resendPush has
  // to release it.
  expect(await attempt(201)).toEqual(['failed', 1])
  expect(resendPush(id)).toEqual({ ok: true })
  expect(await attempt(410)).toEqual(['failed', 2])
  expect([resendPush(id), resendPush('unknown'), targets.count(userId)]).toEqual([
    { ok: false },
    { ok: false },
    0,
  ])
})

test('a push that a kill left in doubt is not sent again', async () => {
  const { person, userId, browser } = withPush()
  service.status = undefined
  notify(userId, { ...ORDER, key: 'doubt' })
  // With no status set, the run is started without waiting for its end. Once the push has arrived,
  // a second run finds it begun but without a result, and marks it failed, since sending again
  // could ring twice.
  void sendDue(person)
  await vi.waitUntil(() => browser.readFrom(service).length, 5000)
  await sendDue(person)
  expect([rowsOf('doubt')[0]?.status, browser.readFrom(service).length]).toEqual(['failed', 1])
})

// Each case spoils one field of a working subscription. The key has the 87 characters of a 65-byte
// point, so its length alone does not give it away.
test.each([
  ['this machine', { endpoint: 'https://127.0.0.1/send' }],
  ['a name of the local network', { endpoint: 'https://printer.local/send' }],
  ['another port', { endpoint: 'https://push.example.com:8443/send' }],
  ['a key that is no point', { keys: { p256dh: 'B'.repeat(87), auth: 'A'.repeat(22) } }],
  ['a past end', { expirationTime: 1 }],
])('a subscription with %s is refused', (_case, changes) => {
  const { target, subscription } = makeBrowser()
  const token = JSON.stringify({ ...subscription, ...changes })
  expect(() => registerTarget(makeActor(), { ...target, token })).toThrow('Yeniden dene')
})

test('a browser rings for whoever registered it last, also for what was waiting', async () => {
  const { person, userId, browser } = withPush()
  notify(userId, ORDER)
  registerTarget(makeActor(), browser.target)
  await sendDue(person)
  expect(browser.readFrom(service)).toEqual([])
})

test('a share to several accounts is one item, which rings once, a minute after the last answer', async () => {
  const { shop, post } = await makeShopWithPost()
  const { browser } = withPush(shop)
  const input = { postId: post.id, userId: shop.userId }
  const share = async (platform: 'instagram' | 'x', idempotencyKey: string) => {
    await publishPostDirect(shop, {
      ...post,
      postId: post.id,
      platforms: [platform],
      noLocation: true,
      idempotencyKey,
    })
    expect(shareRingJob.openInput(shop.workspaceId, `ring/${post.id}/${shop.userId}`)).toEqual(input)
    await sendDue(shop)
  }
  // The ring job is run by hand here instead of after its minute. Until then the item lies
  // silently in the bell.
  const rung = async () => {
    await shareRingJob.run(makeJob(shop.workspaceId, input))
    await sendDue(shop)
    return browser.readFrom(service).map(({ title, tag }) => [title, tag])
  }
  const tag = `share/${post.id}`
  await share('instagram', 'a')
  await share('instagram', 'b')
  await share('x', 'c')
  await share('x', 'd')
  expect(listNotifications(shop).items).toMatchObject([{ severity: 'critical' }])
  expect(browser.readFrom(service)).toEqual([])
  const incomplete = ['Gönderin eksik paylaşıldı', tag]
  // Both results list all pushes so far, so the second run has added none.
  expect([await rung(), await rung()]).toEqual([[incomplete], [incomplete]])

  link(shop, 'x')
  await share('x', 'e')
  // X was not linked before, which left the share incomplete. Now a second push with the same tag
  // takes the place of the first.
  expect(await rung()).toEqual([incomplete, ['Gönderin yayında', tag]])
  expect(listNotifications(shop).items).toMatchObject([{ body: '“Simit” Yayında: Instagram, X.' }])
})

test('a special day is told three days ahead, once, also after a stop, and only to those who want it', () => {
  const [early, late, without] = [withPush().person, withPush().person, makeActor()]
  // The first time is when the job should have run and the second is when it does, so a run made
  // up after a stop can be played.
  const morning = (due: string, now = due) => {
    vi.setSystemTime(`${now}+03:00`)
    specialDayJob.run({ ...makeJob(SERVICE, null), dueAt: `${due}+03:00` })
  }
  const titles = (person: Actor) => listNotifications(person).items.map(({ title }) => title)
  savePrefs(late.userId, { special_day: false })
  morning('2027-02-10T10:00')
  expect(titles(early)).toEqual([])
  morning('2027-02-11T10:00')
  savePrefs(late.userId, {})
  // The run due on the 11th comes on the 12th, and counts from the actual day: two days are left
  // until the 14th. The first person was already told and hears nothing new.
  morning('2027-02-11T10:00', '2027-02-12T08:00')

  expect([early, late, without].map(titles)).toEqual([
    ['Sevgililer Günü: 3 gün kaldı'],
    ['Sevgililer Günü: 2 gün kaldı'],
    [],
  ])
  expect(listNotifications(early).items[0]?.url).toContain('/create?date=2027-02-14')
})
