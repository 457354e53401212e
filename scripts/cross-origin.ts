// npm run cross-origin
// In production Ardena's pages call Pelora's origin. That origin is built into the client, so this journey
// picks its port first and makes a build of its own.
import assert from 'node:assert/strict'
import { once } from 'node:events'
import { type AddressInfo, createServer } from 'node:net'
import { join } from 'node:path'
import { HOSTS } from '#core/config/hosts.ts'
import { buildApp, startApp } from '../tests/kit/app.ts'
import { launchBrowser } from '../tests/kit/chromium.ts'
import { writeAndFindAgain } from '../tests/kit/house-journey.ts'
import { newVisitor, pageErrors } from '../tests/kit/visitor.ts'

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, '127.0.0.1')
  await once(probe, 'listening')
  const { port } = probe.address() as AddressInfo
  await once(probe.close(), 'close')
  return port
}

const port = await freePort()
const apiOrigin = `http://${HOSTS.pelora}:${port}`
const build = join(import.meta.dirname, '../dist-cross-origin')

await buildApp(build, { API_ORIGIN: apiOrigin })
const app = await startApp({ PORT: String(port), BUILD_DIR: build })
const browser = await launchBrowser()
try {
  const page = await newVisitor(browser, app, { site: 'tarvik' })
  const calls: URL[] = []
  page.on('request', (request) => {
    const url = new URL(request.url())
    // What the staff set comes from their own site, and the two-step card asks the page's own origin.
    if (url.hostname === HOSTS.admin) return
    if (/^\/(_serverFn|api\/(?!sso))/.test(url.pathname)) calls.push(url)
  })

  await writeAndFindAgain(page, app, 'Çıtır Fırın')

  assert.equal(page.url(), app.url('/account', 'tarvik'))
  assert.deepEqual([...new Set(calls.map((url) => url.origin))], [apiOrigin])
  assert.deepEqual(pageErrors(page), [])
  console.log(
    `Signed in, wrote and found it again on Ardena; all ${calls.length} calls went to ${apiOrigin}.`,
  )
} finally {
  await browser.close()
  await app.stop()
}
