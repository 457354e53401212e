/*
 * Drives the account drawer in a real browser: the support form inside it, the language choice,
 * the staff link and closing by a push. The first two tests follow an unsent request through
 * closing, navigation, a dropped call and an ended session, and check that text and picture come
 * back to the same account. The steps within a test build on each other, since later ones send or
 * look for what earlier ones typed.
 */
import { setTimeout as delay } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { accessibilityFaults } from './kit/accessibility.ts'
import { catchCall, dropCall } from './kit/calls.ts'
import { ownApp, sharedApp, step, visit } from './kit/journey.ts'
import { photoPath } from './kit/photos.ts'
import { accountButton } from './kit/shell.ts'
import { endSession, signInThroughForm } from './kit/sign-in.ts'
import { fetched, PHONE } from './kit/visitor.ts'

/**
 * Typed once and then compared in the form and in the mailbox, so it must stay long enough to pass
 * the check for short messages.
 */
const MESSAGE = 'Gönderim sabahtan beri gitmiyor.'

/**
 * Locators are looked up anew at each use, so one result of this function goes on working after
 * the dialog is closed, reopened or reloaded.
 */
function supportOf(page: Page) {
  const dialog = page.getByRole('dialog', { name: 'Destek' })
  return {
    dialog,
    // Looks in whichever dialog is open, because the support dialog does not exist until this
    // press.
    open: () => page.getByRole('dialog').getByRole('button', { name: 'Destek talebi' }).click(),
    subject: dialog.getByLabel('Konu'),
    message: dialog.getByLabel('Mesaj'),
    addPicture: () => dialog.getByLabel('Ekran görüntüsü').setInputFiles(photoPath('quarters.png')),
    send: () => dialog.getByRole('button', { name: 'Gönder' }).click(),
  }
}

test('a support request outlasts closing, another screen and a lost connection, and arrives', async () => {
  const app = await ownApp()
  const page = await visit('/bugun', { app, as: 'shop' })
  const support = supportOf(page)
  await page.getByRole('link', { name: 'Ayarlar' }).click()
  await page.getByRole('heading', { name: 'Ayarlar' }).waitFor()
  await accountButton(page).click()
  await support.open()

  await step('what is missing is said', async () => {
    // Two letters between blanks: the subject is refused as if it were missing.
    await support.subject.fill(' ab ')
    await support.send()
    await support.dialog.getByText('Konu yaz.').waitFor()
    await support.subject.fill('Paylaşım')
    // Eight characters with the blanks, four without them, so this also shows that trailing blanks
    // do not make a message long enough.
    await support.message.fill('kısa    ')
    await support.send()
    await support.dialog.getByText('Mesaj çok kısa.').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })

  await step('the text stays', async () => {
    await support.message.fill(MESSAGE)
    await support.addPicture()
    // Each step back closes one layer, the support dialog first and the drawer under it second.
    // The order of the list is therefore the order of the history.
    for (const layer of [support.dialog, page.getByRole('dialog', { name: 'Ayarlar' })]) {
      await page.goBack()
      await layer.waitFor({ state: 'hidden' })
    }
    // With both layers gone, the next step back leaves the settings screen itself.
    await page.goBack()
    await page.waitForURL('**/bugun')
    await accountButton(page).click()
    await support.open()
    await support.dialog.getByText('quarters.png').waitFor()

    const reconnect = await dropCall(page, 'sendSupportRequest')
    await support.send()
    await support.dialog.getByText('Bağlantı kurulamadı.').waitFor()
    await reconnect()
  })

  // Nothing is typed again after the failure, so what arrives is the text and picture that were
  // kept.
  await support.send()
  await support.dialog.getByText('Talebin yönetim paneline düştü ve e-posta ile iletildi.').waitFor()
  await expect.poll(() => support.message.inputValue()).toBe('')
  // Asks the app this test opened, at the maker's site, what was mailed: the message, the sender's
  // address and the label of the picture.
  const { text: mailbox } = await app.request('/mailbox', { site: 'maker' })
  for (const words of [MESSAGE, 'nermin@example.com', 'Ekran görüntüsü']) expect(mailbox).toContain(words)
})

