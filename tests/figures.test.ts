/*
 * Checks that figures, comments and the monthly report mail agree between the server and the
 * screen. Tests change the data from outside, through the app's calls, its sandbox or a customer's
 * message, and then read the page. Others make a single call fail, wait or lose its answer, to see
 * that typed text and choices survive. The tests that use the `app` below share its data, so what
 * one of them changes is still there for the next.
 */
import { afterAll, expect, test } from 'vitest'
import { firstOfMonth, turkeyDay } from '#locale/dates.ts'
import { monthLabel } from '#planning/analytics/monthly-report.ts'
import type { InstagramCommentsPage } from '#posts/comments/comments.ts'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, failCall, holdCall, loseAnswer } from './kit/calls.ts'
import { button, field } from './kit/controls.ts'
import { customerReads, customerWrites } from './kit/customer.ts'
import { ownApp, step, visit, visitor } from './kit/journey.ts'
import { open, PHONE } from './kit/visitor.ts'

// The journey that moves the clock has an app of its own.
const app = await startApp()
afterAll(() => app.stop())

const SIMIT = 'sesame-rings-published'
const BAKLAVA = 'pistachio-baklava-published'
const MAIL_BOX = "Bu raporu her ayın 1'inde bana e-postayla gönder"

/**
 * Reads the post anew at each call, so its references and dates are those the server has now.
 */
const simit = () => app.call<Post>('GET', 'getPost', { as: 'shop', data: SIMIT })

/**
 * Gives the id of the post's copy on that platform. A platform without a copy ends in a TypeError
 * here, not in a wrong address later.
 */
async function copyOn(platform: string): Promise<string> {
  return (await simit()).publishRefs.find((ref) => ref.platform === platform)!.remoteId
}

/**
 * Sends the whole set of figures for one copy, so the others are overwritten too: likes become
 * 997, and views, saves and shares 0.
 */
async function setReach(platform: string, reach: number): Promise<void> {
  await app.request(`/copies/${await copyOn(platform)}/figures`, {
    site: 'sandbox',
    body: `reach=${reach}&views=0&likes=997&saves=0&shares=0`,
  })
}

test('figures set in the sandbox show everywhere, and a strong post becomes a paused draft', async () => {
  await setReach('instagram', 5000)
  await setReach('facebook', 3000)
  const page = await visit('/bugun', { app, as: 'shop', allowErrors: true })
  await page.getByText('Erişim 5.000').waitFor()

  await step('insights, Facebook and the report', async () => {
    await page.getByRole('link', { name: 'Analiz', exact: true }).click()
    // The last figure is the second divided by the first: 1.000 / 5.000 = %20,0.
    await page.getByRole('row', { name: /Susamlı simit.*5\.000 1\.000 %20,0/ }).waitFor()
    await page.getByRole('region', { name: 'Facebook' }).getByText('3.410').waitFor()
    const month = turkeyDay(Date.parse((await simit()).publishedAt!)).slice(0, 7)
    // If the post came out in the current month, the report has to be switched to it first.
    // Without this the result would depend on the day of the run.
    if (turkeyDay(Date.now()).startsWith(month)) await button(page, 'Bu ay').click()
    await page.getByRole('link', { name: 'Susamlı simit 5.000 erişim' }).waitFor()
    expect(await accessibilityFaults(page)).toEqual([])
  })

  // A locator is looked up at each use, so this one can be made before the dialog is open.
  const dialog = page.getByRole('dialog')
  await step('figures that cannot be read are not called missing', async () => {
    // The call fails until `mend` is called, so the retry below is the first one that can succeed.
    const mend = await failCall(page, 'getPostRealMetrics')
    await button(page, 'Susamlı simit').click()
    await dialog.getByText('Veriler yüklenemedi.').waitFor()
    await mend()
    await button(dialog, 'Yeniden dene').click()
    await dialog.getByText('Önerilen Bütçe').waitFor()
    await expect
      .poll(() => dialog.locator('dl').first().locator('dd').allInnerTexts())
      .toEqual(['0', '5.000', '1.000', '%20.0'])
  })

  await button(dialog, 'Sonvel ile 150 TL Boost Başlat (PAUSED)').click()
  await dialog.getByRole('link', { name: "Sonvel'de aç" }).click()
  await page.getByText('Durum: PAUSED (duraklatıldı)').waitFor()
  await page.getByText('Gönderi: Susamlı simit').waitFor()
})

