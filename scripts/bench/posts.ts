import type { Page } from 'playwright-core'
import type { Post } from '#posts/post.ts'
import { answerPosts, manyPosts } from '../../tests/kit/many-posts.ts'
import { median } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const FEW = 50
const MANY = 5000
const TURNS = 7
const STEPS = ['first rows', 'filter', 'search'] as const
const SCROLL_STRETCHES = 4

type Times = Record<(typeof STEPS)[number], number>

/** Runs in the page. Each step lasts until the frame with its cards has been drawn. */
async function timeSteps(): Promise<Times> {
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

  async function timesWith(posts: Post[]): Promise<Times> {
    const page = await visit()
    const { promise: listening, resolve: answer } = Promise.withResolvers<void>()
    await answerPosts(page, posts, listening)
    await open(page, '/posts')
    await page.getByRole('searchbox').waitFor()
    await page.waitForTimeout(1000)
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

  // In turns, so that a busy machine slows both alike.
  const turns: Record<'few' | 'many', Times>[] = []
  for (let turn = 0; turn < TURNS; turn++)
    turns.push({ few: await timesWith(many.slice(0, FEW)), many: await timesWith(many) })

  const speeds = STEPS.map((step) => {
    const took = (size: 'few' | 'many') => Math.round(median(turns.map((turn) => turn[size][step])))
    return {
      what: step,
      measured: `${took('many')} ms with ${MANY}, ${took('few')} ms with ${FEW}`,
      limit: `${Math.round(Math.max(took('few') * 1.3, took('few') + 50))} ms`,
    }
  })
  return [...speeds, ...(await memory())]
}
