/*
 * Takes newcomers from the form to an account that the server holds: by e-mail and by provider, on
 * the web, in the phone app and in a live preview. Calls are lost, held or failed on the way, to
 * see that another press goes on from where things stand. What was saved is mostly read back from
 * the server with the page's own cookies or token. Accounts and mails stay in the app from test to
 * test, so a reused address meets what an earlier test left.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { EMPTY_CONNECT_FIELDS } from '#connections/accounts/direct-connect.ts'
import { LIVE_PREVIEW_HOST_SUFFIX } from '#core/config/hosts.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { failCall, holdCall, loseAnswer, sentCall } from './kit/calls.ts'
import { press } from './kit/controls.ts'
import { step, visit, visitor } from './kit/journey.ts'
import { followMail } from './kit/mails.ts'
import { IN_PHONE_APP, playPhoneApp } from './kit/phone-app.ts'
import { AYLA, fillSignUp, sendSignInForm, signInThroughForm } from './kit/sign-in.ts'
import { open, PHONE, settled } from './kit/visitor.ts'

// One app for all: each journey has a person of its own.
const app = await startApp()
afterAll(() => app.stop())

/** Typed in a hurry. */
const TYPED = { ...AYLA, fullName: 'Ayla  Öztürk ', password: ' çok gizli şifre ' }

const arriveAt = (page: Page, path: string) => page.waitForURL(({ pathname }) => pathname === path)

/**
 * Turns the browser's cookies, those hidden from scripts included, into one header, so that
 * `app.call` acts as whoever is signed in on the page. The result is a copy: take it anew after
 * each sign-in.
 */
async function cookieOf(page: Page): Promise<{ cookie: string }> {
  const cookies = await page.context().cookies()
  return { cookie: cookies.map(({ name, value }) => `${name}=${value}`).join('; ') }
}

test('a shopkeeper opens an account over a bad line, confirms it, and later sets a new password', async () => {
  const page = await visit('/login?next=/posts', { app, viewport: PHONE })

  await step('a look-alike of a reserved name is refused under its field', async () => {
    await settled(page)
    // The name starts with a Cyrillic letter and has a 1 in place of `i`, so comparing it with the
    // plain reserved word would not catch it.
    await fillSignUp(page, { ...TYPED, nickname: 'аdm1n' })
    await press(page, 'Hesabı aç')
    await page.locator('[name=nickname][aria-invalid]:focus').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
    await page.getByLabel('Kullanıcı adı').fill(TYPED.nickname)
  })
  await step('a page loaded anew still has the names, but no password', async () => {
    await page.reload()
    await press(page, 'Hesabın yok mu? Oluştur')
    await expect.poll(() => page.getByLabel('Kullanıcı adı').inputValue()).toBe(TYPED.nickname)
    await expect.poll(() => page.locator('input[name=password]').inputValue()).toBe('')
    await page.locator('input[name=password]').fill(TYPED.password)
    await page.getByRole('checkbox').check()
  })
  await step('the account is made and the answer is lost', async () => {
    // The server does its work and only the answer goes missing, so to the page it looks like a
    // failed connection although the account now exists.
    await loseAnswer(page, '/api/auth/sign-up')
    await press(page, 'Hesabı aç')
    await page.getByText('Bağlantı kurulamadı').waitFor()
  })
  await step('a second press finishes it, and the screen stays until all is saved', async () => {
    await loseAnswer(page, 'saveProfile')
    // The hold and the listener both come before the press, or `savePhone` could be over before
    // the test looks. While it is held the button has to say wait; only then is it let go.
    const letGo = await holdCall(page, 'savePhone')
    const saving = sentCall(page, 'savePhone')
    await press(page, 'Hesabı aç')
    await saving
    await page.getByRole('button', { name: 'Bekle…' }).waitFor()
    letGo()
    await arriveAt(page, '/posts')
    // The doubled space inside the typed name and the one after it are gone from what is stored.
    expect(await app.call('GET', 'getAccountHome', { headers: await cookieOf(page) })).toMatchObject({
      nickname: 'aylaatolye',
      fullName: 'Ayla Öztürk',
      phone: '905321112233',
    })
  })
  await step('on another device the confirmation mail confirms after a sign-in', async () => {
    const other = await visitor({ app })
    await followMail(other, app, TYPED.email, 'Adresimi doğrula')
    await other.getByRole('link', { name: 'Giriş yap' }).click()
    await sendSignInForm(other, TYPED)
    await other.getByRole('heading', { name: 'E-posta adresin doğrulandı' }).waitFor()
  })
  await step('a reset link works on the signed-in device, and once', async () => {
    await app.request('/api/auth/request-password-reset', {
      headers: { origin: app.url('') },
      json: { email: TYPED.email, redirectTo: app.url('/login?reset=1') },
    })
    const link = await followMail(page, app, TYPED.email, 'Yeni şifre belirle')
    await page.getByLabel('Yeni şifre', { exact: true }).fill('yepyeni şifre')
    await page.getByLabel('Yeni şifre tekrar').fill('yepyeni şifre')
    // The first press uses the link up and its answer is lost. The second is therefore refused,
    // and the page concludes that the password must be new; the sign-in below proves it.
    await loseAnswer(page, '/api/auth/reset-password')
    await press(page, 'Yeni şifreyi kaydet')
    await page.getByText('Bağlantı kurulamadı').waitFor()
    await press(page, 'Yeni şifreyi kaydet')
    await page.getByText('şifren yenilenmiş olmalı').waitFor()
    await press(page, 'Şifremi unuttum')
    await page.getByText('E-posta adresini yaz').waitFor()
    await press(page, 'Giriş ekranına dön')
    await signInThroughForm(page, { ...TYPED, password: 'yepyeni şifre' })

    await open(page, link)
    await page.getByText('Bağlantının süresi dolmuş.').waitFor()
  })
})

