/*
 * Compares the products page with few and with many cards, for the first rows and for a filter.
 * The list's answer passes two gates: the route holds it until the page has set its timing mark,
 * and the patched reader then holds the parsed body until the clock has started. Network and
 * parsing thus stay out of the times.
 */
import { withFlags } from '#shopdesk/products/product-card.ts'
import { catchCall } from '../../tests/kit/calls.ts'
import { timeFewAndMany } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const TURNS = 5

/** Runs in the page. Each step lasts until the frame with its rows has been drawn. */
async function timeSteps() {
  const listed = () => document.querySelector('main [aria-setsize]')?.ariaSetSize
  async function time(begin: () => void): Promise<number> {
    // Taken before the step begins, because a changed count is the only sign that it is done. A
    // step that leaves the count alone would never end.
    const [before, start] = [listed(), performance.now()]
    begin()
    while (listed() === before) await new Promise(requestAnimationFrame)
    await new Promise((resolve) => setTimeout(resolve))
    return performance.now() - start
  }

  // The clock starts when the list has been read.
  const { promise: read, resolve: hold } = Promise.withResolvers<() => void>()
  // Only arrays are held back; other answers pass straight through.
  Response.prototype.json = async function (this: Response) {
    const body: unknown = JSON.parse(await this.text())
    return Array.isArray(body) ? new Promise((resolve) => hold(() => resolve(body))) : body
  }
  // Set after the patch, since this mark releases the list's answer.
  document.body.dataset.timing = ''
  const firstRows = await time(await read)
  const lowStock = document.querySelector<HTMLElement>('.ui-filters button:nth-child(2)')
  return { 'first rows': firstRows, filter: await time(() => lowStock?.click()) }
}

/** The products page with 5,000 cards against the page with 50. */
export const measure: Measure = async ({ app, browser }) => {
  async function timesWith(count: number) {
    // Stock runs from 0 to 6 and repeats, so a stock filter leaves a part of the list.
    const cards = Array.from({ length: count }, (_, index) => ({
      id: String(index),
      name: `Ürün ${index}`,
      photo: '',
      ...withFlags({ priceTl: 250, stockCount: index % 7 }),
    }))
    const page = await newVisitor(browser, app, { as: 'shop', site: 'tarvik', viewport: PHONE })
    await catchCall(page, 'listProductCards', async (route) => {
      await page.locator('body[data-timing]').waitFor()
      await route.fulfill({ json: cards, headers: { 'x-tss-raw': 'true' } })
    })
    await open(page, '/urunler')
    const times = await page.evaluate(timeSteps)
    await page.context().close()
    return times
  }

  return timeFewAndMany(TURNS, timesWith)
}
