/*
 * Follows accounts through confirming the address, renewing the link and resetting the password,
 * and checks who can use them afterwards. One helper opens each account and returns the mailed
 * link and the session’s cookie apart, so a test can play the reader of the mail and the one who
 * signed up as two people. Pages are asked for through the front door, with or without that
 * cookie.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { loadFeatures } from '#service/features.ts'
import { answerRequest } from '#service/http/front-door.ts'
import { listMails } from '#service/mail/mailbox.ts'
import { cookieOf, reset, resetToken, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { appCode } from '#tests/kit/authenticator.ts'
import { findActor, requireActor } from './actor.ts'
import { auth } from './auth.ts'
import { startSetup, turnOn } from './two-step/factors.ts'

// Anybody can sign up with anybody's address. Only whoever reads its mail may end up with the account.

beforeAll(loadFeatures)

/**
 * The second argument gives an empty response, which matches none of the sentences looked for
 * below.
 */
const ask = (address: string | URL, headers?: { cookie: string }) =>
  answerRequest(new Request(address, { headers }), () => new Response())

async function openAccount(email: string) {
  await signUp(email)
  // Without a mail the address is empty and new URL throws, so a missing mail fails here and not
  // in some later check.
  return { link: new URL(listMails(email)[0]?.link?.href ?? ''), session: cookieOf(await signIn(email)) }
}

/**
 * Undefined when no user has the address, which is not the same as an unconfirmed one.
 */
async function isConfirmed(email: string): Promise<boolean | undefined> {
  return (await (await auth.$context).internalAdapter.findUserByEmail(email))?.user.emailVerified
}

test('the mail’s link confirms only in a browser that is signed in to that account', async () => {
  const email = 'taken@example.com'
  const { link, session } = await openAccount(email)
  const other = await openAccount('other@example.com')

  expect(await (await ask(link)).text()).toMatch(/Önce giriş yap.*Şifremi unuttum/s)
  expect(await (await ask(link, other.session)).text()).toContain('başka bir hesap açık')
  // The library’s own endpoint, called with the same token and no session, must not confirm the
  // address either.
  await ask(`${PRODUCT_ORIGIN}/api/auth/verify-email${link.search}`)
  expect(await isConfirmed(email)).toBe(false)

  expect(await (await ask(link, session)).text()).toContain('E-posta adresin doğrulandı')
  expect(await isConfirmed(email)).toBe(true)
  expect(await (await ask(link)).text(), 'anywhere, once it is so').toContain('E-posta adresin doğrulandı')
})

test('a link that ran out can be had anew by whoever is signed in to the account', async () => {
  const email = 'late@example.com'
  const { link, session } = await openAccount(email)
  link.searchParams.set('token', 'ran-out')
  const renew = (headers?: { cookie: string }) =>
    answerRequest(
      new Request(link, { method: 'POST', headers: { origin: link.origin, ...headers } }),
      () => new Response(),
    )

  expect(await (await ask(link)).text()).toContain('Giriş yap')
  expect((await renew()).status).toBe(403)
  const sending = vi.spyOn(auth, 'handler')
  for (const [status, sentence] of [
    [429, 'Az önce gönderdik'],
    [500, 'gönderilemedi'],
  ] as const) {
    // Each faked answer serves one call. After both, the real handler is back, so the renewal
    // further down does send a mail.
    sending.mockResolvedValueOnce(new Response(null, { status }))
    expect(await (await renew(session)).text()).toContain(sentence)
  }
  expect(await (await ask(link, session)).text()).toContain('Yeni bağlantı gönder')
  expect((await renew(session)).status).toBe(200)

  const mails = listMails(email)
  // One from the sign-up and one from the renewal that went through; the two faked answers sent
  // nothing.
  expect(mails).toHaveLength(2)
  await ask(mails[0]?.link?.href ?? '', session)
  expect(await isConfirmed(email)).toBe(true)
  expect(await (await renew(session)).text()).toContain('E-posta adresin doğrulandı')
  // Still two, because a renewal for a confirmed address only says that it is confirmed.
  expect(listMails(email)).toHaveLength(2)
})

test('a two-step key that somebody saw before the new password turns nothing on', async () => {
  const email = 'watched@example.com'
  const { link, session } = await openAccount(email)
  await ask(link, session)
  const actor = await requireActor(new Headers(session))
  const { key } = startSetup(actor)
  await reset(await resetToken(email))
  // The reset has ended the setup that was begun, so even a right code for the old key is refused.
  expect(() => turnOn(actor.userId, appCode(key), new Date())).toThrow('Kurulumu yeniden başlat.')
  expect(startSetup(actor).key).not.toBe(key)
})

// Whoever resets the password reads the mail. At an unconfirmed address the two-step may be a
// stranger’s, so it is dropped and the address counts as confirmed. At a confirmed one it stays,
// and the new password alone does not sign in.
test.each([
  ['unconfirmed', { user: { emailVerified: true } }],
  ['confirmed', { needsSecondStep: true }],
])('after a new password an %s address with two-step signs in to %j', async (kind, answer) => {
  const email = `${kind}@example.com`
  const { link, session } = await openAccount(email)
  if (kind === 'confirmed') await ask(link, session)
  const actor = await requireActor(new Headers(session))
  turnOn(actor.userId, appCode(startSetup(actor).key), new Date())

  await reset(await resetToken(email))
  expect(await (await signIn(email, 'yeni şifrem')).json()).toMatchObject(answer)
  // In both cases the session from before the reset has ended.
  expect(await findActor(new Headers(session))).toBeUndefined()
})
