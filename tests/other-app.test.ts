/*
 * Opens the login and bio pages under two user agents, one of an app's built-in browser and one of
 * a plain Android web view, and checks what sign-in and downloads do there. The first is told of
 * the limits and gets no file, the second gets its file along with a milder hint.
 */
import { expect, test } from 'vitest'
import { press, sees } from './kit/controls.ts'
import { step, visitor } from './kit/journey.ts'
import { open, PHONE } from './kit/visitor.ts'

const KIOSK =
  'Mozilla/5.0 (Linux; Android 13; SM-T225; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/140.0.0.0 Safari/537.36'

test('in Instagram’s view Google’s sign-in and each file say where they work', async () => {
  const userAgent = `${KIOSK} Instagram 390.0.0.0.10 Android`
  const page = await visitor({ userAgent, viewport: PHONE })
  await step('the sign-in stays, whether it is pressed or named by the address', async () => {
    await open(page, '/login')
    await press(page, 'Google ile oturum aç')
    await sees(page, '“Şifremi unuttum” sana bir şifre verir')
    await open(page, '/login?provider=google')
    await sees(page, '“Şifremi unuttum” sana bir şifre verir')
  })

  const shop = await visitor({ as: 'shop', userAgent, viewport: PHONE })
  // Gathers downloads from both ways of asking, so the empty list at the end speaks for the button
  // and the link alike.
  const files: string[] = []
  shop.on('download', (file) => files.push(file.suggestedFilename()))
  await open(shop, '/bio')
  await press(shop, 'QR kod (PNG)')
  await sees(shop, 'Bu uygulamanın içine dosya inmez.')
  await open(shop, '/bio')
  await shop.getByRole('link', { name: "QR'ı indir" }).click()
  await sees(shop, 'Bu uygulamanın içine dosya inmez.')
  expect(files).toEqual([])
})

test('a kiosk’s browser, which looks like an app, gets its file', async () => {
  const page = await visitor({ as: 'shop', userAgent: KIOSK })
  await open(page, '/bio')
  // The wait starts before the click, or a quick download event could be missed.
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('link', { name: "QR'ı indir" }).click(),
  ])
  expect(file.suggestedFilename()).toBe('whatsapp-siparis-qr.svg')
  await sees(page, 'Bu uygulamaya dosya inmeyebilir.')
})
