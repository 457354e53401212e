/*
 * Drives the staff console and the community page in a real browser and checks the Turkish text
 * that visitors see, with direct calls to the app to prepare data and to confirm what was stored.
 * The steps of a test run in order on one page, so each starts from the screen and data that the
 * step before left behind. The second and third tests use the app started here at module level, so
 * a change made by one can be seen by the other.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { ERROR_REPORT_PATH } from '#core/errors/error-report.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, failCall, loseAnswer } from './kit/calls.ts'
import { sees } from './kit/controls.ts'
import { ownApp, step, visit } from './kit/journey.ts'
import { consoleCodeOf, unlockConsole } from './kit/staff.ts'
import { open, PHONE } from './kit/visitor.ts'

// The journey that moves the clock has an app of its own.
const app = await startApp()
afterAll(() => app.stop())

/**
 * Playwright matches a button name as a substring and refuses to click when several elements fit.
 * Taking the first match avoids that refusal, but it means the order of buttons on the page
 * decides which one is pressed.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name }).first().click()
/**
 * Without a first() here, the name has to fit exactly one tab, or the click throws.
 */
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

test('the owner unlocks the console on a phone during maintenance, and works in it until the time is up', async () => {
  const app = await ownApp()
  // Written into the data directory of an app that already runs, and before the page is opened, so
  // the unlocking and the work after it happen under maintenance.
  writeFileSync(join(app.facts.dataDir, 'settings.json'), '{ "maintenanceEnabled": true }')
  // Two values are chosen to be recognised later: the markup in the message must show up literally
  // in the error list, and the query value in the context must be shortened there, from ?t=gizli
  // to ?t=….
  const report = { message: '<b>Kırık</b>', stack: '', platform: 'web', release: 'web', context: '?t=gizli' }
  await app.request(ERROR_REPORT_PATH, { json: report })
  const page = await visit('/admin?bolum=rapor', { app, as: 'owner', viewport: PHONE })
  const code = page.getByLabel('Yönetim şifresi')

  await step('a wrong code stays in the field, the right one opens', async () => {
    await code.fill('1')
    await code.press('Enter')
    await sees(page, 'Şifre yanlış.')
    await expect.poll(() => code.inputValue()).toBe('1')
    await code.fill(consoleCodeOf(app))
    await code.press('Enter')
    await sees(page, 'Hepsi sağlam. 7 / 7 kontrol geçti.')
    // textContent joins label and number without a gap, so this reads as 5 users and 1 open error,
    // the one reported above. The pattern is anchored at the start only, which leaves the figures
    // after these two free.
    await expect
      .poll(() => page.getByTestId('admin-kpis').textContent())
      .toMatch(/^Kullanıcı5 Açık hata · 7 gün1/)
  })

  await step('a reported error is plain text, and can be resolved', async () => {
    await openTab(page, 'Hatalar')
    await sees(page, '<b>Kırık</b>')
    await sees(page, '?t=…')
    await press(page, 'Çözüldü')
    // The badge has to leave the page, which shows that the count of new errors followed the click
    // and not just the row.
    await page.getByText('1 yeni').waitFor({ state: 'detached' })
  })

  await step(
    'the failed post stands with its reason, and is requeued though the answer is lost',
    async () => {
      await openTab(page, 'Paylaşım kuyruğu')
      await sees(page, 'LinkedIn bağlantısının süresi doldu.')
      expect(await accessibilityFaults(page)).toEqual([])
      // Set before the click, because the call has to be caught when it leaves. The message must
      // still name the one post that was requeued.
      await loseAnswer(page, 'requeueFailedPosts')
      await press(page, 'Tekrar Dene')
      await sees(page, '1 gönderi tekrar kuyruğa alındı.')
    },
  )

  await step('a list that did not come claims nothing, and a notification that is gone says so', async () => {
    // Opening the tab is what asks for the list, so the failure has to be in place first.
    await failCall(page, 'listNotificationOutbox')
    await openTab(page, 'Bildirim kutusu')
    await sees(page, 'Bildirimler yüklenemedi.')
    // This row exists in the faked answer alone. The page shows it after the retry, but the resend
    // goes to the app, which has no notification with this id and answers that it was not found.
    const row = {
      id: 'gone',
      type: 'notice',
      channel: 'web',
      status: 'failed',
      dedupeKey: 'k',
      lastError: 'Yok',
    }
    await answerCall(page, 'listNotificationOutbox', [row])
    await press(page, 'Yeniden dene')
    await press(page, 'Yeniden Gönder')
    await sees(page, 'Bildirim bulunamadı.')
  })

  await step('a member is hidden after a question', async () => {
    await openTab(page, 'Topluluk moderasyonu')
    await page.getByRole('listitem').filter({ hasText: '@selincicek' }).getByRole('button').click()
    await page.getByRole('dialog').getByRole('button', { name: 'Gizle' }).click()
    await sees(page, '@selincicek · 0 tıklama · gizli')
  })

  await step('half an hour later the next call brings the form back', async () => {
    // 31 minutes is one minute past the half hour, so the unlocking has run out without the test
    // having to wait.
    await app.restartAt(new Date(Date.now() + 31 * 60_000).toISOString())
    const showAgain = async () => {
      await press(page, 'Göster')
      await page.getByRole('dialog').getByRole('button', { name: 'Göster' }).click()
    }
    // The console's own poll may be the first to be refused, and take the button away.
    await Promise.any([showAgain(), code.waitFor()])
    // Promise.any settles with whichever succeeds first. If the two clicks won, the form may still
    // be on its way, so it is awaited once more.
    await code.waitFor()
  })
})