test('an account whose address was never confirmed: a new link, and what a new password ends', async () => {
  const hatice = { ...TYPED, nickname: 'hatice', email: 'hatice@example.com' }
  const page = await visit('/login?next=/posts', { app, viewport: PHONE })

  await step('when the first sign-in fails, another press goes on from there', async () => {
    // Sign-up succeeds here and only the sign-in after it fails, so no word of a mail may show.
    // The second press meets an account that already exists and has to go on to sign in.
    await failCall(page, '/api/auth/sign-in', 'Sunucu meşgul', { times: 1 })
    await fillSignUp(page, hatice)
    await press(page, 'Hesabı aç')
    await page.getByRole('alert').waitFor()
    expect(await page.getByText('e-posta gönderdik').count()).toBe(0)
    await press(page, 'Hesabı aç')
    await arriveAt(page, '/posts')
    const home = app.call('GET', 'getAccountHome', { headers: await cookieOf(page) })
    expect(await home).toMatchObject({ phone: '905321112233' })
  })
  await step('the account page says so, and sends another mail', async () => {
    await open(page, '/account')
    await page.getByText('E-posta adresin doğrulanmadı.').waitFor()
    await press(page, 'Doğrulama e-postasını tekrar gönder')
    await page.getByText('Doğrulama e-postası yeniden gönderildi.').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })
  await step('whoever takes the account over learns what has ended', async () => {
    // Whoever signed up without confirming connects a channel. Once the owner of the address sets
    // a new password, this connection is among the things told as ended.
    const channel = { identifier: 'hatice.bsky.social', appPassword: 'abcd-efgh-ijkl-mnop' }
    const data = { ...EMPTY_CONNECT_FIELDS, platform: 'bluesky', ...channel }
    await app.call('POST', 'connectPlatformDirect', { headers: await cookieOf(page), data })
    const owner = await visitor({ app, viewport: PHONE })
    await open(owner, '/login')
    await press(owner, 'Şifremi unuttum')
    await owner.getByLabel('E-posta').fill(hatice.email)
    await press(owner, 'Şifre yenileme e-postası gönder')
    await owner.getByText('Şifre yenileme bağlantısı e-posta adresine gönderildi.').waitFor()
    // Opening the link must not use it up: the owner follows the mail again below. The device is
    // set to English, yet the page comes in Turkish, so its language does not follow the device
    // here.
    const elsewhere = await visitor({ app, deviceLanguage: 'en-GB' })
    await followMail(elsewhere, app, hatice.email, 'Yeni şifre belirle')
    await elsewhere.getByText('Yeni şifreni iki kez yaz.').waitFor()
    await followMail(owner, app, hatice.email, 'Yeni şifre belirle')
    await owner.getByLabel('Yeni şifre', { exact: true }).fill('yepyeni şifre')
    await owner.getByLabel('Yeni şifre tekrar').fill('yepyeni şifre')
    await press(owner, 'Yeni şifreyi kaydet')
    await signInThroughForm(owner, { ...hatice, password: 'yepyeni şifre' })
    // Even with this call failing, the dialog has to lead on, and it may not show a second time on
    // the next page.
    await failCall(owner, 'markNotificationsRead')
    await press(owner.getByRole('dialog', { name: 'Hesabın artık yalnızca senin' }), 'Devam')
    await arriveAt(owner, '/hesap-devri')
    await owner.getByText('Bluesky: hatice.bsky.social').waitFor()
    expect(await owner.getByRole('dialog').count(), 'told once').toBe(0)
    expect(await accessibilityFaults(owner)).toEqual([])
  })
})

