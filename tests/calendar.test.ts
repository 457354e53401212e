/*
 * Drives the calendar page in a browser by mouse, finger and click, and compares what it shows
 * with what the service has stored. Days are counted from today in Turkish time, so the checks
 * don't depend on the date of the run. Steps within a test build on each other: one leaves a post
 * on the day where the next picks it up, so they can't be reordered or dropped singly. Changes
 * made directly through `app.call` stand for other people or tabs working behind the open page.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { addDays, mondayOf, toDateTimeLocalValue, turkeyDay } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { dayCell, turnTo } from './kit/calendar.ts'
import { dropCall, failCall, loseAnswer } from './kit/calls.ts'
import { madePost, pickPhoto, share } from './kit/composer.ts'
import { button, field, unfold } from './kit/controls.ts'
import { carryByMouse, fingerOn, middleOf } from './kit/drag.ts'
import { step, visit, visitor } from './kit/journey.ts'
import { setStaffSettings } from './kit/outside.ts'
import { open, PHONE } from './kit/visitor.ts'

/**
 * The mouse test deletes this post in `app`, while the hand-off test expects to find it. That test
 * calls `visitor` without this `app`, and has to stay apart from it.
 */
const CAKE = 'lemon-cake-review'
/**
 * Read once when the module loads, so the whole run counts from the same day even if midnight
 * passes meanwhile.
 */
const today = turkeyDay(Date.now())
/** A day of the week after next, in which the sample shop has planned nothing. */
const later = (weekday: number) => addDays(mondayOf(today), 14 + weekday)

// One app for all: each journey has posts of its own.
const app = await startApp()
afterAll(() => app.stop())

const posts = () => app.call<Post[]>('GET', 'listPosts', { as: 'shop' })

/** Plans a sample draft for half past eleven at night, and says where it stands. */
async function plan(id: string, productName: string) {
  // `later(0)` is a Monday. With today a Wednesday, this week's Monday was 2 days ago, so the
  // draft lands 12 days ahead.
  const data = { id, action: 'schedule', scheduledAt: `${later(0)}T23:30` }
  await app.call('POST', 'applyPostAction', { as: 'shop', data })
  return {
    // Looked up inside one day's cell and by its hour, so finding the link proves the day and the
    // unchanged time together.
    on: (page: Page, day: string) => dayCell(page, day).getByRole('link', { name: `23:30 ${productName}` }),
    // Fetches the list anew at each call, so it gives the stored time and not one the page has
    // merely drawn.
    time: async () => toDateTimeLocalValue((await posts()).find((post) => post.id === id)?.scheduledAt),
  }
}

