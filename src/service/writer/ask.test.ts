/*
 * Plays two AI providers behind a stubbed `fetch` and checks whom `ask` turns to, what it accepts
 * as an answer and how long it waits. Keys, clock and timeouts are faked before each test, and
 * `warnings` collects what would go to the log. What is remembered about a provider outlives a
 * single question, so the tests depend on the clock: they move it to bring on the end of a rest or
 * a lasting failure.
 */
import { once } from 'node:events'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { z } from 'zod'
import { checkHealth } from '#service/staff/health.ts'
import { ask, configuredProviders, isBusy } from './ask.ts'

const SHAPE = z.object({ text: z.string() })
const PHOTO = 'data:image/jpeg;base64,AAAA'

const HANGS = Symbol('hangs')
type Answer = string | Response | typeof HANGS

const says = (content: string) => Response.json({ choices: [{ message: { content } }] })

/** What each provider does with a call. Returns the providers that were called. */
function playProviders(answers: Record<'gemini' | 'groq', Answer>): string[] {
  const called: string[] = []
  vi.stubGlobal('fetch', async (url: string, { signal }: { signal: AbortSignal }) => {
    const id = url.includes('groq') ? 'groq' : 'gemini'
    called.push(id)
    const answer = answers[id]
    if (answer === HANGS) {
      // An aborted signal does not fire its event again, so waiting for it here would never end.
      if (!signal.aborted) await once(signal, 'abort')
      throw signal.reason
    }
    // A body can be read only once, and the same `Response` may have to answer several questions.
    return typeof answer === 'string' ? says(answer) : answer.clone()
  })
  return called
}

// Each test has a day of its own, so that no provider has had calls or rests.
let day = 0
let warnings: string[] = []
beforeEach(() => {
  warnings = []
  vi.useFakeTimers({ now: new Date(2027, 0, ++day) })
  // The real one does not follow the faked clock.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => {
    const limit = new AbortController()
    setTimeout(() => limit.abort(new Error('timed out')), ms)
    return limit.signal
  })
  vi.spyOn(console, 'warn').mockImplementation((line) => void warnings.push(line))
  vi.stubEnv('GEMINI_FREE_API_KEY', 'gemini-free-key')
  vi.stubEnv('GROQ_API_KEY', 'groq-key')
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
  vi.unstubAllGlobals()
})

/** The answer, and how long somebody waited for it. */
async function asked(photo?: string) {
  const start = Date.now()
  let waited = 0
  const answer = ask('Yaz', SHAPE, { photo }).finally(() => (waited = Date.now() - start))
  await vi.advanceTimersByTimeAsync(60_000)
  return { provider: (await answer)?.provider, seconds: Math.round(waited / 1000) }
}

// All four must count as failures. The cut-off text, for instance, has no closing brace, so the
// slice taken from it is empty and cannot be parsed.
test.each<[string, Answer]>([
  ['refuses', new Response(null, { status: 429 })],
  ['only chats', 'Tabii! Hangi ürün için yazayım?'],
  ['is cut off', '{"text": "Sıcak si'],
  ['answers something else', '{"caption": "Sıcak simit"}'],
])('the installation’s Gemini key is asked first, and the next provider when it %s', async (_, answer) => {
  expect(configuredProviders()).toEqual(['Gemini', 'Groq'])
  const called = playProviders({ gemini: answer, groq: '{"text": "Sıcak simit"}' })
  expect((await asked()).provider).toBe('groq')
  expect(called).toEqual(['gemini', 'groq'])
})

// In turn: a code fence with a real line break inside the text, a brace in the thinking that must
// not be taken for the start of the JSON, and a needless backslash with a comma before the closing
// brace.
test.each([
  ['Sure!\n```json\n{"text": "Sıcak\n simit"}\n```', 'Sıcak\n simit'],
  ['<think>The shape is {"text": …}.</think>{"text": "“Sıcak” \\"simit\\""}', '“Sıcak” "simit"'],
  [
    String.raw`{"text": "İzmir\'de \"sıcak\" simit\n\u0130yi günler",}`,
    'İzmir\'de "sıcak" simit\nİyi günler',
  ],
])(
  'the JSON is found in what surrounds it, also with real line breaks and wrong escapes (%#)',
  async (content, text) => {
    playProviders({ gemini: content, groq: 'never' })
    expect((await ask('Yaz', SHAPE))?.value.text).toBe(text)
  },
)

