import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type axe from 'axe-core'
import type { Page } from 'playwright-core'

const AXE = readFileSync(fileURLToPath(import.meta.resolve('axe-core/axe.min.js')), 'utf8')

/** What axe finds on the page as it stands, a line for each place. */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(AXE)
  return page.evaluate(async () => {
    // Colours are judged at rest; what moves for ever, or with the scrolling, is left out.
    const ending = () =>
      document
        .getAnimations()
        .filter((motion) => motion.playState === 'running' && motion.timeline === document.timeline)
        .filter((motion) => motion.effect?.getComputedTiming().endTime !== Infinity)
    for (let motions = ending(); motions.length > 0; motions = ending())
      await Promise.allSettled(motions.map((motion) => motion.finished))
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({
      resultTypes: ['violations'],
    })
    return violations.flatMap(({ id, nodes }) => nodes.map((node) => `${id}: ${node.html.slice(0, 160)}`))
  })
}