test('a post is moved by mouse, on a device in another time zone', async () => {
  const cake = await plan(CAKE, 'Limonlu kek')
  // 23:30 in Turkey is already 05:30 of the next day in Tokyo. A page that reckoned in device time
  // would show the post on the wrong day.
  const page = await visit('/calendar', { app, as: 'shop', timezoneId: 'Asia/Tokyo' })
  await turnTo(page, later(0))
  await cake.on(page, later(0)).waitFor()

  await step('Escape calls it off, and letting go opens nothing', async () => {
    // The button stays pressed after the carry; the drop comes with `mouse.up()`. That gap is
    // where Escape, turning the calendar or a change from elsewhere fits in.
    await carryByMouse(page, cake.on(page, later(0)), dayCell(page, later(1)))
    await page.locator('[data-over]').waitFor()
    await page.keyboard.press('Escape')
    // Back over the link it was picked up from, press and release would count as a click on it.
    // The next step still needs the calendar, so that click must not open the post.
    await cake.on(page, later(0)).hover()
    await page.mouse.up()
    expect(await page.locator('[data-over]').count()).toBe(0)
  })

  await step('it keeps its hour, also when the answer is lost', async () => {
    // The move is carried out but the page isn't told. It has to find that out itself and still
    // report success.
    await loseAnswer(page, 'applyPostAction')
    await carryByMouse(page, cake.on(page, later(0)), dayCell(page, later(3)))
    await page.mouse.up()
    await page.getByText('Paylaşım taşındı.').waitFor()
    await cake.on(page, later(3)).waitFor()
    expect(await cake.time()).toBe(`${later(3)}T23:30`)
  })

  await step('a past day takes nothing', async () => {
    await carryByMouse(page, cake.on(page, later(3)), dayCell(page, later(2)))
    // Turns the calendar with the post still in hand. 2 − 21 is −19, and 14 − 19 gives five days
    // before this week's Monday: last week's Wednesday, which is past on whatever day the test
    // runs.
    await turnTo(page, later(2 - 21))
    await dayCell(page, later(2 - 21)).hover()
    expect(await page.locator('[data-over]').count()).toBe(0)
    await page.mouse.up()
    await page.getByText('Geçmiş bir güne taşınamaz.').waitFor()
    // The refused post still stands on `later(3)`, and the next step picks it up there.
    await turnTo(page, later(3))
  })

  const moveElsewhere = (scheduledAt: string) =>
    app.call('POST', 'applyPostAction', { as: 'member', data: { id: CAKE, action: 'schedule', scheduledAt } })
  // `cake.on` looks for 23:30 only, so a post with another hour needs its own locator.
  const moved = (day: string, time: string) =>
    dayCell(page, day).getByRole('link', { name: `${time} Limonlu kek` })

  await step('a time from elsewhere is shown before it is moved', async () => {
    // The open page still shows 23:30 on `later(3)` when the drag below begins, so that drag rests
    // on an outdated plan.
    await moveElsewhere(`${later(5)}T20:00`)
    await carryByMouse(page, cake.on(page, later(3)), dayCell(page, later(1)))
    await page.mouse.up()
    await page.getByText('planı bu arada değişti').waitFor()
    // The first drop only brought the new time into view. The second starts from there, and has to
    // keep 20:00 rather than return to 23:30.
    await carryByMouse(page, moved(later(5), '20:00'), dayCell(page, later(4)))
    await page.mouse.up()
    await moved(later(4), '20:00').waitFor()
  })

  await step('one that was deleted while in the hand is told of', async () => {
    await carryByMouse(page, moved(later(4), '20:00'), dayCell(page, later(5)))
    // Deleted between picking up and letting go, so the page learns of it only from the answer to
    // its move.
    await app.call('POST', 'deletePost', { as: 'shop', data: CAKE })
    await page.mouse.up()
    await page.getByText('Paylaşım bulunamadı.').waitFor()
    await moved(later(4), '20:00').waitFor({ state: 'detached' })
  })
})

test('under a finger a swipe scrolls, a grip or a long press moves, and a tap opens', async () => {
  const borek = await plan('spinach-borek-review', 'Ispanaklı börek')
  const page = await visit('/calendar', { app, as: 'shop', viewport: PHONE, hasTouch: true, isMobile: true })
  const finger = await fingerOn(page)
  const scrolled = () => page.evaluate(() => scrollY)
  await turnTo(page, later(0))
  await borek.on(page, later(0)).waitFor()

  await step('by the grip', async () => {
    // The grip takes hold at once. Elsewhere on the post the finger must first rest until
    // `data-held` appears, as in the next step.
    await finger.down(borek.on(page, later(0)).locator('[data-grip]'))
    await finger.moveTo(await middleOf(dayCell(page, later(2))))
    await finger.up()
    await borek.on(page, later(2)).waitFor()
  })

  await step('by a long press in the month', async () => {
    await page.getByRole('radio', { name: 'Ay' }).click()
    await finger.down(borek.on(page, later(2)))
    await page.locator('[data-held]').waitFor()
    await finger.moveTo(await middleOf(dayCell(page, later(5))))
    await finger.up()
    await borek.on(page, later(5)).waitFor()
    // The scroll position still at 0 shows that the finger carried the post without also dragging
    // the page along.
    expect([await borek.time(), await scrolled()]).toEqual([`${later(5)}T23:30`, 0])
  })

  await step('the page scrolls at its edge', async () => {
    await finger.down(borek.on(page, later(5)))
    await page.locator('[data-held]').waitFor()
    // The finger rests 20 pixels above the lower edge and moves no more, so the scrolling has to
    // go on by itself. Later steps look for the post on `later(5)` again, so letting go here must
    // not replan it.
    await finger.moveTo({ x: 4, y: PHONE.height - 20 })
    await expect.poll(scrolled).toBeGreaterThan(100)
    await finger.up()
    // The swipe below is recognised by a scroll position above 0, which would prove nothing if the
    // page were still scrolled.
    await page.evaluate(() => scrollTo(0, 0))
  })

  await step('a tap', async () => {
    await borek.on(page, later(5)).tap()
    await page.getByRole('heading', { level: 1, name: 'Ispanaklı börek' }).waitFor()
    await page.goBack()
    await turnTo(page, later(5))
  })

  await step('a swipe', async () => {
    await finger.swipeUp(borek.on(page, later(5)))
    await expect.poll(scrolled).toBeGreaterThan(0)
    expect(await borek.time()).toBe(`${later(5)}T23:30`)
  })
})