test('other staff get two sections, and a shop none', async () => {
  await unlockConsole(app, 'staff')
  const page = await visit('/admin?bolum=gunluk', { app, as: 'staff' })
  // The address names a section that this role may not open, so the refusal is checked as well as
  // the tabs.
  await sees(page, 'Bu bölüm yalnızca sahibe açık.')
  // Compared as a whole list, so an extra tab or another order fails too.
  await expect.poll(() => page.getByRole('tab').allTextContents()).toEqual(['Rapor', 'Hatalar'])
  await sees(await visit('/admin?bolum=rapor', { app, as: 'shop' }), 'Bu alan yalnızca sahip ve moda açık.')
})

test('a shop joins each community by itself, and its visit to a profile is counted', async () => {
  // Both communities are left first, so that each switch starts in the off position whatever the
  // app was seeded with.
  for (const desk of ['pelora', 'tarvik']) {
    await app.call('POST', 'setCommunityOptIn', { as: 'shop', data: { desk, optedIn: false } })
  }
  const page = await visit('/topluluk', { app, as: 'shop' })
  await sees(page, 'Topluluğa katıl')
  await loseAnswer(page, 'setCommunityOptIn')
  await page.getByRole('switch').click()
  await sees(page, 'Topluluktasın')
  // The profile opens in a new tab. The wait for it starts together with the click, since a tab
  // that opened earlier would be missed.
  const [profile] = await Promise.all([
    page.context().waitForEvent('page'),
    page.getByRole('link', { name: 'Takip Et' }).click(),
  ])
  await profile.waitForURL(app.url('/selincicek/', 'sandbox'))
  await unlockConsole(app, 'owner')
  // Polled, because the count may be stored a moment after the profile has opened.
  await expect
    .poll(() => app.call('GET', 'getCommunityAdmin', { as: 'owner' }))
    .toMatchObject({ clicks30d: 1 })

  await open(page, app.url('/topluluk', 'tarvik'))
  // Asking for an unchecked switch proves that joining on the first site did not join the shop
  // here as well.
  await page.getByRole('switch', { name: 'Mağazamı göster', checked: false }).click()
  await sees(page, '@selin')
  expect(await accessibilityFaults(page)).toEqual([])
  await page.getByRole('searchbox', { name: 'Mağaza kullanıcı adı' }).fill('kimse')
  await sees(page, '0 aktif üye')
})
