/*
 * Takes people through signing in with a second step: turning it on and off, approving from a
 * phone, the phone app's token, the prompt to set it up, and a renewed password. All tests share
 * one running app, and what they change on an account stays, so each uses another person.
 * turnOnFor prepares an account through the API where the setup itself is not the subject, and
 * atSecondStep brings a fresh page to the point where the password is accepted and the code is
 * still owed. Dropped calls and lost answers are mixed in to see what the pages say then.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { TWO_STEP_PROMPT_STORAGE_KEY } from '#accounts/two-step/prompt-flag.ts'
import type { PersonName } from '#service/accounts/people.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { appCode } from './kit/authenticator.ts'
import { dropCall, loseAnswer } from './kit/calls.ts'
import { press, sees } from './kit/controls.ts'
import { step, visit, visitor } from './kit/journey.ts'
import { followMail } from './kit/mails.ts'
import { IN_PHONE_APP, playPhoneApp } from './kit/phone-app.ts'
import { scanQrCode } from './kit/qr-code.ts'
import { sendSignInForm, signInThroughForm } from './kit/sign-in.ts'
import { open, PHONE } from './kit/visitor.ts'

// Each journey has a person of its own.
const app = await startApp()
afterAll(() => app.stop())

const shownKey = async (page: Page) => (await page.locator('code').textContent()) ?? ''

async function enterCode(page: Page, code: string): Promise<void> {
  // fill replaces what the field held, so a right code can follow a wrong one without clearing it.
  await page.locator('[name=code]').fill(code)
  await page.keyboard.press('Enter')
}

/**
 * Turns the second step on without a page: setup hands out the key, and enable wants a code made
 * from that key before it gives the backup codes. Afterwards the password alone no longer signs
 * this person in.
 */
async function turnOnFor(as: PersonName): Promise<string[]> {
  const call = async (path: string, json: object) =>
    JSON.parse((await app.request(`/api/sso/2fa/${path}`, { as, json })).text)
  const { key } = await call('setup', {})
  return (await call('enable', { code: appCode(key) })).backupCodes
}

/**
 * Signs in with the password and stops where the code is asked for. The page has no session yet;
 * the options can choose another site, language or device.
 */
async function atSecondStep(person: PersonName, options: Parameters<typeof visitor>[0] = {}): Promise<Page> {
  const page = await visitor({ app, ...options })
  await page.goto('/account')
  await sendSignInForm(page, app.credentials(person))
  await page.waitForURL((url) => url.pathname === '/two-step')
  return page
}

test('turned on at the account page, asked for at the shop desk, turned off with a backup code', async () => {
  // Another app's view of the page refuses the newer way to copy.
  const phone = await visit('/account', {
    app,
    as: 'shop',
    viewport: PHONE,
    permissions: ['clipboard-read'],
  })
  await press(phone, 'Aç')
  const key = await shownKey(phone)
  // The key can be typed or scanned, so the text and the QR code must carry the same one.
  expect(new URL(await scanQrCode(phone)).searchParams.get('secret')).toBe(key)
  expect(await accessibilityFaults(phone)).toEqual([])

  const [backupCode = ''] = await step('turning on', async () => {
    // With 9 as its second argument appCode must give a code that is refused; with 1, in the next
    // step, one that is still accepted.
    await enterCode(phone, appCode(key, 9))
    await sees(phone, 'Kod hatalı.')
    // The next code may only go in once the form has finished with the wrong one.
    await phone.locator('[aria-busy]').waitFor({ state: 'detached' })
    // Puts a space after the first three characters, as in "123 456", which must be accepted too.
    await enterCode(phone, appCode(key).replace(/.../, '$& '))
    await sees(phone, 'Yedek kodlarını şimdi kaydet')
    const codes = await phone.locator('main li').allTextContents()
    // A Set drops duplicates, so this asks for ten different codes, not just ten lines.
    expect(new Set(codes).size).toBe(10)
    await press(phone, 'Kodları kopyala')
    await sees(phone, 'Kopyalandı.')
    await expect.poll(() => phone.evaluate(() => navigator.clipboard.readText())).toBe(codes.join('\n'))
    // The older way to copy now fails as well, so the page has none left and must say that the
    // codes need writing down.
    await phone.evaluate(() => (document.execCommand = () => false))
    await press(phone, 'Kodları kopyala')
    await sees(phone, 'Kopyalanamadı. Kodları bir yere yaz')
    await press(phone, 'Kaydettim')
    await sees(phone, 'kalan yedek kod: 10')
    return codes
  })

  await step('signing in', async () => {
    const desk = await atSecondStep('shop', { site: 'tarvik', locale: 'en' })
    await enterCode(desk, 'not a code')
    await sees(desk, 'Wrong code.')
    expect(await accessibilityFaults(desk)).toEqual([])
    // An app code uses up no backup code, so ten are still left below.
    await enterCode(desk, appCode(key, 1))
    await desk.waitForURL(app.url('/account', 'tarvik'))
    await sees(desk, 'backup codes left: 10')
  })

  await step('turning off, though the answer is lost', async () => {
    // The account page has to find out by itself that the second step is off, since the reply to
    // its own call doesn't arrive.
    await loseAnswer(phone, '/api/sso/2fa/disable')
    await press(phone, 'Kapat')
    await enterCode(phone, backupCode)
    await sees(phone, 'İki adımlı doğrulama kapatıldı.')
    await sees(phone, 'Durum: Kapalı')
  })
})

