/*
 * Follows one product through a bakery's day: an automatic reply, a post that is planned,
 * approved, moved and published, a comment, an order, and the figures at the end. The steps form a
 * chain and hand values on: the post's id, the day it moves to, and the id of its published copy.
 * The app belongs to this test alone, because it is restarted at another time on the way. Besides
 * the owner's page there are separate ones for the member, a stranger and the sandbox.
 */
import { expect, test } from 'vitest'
import { addDays, mondayOf, toDateTimeLocalValue, turkeyDay } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import { dayCell, turnTo } from './kit/calendar.ts'
import { finishedPreview, madePost, share } from './kit/composer.ts'
import { button, field, sees, unfold } from './kit/controls.ts'
import { customerReads, customerWrites } from './kit/customer.ts'
import { fingerOn, middleOf } from './kit/drag.ts'
import { ownApp, step, visit, visitor } from './kit/journey.ts'
import { captionField, inSandbox } from './kit/post-page.ts'
import { open, PHONE } from './kit/visitor.ts'

const PRODUCT = 'Filtre kahve'
const CAPTION = 'Kahvemiz taze demlendi'

test('a day of the bakery, on phones', async () => {
  const app = await ownApp()
  const phone = { app, viewport: PHONE, hasTouch: true, reducedMotion: 'reduce' } as const
  const owner = await visit('/otoyanit', { ...phone, as: 'shop' })
  // It moves to a day of the same week, soon enough for today's sessions to be alive then.
  const soon = addDays(turkeyDay(Date.now()), 1)
  // The planned day and the one after it must lie in the same week. On a Friday that gives
  // Saturday and Sunday. On a Saturday tomorrow is Sunday, whose next day starts another week, so
  // the post is planned for Monday and moves to Tuesday.
  const planned = mondayOf(addDays(soon, 1)) === mondayOf(soon) ? soon : addDays(soon, 1)
  const moved = addDays(planned, 1)

  await step('a customer’s question gets its automatic answer', async () => {
    await owner.getByLabel('Anahtar kelimeler').fill('kahve')
    await owner.getByLabel('Yanıt', { exact: true }).fill('Kahvemiz gün boyu var.')
    await owner.getByRole('checkbox').check()
    await button(owner, 'Kuralı ekle').click()
    await sees(owner, 'Kural kaydedildi.')
    // Written only after the rule is confirmed as saved, since it has to exist when the message
    // comes in.
    await customerWrites(app, 'Derya', 'Kahve var mı?')
    await expect.poll(() => customerReads(app, 'Derya')).toContain('Kahvemiz gün boyu var.')
  })

  const { id } = await step('a product card becomes a member’s post, planned and waiting', async () => {
    await open(owner, '/ekip')
    await owner.getByTestId('team-approval').click()
    // Asks the server and not the checkbox: the member's post waits for approval only if the
    // setting has taken hold before it is sent.
    await expect.poll(() => app.call('GET', 'getTeamApproval', { as: 'shop' })).toMatchObject({ on: true })

    const member = await visit('/create', { ...phone, as: 'member' })
    await button(member, 'Karttan getir').click()
    await member.getByRole('dialog').getByRole('button', { name: PRODUCT }).click()
    await finishedPreview(member).waitFor()
    // Only the owner connects accounts.
    expect(await button(member, 'LinkedIn · Yenile').count()).toBe(0)
    await share(member)
    const post = await madePost(member, app)
    // This caption is how the published copy is found in the sandbox later.
    await captionField(member).fill(CAPTION)
    await button(member, 'Planla').click()
    await member.locator('input[type=date]').fill(planned)
    await member.locator('input[type=time]').fill('15:00')
    await button(member, 'Onaya gönder').last().click()
    await sees(member, 'Onaya gönderildi.')
    return post
  })
  // Fetches the post anew at each call, so the steps below compare with what is stored and not
  // with what a screen shows.
  const stored = () => app.call<Post>('GET', 'getPost', { as: 'shop', data: id })

  await step('the owner approves it on Today, and moves it in the calendar', async () => {
    await open(owner, '/bugun')
    await owner.getByRole('heading', { name: PRODUCT }).waitFor()
    await button(owner, 'Onayla').tap()
    await expect.poll(stored).toMatchObject({ status: 'scheduled', approval: 'approved' })

    await open(owner, '/calendar')
    await turnTo(owner, planned)
    const finger = await fingerOn(owner)
    const post = dayCell(owner, planned).getByRole('link', { name: PRODUCT })
    await post.waitFor()
    await finger.down(post)
    // The post has to be picked up by the resting finger before the finger moves, or the gesture
    // would not count as a drag.
    await owner.locator('[data-held]').waitFor()
    await finger.moveTo(await middleOf(dayCell(owner, moved)))
    await finger.up()
    await sees(owner, 'Paylaşım taşındı.')
    // Only the day changes with the drag; the time stays at 15:00.
    expect(toDateTimeLocalValue((await stored()).scheduledAt)).toBe(`${moved}T15:00`)
  })

  const copyId = await step('it goes out at its minute', async () => {
    // Nothing may be out before its time, and this has to be checked before the clock is moved.
    expect(await inSandbox(app, CAPTION)).toEqual([])
    // Starts the app again at the planned minute instead of waiting for it.
    await app.restartAt((await stored()).scheduledAt!)
    await expect.poll(() => inSandbox(app, CAPTION)).toEqual(['Instagram'])
    // The id of the copy on the platform, which the comment and the figures below refer to.
    return (await stored()).publishRefs.find(({ platform }) => platform === 'instagram')!.remoteId
  })

  await step('a comment on it is answered', async () => {
    await customerWrites(app, 'derya', 'Paket olur mu?', { to: copyId })
    await open(owner, `/posts/${id}`)
    await button(owner, 'Yanıtla').tap()
    await field(owner, '@derya yanıtla').fill('Olur, bekleriz.')
    await button(owner, 'Gönder').tap()
    await expect.poll(() => customerReads(app, 'derya')).toContain('Olur, bekleriz.')
  })

  await step('an order comes by the bio page’s code', async () => {
    const stranger = await visit('/@tasfirin?utm_campaign=kahve', phone)
    const tagged = stranger.getByRole('link', { name: PRODUCT }).and(stranger.locator('[href*="Ref"]'))
    // The link's address is encoded, so it is decoded before the word after 'Ref: ' is taken.
    // Without a match the code is empty, and the order would then fail to be linked to the
    // campaign below.
    const [, code = ''] = /Ref: (\w+)/.exec(decodeURIComponent((await tagged.getAttribute('href'))!)) ?? []
    await open(owner, '/siparisler')
    await button(owner, 'Yeni sipariş').tap()
    await owner.getByLabel('Ürün kartı').selectOption({ label: PRODUCT })
    await owner.getByLabel('Reklam kodu').fill(code)
    await button(owner, 'Sipariş ekle').tap()
    await sees(owner, 'Sipariş reklam kampanyasına bağlandı.')
  })

  await step('its figures agree on every screen', async () => {
    const sandbox = await visitor(phone)
    await sandbox.goto(app.url(`/copies/${copyId}`, 'sandbox'))
    await sandbox.getByLabel('Erişim').fill('9000')
    await sandbox.getByLabel('Beğeni').fill('2699')
    await button(sandbox, 'Kaydet').tap()
    // Looks for the value attribute, which typing alone does not change in plain HTML, so this
    // waits for the form to come back with the saved number.
    await sandbox.locator('[name=reach][value="9000"]').waitFor()

    await open(owner, '/bugun')
    await unfold(owner, 'Son gönderiler')
    await sees(owner, 'Erişim 9.000')
    await open(owner, '/analiz')
    // The row shows 2.700 interactions, one more than the 2699 likes entered, and 2700 of 9000
    // reached is 30 per cent. The post's own dialog has to show the same reach, interactions and
    // rate.
    await owner.getByRole('row', { name: new RegExp(`${PRODUCT}.*9\\.000.*2\\.700.*%30,0`) }).waitFor()
    await open(owner, `/posts/${id}`)
    await owner.getByRole('button', { name: 'İstatistik & Boost' }).tap()
    const figures = owner.getByRole('dialog').locator('dl').first().locator('dd')
    await expect.poll(() => figures.allInnerTexts()).toEqual(['—', '9.000', '2.700', '%30.0'])
  })
})