test('a customer’s comment is answered once, whatever fails on the way', async () => {
  await customerWrites(app, 'elif', 'Öğlene kalır mı?', { to: await copyOn('instagram') })
  const page = await visit(`/posts/${SIMIT}`, { app, as: 'shop', allowErrors: true })
  const card = page.getByRole('region', { name: 'Instagram yorumları' })
  const thread = card.getByRole('listitem').filter({ hasText: 'Öğlene kalır mı?' })
  const notice = (text: string) => card.getByRole('status').getByText(text).waitFor()

  await step('a refused reply keeps its text', async () => {
    // Only the first reply is refused. The next press gets past this answer.
    await answerCall(
      page,
      'replyToInstagramComment',
      { ok: false, message: 'Instagram meşgul.' },
      { times: 1 },
    )
    await button(thread, 'Yanıtla').click()
    await field(page, '@elif yanıtla').fill('Kalır, bekleriz.')
    await page.keyboard.press('Enter')
    await thread.getByRole('alert').getByText('Instagram meşgul.').waitFor()
    await expect.poll(() => field(page, '@elif yanıtla').inputValue()).toBe('Kalır, bekleriz.')
  })

  await step('a lost answer is no failure', async () => {
    await loseAnswer(page, 'replyToInstagramComment')
    // Holding the call leaves time to type on while the reply is under way.
    const deliver = await holdCall(page, 'replyToInstagramComment')
    await button(thread, 'Gönder').click()
    await field(page, '@elif yanıtla').fill('Kalır, bekleriz. Açığız')
    deliver()
    await notice('Yanıt gönderildi')
    // Only the part that was sent is taken out of the field: `Kalır, bekleriz. Açığız` leaves
    // `Açığız`.
    await expect.poll(() => field(page, '@elif yanıtla').inputValue()).toBe('Açığız')
    // Counted on the customer's side. Had the lost answer led to a second reply, there would be
    // two matches.
    expect((await customerReads(app, 'elif')).match(/Kalır, bekleriz\./g)).toHaveLength(1)
  })

  await button(card, 'Yorumları kapat').click()
  await card.getByText('Yorumlar kapalı', { exact: true }).waitFor()
  // The first such button in the thread belongs to the comment, and the whole thread has to vanish
  // with it. The second press, in the dialog, confirms.
  await button(thread, 'Sil').first().click()
  await button(page.getByRole('dialog'), 'Sil').click()
  await notice('Yorum silindi')
  await expect.poll(() => thread.count()).toBe(0)
})

test('a reply that is being typed outlives its comment', async () => {
  const page = await visit(`/posts/${BAKLAVA}`, { app, as: 'shop', viewport: PHONE })
  const card = page.getByRole('region', { name: 'Instagram yorumları' })
  await button(card.getByRole('listitem').filter({ hasText: '@hakan.oz' }), 'Yanıtla').click()
  await field(page, '@hakan.oz yanıtla').fill('Haftaya kargo da var.')

  const call = <Answer>(name: string, data: object) =>
    app.call<Answer>('POST', name, { as: 'shop', data: { postId: BAKLAVA, ...data } })
  const { comments } = await call<InstagramCommentsPage>('listInstagramComments', { after: '' })
  // Deletes the comment behind the page's back, while the reply to it stands unsent. This relies
  // on the first comment in the list being the one answered above.
  await call('deleteInstagramComment', { commentId: comments[0]!.id })
  await button(card, 'Gönder').click()

  await card.getByRole('status').getByText('Bu yorum artık yok.').waitFor()
  await expect.poll(() => card.innerText()).toContain('Haftaya kargo da var.')
  // The unsent text stays readable until the reader closes it.
  await button(card, 'Kapat').click()
  await card.getByText('Haftaya kargo da var.').waitFor({ state: 'detached' })
})

test('comments without the permission lead to the connections', async () => {
  const page = await visitor({ as: 'shop' })
  // Set before the page opens, so that its first request for the comments already gets this
  // answer.
  await answerCall(page, 'listInstagramComments', { state: 'scope', message: 'İzin yok.', comments: [] })
  await open(page, `/posts/${SIMIT}`)

  await expect
    .poll(() => page.getByRole('link', { name: "Instagram'ı Yeniden Bağla" }).getAttribute('href'))
    .toBe('/connect')
  expect(await button(page, 'Yorumları kapat').count()).toBe(0)
})

test('the monthly mail comes also when the service stood still on the 1st', async () => {
  const app = await ownApp()
  const page = await visit('/analiz', { app, as: 'shop', allowErrors: true })
  const box = page.getByRole('checkbox', { name: MAIL_BOX })

  await step('a choice that was not saved is taken back', async () => {
    await failCall(page, 'setMonthlyReportMail', 'Sunucu hatası', { times: 1 })
    await box.click()
    await page.getByText('Kaydedilemedi. Yeniden dene.').waitFor()
    await expect.poll(() => box.isChecked()).toBe(false)
  })
  await box.click()
  // Asks the server, because the box alone may show a choice that was not saved.
  await expect.poll(() => app.call('GET', 'getReportMailSetting', { as: 'shop' })).toMatchObject({ on: true })
  // Leaves the app, so that no open page calls it during the restart.
  await page.goto('about:blank')

  const today = turkeyDay(Date.now())
  const subject = `Aylık rapor · ${monthLabel(today.slice(0, 7))}`
  // A text that holds the subject n times splits into n + 1 pieces, hence the minus one.
  const mails = async () => (await app.request('/mailbox', { site: 'maker' })).text.split(subject).length - 1
  // Starts late on the 1st of the following month: 20:00 UTC is 23:00 in Turkey, so it is still
  // the 1st there. The mail is about the month just ended, which is why the subject uses today's
  // month.
  await app.restartAt(`${firstOfMonth(today, 1)}T20:00:00Z`)
  await expect.poll(mails).toBe(1)
})
