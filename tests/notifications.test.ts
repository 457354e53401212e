/*
 * Checks what the frame around each page tells people unasked: the bell with its unread count, the
 * band of announcements and the maintenance screen. The cause is changed behind the page, by a
 * faked answer, a call to the service or the settings file, and then the page's own clock is moved
 * until it asks again. The clock therefore has to be installed before the page opens, and a wait
 * for an answer has to begin before the time is moved.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { afterAll, beforeEach, expect, test } from 'vitest'
import type { NotificationItem } from '#connections/notify/notification.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, answerTo, catchCall, dropCall } from './kit/calls.ts'
import { step, visit, visitor } from './kit/journey.ts'
import { setStaffSettings } from './kit/outside.ts'
import { accountButton } from './kit/shell.ts'
import { open } from './kit/visitor.ts'

const app = await startApp()
afterAll(() => app.stop())
// The app and its settings outlive a test, so an announcement from one could otherwise show up in
// the next.
beforeEach(() => setStaffSettings(app, {}))

/**
 * The count is part of the name: 3 gives "Bildirimler, 3 okunmamış", 0 the bare word. The match is
 * exact because the bare word would otherwise fit any count, so using this locator also waits for
 * the right number.
 */
const bell = (page: Page, unread: number) =>
  page
    .getByRole('button', { name: unread ? `Bildirimler, ${unread} okunmamış` : 'Bildirimler', exact: true })
    .and(page.getByTestId('inbox-bell'))

/** Lets time pass for somebody who is at the screen, until this call has been asked and answered. */
async function letPass(page: Page, time: string, call: string): Promise<void> {
  // Listening starts before the clock moves, since the answer could otherwise be over before
  // anyone waits for it.
  const answered = answerTo(page, call)
  await page.clock.fastForward(time)
  // A key that types nothing shows that somebody is there.
  await page.keyboard.press('Shift')
  await answered
}

test('items clear when they are read, on either site, and a notice when its cause is gone', async () => {
  const page = await visit('/bugun', { app, as: 'shop' })

  await step('an item of this site', async () => {
    await bell(page, 3).click()
    await page.getByRole('tab', { name: 'Pelora' }).click()
    await page.getByRole('link', { name: 'LinkedIn bağlantısı koptu' }).waitFor()
    // The other site's item is looked for after one of this site has appeared, so its absence is
    // not that of an unfilled list.
    expect(await page.getByRole('link', { name: 'Dükkan masan hazır' }).count()).toBe(0)
    await page.getByRole('link', { name: 'Davetin kabul edildi' }).click()
    await page.waitForURL(app.url('/ekip'))
  })

  await step('an item of the other site, even if the press itself is not heard', async () => {
    await bell(page, 2).click()
    await page.getByRole('tab', { name: 'Tümü' }).click()
    // The page's own report of the press is lost, yet the count must fall from 2 to 1 once the
    // other site has opened.
    await dropCall(page, 'markNotificationsRead', { times: 1 })
    await page.getByRole('link', { name: 'Dükkan masan hazır' }).click()
    await page.waitForURL(app.url('/bugun', 'tarvik'))
    await bell(page, 1).click()
    await page.getByRole('link', { name: 'LinkedIn bağlantısı koptu' }).waitFor()
    // What is left is a notice that lasts as long as its cause, so although the bell shows 1 there
    // is nothing to mark as read.
    expect(await page.getByRole('button', { name: 'Tümünü okundu say' }).count()).toBe(0)
  })

  // Removing the broken connection removes the cause, and the notice goes without having been
  // read.
  await app.call('POST', 'disconnectAccount', { as: 'shop', data: 'linkedin' })
  expect(await app.call('GET', 'getShellSummary', { as: 'member' })).toMatchObject({ notices: [] })

  const newcomer = await visit('/settings', { app, as: 'newcomer' })
  await bell(newcomer, 2).click()
  await newcomer.getByRole('button', { name: 'Tümünü okundu say' }).click()
  await bell(newcomer, 0).waitFor()
})

test('odd answers leave the last good ones, and a target that is gone is said inside the shell', async () => {
  const page = await visitor({ as: 'shop' })
  // The item is already read, so it is not the one unread that the bell shows below.
  const gone: Partial<NotificationItem> = {
    id: '1',
    product: 'pelora',
    title: 'Eski',
    url: '/artik-yok',
    readAt: '2026-01-01',
  }
  await page.clock.install()
  await answerCall(page, 'listNotifications', { items: [gone] })
  await open(page, '/bugun')
  await bell(page, 1).click()
  await page.getByRole('link', { name: 'Eski' }).waitFor()

  // Both answers arrive but have the wrong shape, a word where a list or an object belongs.
  await answerCall(page, 'listNotifications', { items: 'none' })
  await answerCall(page, 'getShellSummary', 'busy')
  // A minute and one second, just past the interval after which the page asks again.
  await letPass(page, '01:01', 'getShellSummary')
  // Opening the panel has asked too. If that answer is still on its way, the next minute asks for no other.
  await expect
    .poll(async () => {
      await page.clock.fastForward('01:01')
      return page.getByText('Bildirimler yüklenemedi.').count()
    })
    .toBe(1)
  // The malformed summary must not reset the count, and the old item can still be pressed below
  // although the list failed.
  await bell(page, 1).waitFor()

  await page.getByRole('link', { name: 'Eski' }).click()
  await page.getByRole('heading', { name: /bulunamadı/i }).waitFor()
  // The account button shows that the page not found is drawn inside the frame and does not
  // replace it.
  await accountButton(page).waitFor()
})