test('a chosen draft of the week gets its photo in the composer, and the new post takes its place', async () => {
  const page = await visit('/calendar?planla=1', { app, as: 'shop' })
  const bare = async () => (await posts()).filter(({ processedImage }) => !processedImage)

  await page.getByText('5 taslak hazır').waitFor()
  await page.getByRole('checkbox').first().uncheck()
  // The drafts are saved without the page hearing of it. The count of 4 must still be reported.
  await loseAnswer(page, 'saveWeekPlanDrafts')
  await button(page, '4 taslağı ekle').click()
  await page.getByRole('status').getByText('4 taslak Gönderiler’e eklendi.').waitFor()
  await page.getByRole('link', { name: 'Taslakları aç' }).click()
  await page.waitForURL('**/posts?filtre=drafts')

  // A draft of a card has the card's photo already.
  const drafts = await bare()
  // Four drafts were added, so fewer than four without a photo means at least one came from a
  // card.
  expect(drafts.length).toBeLessThan(4)
  // Takes a draft of a later day, since the hour of one for today may have passed already. Days
  // are written year first, so comparing them as text orders them by date.
  const draft = drafts.find(({ scheduledAt }) => turkeyDay(Date.parse(scheduledAt!)) > today)!
  await page.locator(`a[href="/posts/${draft.id}"]`).first().click()
  await button(page, 'Kopyala').waitFor()
  expect(await button(page, 'Kart oluştur').count()).toBe(0)
  await page.getByRole('link', { name: 'Fotoğraf ekle' }).click()
  await pickPhoto(page, 'quarters.jpg')
  const wished = await page.locator('input[type=datetime-local]').inputValue()
  expect(wished).toBe(toDateTimeLocalValue(draft.scheduledAt))
  // Picks one of the offered times, so the new post must replace the draft without leaning on the
  // time just compared.
  await page.getByTestId('best-time-picks').getByRole('button').first().click()
  await share(page)

  expect((await madePost(page, app)).productName).toBe(draft.productName)
  // Exactly one photoless draft fewer: the shared post replaced its draft instead of standing
  // beside it.
  expect(await bare()).toHaveLength(drafts.length - 1)
})

