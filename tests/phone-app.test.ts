/*
 * Plays the phone app around a page and checks what the page hands over to it: addresses to open
 * outside and pictures to save. `playPhoneApp` gives a growing list of calls, each an array of the
 * method's name and its arguments, from which `takeCall` picks as the steps go on. The tests share
 * one server, while each makes visitors of its own, so the app and the phone's browser can be
 * signed in differently.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { type OwnApp, startApp } from './kit/app.ts'
import { finishedPreview, pickPhoto } from './kit/composer.ts'
import { press, sees } from './kit/controls.ts'
import { step, visitor } from './kit/journey.ts'
import { endBrowser, IN_PHONE_APP, playPhoneApp } from './kit/phone-app.ts'
import { sendSignInForm } from './kit/sign-in.ts'
import { open } from './kit/visitor.ts'

let app: OwnApp
// `void` keeps the app from becoming the hook's return value; Vitest would run a returned function
// as a clean-up.
beforeAll(async () => void (app = await startApp()))
afterAll(() => app.stop())

/** What the page has handed to the app, which may be told of the session before and after it. */
async function takeCall(calls: unknown[][], method: string): Promise<string[]> {
  // Looks from the end, so the latest call of that name counts; -1 means that none has come yet.
  const placeOf = () => calls.findLastIndex(([name]) => name === method)
  await expect.poll(placeOf, { message: method }).not.toBe(-1)
  // The call is taken out of the list, so a later wait for the same method cannot be met by it
  // again. `slice(1)` drops the method's name.
  return calls.splice(placeOf(), 1)[0]!.slice(1).map(String)
}

test('a Page is connected from the composer while somebody else is signed in to the phone’s browser', async () => {
  const page = await visitor({ app, as: 'staff', ...IN_PHONE_APP })
  const calls = await playPhoneApp(page)
  await open(page, '/create?product=Kupa')
  await pickPhoto(page, 'quarters.jpg')
  await press(page, 'Facebook · Bağla')
  const [connecting] = await takeCall(calls, 'openExternal')

  await step('the phone’s browser names the shop, and ends without a sign-in', async () => {
    const browser = await visitor({ app, as: 'shop' })
    await browser.goto(connecting!)
    await sees(browser, 'Deniz')
    await press(browser, 'Devam et')
    await browser.getByLabel('Birden çok Sayfa').check()
    await press(browser, 'İzin ver')
    await sees(browser, 'Hangisinin bağlanacağını uygulamada seç.')
  })

  await step('the app was ended meanwhile: the post stands again, and the Page is chosen there', async () => {
    await endBrowser(page)
    // No photo is picked this time, so a finished preview can only come from a post that was kept.
    await open(page, '/create')
    await finishedPreview(page).waitFor()
    await press(page, 'Bu Sayfayı bağla')
    await page.getByRole('button', { name: 'Facebook', exact: true, pressed: true }).waitFor()
  })
})

test('where nobody is signed in to the phone’s browser, the sign-in leads on to the platform', async () => {
  // The browser complains that a plain page does not fade in.
  const browser = await visitor({ app, allowErrors: true })
  // The target has a query of its own; encoded, it stays whole within the value of `next`.
  await open(browser, `/login?next=${encodeURIComponent('/api/connect/x/start?surface=app')}`)
  await sendSignInForm(browser, app.credentials('shop'))
  await sees(browser, 'X bu dükkâna bağlansın mı?')
  await sees(browser, 'Taş Fırın')
})

test('files arrive by way of the app: pictures in the gallery, others by an address of their own', async () => {
  const page = await visitor({ app, as: 'shop', ...IN_PHONE_APP })
  const calls = await playPhoneApp(page)
  /** The phone's browser has no session. */
  async function download() {
    // Only the path is kept, so whatever lets the request through without a session has to be part
    // of it.
    const { pathname } = new URL((await takeCall(calls, 'openExternal'))[0]!)
    const { status, headers, text } = await app.request(pathname)
    return { status, name: headers['content-disposition'], text }
  }

  await step('the person’s data', async () => {
    await open(page, '/account')
    await press(page, 'Verilerimi indir')
    expect(await download()).toEqual({
      status: 200,
      name: "attachment; filename*=UTF-8''dovrel-works-verilerim.json",
      text: expect.stringContaining('Taş Fırın'),
    })
  })
  await step('the template for products', async () => {
    await open(page, app.url('/urunler', 'tarvik'))
    await page.getByRole('link', { name: 'Örnek dosya' }).click()
    expect(await download()).toMatchObject({ status: 200, text: expect.stringContaining('Seramik') })
  })
  await step('a QR code, which the gallery takes as a PNG', async () => {
    await open(page, '/bio')
    await page.getByRole('link', { name: "QR'ı indir" }).click()
    await sees(page, 'Görsel telefona kaydedildi')
    expect(await takeCall(calls, 'saveImage')).toEqual([
      expect.stringMatching(/^data:image\/png/),
      'whatsapp-siparis-qr.png',
    ])
  })
})

test('outside links open beside the page, or in its place when the app refuses', async () => {
  const page = await visitor({ app, as: 'shop', ...IN_PHONE_APP })
  const calls = await playPhoneApp(page, { openExternal: 'refusing' })
  await open(page, '/posts/sesame-rings-published')
  const link = page.getByRole('link', { name: 'X gönderisini aç' })
  // Read before the click, because afterwards the page has left and the link is gone.
  const href = await link.getAttribute('href')
  await link.click()
  await page.waitForURL(href!)
  expect(calls.findLast(([method]) => method === 'openExternal')).toEqual(['openExternal', href])
  await page.goBack()
  await link.waitFor()

  // The phone's browser would not know who is there.
  await open(page, '/account')
  await page.getByRole('link', { name: 'Güvenlik Merkezine Git (2FA)' }).click()
  await page.waitForURL('**/hesap/guvenlik')
  // Still one, from the outside link above: the security page opened in place without the app
  // being asked.
  expect(calls.filter(([method]) => method === 'openExternal')).toHaveLength(1)
})
