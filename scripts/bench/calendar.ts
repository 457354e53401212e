/*
 * Measures how long the calendar takes to draw its posts and to turn to the next month, and how
 * smoothly a post can be dragged. The timing itself runs inside the page, in timeSteps and
 * keptFrames, while the code out here opens pages, feeds them made-up posts and moves the finger.
 * Both sides signal each other through data attributes in the page, so the order of the waits
 * matters.
 */
import { DAY_MS, turkeyDay } from '#locale/dates.ts'
import { fingerOn, middleOf } from '../../tests/kit/drag.ts'
import { answerPosts, manyPosts } from '../../tests/kit/many-posts.ts'
import { MANY, timeFewAndMany } from '../../tests/kit/measuring.ts'
import { loaded, newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const TURNS = 5
const FRAME_MS = 1000 / 60

/** Runs in the page. Each step lasts until the frame with its days has been drawn. */
async function timeSteps() {
  // A step counts as drawn when this text differs from before, so each timed step has to change
  // the text of the grid or the wait would not end.
  const shown = () => document.querySelector('.calendar-day')?.closest('ol')?.textContent
  async function time(begin: () => unknown): Promise<number> {
    const before = shown()
    const start = performance.now()
    begin()
    do await new Promise(requestAnimationFrame)
    while (shown() === before)
    // Animation frame callbacks run before the frame is painted; the timeout lets that painting
    // finish before the clock is read.
    await new Promise((resolve) => setTimeout(resolve))
    return performance.now() - start
  }
  const press = (selector: string) => () => document.querySelector<HTMLElement>(selector)?.click()

  // The answer is held after it has been read, so that the clock starts exactly there.
  const handOver = await new Promise<() => void>((held) => {
    // Only answers that are arrays are held, so other calls of the page go on. The function that
    // releases the array becomes handOver.
    Response.prototype.json = async function (this: Response) {
      const body: unknown = JSON.parse(await this.text())
      if (Array.isArray(body)) await new Promise<void>((resolve) => held(resolve))
      return body
    }
    document.body.dataset.timing = ''
  })
  const grid = await time(handOver)
  // The time of this step is dropped; it only changes the view before the month is turned.
  await time(press('.calendar-head [role=radio]:last-child'))
  return { grid, 'next month': await time(press('[aria-label=Sonraki]')) }
}

/** Runs in the page: the share of frames that were drawn while a post was in the hand. */
async function keptFrames(frameMs: number): Promise<number> {
  const start = await new Promise<number>(requestAnimationFrame)
  let [frames, now] = [0, start]
  for (; document.querySelector('[data-held]'); frames++)
    now = await new Promise<number>(requestAnimationFrame)
  // With 90 frames in 2,000 ms this gives 90 × 16.67 / 2,000 = 0.75. If nothing were held it would
  // be 0 / 0, so drag() waits for the held mark first.
  return Math.min(1, (frames * frameMs) / (now - start))
}

/** The calendar with 5,000 posts against 50, of which a sixth is planned from today on; and a drag on a slow phone. */
export const measure: Measure = async ({ app, browser }) => {
  const today = Date.parse(turkeyDay(Date.now()))
  // Six posts share a moment and the next six come half a day later: index 13 gives floor(13 / 6)
  // = 2 half days, so tomorrow.
  const many = (await manyPosts(app, MANY)).map((post, index) => ({
    ...post,
    scheduledAt: new Date(today + Math.floor(index / 6) * (DAY_MS / 2)).toISOString(),
  }))
  const visit = () =>
    newVisitor(browser, app, { as: 'shop', viewport: PHONE, hasTouch: true, isMobile: true })

  async function timesWith(count: number) {
    const page = await visit()
    const { promise: listening, resolve: answer } = Promise.withResolvers<void>()
    await answerPosts(page, many.slice(0, count), listening)
    await open(page, '/calendar')
    await page.getByText('Bugünün sinyalleri').waitFor({ state: 'attached' })
    // Not awaited yet, because it ends only after the answer below. The data-timing mark shows
    // that json() has been replaced; an answer read before that would slip past the clock.
    const timing = page.evaluate(timeSteps)
    await page.locator('body[data-timing]').waitFor()
    answer()
    const times = await timing
    await page.context().close()
    return times
  }

  async function drag(): Promise<number> {
    const page = await visit()
    await answerPosts(page, many)
    await open(page, '/calendar')
    await page.getByLabel('Sonraki').click()
    await loaded(page)
    // Slowed only after the page has loaded, so that the rate bears on the drag alone.
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 })
    const finger = await fingerOn(page)
    const post = page.locator('.calendar-post').first()
    const start = await middleOf(post)
    await finger.down(post)
    await page.locator('[data-held]').waitFor()
    // Counts alongside the moves below and ends once lifting the finger has removed the held mark.
    const kept = page.evaluate(keptFrames, FRAME_MS)
    await finger.moveTo({ ...start, y: PHONE.height - 150 }, 60)
    await finger.moveTo(start, 60)
    await finger.up()
    return kept
  }

  return [
    ...(await timeFewAndMany(TURNS, timesWith)),
    {
      what: 'frames kept in a drag, 4× slowdown',
      measured: `${Math.round((await drag()) * 100)} %`,
      limit: '95 %',
    },
  ]
}
