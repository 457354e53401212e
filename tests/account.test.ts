/*
 * Covers what an account holder can do to the account itself: rename it, sign out, reset the
 * session and delete it. All tests share one app and change it for good, so their order matters:
 * the staff session ended by one test is opened anew by the next, and each deletion uses up its
 * account. Calls are dropped, failed, held or robbed of their answer to see what the page says and
 * what the service has really done.
 */
import { afterAll, expect, test } from 'vitest'
import { BEARER_TOKEN_STORAGE_KEY } from '#core/session/bearer-token.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { dropCall, failCall, failureOf, holdCall, loseAnswer } from './kit/calls.ts'
import { press } from './kit/controls.ts'
import { step, visit } from './kit/journey.ts'
import { sendSignInForm, signInThroughForm } from './kit/sign-in.ts'
import { open, PHONE } from './kit/visitor.ts'

// Whoever is deleted is needed by no later journey.
const app = await startApp()
// The app was started for this file at the top, so it has to be stopped here too.
afterAll(() => app.stop())

test('names are saved, and what was typed outlives a refusal and a lost connection', async () => {
  const page = await visit('/account', { app, as: 'newcomer', viewport: PHONE })
  const save = page.getByRole('button', { name: 'Kaydet', exact: true })
  // The saved name with blanks around it, which must count as unchanged and keep the button
  // disabled.
  await page.getByLabel('Ad soyad').fill(' Elif Demir ')
  await expect.poll(() => save.isDisabled(), { message: 'blanks are no change' }).toBe(true)

  await page.getByLabel('İşletme adı').fill('Elif Çini')
  await step('a page loaded anew marks what is not saved, and leads back to what is', async () => {
    await page.getByLabel('Kullanıcı adı').fill('elif')
    await page.reload()
    // Takes back one field only: the nickname returns to its stored value, while the business name
    // typed before the reload stays, with the one remaining mark for unsaved text.
    await press(page, /Kayıtlıya dön.*Kullanıcı adı/)
    await expect.poll(() => page.getByLabel('Kullanıcı adı').inputValue()).toBe('elifseramik')
    await expect.poll(() => page.getByLabel('İşletme adı').inputValue()).toBe('Elif Çini')
    await expect.poll(() => page.getByText('Kaydedilmedi').count()).toBe(1)
  })
  // Refused while typing, and the whole form cannot be saved until the name is replaced.
  await page.getByLabel('Kullanıcı adı').fill('adm1n')
  await page.getByText('Bu ad kullanılamaz').waitFor()
  await expect.poll(() => save.isDisabled()).toBe(true)
  expect(await accessibilityFaults(page)).toEqual([])

  await page.getByLabel('Kullanıcı adı').fill('elifcini')
  // Two drops, yet the click fails and the Enter after it succeeds: a single press makes more than
  // one attempt before the failure is told.
  await dropCall(page, 'saveProfile', { times: 2 })
  await save.click()
  await page.getByText('Bağlantı kurulamadı').waitFor()
  await page.getByLabel('Kullanıcı adı').press('Enter')
  await page.getByText('Profil kaydedildi').waitFor()
  // Asks the service, not the page. The full name arrives without the blanks that were typed
  // around it.
  expect(await app.call('GET', 'getAccountIdentity', { as: 'newcomer' })).toMatchObject({
    nickname: 'elifcini',
    fullName: 'Elif Demir',
    businessName: 'Elif Çini',
  })
})

test('a sign-out that fails can be tried again, and ends the session at the service', async () => {
  const page = await visit('/settings', { app, as: 'staff' })
  await dropCall(page, '/api/auth/sign-out', { times: 1 })
  // Listening for the failure starts together with the press, since a wait begun afterwards could
  // miss it.
  await Promise.all([failureOf(page, '/api/auth/sign-out'), press(page, 'Çıkış yap')])
  await press(page, 'Çıkış yap')
  await page.waitForURL('**/login')
  // Reaching the login page alone would not show that the session has ended at the service as
  // well.
  await expect(app.call('GET', 'getEntitlement', { as: 'staff' })).rejects.toThrow('Unauthorized')
})

