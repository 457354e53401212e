/*
 * Compares the largest contentful paint of public pages with and without their script files, on a
 * slowed processor. Each timing gets a fresh visitor, so nothing cached carries over, and medians
 * even out stray rounds.
 */
import { atRest, median } from '../../tests/kit/measuring.ts'
import { newVisitor, PHONE, settled } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const SLOWDOWN = 4
const ROUNDS = 7

function largestPaint(): Promise<number> {
  return new Promise((resolve) => {
    // Buffered entries bring the paints from before the observer existed. The last entry is the
    // largest so far, and without any the time is 0.
    const observer = new PerformanceObserver((paints) => resolve(paints.getEntries().at(-1)?.startTime ?? 0))
    observer.observe({ type: 'largest-contentful-paint', buffered: true })
  })
}

/** A public page on a phone's processor may take 1.2 times as long as its HTML does without the script files. */
export const measure: Measure = async ({ app, browser }) => {
  async function timePaint(path: string, withScript: boolean): Promise<number> {
    const page = await newVisitor(browser, app, { viewport: PHONE })
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Network.enable')
    // Blocks script files only; scripts written into the HTML still run in both cases.
    await devtools.send('Network.setBlockedURLs', { urls: withScript ? [] : ['*.js'] })
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
    // A script that does not come would make the page reload itself.
    await page.addInitScript('window.__peloraChunkReload = 1')
    await page.goto(path)
    if (withScript) await settled(page)
    await atRest(page)
    const time = await page.evaluate(largestPaint)
    await page.context().close()
    return time
  }

  const rows = []
  for (const path of ['/', app.url('/', 'tarvik'), '/rehber/telefonla-urun-fotografi-cekme']) {
    const whole: number[] = []
    const bare: number[] = []
    // Both kinds alternate, so a slow spell of the machine does not fall on one of them alone.
    for (let round = 0; round < ROUNDS; round++) {
      whole.push(await timePaint(path, true))
      bare.push(await timePaint(path, false))
    }
    rows.push({
      page: path,
      ms: Math.round(median(whole)),
      'without script ms': Math.round(median(bare)),
      ratio: Number((median(whole) / median(bare)).toFixed(2)),
    })
  }
  return rows
}
