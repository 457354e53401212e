import type { Page } from 'playwright-core'
import { answerPosts, manyPosts } from '../../tests/kit/many-posts.ts'
import { MANY, timeFewAndMany } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE, settled } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const TURNS = 7
const SCROLL_STRETCHES = 4

/** Runs in the page. Each step lasts until the frame with its cards has been drawn. */
async function timeSteps() {
  const shownCount = () => document.querySelector('.shelves [aria-setsize]')?.ariaSetSize
  async function time(begin: () => unknown): Promise<number> {
    const before = shownCount()
    const start = performance.now()
    begin()
    do await new Promise(requestAnimationFrame)
    while (shownCount() === before)
    await new Promise((resolve) => setTimeout(resolve))
    const took = performance.now() - start
    await new Promise((resolve) => setTimeout(resolve, 300))
    return took
  }
  const chips = document.querySelectorAll<HTMLElement>('.ui-filters button')

  // The answer is held after it has been read, so that the clock starts exactly there.
  const handOver = await new Promise<() => void>((held) => {
    Response.prototype.json = async function (this: Response) {
      const body: unknown = JSON.parse(await this.text())
      if (Array.isArray(body)) await new Promise<void>((resolve) => held(resolve))
      return body
    }
    document.body.dataset.timing = ''
  })
  const firstRows = await time(handOver)
  const filter = await time(() => chips[3]?.click())
  await time(() => chips[1]?.click())
  const field = document.querySelector<HTMLInputElement>('input[type=search]')!
  const search = await time(() => {
    field.setRangeText('ISPANAK')
    field.dispatchEvent(new Event('input', { bubbles: true }))
  })
  return { 'first rows': firstRows, filter, search }
}

/** A window's height with each frame, as far as the given share of the list. */
function scrollOn(page: Page, share: number): Promise<void> {
  return page.evaluate(async (upTo) => {
    while (scrollY + innerHeight + 1 < document.documentElement.scrollHeight * upTo) {
      scrollBy(0, innerHeight)
      await new Promise(requestAnimationFrame)
    }
  }, share)
}

/** The list with 5,000 posts against the list with 50, and its memory from the first post to the last. */
export const measure: Measure = async ({ app, browser }) => {
  const many = await manyPosts(app, MANY)
  const visit = () => newVisitor(browser, app, { as: 'shop', viewport: PHONE })

  async function timesWith(count: number) {
    const page = await visit()
    const { promise: listening, resolve: answer } = Promise.withResolvers<void>()
    await answerPosts(page, many.slice(0, count), listening)
    await open(page, '/posts')
    await page.getByRole('searchbox').waitFor()
    await settled(page)
    const timing = page.evaluate(timeSteps)
    await page.locator('body[data-timing]').waitFor()
    answer()
    const times = await timing
    await page.context().close()
    return times
  }

  /** Not the size of the process: in a driven browser, the network log keeps every picture that was loaded. */
  async function memory() {
    const page = await visit()
    await answerPosts(page, many)
    await open(page, '/posts')
    await page.locator('.shelves').waitFor()
    const devtools = await page.context().newCDPSession(page)
    const rows = []
    for (let stretch = 0; stretch <= SCROLL_STRETCHES; stretch++) {
      await scrollOn(page, stretch / SCROLL_STRETCHES)
      await devtools.send('HeapProfiler.collectGarbage')
      const { usedSize } = await devtools.send('Runtime.getHeapUsage')
      const { nodes } = await devtools.send('Memory.getDOMCounters')
      rows.push({
        what: `scrolled past ${(MANY * stretch) / SCROLL_STRETCHES}`,
        measured: `${Math.round(usedSize / 2 ** 20)} MB heap, ${nodes} nodes`,
        limit: 'steady',
      })
    }
    return rows
  }

  return [...(await timeFewAndMany(TURNS, timesWith)), ...(await memory())]
}
