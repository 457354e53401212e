/*
 * Sends real requests through answerRequest and checks that an account with two-step verification
 * gets no session until its second step is made. protectedAccount signs up, signs in and turns the
 * factor on; each later sign-in then yields a waiting answer, whose cookies ask and sendForm carry
 * on as a browser would. expectNoSession looks for a leaked session in the cookies, headers, body
 * and store, and whoHas tells whom an answer signed in. Approvals by QR code and by mail are made
 * by calling the functions of challenges.ts directly.
 */
import { randomUUID } from 'node:crypto'
import { afterEach, beforeAll, describe, expect, test, vi } from 'vitest'
import { PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { SECOND_STEP_URL, secondStepUrl } from '#core/session/second-step.ts'
import { findActor, requireActor } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import { issueCode, type Provider } from '#service/accounts/providers/stand-in.ts'
import { loadFeatures } from '#service/features.ts'
import { answerRequest } from '#service/http/front-door.ts'
import { listMails } from '#service/mail/mailbox.ts'
import { asUserId, type UserId } from '#service/store/owner.ts'
import { cookieOf, post, reset, resetToken, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { appCode } from '#tests/kit/authenticator.ts'
import {
  APPROVAL_LINK_SECONDS,
  approveByLink,
  approveByQrCode,
  CHALLENGE_SECONDS,
  findChallenge,
  MAX_APPROVAL_MAILS,
} from './challenges.ts'
import { startSetup, turnOn } from './factors.ts'

beforeAll(loadFeatures)
// later() leaves a shifted clock behind, which would carry over into the next test and make its
// codes and challenges look out of date.
afterEach(() => void vi.useRealTimers())

/**
 * Fakes the date alone, so timers and awaited work still run while expiry checks see the later
 * time.
 */
const later = (seconds: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + seconds * 1000 })

/** As the browser that got the earlier answer. */
function ask(address: string, earlier?: Response, body?: string | URLSearchParams): Promise<Response> {
  // A body makes it a POST. Even an empty URLSearchParams is an object and counts as one, so
  // sendForm(waiting, {}) still posts.
  const init = { method: body ? 'POST' : 'GET', headers: earlier && cookieOf(earlier), body }
  return answerRequest(new Request(new URL(address, PRODUCT_ORIGIN), init), () => new Response())
}

/**
 * The next address travels in the query and not in the form, because leadOn reads it from the URL.
 */
const sendForm = (waiting: Response, fields: Record<string, string>, next = '') =>
  ask(secondStepUrl(next, 'tr'), waiting, new URLSearchParams(fields))

const whoHas = async (answer: Response) => (await findActor(new Headers(cookieOf(answer))))?.email

/**
 * Needs a live session, since requireActor reads the user from its cookies. turnOn stores the step
 * of the code used here, so a code of that step is refused afterwards as used. The first backup
 * code is kept for tests that need a code without regard to the clock.
 */
async function protect(session: Response) {
  const actor = await requireActor(new Headers(cookieOf(session)))
  const { key } = startSetup(actor)
  const [backupCode = ''] = turnOn(actor.userId, appCode(key), new Date())
  return { ...actor, key, backupCode, session }
}

async function protectedAccount() {
  const email = `${randomUUID()}@example.com`
  await signUp(email)
  return protect(await signIn(email))
}

async function throughProvider(provider: Provider): Promise<Response> {
  const start = await post('/sign-in/social', { provider, callbackURL: '/posts' })
  // The state comes from the address that the provider would be opened with. The callback has to
  // return it together with the cookies of the same start answer.
  const state = new URL((await start.json()).url).searchParams.get('state') ?? ''
  return ask(
    `/api/auth/callback/${provider}?${new URLSearchParams({ state, code: issueCode(provider) })}`,
    start,
  )
}

/**
 * Sends no cookies and gets no redirect, unlike the way through a provider.
 */
const throughApp = () =>
  ask('/api/native/session', undefined, JSON.stringify({ idToken: issueCode('google') }))

async function expectNoSession(answer: Response, userId: UserId): Promise<void> {
  expect(await whoHas(answer)).toBeUndefined()
  expect(answer.headers.get('set-auth-token')).toBeNull()
  // Reads a clone, because a body can be read only once and the caller may still need it.
  expect(await answer.clone().text()).not.toContain('"token"')
  // Catches a session that was withheld from the browser but left in the store. The one expected
  // is the session that protect() was given.
  const sessions = await (await auth.$context).internalAdapter.listSessions(userId)
  expect(sessions, 'only the one that turned it on').toHaveLength(1)
}

describe('no session before the second step', () => {
  test('with the password', async () => {
    const { email, userId, key } = await protectedAccount()
    const waiting = await signIn(email)
    await expectNoSession(waiting, userId)

    // A refused code leaves the challenge open: spendCode throws before letIn can end it, so the
    // same waiting answer can be used again below.
    await expectNoSession(await sendForm(waiting, { code: appCode(key, 5) }), userId)
    // Takes another step than protect() did, since spendAppCode accepts only a step above
    // usedStep.
    const done = await sendForm(waiting, { code: appCode(key, 1) }, `${SHOP_DESK_ORIGIN}/urunler`)
    expect(await whoHas(done)).toBe(email)
    expect(done.headers.get('location')).toBe(`${SHOP_DESK_ORIGIN}/urunler`)
  })

  // The third value is the expected location: holdBackSession answers a redirect with a redirect,
  // and any other call with JSON, which has none.
  test.each([
    ['through a provider', () => throughProvider('apple'), secondStepUrl(`${PRODUCT_ORIGIN}/posts`, 'tr')],
    ['in the phone app', throughApp, null],
  ])('%s', async (_way, enter, location) => {
    // The first entry gets a session because the factor is still off. protect() turns it on, so
    // the second entry by the same way is held back.
    const { email, userId, backupCode } = await protect(await enter())
    const waiting = await enter()
    await expectNoSession(waiting, userId)
    expect(waiting.headers.get('location')).toBe(location)
    expect(await whoHas(await sendForm(waiting, { code: backupCode }))).toBe(email)
  })

  test('with the links of the mails; a new password also ends the sign-ins that wait', async () => {
    const { email, userId, backupCode, session } = await protectedAccount()
    const confirmation = new URL(listMails(email)[0]?.link?.href ?? '')
    // Opened without cookies here, as on a device that is not signed in; further down the same
    // link is opened with the session.
    await expectNoSession(await ask(confirmation.href), userId)
    await expectNoSession(await ask(`/api/auth/verify-email${confirmation.search}`), userId)
    await ask(confirmation.href, session)

    const waiting = await signIn(email)
    expect(await reset(await resetToken(email))).toBe(200)
    // The backup code is right and unspent, so 410 shows that the challenge itself is gone; a
    // wrong code would give 400.
    expect((await sendForm(waiting, { code: backupCode })).status).toBe(410)
    expect(await (await signIn(email, 'yeni şifrem')).json()).toEqual({ needsSecondStep: true })
  })

  test('by asking for one outright', async () => {
    const { userId } = await protectedAccount()
    // The endpoint is declared without a path, so these are guesses at where a router might still
    // serve it.
    for (const path of ['/open-verified-session', '/openVerifiedSession', '/', '/:virtual']) {
      await expectNoSession(await post(path, { userId }), userId)
    }
  })
})

test('a session that is only prolonged is not asked again', async () => {
  const { email, session } = await protectedAccount()
  // Two days on, the session may be renewed but keeps its token, and holdBackSession leaves a
  // session alone when its token equals the one the request brought.
  later(2 * 24 * 60 * 60)
  expect(await whoHas(await ask('/api/auth/get-session', session))).toBe(email)
})

test('the second step takes this account’s code, in time, in the browser that made the first', async () => {
  const [{ email, backupCode }, stranger] = await Promise.all([protectedAccount(), protectedAccount()])
  const waiting = await signIn(email)
  // Backup digests include the user id and are compared with the account's own list, so a code
  // that is valid elsewhere is simply wrong here.
  expect((await sendForm(waiting, { code: stranger.backupCode })).status).toBe(400)
  // An empty response has no cookies, as in a browser that never made the first step.
  expect((await sendForm(new Response(), { code: backupCode })).status).toBe(410)

  // Moves exactly to the limit, so a challenge must already be over at CHALLENGE_SECONDS and not
  // just after it.
  later(CHALLENGE_SECONDS)
  expect((await sendForm(waiting, { code: backupCode })).status).toBe(410)

  // The code still works because the two 410 answers never reached spendCode. Resolved against
  // PRODUCT_ORIGIN, the doubled slash would lead to another host, so the answer must fall back to
  // the start page.
  const done = await sendForm(await signIn(email), { code: backupCode }, '//evil.example')
  expect(done.headers.get('location')).toBe(`${PRODUCT_ORIGIN}/`)
})

describe('approval', () => {
  // Mails without an approval link drop out through the empty array. The tests below take the
  // first token as the newest.
  const linkTokens = (email: string) =>
    listMails(email).flatMap(({ link }) => /approve-login\?token=(.+)/.exec(link?.href ?? '')?.[1] ?? [])

  test('by QR code: by the same account, for one session, also when it is repeated', async () => {
    const { email, userId } = await protectedAccount()
    const waiting = await signIn(email)
    // The cookie holds the key that finds the challenge; the QR code shows only its id.
    const key = /second_step=([^;]+)/.exec(cookieOf(waiting).cookie)?.[1] ?? ''
    const id = findChallenge(key, new Date())?.id ?? ''

    expect(approveByQrCode(asUserId('somebody-else'), id, new Date()).ok).toBe(false)
    await expectNoSession(await ask(SECOND_STEP_URL, waiting), userId)
    expect([1, 2].map(() => approveByQrCode(userId, id, new Date()).ok)).toEqual([true, true])
    expect(findChallenge(id, new Date()), 'the code is not the key').toBeUndefined()

    // Both tabs ask at once with the same cookie. letIn ends the challenge before its first await,
    // so one tab gets the session and the other finds nothing left.
    const twoTabs = await Promise.all([1, 2].map(async () => whoHas(await ask(SECOND_STEP_URL, waiting))))
    expect(twoTabs.filter(Boolean)).toEqual([email])
    expect(approveByQrCode(userId, id, new Date()).ok, 'its answer may have been lost').toBe(true)
    await expect(sendForm(waiting, {})).resolves.toMatchObject({ status: 410 })
  })

  test('by mail: briefly, and a new link can be asked for a few times', async () => {
    const { email, userId } = await protectedAccount()
    const waiting = await signIn(email)
    const [first = ''] = linkTokens(email)
    later(APPROVAL_LINK_SECONDS)
    expect(approveByLink(userId, first, new Date()).ok).toBe(false)

    // The empty value is enough, because answerSecondStep only asks whether the field is there.
    await sendForm(waiting, { mail: '' })
    const [second = ''] = linkTokens(email)
    expect(approveByLink(asUserId('somebody-else'), second, new Date()).ok).toBe(false)
    expect([first, second].map((token) => approveByLink(userId, token, new Date()).ok)).toEqual([false, true])
    expect(await whoHas(await ask(SECOND_STEP_URL, waiting))).toBe(email)

    const again = await signIn(email)
    for (let asked = 0; asked < 10; asked++) await sendForm(again, { mail: '' })
    // The first sign-in sent two mails, one by itself and one on request. However often it is
    // asked, the second stops at MAX_APPROVAL_MAILS, with the mail sent at its start included.
    expect(linkTokens(email)).toHaveLength(2 + MAX_APPROVAL_MAILS)
  })
})