test('signing up to an account that exists changes nothing in it', async () => {
  const shop = app.credentials('shop')
  const page = await visit('/login', { app })
  await fillSignUp(page, { ...TYPED, email: shop.email })
  await press(page, 'Hesabı aç')
  // The answer speaks only of a mail. The sign-in that follows shows that the password typed here
  // did not replace the shop's own.
  await page.getByText('Bu adrese bir e-posta gönderdik.').waitFor()
  await sendSignInForm(page, { ...shop, password: TYPED.password })
  await page.getByText('E-posta veya şifre hatalı').waitFor()

  await followMail(page, app, shop.email, 'Giriş yap')
  // `shop` is spread last, so its address and password win and the rest still comes from `TYPED`.
  // The right credentials sign in, but the names typed must not overwrite `Taş Fırın`.
  await fillSignUp(page, { ...TYPED, ...shop })
  await press(page, 'Hesabı aç')
  await page.waitForURL('**/bugun')
  expect(await app.call('GET', 'getAccountHome', { as: 'shop' })).toMatchObject({
    businessName: 'Taş Fırın',
    phone: '0500 000 00 00',
  })
})

test('names that could not be saved at sign-up are told, and saved on the first page', async () => {
  const page = await visit('/login', { app })
  await failCall(page, 'saveProfile', 'Sunucu meşgul', { times: 1 })
  await fillSignUp(page, { ...TYPED, email: 'ayla@atolye.example' })
  await press(page, 'Hesabı aç')
  await page.getByRole('alert').getByText('Sunucu meşgul').waitFor()
  await press(page, 'Devam')
  // The names wait under this key until they are saved. Asking the server earlier could get an
  // answer from before the save.
  await page.waitForFunction(() => !sessionStorage.getItem('pelora-signup-identity'))
  const headers = await cookieOf(page)
  expect(await app.call('GET', 'getAccountIdentity', { headers })).toMatchObject({
    businessName: 'Ayla Atölye',
  })
})

test('from the shop desk’s English page a provider is refused, then allowed, and the newcomer is welcomed there in English', async () => {
  const page = await visit('/register?lang=en', { app, site: 'tarvik', viewport: PHONE })

  await step('the legal texts speak the reader’s language', async () => {
    await page.getByRole('link', { name: 'Privacy', exact: true }).click()
    await press(page.getByRole('dialog', { name: 'Privacy policy' }), 'Close')
  })
  await step('a refusal leads back to the same form, with the target kept', async () => {
    await press(page, 'Sign in with Apple')
    await press(page, 'Refuse')
    await page.getByRole('alert').getByText('Sign-in was not completed.').waitFor()
    await page.getByRole('heading', { name: 'Create account' }).waitFor()
    await press(page, 'Sign in with Google')
    await press(page, 'Allow')
    await page.waitForURL(app.url('/bugun', 'tarvik'))
  })
  await step('quick presses pass every page', async () => {
    await page.getByRole('dialog', { name: 'Welcome to Ardena' }).waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
    for (const _ of [1, 2, 3]) await page.keyboard.press('Enter')
    await page.getByRole('dialog', { name: 'About you' }).waitFor()
  })
  await step('a failed save keeps what was typed', async () => {
    await page.getByLabel('Business name').fill('Mail Kargo')
    await page.getByLabel('Full name').fill('Ayşe Yıldız')
    await press(page, 'Save and start')
    // The save without a nickname is refused at its field. The locator matches only once that
    // field is marked and focused, so it also waits for the refusal.
    await page.locator('[name=nickname][aria-invalid]:focus').fill('ayse')
    await failCall(page, 'saveProfile', 'Try later', { times: 1 })
    await press(page, 'Save and start')
    await page.getByText('Try later').waitFor()
    await press(page, 'Save and start')
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    const headers = await cookieOf(page)
    expect(await app.call('GET', 'getAccountIdentity', { headers })).toMatchObject({
      businessName: 'Mail Kargo',
    })
  })
})

