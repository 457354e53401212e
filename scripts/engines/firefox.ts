/*
 * Starts a headless Firefox with a throwaway profile and steers it over a WebSocket that speaks
 * WebDriver BiDi. The socket's address is read from the browser's error output; then a session
 * begins, and its first tab takes the commands that follow. Each command goes out as JSON under a
 * number of its own and waits for the answer with that number.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { globSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createInterface } from 'node:readline'
import type { Engine } from './engine.ts'

const PROGRAM = '/usr/bin/firefox{-esr,}'

/** Firefox without a screen, as wide as a desk's. */
export const FIREFOX: Engine = {
  name: 'Firefox',
  packages: { 'firefox-esr': PROGRAM },
  async launch() {
    const profile = mkdtempSync(join(tmpdir(), 'firefox-'))
    const browser = spawn(
      globSync(PROGRAM)[0]!,
      ['--headless', '--remote-debugging-port=0', '--profile', profile],
      { stdio: ['ignore', 'ignore', 'pipe'] },
    )
    let address: string | undefined
    for await (const line of createInterface(browser.stderr)) {
      address = /listening on (ws:.*)/.exec(line)?.[1]
      if (address) break
    }
    // Leaving the loop closes the reader, which pauses the stream. Unread output would fill the
    // pipe and could stall the browser.
    browser.stderr.resume()
    const socket = new WebSocket(`${address}/session`)
    await once(socket, 'open')

    let lastId = 0
    async function send(method: string, params: object) {
      const id = ++lastId
      socket.send(JSON.stringify({ id, method, params }))
      // Events and answers to other commands arrive here too, and are passed over.
      for (;;) {
        const [{ data }] = await once(socket, 'message')
        const answer = JSON.parse(data)
        if (answer.id !== id) continue
        if (answer.type === 'error') throw new Error(`${answer.error}: ${answer.message}`)
        return answer.result
      }
    }

    await send('session.new', { capabilities: {} })
    const { contexts } = await send('browsingContext.getTree', {})
    const { context } = contexts[0]
    await send('browsingContext.setViewport', { context, viewport: { width: 1280, height: 800 } })

    return {
      goTo: (url) => send('browsingContext.navigate', { context, url, wait: 'complete' }),
      async evaluate(expression) {
        // Made into JSON within the page, a value comes back as one string. `undefined` yields no
        // string, hence the check before parsing.
        const { type, result, exceptionDetails } = await send('script.evaluate', {
          expression: `JSON.stringify(${expression})`,
          target: { context },
          awaitPromise: false,
        })
        if (type === 'exception') throw new Error(exceptionDetails.text)
        return result.value && JSON.parse(result.value)
      },
      perform: (actions) => send('input.performActions', { context, actions }),
      takePicture: async () => (await send('browsingContext.captureScreenshot', { context })).data,
      async close() {
        socket.close()
        browser.kill()
        // The browser may write to its profile until it is gone, so the folder is removed only
        // afterwards.
        await once(browser, 'exit')
        rmSync(profile, { recursive: true, force: true, maxRetries: 5 })
      },
    }
  },
}
