import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { type AddressInfo, createServer } from 'node:net'
import { expect, onTestFinished, test } from 'vitest'
import { HOSTS } from '#core/config/hosts.ts'
import { buildApp, TEST_BUILD } from './kit/app.ts'
import { writeAndFindAgain } from './kit/house-journey.ts'
import { ownApp, visitor } from './kit/journey.ts'

/** An app whose pages call Pelora's origin, whatever site they are on. It is built in, port and all. */
async function appOfOneOrigin() {
  const build = mkdtempSync(`${TEST_BUILD}-`)
  onTestFinished(() => rmSync(build, { recursive: true }))
  const held = createServer().listen(0, '127.0.0.1')
  await once(held, 'listening')
  const { port } = held.address() as AddressInfo
  const origin = `http://${HOSTS.pelora}:${port}`
  await buildApp(build, { API_ORIGIN: origin })
  await once(held.close(), 'close')
  return { origin, app: await ownApp({ PORT: String(port), BUILD_DIR: build }) }
}

test('Ardena works as in production, where its pages call Pelora’s origin', async () => {
  const { origin, app } = await appOfOneOrigin()
  const page = await visitor({ app, site: 'tarvik' })
  const calls: URL[] = []
  page.on('request', (request) => {
    const url = new URL(request.url())
    // What the staff set comes from their own site, and the two-step card asks the page's own origin.
    if (url.hostname === HOSTS.admin) return
    if (/^\/(_serverFn|api\/(?!sso))/.test(url.pathname)) calls.push(url)
  })

  await writeAndFindAgain(page, app, 'Çıtır Fırın')

  expect(page.url()).toBe(app.url('/account', 'tarvik'))
  expect([...new Set(calls.map((url) => url.origin))]).toEqual([origin])
})
