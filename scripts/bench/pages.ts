import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { TEST_BUILD } from '../../tests/kit/app.ts'
import { loaded, newVisitor, open } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'
import { EMPTY_PAGE_KB, gzipKb, loadBudgets, weighedFiles } from '../build/budgets.ts'

const kbOf = (paths: string[]) =>
  paths.reduce((sum, path) => sum + gzipKb(readFileSync(join(TEST_BUILD, 'client', path))), 0)

/** What each kind of page really loads: what it needs to be used, and what comes afterwards. */
export const measure: Measure = async ({ app, browser }) => {
  const rows = []
  for (const { name, path, site, as, budgetKb } of await loadBudgets()) {
    const page = await newVisitor(browser, app, { site, as })
    await open(page, path)
    await loaded(page)
    const { hydratedAt, requests } = await page.evaluate(() => ({
      hydratedAt: Number(document.documentElement.dataset.hydrated),
      requests: performance
        .getEntriesByType('resource')
        .map(({ name, startTime }) => ({ path: new URL(name).pathname, startTime })),
    }))
    await page.context().close()

    // A signed-in page needs its shell too, which may still be on its way when the page is hydrated.
    const planned = weighedFiles(TEST_BUILD, name)
    const needed = requests.filter(
      (request) => request.startTime < hydratedAt || planned.includes(request.path),
    )
    const scripts = (list: typeof requests) =>
      [...new Set(list.map((request) => request.path))].filter((file) => file.endsWith('.js'))
    const first = kbOf(scripts(needed))
    rows.push({
      page: name,
      'script KB': Number(first.toFixed(1)),
      '× empty page': Number((first / EMPTY_PAGE_KB).toFixed(2)),
      'budget KB': budgetKb,
      'script files': scripts(needed).length,
      requests: needed.length + 1,
      'afterwards KB': Number((kbOf(scripts(requests)) - first).toFixed(1)),
    })
  }
  return rows
}