test('a session that ends under the drawer is told, and signing in leads back', async () => {
  const page = await visit('/settings', { as: 'shop', site: 'tarvik' })
  const support = supportOf(page)
  await accountButton(page).click()
  await support.open()
  await support.subject.fill('Paylaşım')
  await support.message.fill(MESSAGE)
  await support.addPicture()
  // Must come before the session ends, as the picture is expected to be there again after the new
  // sign-in.
  await fetched(page, 'kept-files')

  await endSession(page)
  await support.send()
  await support.dialog.getByText('Oturumun kapanmış.').waitFor()
  await expect.poll(() => support.message.inputValue()).toBe(MESSAGE)

  await support.dialog.getByRole('link', { name: 'Yeniden giriş yap' }).click()
  await signInThroughForm(page, sharedApp.credentials('shop'))
  await page.waitForURL(sharedApp.url('/settings', 'tarvik'))

  await step('text and picture wait, also on the settings page, and for nobody else', async () => {
    // On the settings page the button is pressed directly, without the drawer, hence not
    // support.open(), which looks inside a dialog.
    const openOnPage = () => page.getByRole('button', { name: 'Destek talebi' }).click()
    await openOnPage()
    await support.dialog.getByText('quarters.png').waitFor()
    await expect.poll(() => support.message.inputValue()).toBe(MESSAGE)

    // Without cookies the reload asks for a sign-in. A different account then uses the same
    // browser and must find the form empty.
    await page.context().clearCookies()
    // On a phone's line the sign-in takes a moment to come, in which the open dialog leaves the history.
    await catchCall(page, '/git', (route) => delay(200).then(() => route.continue()))
    await page.reload()
    await signInThroughForm(page, sharedApp.credentials('member'))
    await openOnPage()
    await expect.poll(() => support.message.inputValue()).toBe('')
  })
})

test('the drawer changes the language, shows the console to staff only, and can be pushed away', async () => {
  const page = await visit('/bugun', { as: 'staff', viewport: PHONE })
  // The English name fits only after the language has been switched below; a locator may be made
  // before its element exists.
  const drawer = page.getByRole('dialog', { name: 'Settings' })
  await accountButton(page).click()
  // Without exact, the name would also match any longer one that contains these letters.
  await page.getByRole('button', { name: 'Dil', exact: true }).click()
  await page.getByRole('radio', { name: 'English' }).click()
  await page.keyboard.press('Escape')
  await drawer.getByRole('link', { name: 'Admin panel' }).waitFor()

  // Presses on the heading and drags to the right in three moves, so that the page sees a movement
  // and not a single jump. The hover waits until the heading can be reached.
  async function push(distance: number) {
    await drawer.getByRole('heading', { name: 'Settings' }).hover({ position: { x: 10, y: 10 } })
    await page.mouse.move(100, 28)
    await page.mouse.down()
    await page.mouse.move(100 + distance, 28, { steps: 3 })
    await page.mouse.up()
  }
  // 72 pixels are too few and 73 are enough. The second push has to hover the heading first, which
  // needs the drawer that the first one left open.
  await push(72)
  await push(73)
  await drawer.waitFor({ state: 'hidden' })

  await page.getByTestId('inbox-bell').click()
  await page.getByText('Pelora · Welcome').waitFor()

  const member = await visit('/bugun', { as: 'member' })
  await accountButton(member).filter({ hasText: 'Ekip üyesi' }).click()
  await member.getByRole('button', { name: 'Destek talebi' }).waitFor()
  // A count does not wait, so the button awaited before it proves that the drawer is filled;
  // otherwise zero could just mean too early.
  expect(await member.getByRole('link', { name: 'Yönetici paneli' }).count()).toBe(0)
})