test('a sign-in is approved from the phone, by QR code and by the mail’s link', async () => {
  await turnOnFor('owner')
  const phone = await visitor({ app, as: 'owner', viewport: PHONE })

  await step('by the link', async () => {
    // This page is left alone from here on; it must move to the account once the phone has
    // approved.
    const computer = await atSecondStep('owner')
    const { text: mailbox } = await app.request('/mailbox', { site: 'maker' })
    // Cuts path and token out of the mailbox text. It takes the first such link, so no earlier
    // test may have one mailed.
    await open(phone, /\/auth\/approve-login\?token=[\w-]+/.exec(mailbox)?.[0] ?? '')
    expect(await accessibilityFaults(phone)).toEqual([])
    await loseAnswer(phone, 'approveLoginRequest')
    await press(phone, 'Giriş İsteğini Onayla')
    await sees(phone, 'Giriş Onaylandı!')
    await computer.waitForURL(app.url('/account'))
  })

  await step('by the QR code', async () => {
    const computer = await atSecondStep('owner')
    const address = await scanQrCode(computer)
    // Someone signed in to another account is turned away, and the same address must still work
    // for the owner afterwards.
    const stranger = await visit(address, { app, as: 'member' })
    await press(stranger, 'Girişi onayla')
    await sees(stranger, 'başka bir hesaba ait')

    // Only the first question for the session fails; the page must get over it and still offer the
    // approval.
    await dropCall(phone, '/api/auth/get-session', { times: 1 })
    await open(phone, address)
    await loseAnswer(phone, '/api/sso/approve')
    await press(phone, 'Girişi onayla')
    // The approval has taken effect although the phone reports a connection error: the computer
    // goes on. Pressing again must then end in success, not in a complaint that the request is
    // used up.
    await sees(phone, 'Bağlantı hatası. Tekrar dene.')
    await computer.waitForURL(app.url('/account'))
    expect(await accessibilityFaults(phone)).toEqual([])
    await press(phone, 'Girişi onayla')
    await sees(phone, 'Giriş onaylandı')
  })
})

test('the phone app gets its token once the second step is made', async () => {
  const [backupCode = ''] = await turnOnFor('staff')
  const page = await atSecondStep('staff', IN_PHONE_APP)
  const calls = await playPhoneApp(page)
  await page.getByText('Telefonum yanımda değil').click()
  await page.getByLabel('Yedek kod').fill(backupCode)
  await page.keyboard.press('Enter')
  await page.waitForURL(app.url('/account'))
  // Takes the argument of the latest rememberSession call, and undefined while there is none,
  // which keeps the poll below waiting.
  const kept = () => calls.findLast(([method]) => method === 'rememberSession')?.[1]
  await expect.poll(kept).toBeTruthy()
  // The token is the only proof of identity sent here. Ten backup codes less the one just used
  // leaves 9.
  const status = await app.request('/api/sso/2fa/status', {
    headers: { authorization: `Bearer ${String(kept())}` },
  })
  expect(JSON.parse(status.text)).toEqual({ enabled: true, backupLeft: 9 })
})