test('announcements and maintenance follow the settings file without a reload', async () => {
  // The text goes straight into the file, so a test can also leave it broken.
  const write = (text: string) => writeFileSync(join(app.facts.dataDir, 'settings.json'), text)
  // Three texts are set in all, but one is for the other site, so the band below counts two.
  const announcements = [{ text: 'Herkese' }, { text: 'Dükkana', site: 'tarvik' }]
  const settings = { announcementEnabled: true, announcement: 'Ürüne', announcements }
  write(JSON.stringify(settings))

  const page = await visitor({ app, as: 'shop', reducedMotion: 'reduce' })
  const band = page.getByRole('status', { name: 'Duyuru' })
  const maintenance = page.getByRole('dialog', { name: 'Kısa bir ara' })
  const typed = page.getByRole('combobox', { name: 'Komut ara' })
  await page.clock.install()
  await open(page, '/settings')

  await step('the band pages through this site’s announcements', async () => {
    await band.getByText('Ürüne').waitFor()
    await band.getByRole('button', { name: '1/2 Sonraki duyuru' }).click()
    await band.getByText('Herkese').waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
    await band.getByRole('button', { name: 'Kapat' }).click()
    await band.waitFor({ state: 'hidden' })
    await page.keyboard.press('Control+k')
    // A half-typed command is left open, to be found again when the maintenance is over.
    await typed.fill('yarım')
  })

  await step('maintenance covers the page, for all but the owner', async () => {
    write(JSON.stringify({ maintenanceEnabled: true, maintenanceMessage: 'Birazdan döneriz.' }))
    await letPass(page, '10:01', '/api/remote-config')
    await maintenance.getByText('Birazdan döneriz.').waitFor()
    const owner = await visitor({ app, as: 'owner' })
    // The wait begins before the page opens. Once the answer is in, the page knows whom it serves,
    // and the press below would fail if a cover lay over the button.
    const isKnown = answerTo(owner, 'getEntitlement')
    await open(owner, '/settings')
    await isKnown
    await accountButton(owner).click()
  })

  await step('neither Escape nor a broken file ends it', async () => {
    // The file is cut off in the middle of a value, as if read while being written. The last
    // readable settings have to stay in force.
    write('{ "maintenanceEnabled": fal')
    await letPass(page, '10:01', '/api/remote-config')
    await page.keyboard.press('Escape')
    await page.keyboard.press('Escape')
    await maintenance.waitFor()
  })

  await step('afterwards the page is as it was, and only a new announcement shows', async () => {
    // Maintenance is simply absent from these settings, which ends it. The announcement for
    // everybody is the same one that was closed before.
    write(JSON.stringify({ ...settings, announcement: 'Döndük' }))
    await letPass(page, '10:01', '/api/remote-config')
    await maintenance.waitFor({ state: 'hidden' })
    await expect.poll(() => typed.inputValue()).toBe('yarım')
    await page.keyboard.press('Escape')
    // The whole text of the band is compared, so an older announcement or a page count beside it
    // would fail.
    await expect.poll(() => band.textContent()).toBe('Döndük')
  })
})

test('announcements turn by themselves, and the settings’ own stands in when the list fails', async () => {
  const page = await visitor({ as: 'shop' })
  const band = page.getByRole('status', { name: 'Duyuru' })
  await page.clock.install()
  await answerCall(page, '/api/remote-config', { announcementEnabled: true, announcement: 'Yedek' })
  await answerCall(page, '/api/announcements', { items: [{ text: 'Bir' }, { text: 'İki' }] })
  await open(page, '/bugun')
  await band.waitFor()
  // Unlike fastForward, runFor plays through all timers on the way. The band is awaited first, so
  // that the page has its announcements before six seconds pass.
  await page.clock.runFor(6000)
  await band.getByText('İki').waitFor()

  // No limit is given, so the list keeps failing and the settings' own announcement has to stand
  // in.
  await dropCall(page, '/api/announcements')
  await page.reload()
  await band.getByText('Yedek').waitFor()
})

test('nothing opens above the maintenance screen, and it leaves the sign-in free', async () => {
  const page = await visitor({ as: 'newcomer' })
  const maintenance = page.getByRole('dialog', { name: 'Kısa bir ara' })
  // The answer about the account is held back until the maintenance screen stands, so that what
  // opens on that answer comes second.
  const identity = Promise.withResolvers<void>()
  const nameless = { nickname: '', fullName: '', businessName: '', avatarData: '', photo: '' }
  await answerCall(page, '/api/remote-config', { maintenanceEnabled: true })
  await catchCall(page, 'getAccountIdentity', (route) =>
    identity.promise.then(() => route.fulfill({ json: { result: nameless } })),
  )
  await open(page, '/settings')
  await maintenance.waitFor()

  identity.resolve()
  // Being attached is enough, for the maintenance screen may cover it.
  await page.getByText('Şimdi değil').waitFor({ state: 'attached' })
  await page.keyboard.press('Control+k')
  // A press waits until nothing lies over its target.
  await maintenance.getByRole('heading').click()
  expect(await page.locator('[role=combobox]').count()).toBe(0)

  // The address changes without a reload, so the screen must notice the move to the sign-in by
  // itself.
  await page.evaluate(() => history.pushState(null, '', '/login?token=of-a-reset-mail'))
  await maintenance.waitFor({ state: 'detached' })
})
