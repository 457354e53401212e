/*
 * Runs WebKitGTK on a virtual screen of a phone's size and steers it by WebDriver's HTTP commands.
 * The order matters: the screen must name its display before the driver can start on it, and the
 * driver must answer before a session can be asked for. Closing ends the session first, then both
 * processes.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:net'
import { setTimeout as delay } from 'node:timers/promises'
import type { Engine } from './engine.ts'

const IPHONE =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.5 Mobile/15E148 Safari/604.1'

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  // Read before closing: a closed server has no address any more.
  const address = server.address()
  server.close()
  return typeof address === 'object' ? (address?.port ?? 0) : 0
}

/** WebKitGTK, in a window as narrow as it gets. */
export const SAFARI: Engine = {
  name: 'Safari’s engine',
  packages: {
    'webkit2gtk-driver': '/usr/bin/WebKitWebDriver',
    xvfb: '/usr/bin/Xvfb',
    // Without these the engine crashes between two pages.
    'libgl1-mesa-dri': '/usr/lib/*/dri',
    libegl1: '/usr/lib/*/libEGL.so.1',
    libgles2: '/usr/lib/*/libGLESv2.so.2',
  },
  async launch() {
    const screen = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', '390x844x24', '-nolisten', 'tcp'], {
      stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
    })
    // Xvfb picks a free display itself and writes its number to descriptor 3, the fourth entry of
    // `stdio`.
    const [display] = await once(screen.stdio[3]!, 'data')
    const port = await freePort()
    const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
      env: { ...process.env, DISPLAY: `:${String(display).trim()}`, LIBGL_ALWAYS_SOFTWARE: '1' },
      stdio: 'ignore',
    })
    const stop = () => void [driver, screen].map((child) => child.kill())

    async function call(method: string, path: string, body?: object) {
      // Without a body `JSON.stringify` gives `undefined`, so a GET is sent with none, as `fetch`
      // demands.
      const answer = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: JSON.stringify(body) })
      const { value } = await answer.json()
      if (!answer.ok) throw new Error(`${value.error}: ${value.message}`)
      return value
    }

    // Until the driver listens, `fetch` rejects; that counts as "not yet" and is tried again after
    // 50 ms.
    while (!(await call('GET', '/status').catch(() => false))) await delay(50)
    const options = { args: ['--automation', `--user-agent=${IPHONE}`] }
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } }
    // Without a session nobody gets a `close` to call, so both processes are ended here.
    const { sessionId } = await call('POST', '/session', { capabilities }).catch((error: unknown) => {
      stop()
      throw error
    })
    const session = `/session/${sessionId}`
    await call('POST', `${session}/window/rect`, { x: 0, y: 0, width: 390, height: 844 })

    return {
      goTo: (url) => call('POST', `${session}/url`, { url }),
      // WebDriver runs the script as the body of a function, so without `return` the value would
      // be lost.
      evaluate: (expression) =>
        call('POST', `${session}/execute/sync`, { script: `return ${expression}`, args: [] }),
      perform: (actions) => call('POST', `${session}/actions`, { actions }),
      takePicture: () => call('GET', `${session}/screenshot`),
      async close() {
        // A session that cannot be ended must not keep the processes from being stopped.
        await call('DELETE', session).catch(() => {})
        stop()
      },
    }
  },
}
