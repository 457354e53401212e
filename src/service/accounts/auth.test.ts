/*
 * Runs sign-up, mailed links, password resets, guess limits and profile names against the real
 * `auth` object and its database. Requests go through the helpers of `auth-calls.ts`, and mailed
 * links are read back from the mailbox. Accounts and counts of guesses outlive a single test, so
 * tests use addresses of their own. Tests about expiry move the clock with `later`.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { listMails } from '#service/mail/mailbox.ts'
import { openDatabase } from '#service/store/data-dir.ts'
import { cookieOf, PASSWORD, post, reset, resetToken, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { jpegOf } from '#tests/kit/make-post.ts'
import { updateAccount } from './account.ts'
import { findActor } from './actor.ts'
import { auth, signedToken } from './auth.ts'
import { confirmationPage } from './confirmation-page.ts'
import { GUESS_WINDOW_MS, MAX_GUESSES } from './guessing.ts'
import { MOST_MAILS } from './mail-limit.ts'
import { LINK_MINUTES } from './mails.ts'
import { identityOf, saveProfile } from './profile.ts'

/**
 * Only `Date` is faked: expiry times see the later hour, while real timers and promises go on
 * working.
 */
const later = (ms: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ms })
afterEach(() => void vi.useRealTimers())

describe('sign-up', () => {
  test('answers alike for a new address and a known one; only the mail differs', async () => {
    // The id and the two timestamps differ between any two answers, so they are cut out before
    // comparing. Whatever else differed would tell a caller that the address is taken.
    const shapeOf = async (answer: Response) => ({
      status: answer.status,
      cookies: cookieOf(answer),
      body: (await answer.text()).replace(/"(id|createdAt|updatedAt)":"[^"]+"/g, ''),
    })
    // The first sign-up is finished before the second starts. The capital T must lead to the same
    // account.
    expect(await shapeOf(await signUp('twice@example.com'))).toEqual(
      await shapeOf(await signUp('Twice@example.com')),
    )
    // Both mails lie under the lower-case address: one says that the account exists, the other
    // asks to confirm it. Sorting makes their order in the mailbox irrelevant.
    const subjects = listMails('twice@example.com').map(({ subject }) => subject)
    expect(subjects.sort()).toEqual(['Bu adresle zaten bir hesabın var', 'E-posta adresini doğrula'])
  })

  test('from two tabs at once makes one account, which both can open', async () => {
    // Both requests start before either is answered, so each may find the address still free.
    const answers = await Promise.all([signUp('tabs@example.com'), signUp('tabs@example.com')])
    expect(answers.map(({ status }) => status)).toEqual([200, 200])
    expect((await signIn('tabs@example.com')).status).toBe(200)
  })

  // `%#` puts the case's number in the title instead of a name of 500 letters.
  test.each(['Dovrel Works', 'a'.repeat(500)])('refuses a reserved or endless name (%#)', async (name) => {
    expect(await (await signUp('name@example.com', name)).json()).toMatchObject({ code: 'NAME_REFUSED' })
  })

  test('takes no picture', async () => {
    // Written out by hand because the picture must be in the request itself. It has to be refused,
    // not quietly dropped.
    const body = {
      email: 'image@example.com',
      password: PASSWORD,
      name: 'Ayla',
      image: 'javascript:alert(1)',
    }
    expect((await post('/sign-up/email', body)).status).toBe(400)
  })

  test('sends a link that signs nobody in, and dies', async () => {
    await signUp('confirm@example.com')
    const url = new URL(listMails('confirm@example.com')[0]?.link?.href ?? '')
    const follow = () => confirmationPage({ url, request: new Request(url), params: {}, locale: 'tr' })
    // No session comes with this visit, so the page only asks for a sign-in and the address stays
    // unconfirmed.
    expect(cookieOf(await follow())).toEqual({ cookie: '' })
    // One second past the link's lifetime.
    later(LINK_MINUTES * 60_000 + 1000)
    expect((await follow()).status).toBe(410)
  })
})