test('the prompt is loaded only when it is due, and comes back until it is finished', async () => {
  const page = await visitor({ app, as: 'newcomer', site: 'tarvik', viewport: PHONE })
  const loaded: string[] = []
  // Listening starts before the page opens, or requests made while it loads would be missed.
  page.on('request', (request) => loaded.push(request.url()))
  await open(page, '/account')
  await sees(page, 'Durum: Kapalı')
  expect(loaded.filter((url) => url.includes('TwoStepSetupPrompt'))).toEqual([])

  // Sets the flag by hand; the page acts on it at the next load, hence the reload in the loop.
  await page.evaluate((name) => localStorage.setItem(name, '1'), TWO_STEP_PROMPT_STORAGE_KEY)
  // The first round is broken off by the second one's reload, so the prompt must come back. The
  // second goes on to the code below.
  for (const _visit of ['left halfway', 'finished']) {
    await page.reload()
    await page.getByTestId('enable-2fa-now-btn').click()
    await sees(page, 'Authenticator QR Kodunu Okutun')
  }
  expect(await accessibilityFaults(page)).toEqual([])
  await enterCode(page, appCode(await shownKey(page)))
  await sees(page, '(2FA) Açıldı!')
  // Escape must not close the prompt while the backup codes are on show: the button pressed next
  // has to be there still.
  await page.keyboard.press('Escape')
  await press(page, 'Tamamla ve Ana Sayfaya Dön')
  await sees(page, 'kalan yedek kod: 10')
  // The flag goes only when the setup is finished; until then it brings the prompt back.
  await expect
    .poll(() => page.evaluate((name) => localStorage.getItem(name), TWO_STEP_PROMPT_STORAGE_KEY))
    .toBeNull()
})

test('a new password, asked for at the shop desk, ends the session of whoever knew the old one', async () => {
  const { email, password } = app.credentials('member')
  // This session begins before the second step is turned on, so the password is enough for it.
  const dismissed = await visit('/account', { app })
  await signInThroughForm(dismissed, { email, password })
  const [backupCode = ''] = await turnOnFor('member')
  const page = await visit('/settings', { app, as: 'member', site: 'tarvik', viewport: PHONE })
  await page.getByRole('searchbox').fill('şifre')
  await page.getByRole('link', { name: 'Şifre, cihazlar ve verilerim' }).click()

  await step('after the question for the codes, also on a weak line', async () => {
    const ask = async () => {
      await press(page, 'Şifreyi yenile')
      await press(page.getByRole('dialog', { name: 'Doğrulama kodun yanında mı?' }), 'Yanımda, gönder')
    }
    // The first request fails and the second passes, so the question about the codes is answered
    // twice.
    await dropCall(page, '/api/auth/request-password-reset', { times: 1 })
    await ask()
    await sees(page, 'Bağlantı kurulamadı')
    expect(await accessibilityFaults(page)).toEqual([])
    await ask()
    await sees(page, 'bağlantısı e-posta adresine gönderildi')
  })

  await followMail(page, app, email, 'Yeni şifre belirle')
  await page.getByLabel('Yeni şifre', { exact: true }).fill('yepyeni-bir-sifre')
  await page.getByLabel('Yeni şifre tekrar').fill('yepyeni-bir-sifre')
  await press(page, 'Yeni şifreyi kaydet')
  await sees(page, 'Şifren yenilendi')

  // The renewed password must have ended this session: the reload has to show the sign-in form,
  // and the old password must no longer open it.
  await dismissed.reload()
  await sendSignInForm(dismissed, { email, password })
  await sees(dismissed, 'E-posta veya şifre hatalı')
  // A new password doesn't switch the second step off, and the backup codes given out before it
  // still count.
  await sendSignInForm(page, { email, password: 'yepyeni-bir-sifre' })
  await page.getByText('Telefonum yanımda değil').click()
  await page.getByLabel('Yedek kod').fill(backupCode)
  await page.keyboard.press('Enter')
  await page.waitForURL((url) => url.pathname === '/bugun')
})
