import { readFileSync } from 'node:fs'
import type { Browser } from 'playwright-core'

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0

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