// One address has an account and the other has none. Both must give the same row of statuses, or
// the limit itself would tell them apart.
test.each(['stranger@example.com', 'nobody@example.com'])(
  'fills no mailbox from everywhere: %s',
  async (email) => {
    if (email.startsWith('stranger')) await signUp(email)
    const statuses = []
    for (const path of ['/send-verification-email', '/request-password-reset']) {
      // `<=` makes one request more than the limit. Each comes from another network address, so it
      // is the count per mailbox that stops the last one, not the one per network.
      for (let count = 0; count <= MOST_MAILS; count++) {
        statuses.push((await post(path, { email }, { 'x-client-ip': `10.1.0.${count}` })).status)
      }
    }
    // The full row appears twice because each path has its own count: using up the first leaves
    // the second untouched.
    const each = [...Array<number>(MOST_MAILS).fill(200), 429]
    expect(statuses).toEqual([...each, ...each])
    later(LINK_MINUTES * 60_000 + 1000)
    expect((await post('/request-password-reset', { email }, { 'x-client-ip': '10.1.1.1' })).status).toBe(200)
  },
)

describe('a new password', () => {
  test('is asked for alike, known or not', async () => {
    await signUp('known@example.com')
    const ask = async (email: string) => (await post('/request-password-reset', { email })).text()
    expect(await ask('known@example.com')).toBe(await ask('unknown@example.com'))
    expect(listMails('unknown@example.com')).toEqual([])
  })

  test('ends every session and every link sent before', async () => {
    const email = 'reset@example.com'
    await signUp(email)
    const session = new Headers(cookieOf(await signIn(email)))
    // The elements are awaited from left to right, so `older` really is the earlier link.
    const [older, token] = [await resetToken(email), await resetToken(email)]
    // Shows that the session worked before, so that its absence after the reset means something.
    expect(await findActor(session)).toBeDefined()

    // The order matters: the newer link works once, then is spent, and `older` dies because
    // `onPasswordReset` deletes the account's remaining links. Tried first, `older` would still
    // have worked.
    expect([await reset(token), await reset(token), await reset(older)]).toEqual([200, 400, 400])
    expect(await findActor(session)).toBeUndefined()
    expect((await signIn(email)).status).toBe(401)
  })

  test('also stops a sign-in whose old password is still being checked', async () => {
    const email = 'overtaken@example.com'
    await signUp(email)
    const { password } = await auth.$context
    const { verify } = password
    // Puts a whole reset between the moment the sign-in has read the old hash and the moment it
    // checks it. The password still fits that hash, so only the second look at the database in
    // `isCurrentPassword` turns it down.
    vi.spyOn(password, 'verify').mockImplementationOnce(async (attempt) => {
      await reset(await resetToken(email))
      return verify(attempt)
    })
    expect((await signIn(email)).status).toBe(401)
  })
})

test.each([
  ['/sign-in/email', 'email'],
  ['/sign-up/email', 'name'],
])('%s refuses what is no text as its %s', async (path, field) => {
  // The computed key comes last and replaces the valid value. Turning this object into text
  // throws, since its `toString` is no function; the answer must be a 400 all the same.
  const body = { email: 'odd@example.com', password: PASSWORD, name: 'Ayla', [field]: { toString: 1 } }
  expect((await post(path, body)).status).toBe(400)
})

test('a copy of the data file opens no session and holds no key of a mailed link', async () => {
  const email = 'copied@example.com'
  await signUp(email)
  const answer = await signIn(email)
  const link = await resetToken(email)
  const copy = openDatabase('accounts.sqlite')
  // The newest row is the session of the sign-in above.
  const stored = String(copy.prepare('SELECT token FROM session ORDER BY rowid DESC').get()?.token)
  const found = (token: string | null) => findActor(new Headers({ authorization: `Bearer ${token}` }))

  // The header carries the stored token with its signature attached. The checks below show that
  // the signature makes the difference: signed anew the token opens the session, bare it does not.
  expect(answer.headers.get('set-auth-token')).toContain(stored)
  expect(await found(answer.headers.get('set-auth-token'))).toMatchObject({ email })
  expect(await found(await signedToken({ token: stored }))).toMatchObject({ email })
  expect(await found(stored)).toBeUndefined()
  expect(JSON.stringify(copy.prepare('SELECT * FROM verification').all())).not.toContain(link)
})

