import { readFileSync } from 'node:fs'
import type { Browser, Page } from 'playwright-core'

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0

/** Until the page has nothing to do, and leaves the processor to what is measured next. */
export const atRest = (page: Page) =>
  page.evaluate(() => new Promise<void>((resolve) => requestIdleCallback(() => resolve())))

export async function timeOf(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now()
  await work()
  return performance.now() - start
}

/** How far the page's parts have jumped so far. */
export const layoutShift = (page: Page) =>
  page.evaluate(() => {
    const observer = new PerformanceObserver(() => {})
    observer.observe({ type: 'layout-shift', buffered: true })
    const shifts = observer.takeRecords() as (PerformanceEntry & { value: number })[]
    return shifts.reduce((sum, shift) => sum + shift.value, 0)
  })

/** The sample photo, enlarged to a camera's 12 megapixels, as a data URL. The page is one of the app's. */
export const enlargedSample = (page: Page) =>
  page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3024, height: 4032 })
    const sample = await createImageBitmap(await (await fetch('/samples/borek.jpg')).blob())
    canvas.getContext('2d')!.drawImage(sample, 0, 0, canvas.width, canvas.height)
    return canvas.toDataURL('image/jpeg')
  })

export const FEW = 50
export const MANY = 5000

/** For each step, the time that it takes with 5,000 records against 50. */
export async function timeFewAndMany<Step extends string>(
  turns: number,
  timesWith: (count: number) => Promise<Record<Step, number>>,
) {
  const times: Record<'few' | 'many', Record<Step, number>>[] = []
  // In turns, so that a busy machine slows both alike.
  for (let turn = 0; turn < turns; turn++)
    times.push({ few: await timesWith(FEW), many: await timesWith(MANY) })

  return (Object.keys(times[0]!.few) as Step[]).map((step) => {
    const took = (size: 'few' | 'many') => Math.round(median(times.map((turn) => turn[size][step])))
    const [few, many] = [took('few'), took('many')]
    return {
      what: step,
      measured: `${many} ms with ${MANY}, ${few} ms with ${FEW}`,
      limit: `${Math.round(Math.max(few * 1.3, few + 50))} ms`,
    }
  })
}

/** The page's process, workers included, in MB: now, and at its highest. Linux only. */
export async function watchMemory(browser: Browser) {
  const session = await browser.newBrowserCDPSession()
  const { processInfo } = await session.send('SystemInfo.getProcessInfo')
  const pages = processInfo.filter(({ type }) => type === 'renderer')
  const read = (field: string) => {
    const pattern = new RegExp(`${field}:\\s*(\\d+)`)
    const kilobytes = pages.map(({ id }) =>
      Number(pattern.exec(readFileSync(`/proc/${id}/status`, 'utf8'))?.[1]),
    )
    return Math.round(Math.max(...kilobytes) / 1024)
  }
  return { now: () => read('VmRSS'), peak: () => read('VmHWM') }
}
