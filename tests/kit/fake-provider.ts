import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { onTestFinished, vi } from 'vitest'

let minute = 0

/** Until the test ends, an AI provider on loopback gives this answer. Returns the requests that it gets. */
export async function providerSays(answer: string | object): Promise<string[]> {
  const requests: string[] = []
  const content = typeof answer === 'string' ? answer : JSON.stringify(answer)
  const server = createServer((request, response) => {
    response.setHeader('Content-Type', 'application/json')
    void text(request).then((body) => {
      requests.push(body)
      response.end(JSON.stringify({ choices: [{ message: { content } }] }))
    })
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
  return requests
}