test('guessing stops the guesser, and the owner still has every way in', async () => {
  const email = 'guessed@example.com'
  await signUp(email)
  const ownDevice = cookieOf(await signIn(email))
  // All are sent at once, so the limit has to count a guess before its password check ends.
  // Otherwise more than `MAX_GUESSES` would slip through.
  const guessALot = () => Promise.all(Array.from({ length: MAX_GUESSES + 3 }, () => signIn(email, 'yanlış')))

  expect((await guessALot()).filter(({ status }) => status === 429)).toHaveLength(3)
  expect((await signIn(email, PASSWORD, ownDevice)).status, 'a known device').toBe(200)
  expect((await signIn(email, PASSWORD, { 'x-client-ip': '10.0.0.2' })).status, 'another network').toBe(200)
  // Capitals lead to the same count, and the right password does not lift the stop.
  expect((await signIn(email.toUpperCase())).status, 'the guesser, even when right').toBe(429)

  later(GUESS_WINDOW_MS + 1000)
  expect((await signIn(email)).status, 'after a while').toBe(200)
  vi.useRealTimers()

  await guessALot()
  // A reset clears the guesses through `forgetGuesses`, so nobody has to wait for the window to
  // pass.
  await reset(await resetToken(email))
  expect((await signIn(email, 'yeni şifrem')).status, 'with a new password').toBe(200)
})

test('whoever takes another address of the same line for each guess is stopped too', async () => {
  const from = (ip: string) => signIn('many-addresses@example.com', 'yanlış', { 'x-client-ip': ip })
  // Every guess uses a new IPv6 address, but the first four groups stay `2001:db8:1:2`, and those
  // are counted as one line. The neighbour below differs in the fourth group and gets an ordinary
  // 401.
  for (let guess = 0; guess < MAX_GUESSES; guess++) await from(`2001:db8:1:2::${guess}`)
  expect((await from('2001:db8:1:2:ffff::1')).status).toBe(429)
  expect((await from('2001:db8:1:3::1')).status, 'a neighbour').toBe(401)
})

test('a device has its own count at each account that it has opened', async () => {
  const [owner, helper] = ['tablet-owner@example.com', 'tablet-helper@example.com']
  for (const email of [owner, helper]) await signUp(email)
  const helpersPhone = cookieOf(await signIn(owner))
  const first = cookieOf(await signIn(owner))
  // Signs in as the helper while sending the cookies of the owner's sign-in, so this device has
  // now opened both accounts.
  const tablet = cookieOf(await signIn(helper, PASSWORD, first))

  // Uses up two counts at the owner's account: that of another known device and that of callers
  // without a device cookie.
  for (const headers of [helpersPhone, {}]) {
    for (let guess = 0; guess < MAX_GUESSES; guess++) await signIn(owner, 'yanlış', headers)
    expect((await signIn(owner, PASSWORD, headers)).status).toBe(429)
  }
  // The tablet keeps its own count for the owner, although the helper was the last to sign in on
  // it.
  expect((await signIn(owner, PASSWORD, tablet)).status).toBe(200)
})

test('a profile takes no huge picture and no reserved name, but keeps one that it has', () => {
  const actor = makeActor()
  const names = { nickname: 'ayla', avatarData: '', businessName: 'Mail Kargo' }
  // The business name contains a Cyrillic letter that looks like a Latin e, so comparing plain
  // characters would miss it.
  for (const reserved of [{ nickname: 'pelora_ayla' }, { businessName: 'Dеstek' }]) {
    expect(() => saveProfile(actor, { ...names, ...reserved })).toThrow('Bu ad kullanılamaz')
  }
  const huge = { ...names, avatarData: jpegOf({ width: 12_000, height: 12_000 }) }
  expect(() => saveProfile(actor, huge)).toThrow('çok büyük')
  // Writes the reserved name directly, past the check in `saveProfile`. Saving it unchanged must
  // then work, or its holder could not save anything else.
  updateAccount(actor.userId, { nickname: 'support' })
  saveProfile(actor, { ...names, nickname: 'support' })
  expect(identityOf(actor).businessName).toBe('Mail Kargo')
})