test('a session reset empties the tab, and ends a session that only the token carries', async () => {
  const page = await visit('/account', { app })
  // Signs in through the form because the test before has ended the staff session.
  await signInThroughForm(page, app.credentials('staff'))
  const token = await page.evaluate((key) => sessionStorage.getItem(key) ?? '', BEARER_TOKEN_STORAGE_KEY)
  const asToken = { headers: { authorization: `Bearer ${token}` } }
  // From here on only the token in sessionStorage carries the session.
  await page.context().clearCookies()

  await step('while the service cannot be reached', async () => {
    // An unrelated entry, to show that the reset empties the whole storage and not just the token.
    await page.evaluate(() => sessionStorage.setItem('left-over', '1'))
    await dropCall(page, '/api/auth/sign-out', { times: 1 })
    await open(page, '/oturum-sifirla')
    await page.getByText('Oturum kapanmadı. Tekrar dene.').waitFor()
    await expect.poll(() => page.evaluate(() => Object.keys(sessionStorage))).toEqual([])
    // Would throw if the session were gone: the tab is empty, but the service has not ended the
    // session yet.
    await app.call('GET', 'getEntitlement', asToken)
  })

  // The failed reset has removed the token, and the cookies are gone too, so it is put back for
  // the second try to have a session to end.
  await page.evaluate(([key, value]) => sessionStorage.setItem(key, value), [
    BEARER_TOKEN_STORAGE_KEY,
    token,
  ] as const)
  await press(page, 'Yeniden dene')
  await page.waitForURL(app.url('/'))
  await expect(app.call('GET', 'getEntitlement', asToken)).rejects.toThrow('Unauthorized')
})

test('an account is deleted after the word, for good', async () => {
  const page = await visit('/account', { app, as: 'shop', viewport: PHONE })
  const word = page.getByLabel('Onaylamak için SİL yaz.')
  const confirm = page.getByRole('button', { name: 'Hesabı kalıcı olarak sil' })

  await step('a failure leaves the question open; closing forgets it', async () => {
    await press(page, 'Hesabı sil')
    // One letter too many keeps the button disabled. The tests below show that 'sil' and 'sıl' are
    // both accepted, whatever the case or the dot on the i.
    await word.fill('SILL')
    await expect.poll(() => confirm.isDisabled()).toBe(true)
    await failCall(page, 'deleteAccount', 'boom', { times: 1 })
    await word.fill('sil')
    await confirm.click()
    await page.getByText('Hesap silinemedi.').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
    await press(page, 'Vazgeç')
    // Opened again after being closed, the question must start with an empty field.
    await press(page, 'Hesabı sil')
    await expect.poll(() => word.inputValue()).toBe('')
  })

  // The call is held before Enter is pressed, so the state in between lasts long enough to be
  // checked.
  const release = await holdCall(page, 'deleteAccount')
  await word.fill('sıl')
  await word.press('Enter')
  await page.getByText('Siliniyor…').waitFor()
  await page.keyboard.press('Escape')
  // The field is still there, though disabled, so Escape has not closed the question while the
  // deletion runs.
  await expect.poll(() => word.isDisabled()).toBe(true)
  release()

  await page.getByText('Hesabın ve verilerin silindi.').waitFor()
  await sendSignInForm(page, app.credentials('shop'))
  await page.getByText('E-posta veya şifre hatalı').waitFor()
  // Deleting the owner's account also ends the membership of the team member and leaves no posts
  // to count.
  expect(await app.call('GET', 'getAccountHome', { as: 'member' })).toMatchObject({
    isMember: false,
    stats: { total: 0 },
  })
})

// Each row names a different account, because a deleted one cannot serve a second run.
test.each([
  ['can be asked at once', 'newcomer', false],
  ['cannot be reached for a while', 'owner', true],
] as const)(
  'a deletion on the shop desk whose answer is lost is told as done, when the service %s',
  async (_line, as, isLineDown) => {
    const page = await visit('/account', { app, as, site: 'tarvik' })
    await press(page, 'Hesabı sil')
    await page.getByLabel('Onaylamak için SİL yaz.').fill('sil')
    await loseAnswer(page, 'deleteAccount')
    if (isLineDown) {
      // The page cannot find out whether the session still exists, so it says that the account may
      // be deleted. The drop counts once, and the next press can settle the matter.
      await dropCall(page, '/api/auth/get-session', { times: 1 })
      await press(page, 'Hesabı kalıcı olarak sil')
      await page.getByText('hesabın silinmiş olabilir').waitFor()
    }
    await press(page, 'Hesabı kalıcı olarak sil')
    await page.getByText('Hesabın ve verilerin silindi.').waitFor()
  },
)