describe('a provider that hangs', () => {
  test('is waited for once in a minute, and one that was cut off at the end is asked again', async () => {
    const called = playProviders({ gemini: HANGS, groq: HANGS })
    expect(await asked()).toEqual({ provider: undefined, seconds: 20 })
    playProviders({ gemini: HANGS, groq: '{"text": "Simit"}' })
    // The first question began 60 seconds ago by now. Going back 30 puts the second one inside
    // Gemini's rest, so Groq is asked at once. After that question the rest is over, and Gemini
    // costs 16 seconds again.
    vi.setSystemTime(Date.now() - 30_000)
    expect(await asked(), 'within the minute').toEqual({ provider: 'groq', seconds: 0 })
    expect(await asked(PHOTO), 'after it').toEqual({ provider: 'groq', seconds: 16 })
    expect(called).toEqual(['gemini', 'groq'])
  })

  test('to one question alone goes on answering the others', async () => {
    vi.stubEnv('GROQ_API_KEY', '')
    playProviders({ gemini: HANGS, groq: 'never' })
    const slow = ask('Yaz', SHAPE)
    await vi.advanceTimersByTimeAsync(5000)
    playProviders({ gemini: '{"text": "Simit"}', groq: 'never' })
    expect((await ask('Yaz', SHAPE))?.value.text).toBe('Simit')
    await vi.advanceTimersByTimeAsync(20_000)
    // The quick answer in between shows that the provider works, so the slow question's failure
    // does not make it rest.
    expect([await slow, isBusy()]).toEqual([undefined, false])
  })

  test('makes the others busy where there are none', async () => {
    vi.stubEnv('GROQ_API_KEY', '')
    playProviders({ gemini: HANGS, groq: 'never' })
    void ask('Yaz', SHAPE)
    await vi.advanceTimersByTimeAsync(17_000)
    expect(isBusy()).toBe(true)
    await vi.advanceTimersByTimeAsync(60_000)
    expect(isBusy()).toBe(false)
  })
})

test('a key with a line break in it is called so, and not quoted', async () => {
  vi.stubEnv('GROQ_API_KEY', 'groq-key\nother-key')
  // Gemini has to fail first, or Groq's key would not be tried.
  playProviders({ gemini: new Response(null, { status: 503 }), groq: 'never' })
  await ask('Yaz', SHAPE)
  expect(warnings.join()).toMatch(/groq failed: Anahtarda/)
})

test('the staff read which provider fails, since when and why, and nobody reads its key', async () => {
  vi.setSystemTime('2027-03-01T09:00:00+03:00')
  // Gives both providers a success before the failures begin. In the second round Gemini's "never"
  // is no JSON, so the question goes on to Groq.
  for (const id of ['gemini', 'groq'] as const) {
    playProviders({ gemini: 'never', groq: 'never', [id]: '{"text": "Simit"}' })
    await ask('Yaz', SHAPE)
  }

  vi.setSystemTime('2027-03-01T09:05:00+03:00')
  const message = 'Permission denied: Consumer api_key:gemini-free-key has been suspended.'
  const refusal = Response.json([{ error: { message } }], { status: 403 })
  playProviders({ gemini: refusal, groq: new Response(null, { status: 503 }) })
  const linesNow = async () => (await checkHealth()).lines.join('\n')

  await ask('Yaz', SHAPE)
  expect(await linesNow()).toMatch(/Gemini yanıt vermiyor \(ilk hata 1 Mar 09:05, .*403.*suspended/)
  // A refusal with 403 is reported at once, but a 503 only when it still lasts at the next
  // question, twenty minutes later. Both lines then name the time of the first failure, and a
  // success removes the line.
  expect(await linesNow(), 'a busy minute').not.toContain('Groq')
  vi.setSystemTime('2027-03-01T09:25:00+03:00')
  await ask('Yaz', SHAPE)
  expect(await linesNow()).toMatch(/Gemini.*09:05.*Groq.*09:05.*503/)
  expect(`${warnings.join()}${await linesNow()}`).not.toContain('gemini-free')

  playProviders({ gemini: '{"text": "Simit"}', groq: 'never' })
  await ask('Yaz', SHAPE)
  expect(await linesNow()).not.toContain('Gemini')
})
