import type { BrowserContext } from 'playwright-core'

/** Runs in the page. */
function answerInFull(): void {
  const mark = 'x-tss-serialized'
  const nothing = { t: 2, s: 1 }
  const ask = window.fetch.bind(window)
  window.fetch = async (...call) => {
    const response = await ask(...call)
    if (!response.headers.has(mark) || response.headers.get('content-type') !== 'application/json')
      return response
    const envelope = await response.json()
    const { k: given, v: values } = envelope.p
    const names = ['result', 'error', 'context']
    envelope.p = { k: names, v: names.map((name) => values[given.indexOf(name)] ?? nothing) }
    const headers = new Headers(response.headers)
    headers.delete(mark)
    return new Response(JSON.stringify(envelope), { status: response.status, headers })
  }
}

/** Operations answer as the hosted server does: always with all three names, and without the framework's mark. */
export const makeAnswersFull = (context: BrowserContext) => context.addInitScript(answerInFull)
