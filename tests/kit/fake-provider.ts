import { once } from 'node:events'
import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { onTestFinished, vi } from 'vitest'

let minute = 0

/** Until the test ends, the one AI provider is a server on loopback. */
async function playProvider(answer: (body: string, response: ServerResponse) => void): Promise<void> {
  const server = createServer((request, response) => {
    response.setHeader('Content-Type', 'application/json')
    void text(request).then((body) => answer(body, response))
  })
  await once(server.listen(0, '127.0.0.1'), 'listening')

  // A minute of its own for each answer keeps the provider's rate limit out of it.
  vi.setSystemTime(Date.now() + ++minute * 60_000)
  vi.stubEnv('GROQ_API_KEY', 'key')
  vi.stubEnv('GROQ_API_ORIGIN', `http://127.0.0.1:${(server.address() as AddressInfo).port}`)
  const warnings = vi.spyOn(console, 'warn').mockReturnValue()
  onTestFinished(() => {
    server.close().closeAllConnections()
    warnings.mockRestore()
    vi.unstubAllEnvs()
    vi.useRealTimers()
  })
}

/** The provider gives this answer. Returns the requests that it gets. */
export async function providerSays(answer: string | object): Promise<string[]> {
  const requests: string[] = []
  const content = typeof answer === 'string' ? answer : JSON.stringify(answer)
  await playProvider((body, response) => {
    requests.push(body)
    response.end(JSON.stringify({ choices: [{ message: { content } }] }))
  })
  return requests
}

/**
 * The provider begins its answer and never ends it. All time limits then run out at once; the
 * function that comes back tells the longest of them.
 */
export async function providerHangs(): Promise<() => number> {
  const limits: { ms: number; end: AbortController }[] = []
  const timeouts = vi.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => {
    const end = new AbortController()
    limits.push({ ms, end })
    return end.signal
  })
  onTestFinished(() => timeouts.mockRestore())

  let waitedMs = Infinity
  await playProvider((_, response) => {
    response.write('{"choices": [')
    const running = limits.splice(0)
    waitedMs = Math.max(...running.map(({ ms }) => ms))
    for (const { end } of running) end.abort()
  })
  return () => waitedMs
}