test('the panels keep what they are given, and lead on with it', async () => {
  const staffDay = { id: 'a', date: addDays(today, 2), title: 'Simit günü', text: 'Bugün simidin günü.' }
  // The second entry has a day that doesn't exist, 32 December. The panels must work in spite of
  // it.
  setStaffSettings(app, {
    specialDays: [staffDay, { ...staffDay, id: 'b', date: '2026-12-32', yearly: true }],
  })
  const page = await visit('/calendar', { app, as: 'shop', site: 'tarvik' })

  await step('planned posts swap places by dragging', async () => {
    await unfold(page, 'Profil ızgara önizlemesi')
    const tiles = page.getByTestId('grid-planned')
    const second = await tiles.nth(1).getAttribute('data-post-id')
    // The mouse is aimed at places in the window, so both tiles have to be in view before the
    // drag.
    await tiles.first().evaluate((tile) => tile.scrollIntoView({ block: 'center' }))
    await carryByMouse(page, tiles.first(), tiles.nth(1))
    await page.mouse.up()
    await page.getByText('Yeni sıra kaydedildi.').waitFor()
    await expect.poll(() => tiles.first().getAttribute('data-post-id')).toBe(second)

    // Replans the post that now stands first, after the swap but before the undo. Restoring the
    // old order would overwrite this newer time, so the undo must fail and the tile show 12:34.
    const data = { id: second, action: 'schedule', scheduledAt: `${later(6)}T12:34` }
    await app.call('POST', 'applyPostAction', { as: 'member', data })
    await tiles.first().getByRole('button', { name: 'Geri al' }).click()
    await page.getByText('Sıra kaydedilemedi.').waitFor()
    await tiles.first().getByText('12:34').waitFor()

    // Here the call itself is lost, so nothing has changed in the store and the shown order must
    // stay as it was.
    await dropCall(page, 'reorderPlannedPosts')
    await tiles.first().getByRole('button', { name: 'Geri al' }).click()
    await page.getByText('Sıra kaydedilemedi.').waitFor()
    await expect.poll(() => tiles.first().getAttribute('data-post-id')).toBe(second)
  })

  await step('a failed save of the strategy loses nothing that was typed', async () => {
    await unfold(page, 'İçerik stratejisi')
    await page.getByLabel('Bu haftanın odağı').fill('Simit')
    await field(page, 'Yeni başlık').fill(' Ürün ')
    // Only the first save fails. The second press sends what is still in the fields without typing
    // it again, which works only if the failure cleared nothing. The spaces around the name are
    // gone once it is stored.
    await failCall(page, 'saveContentStrategy', undefined, { times: 1 })
    await button(page, 'Ekle').click()
    await page.getByText('Kaydedilemedi.', { exact: true }).waitFor()
    await loseAnswer(page, 'saveContentStrategy')
    await button(page, 'Ekle').click()
    await expect.poll(() => field(page, 'Yeni başlık').inputValue()).toBe('')
    await button(page, '2. boş').click()
    await button(page, 'Ürün').click()
    await button(page, '2. Ürün').waitFor()
    // Read as another account, so the strategy is seen to be stored and not just held by this
    // page.
    expect(await app.call('GET', 'getContentStrategy', { as: 'member' })).toMatchObject({
      pillars: [{ name: 'Ürün' }],
      weekNote: 'Simit',
    })
  })

  await step('a campaign becomes plan items', async () => {
    await unfold(page, 'Hazır kampanya planları')
    await page.getByRole('button', { name: 'Müşteri haftası' }).click()
    await button(page, 'Takvime ekle').click()
    await page.getByText('3 gönderi “Planın” listesine eklendi.').waitFor()
    await button(page, 'Göster').click()
    await button(page, 'Kaldır: Perde arkası').click()
    await expect.poll(() => page.getByRole('link', { name: /^Hazırla / }).count()).toBe(2)
    expect(await accessibilityFaults(page)).toEqual([])
    expect(await page.getByText('Haftamı planla').count()).toBe(0)
  })

  await step('a staff day opens the composer with its text', async () => {
    await button(page, 'Gönderi hazırla Simit günü').click()
    await page.waitForURL('**/create?*')
    // Spreading the parameters compares names, values and order, and lets no extra one slip
    // through.
    expect([...new URL(page.url()).searchParams]).toEqual([
      ['date', staffDay.date],
      ['brief', staffDay.text],
      ['occasion', staffDay.title],
    ])
    await page.getByText(/^Gün: Simit günü · .+ 10:00 · Henüz planlanmadı$/).waitFor()
  })
})

test('a hand-off to the ads product names the shop’s own post, and nobody else’s', async () => {
  const address = `/api/ads/handoff?boostPostId=${CAKE}&budget=200`
  const [own, other] = await Promise.all([visitor({ as: 'shop' }), visitor({ as: 'newcomer' })])
  await Promise.all([own.goto(address), other.goto(address)])

  // The `s` flag lets the dots run across line breaks, which `innerText` puts between blocks.
  await expect
    .poll(() => own.locator('main').innerText())
    .toMatch(/Limonlu kek.+200 TL.+PAUSED.+harcama yapılmaz/s)
  await expect.poll(() => other.locator('main').innerText()).toMatch(/bulunamadı/)
})

test('when the posts cannot be read, the other panels are still there', async () => {
  const page = await visitor({ as: 'shop' })
  await Promise.all(['listPosts', '/api/special-days', 'getRadarCard'].map((call) => failCall(page, call)))
  await open(page, '/calendar')

  await page.getByText('Takvim yüklenemedi.').waitFor()
  await button(page, 'Daha fazla göster').click()
  await button(page, 'Daha fazla göster').click()
  await page.getByText('Anneler Günü', { exact: true }).first().waitFor()
  // A list that couldn't be read must not be passed off as an empty one.
  expect(await page.getByText('Henüz planlanmış bir paylaşım yok').count()).toBe(0)
})
