import { TEST_BUILD } from '../../tests/kit/app.ts'
import { median } from '../../tests/kit/measuring.ts'
import { newVisitor, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'
import { loadBudgets, type PageBudget, weighedFiles } from '../build/budgets.ts'

const BYTES_A_SECOND = 1_600_000 / 8
const LINE = {
  offline: false,
  latency: 150,
  downloadThroughput: BYTES_A_SECOND,
  uploadThroughput: BYTES_A_SECOND,
}
const SLOWDOWN = 4
const ROUNDS = 5

/** By the name of a page's budget: what is there once it shows the shop's own data. The first is the yardstick. */
const SIGNS: Record<string, string> = {
  questions: 'html[data-hydrated]',
  posts: '.shelves [aria-setsize]',
  composer: '.composer li > button[aria-pressed] .ui-choice',
  post: '.post-layout textarea',
}

/** Runs in the page from its start, and notes when the sign is first there. */
function watchFor(sign: string): void {
  const look = () => {
    if (document.querySelector(sign)) document.documentElement.dataset.shown = String(performance.now())
    else requestAnimationFrame(look)
  }
  look()
}

/** A first visit on a phone's line and processor. A signed-in page may take 1.35 times as long as a public one. */
export const measure: Measure = async ({ app, browser }) => {
  async function timeFirstVisit({ path, as }: PageBudget, sign: string): Promise<number> {
    const page = await newVisitor(browser, app, { as, viewport: PHONE })
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Network.enable')
    await devtools.send('Network.emulateNetworkConditions', LINE)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
    await page.addInitScript(watchFor, sign)
    await page.goto(path, { waitUntil: 'commit' })
    const shownAt = await page.locator('html[data-shown]').getAttribute('data-shown')
    await page.context().close()
    return Number(shownAt)
  }

  const budgets = await loadBudgets()
  const pages = Object.entries(SIGNS).map(([name, sign]) => ({
    budget: budgets.find((budget) => budget.name === name)!,
    sign,
    times: [] as number[],
  }))
  // The pages take turns, so that a busy moment of the machine meets them all.
  for (let round = 0; round < ROUNDS; round++)
    for (const { budget, sign, times } of pages) times.push(await timeFirstVisit(budget, sign))

  const yardstick = median(pages[0]?.times ?? [])
  return pages.map(({ budget, times }) => ({
    page: budget.path,
    ms: Math.round(median(times)),
    'quickest ms': Math.round(Math.min(...times)),
    '× /sss': Number((median(times) / yardstick).toFixed(2)),
    'script files': weighedFiles(TEST_BUILD, budget.name).length,
  }))
}