test('in the phone app Google goes through the app, and through the web when the app cannot', async () => {
  const page = await visitor({ app, ...IN_PHONE_APP })
  const calls = await playPhoneApp(page, { startGoogleSignIn: 'silent' })
  // The played app stays silent by itself; this hands the page an answer in its place, as a token
  // or as null with an error code.
  const appAnswers = async (idToken: string | null, error?: string) => {
    await press(page, 'Google ile oturum aç')
    await page.evaluate((answer) => window.__peloraGoogle?.(answer.idToken, answer.error), { idToken, error })
  }
  await open(page, '/login?next=/posts')

  await appAnswers('forged')
  await page.getByText('Google girişi şu an yapılamadı.').waitFor()
  await page.locator('[name=email]:focus').waitFor()

  await appAnswers(null, 'no_credentials')
  await page.getByRole('button', { name: 'İzin ver' }).waitFor()
  const { pathname, search } = new URL(page.url())
  // The consent is answered outside the browser so that the redirect can be read instead of
  // followed. Its `code` then goes to the page as the token from the app.
  const consent = await app.request(pathname + search, { site: 'sandbox', body: 'answer=agree' })
  await open(page, '/login?next=/posts')
  await appAnswers(new URL(consent.headers.location ?? '').searchParams.get('code'))
  await arriveAt(page, '/posts')

  // The last call counts, as a session may be handed over more than once. A record is a method
  // name followed by its argument, hence `kept?.[1]`.
  const kept = calls.findLast(([method]) => method === 'rememberSession')
  const headers = { authorization: `Bearer ${String(kept?.[1])}` }
  expect(await app.call('GET', 'getEntitlement', { headers })).toMatchObject({ email: 'ayse@google.example' })
})

test('in a live preview the provider runs in a popup, which hands its token to the page', async () => {
  const page = await visit(`http://shop${LIVE_PREVIEW_HOST_SUFFIX}:${app.facts.port}/login?next=/posts`, {
    app,
  })
  const answerPopup = async (answer: string) => {
    // The wait for the popup starts together with the press; awaiting the press first could miss a
    // popup that opens fast.
    const [popup] = await Promise.all([page.waitForEvent('popup'), press(page, 'Facebook ile devam et')])
    // The popup may close as soon as it is answered, so the click does not wait for anything after
    // it.
    await popup.getByRole('button', { name: answer }).click({ noWaitAfter: true })
  }
  await answerPopup('Reddet')
  await page.getByText('Giriş tamamlanmadı. Yeniden dene.').waitFor()
  await answerPopup('İzin ver')
  await arriveAt(page, '/posts')

  await step('the welcome can be skipped', async () => {
    await press(page, 'Şimdi değil')
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  })
})

test('an app that never answers holds up no other way in, and a provider leads on to the target', async () => {
  const page = await visitor({ app, ...IN_PHONE_APP })
  await playPhoneApp(page, { startGoogleSignIn: 'silent' })
  // The clock is in place before the page loads, so five seconds of the app's silence pass at
  // once. Only then is another way in tried.
  await page.clock.install()
  await open(page, '/login?next=/posts')
  await press(page, 'Google ile oturum aç')
  await page.clock.fastForward(5000)

  // After the refusal the same button has to work again, and `next` has to survive both rounds.
  for (const answer of ['Reddet', 'İzin ver']) {
    await press(page, 'Apple ile giriş yap')
    await press(page, answer)
  }
  await arriveAt(page, '/posts')
})
