/*
 * Holds back the font files until the page has been painted with its fallback fonts, then lets
 * them in and measures how much the layout moves.
 */
import { layoutShift } from '../../tests/kit/measuring.ts'
import { DESK, hydrated, newVisitor, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const PATHS = ['/', '/sss', '/login', '/ui']

/**
 * The first callback still runs before its frame is painted; by the second, that frame is done.
 */
const painted = () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))

/** How far a page moves when its fonts arrive after the first paint. Up to 0.03 is good. */
export const measure: Measure = async ({ app, browser }) => {
  const rows = []
  for (const path of PATHS) {
    for (const viewport of [PHONE, DESK]) {
      const page = await newVisitor(browser, app, { viewport })
      const fonts = Promise.withResolvers<void>()
      await page.route('**/*.woff2', (route) => fonts.promise.then(() => route.continue()))
      // Waiting for the load event could hang here, as the fonts are still held.
      await page.goto(path, { waitUntil: 'commit' })
      await hydrated(page)
      await page.evaluate(painted)
      const before = await layoutShift(page)

      fonts.resolve()
      await page.evaluate(() => document.fonts.ready.then(() => {}))
      await page.evaluate(painted)
      // Shifts from before the fonts came are subtracted.
      const shift = (await layoutShift(page)) - before
      rows.push({ page: path, width: viewport.width, 'layout shift': Number(shift.toFixed(4)) })
      await page.context().close()
    }
  }
  return rows
}
