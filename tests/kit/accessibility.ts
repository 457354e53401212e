import { once } from 'node:events'
import { readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { fileURLToPath } from 'node:url'
import type axe from 'axe-core'
import type { Page } from 'playwright-core'

const AXE = readFileSync(fileURLToPath(import.meta.resolve('axe-core/axe.min.js')), 'utf8')

/**
 * A browser keeps what it has loaded from an address, already compiled. Handing it half a megabyte anew for each page
 * costs about as much as the check itself.
 */
const server = createServer((_request, response) =>
  response.writeHead(200, { 'content-type': 'text/javascript', 'cache-control': 'max-age=3600' }).end(AXE),
)
server.listen(0, '127.0.0.1').unref()
await once(server, 'listening')
const AXE_ADDRESS = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`

/** Says whether it came; a test may have cut the line. */
function loadScript(address: string): Promise<boolean> {
  const script = document.createElement('script')
  script.src = address
  document.head.append(script)
  return new Promise<boolean>((resolve) => {
    script.onload = () => resolve(true)
    script.onerror = () => resolve(false)
  }).finally(() => script.remove())
}

/** What axe finds on the page as it stands, a line for each place. */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  const isThere = await page.evaluate(() => 'axe' in window)
  if (!isThere && !(await page.evaluate(loadScript, AXE_ADDRESS))) await page.evaluate(AXE)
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
