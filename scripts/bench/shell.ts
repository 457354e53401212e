/*
 * Times moves between two screens of the signed-in app, on desk and phone, with and without
 * reduced motion. Each of the four combinations has its own visitor. A first, uncounted move
 * fetches the other screen's code, and only then is the processor slowed and the counting begun.
 * The rows set the median wait beside the page's own work per move.
 */
import type { Page } from 'playwright-core'
import { median } from '../../tests/kit/measuring.ts'
import { DESK, loaded, newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

/** A cheap phone's processor is about this much slower than a laptop's. */
const SLOWDOWN = 4
const ROUNDS = 9

/** Milliseconds from a press on the entry until the frame that shows the next screen has been drawn. */
function timeMove(page: Page, to: string): Promise<number> {
  return page.evaluate(async (path) => {
    // The same link can stand in more than one menu; the visible one is pressed.
    const entries = [...document.querySelectorAll<HTMLElement>(`nav a[href="${path}"]`)]
    const before = document.querySelector('main h1')
    const start = performance.now()
    entries.find((entry) => entry.checkVisibility())?.click()
    // The old heading may linger or be gone for a moment, so neither it nor null counts as
    // arrival.
    const isThere = () => ![before, null].includes(document.querySelector('main h1'))
    while (!isThere()) await new Promise(requestAnimationFrame)
    await new Promise((resolve) => setTimeout(resolve))
    const took = performance.now() - start
    // Outside the measured time: the next press waits for running motions. Endless ones are left
    // out, as they never finish, and a cancelled one rejects, which must not fail the run.
    await Promise.allSettled(
      document
        .getAnimations()
        .filter((motion) => motion.effect?.getComputedTiming().endTime !== Infinity)
        .map((motion) => motion.finished),
    )
    return took
  }, to)
}

/** Moves between two screens whose code is there. The shell's script weight is the row "today" of `pages`. */
export const measure: Measure = async ({ app, browser }) => {
  const rows = []
  for (const [width, viewport, other] of [
    ['desk', DESK, '/settings'],
    ['phone', PHONE, '/calendar'],
  ] as const) {
    for (const reducedMotion of ['no-preference', 'reduce'] as const) {
      const page = await newVisitor(browser, app, { as: 'shop', viewport, reducedMotion })
      await open(page, '/bugun')
      await loaded(page)
      // Leaves the page on the other screen, so that round 0 can move to /bugun.
      await timeMove(page, other)

      const devtools = await page.context().newCDPSession(page)
      await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
      // Counts the thread's own time, not the time on the clock.
      await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
      const workedMs = async () => {
        const { metrics } = await devtools.send('Performance.getMetrics')
        const own = metrics.filter(({ name }) => /^(Script|Layout|RecalcStyle)Duration$/.test(name))
        // The counters are in seconds and only grow, so the work of the rounds is the difference
        // of two readings.
        return own.reduce((sum, { value }) => sum + value * 1000, 0)
      }

      const workedBefore = await workedMs()
      const times = []
      for (let round = 0; round < ROUNDS; round++)
        times.push(await timeMove(page, round % 2 ? other : '/bugun'))
      const worked = (await workedMs()) - workedBefore
      await page.context().close()

      rows.push({
        move: `/bugun and ${other}, ${width}`,
        fade: reducedMotion === 'reduce' ? 'no' : 'yes',
        'press to screen ms': Math.round(median(times)),
        'own work ms': Math.round(worked / ROUNDS),
      })
    }
  }
  return rows
}
