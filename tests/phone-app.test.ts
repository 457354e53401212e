import { expect, test } from 'vitest'
import { finishedPreview, pickPhoto } from './kit/composer.ts'
import { press, sees } from './kit/controls.ts'
import { ownApp, step, visit, visitor } from './kit/journey.ts'
import { endBrowser, IN_PHONE_APP, playPhoneApp } from './kit/phone-app.ts'
import { open } from './kit/visitor.ts'

test('a Page is connected from the composer while somebody else is signed in to the phone’s browser', async () => {
  const app = await ownApp()
  const page = await visitor({ app, as: 'staff', ...IN_PHONE_APP })
  const calls = await playPhoneApp(page)
  await open(page, '/create?product=Kupa')
  await pickPhoto(page, 'quarters.jpg')
  await press(page, 'Facebook · Bağla')
  await expect.poll(() => calls.at(-1)?.[0]).toBe('openExternal')

  await step('the phone’s browser names the shop, and ends without a sign-in', async () => {
    const browser = await visitor({ app, as: 'shop' })
    await browser.goto(String(calls.at(-1)?.[1]))
    await sees(browser, 'Deniz')
    await press(browser, 'Devam et')
    await browser.getByLabel('Birden çok Sayfa').check()
    await press(browser, 'İzin ver')
    await sees(browser, 'Hangisinin bağlanacağını uygulamada seç.')
  })

  await step('the app was ended meanwhile: the post stands again, and the Page is chosen there', async () => {
    await endBrowser(page)
    await open(page, '/create')
    await finishedPreview(page).waitFor()
    await press(page, 'Bu Sayfayı bağla')
    await page.getByRole('button', { name: 'Facebook', exact: true, pressed: true }).waitFor()
  })
})
