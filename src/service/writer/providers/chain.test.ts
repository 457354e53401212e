/*
 * Checks the provider chain, single calls and OpenRouter's model list with the network replaced by
 * a stub of fetch. answerWith() queues the answers and records each call, and ask() runs the whole
 * chain and collects the reasons given for providers that were passed over or failed. Rate slots
 * and the model list live in modules and outlast a test, so the clock is moved on before each one.
 * The real modules run in between, which means that a test also depends on the provider order in
 * the catalog.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type Env, readGeminiFreeKey, readGeminiPaidKey } from './catalog.ts'
import { completeWithFreeProviders, completeWithProvider, type ChainRequest } from './chain.ts'
import { openRouterFreeModels } from './open-router-models.ts'

const HOUR = 3_600_000
const PHOTO = 'data:image/jpeg;base64,AAAA'
const GROQ = { GROQ_API_KEY: ' g ' }
const MISTRAL = { MISTRAL_API_KEY: 'm' }

/**
 * The content may be a string or a list of text parts, as both shapes are tested below.
 */
const says = (content: unknown, usage?: object) =>
  Response.json({ choices: [{ message: { content } }], usage })

/** Plays the providers: one answer for each call, the last one for all further calls. */
function answerWith(...answers: (Response | Error)[]) {
  const calls: { url: string; headers: object; body: Record<string, unknown> }[] = []
  vi.stubGlobal('fetch', async (url: string, init: { headers: object; body?: string }) => {
    // Read before the call is recorded, so calls.length is the index of the present call.
    const answer = answers[calls.length] ?? answers.at(-1)
    // Fetching the model list sends no body, hence the empty object.
    calls.push({ url, headers: init.headers, body: JSON.parse(init.body ?? '{}') })
    if (answer instanceof Error) throw answer
    // A response body can be read only once, and the last answer may serve many calls.
    return answer?.clone()
  })
  return calls
}

/**
 * The reasons start empty at each call, so a test that asks several times sees only those of the
 * latest one. Whatever `request` holds overrides the defaults.
 */
async function ask(env: Env, request: Partial<ChainRequest> = {}) {
  const reasons: Record<string, string> = {}
  const onError = (id: string, reason: string) => void (reasons[id] = reason)
  return {
    answer: await completeWithFreeProviders({ prompt: 'Yaz', vision: false, env, onError, ...request }),
    reasons,
  }
}

// Each test has a day of its own, so rate slots and the model list start empty.
let day = 0
// Without fake timers, vitest replaces only Date here. The date then stands still until a test
// moves it.
beforeEach(() => void vi.setSystemTime(++day * 24 * HOUR))
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

describe('the chain', () => {
  test('says why each provider was left out', async () => {
    const calls = answerWith(says('never'))
    // Each entry leads to another reason. The blank account id counts as missing, Hugging Face is
    // configured through its second name, and Mistral has a key but cannot see. Gemini has a key
    // as well, yet gets no reason because the chain leaves it out.
    const env = {
      ...GROQ,
      ...MISTRAL,
      HUGGINGFACE_API_KEY: 'h',
      CLOUDFLARE_API_TOKEN: 'c',
      CLOUDFLARE_ACCOUNT_ID: ' ',
      GEMINI_API_KEY: 'x',
    }
    // A preference without `enabled` is not the same as one that is switched off: Hugging Face is
    // passed over, but with the general reason.
    const prefs = [{ id: 'groq', enabled: false }, { id: 'huggingface' }]
    expect(await ask(env, { vision: true, imageDataUrl: PHOTO, prefs })).toEqual({
      answer: undefined,
      reasons: {
        openrouter: 'anahtar yok',
        groq: 'kapalı',
        cloudflare: 'anahtar yok',
        huggingface: 'kullanılamıyor',
        mistral: 'görsel desteklenmiyor',
      },
    })
    expect(calls).toEqual([])
  })

  // One row for each way to fail: an error status with a JSON message, which is cut to 140
  // characters, one without, a blank answer, and a fetch that throws.
  test.each([
    [
      Response.json({ error: { message: 'x'.repeat(200) } }, { status: 429 }),
      `Servis 429: ${'x'.repeat(140)}`,
    ],
    [new Response('<html>', { status: 500 }), 'Servis 500'],
    [says('  '), 'Servis boş döndü'],
    [new DOMException('timed out', 'TimeoutError'), 'timed out'],
  ])('goes on to the next provider after a failure (%#)', async (failure, reason) => {
    answerWith(
      failure,
      says([{ text: 'Mer' }, { text: 'haba ' }], { prompt_tokens: 7, completion_tokens: 2 }),
    )
    // Groq comes before Mistral in the catalog, so it receives the failure and Mistral the good
    // answer, whose parts are joined and trimmed.
    const { answer, reasons } = await ask({ ...GROQ, ...MISTRAL })
    expect(reasons.groq).toBe(reason)
    expect(answer).toEqual({
      text: 'Merhaba',
      provider: 'mistral',
      tokens: { prompt: 7, completion: 2, total: 9 },
    })
  })

  test('follows a preferred order, and estimates tokens that were not counted', async () => {
    // There is no usage in this answer, so its ten characters are estimated at three tokens.
    answerWith(says('0123456789'))
    const { answer } = await ask(
      { ...GROQ, ...MISTRAL },
      { prefs: [{ id: 'mistral', enabled: true, sort: 0 }] },
    )
    expect(answer).toMatchObject({ provider: 'mistral', tokens: { completion: 3 } })
  })

  test('gives a provider eight calls a minute', async () => {
    answerWith(says('ok'))
    // The clock does not move, so all eight calls fall into the same minute and use up Groq's
    // slots.
    for (let call = 0; call < 8; call++) await ask(GROQ)
    expect(await ask({ ...GROQ, ...MISTRAL })).toMatchObject({
      answer: { provider: 'mistral' },
      reasons: { groq: 'Kota doldu' },
    })
    // Eight slots are taken, and the refused call must not have taken another, or a limit of nine
    // would not let this one through.
    expect((await ask({ ...GROQ, GROQ_CALLS_PER_MINUTE: '9' })).answer?.provider).toBe('groq')
    // After a full minute the earlier calls no longer count, and the usual limit of eight applies
    // again.
    vi.setSystemTime(Date.now() + 60_000)
    expect((await ask(GROQ)).answer?.provider).toBe('groq')
  })
})

describe('one provider', () => {
  // Cloudflare wraps its answer in `result`, which may hold either a list of choices or a plain
  // `response`.
  test.each([{ choices: [{ message: { content: ' Simit ' } }] }, { response: ' Simit ' }])(
    'gets the photo with the model that can see it, and may answer in %j',
    async (result) => {
      const calls = answerWith(Response.json({ result, success: true }))
      // The account id is trimmed and then encoded, so its slash becomes %2F and does not split
      // the path. The origin setting replaces the usual host.
      const env = {
        CLOUDFLARE_ACCOUNT_ID: ' a/b ',
        CLOUDFLARE_API_TOKEN: 'c',
        CLOUDFLARE_API_ORIGIN: 'http://proxy',
      }
      expect(await completeWithProvider({ id: 'cloudflare', prompt: 'Ne?', imageDataUrl: PHOTO, env })).toBe(
        'Simit',
      )
      // toMatchObject compares only the fields named here, so other body fields such as max_tokens
      // may change freely.
      expect(calls).toMatchObject([
        {
          url: 'http://proxy/client/v4/accounts/a%2Fb/ai/run/@cf/google/gemma-4-26b-a4b-it',
          headers: { Authorization: 'Bearer c' },
          body: {
            messages: [
              {
                role: 'user',
                content: [
                  { type: 'text', text: 'Ne?' },
                  { type: 'image_url', image_url: { url: PHOTO } },
                ],
              },
            ],
          },
        },
      ])
    },
  )

  // The photo decides which model and which setting apply. A model named "other" matches no
  // pattern in LEAST_THOUGHT, so no reasoning_effort is sent.
  test.each([
    [{}, undefined, 'openai/gpt-oss-120b', 'low'],
    [{}, PHOTO, 'qwen/qwen3.6-27b', 'none'],
    [{ GROQ_MODEL: 'other' }, undefined, 'other', undefined],
    [{ GROQ_VISION_MODEL: 'other' }, PHOTO, 'other', undefined],
  ])('is asked for the model of its settings, which thinks as little as it can (%#)', async (...row) => {
    const [env, imageDataUrl, model, effort] = row
    const calls = answerWith(says('Simit'))
    await completeWithProvider({ id: 'groq', prompt: 'Ne?', imageDataUrl, env: { ...GROQ, ...env } })
    expect([calls[0]?.body.model, calls[0]?.body.reasoning_effort]).toEqual([model, effort])
  })

  // The first photo is one character over MAX_PHOTO_CHARACTERS. Mistral takes no photo of any
  // size, and Gemini is not part of the chain. No env is passed, as each refusal comes before a
  // key is read.
  test.each([
    ['groq', PHOTO.padEnd(1_500_001, 'A'), 'görsel desteklenmiyor'],
    ['mistral', PHOTO, 'görsel desteklenmiyor'],
    ['gemini', undefined, 'Servis yok'],
  ])('%s is not called with what it cannot take', async (id, imageDataUrl, reason) => {
    const calls = answerWith(says('never'))
    await expect(completeWithProvider({ id, prompt: 'Ne?', imageDataUrl })).rejects.toThrow(reason)
    expect(calls).toEqual([])
  })

  test('Gemini’s free key has older names, the paid one has none', () => {
    // The blank free key is skipped in favour of gemini_api, which is trimmed. The paid key does
    // not fall back on either.
    const env = { GEMINI_FREE_API_KEY: ' ', gemini_api: ' old ' }
    expect([readGeminiFreeKey(env), readGeminiPaidKey(env)]).toEqual(['old', ''])
  })
})

describe('OpenRouter', () => {
  test('tries three models and reports the last failure', async () => {
    const calls = answerWith(new Error('one'), new Error('two'), new Error('three'))
    // The empty entry is dropped and openrouter/free moves to the front without being repeated.
    // That leaves four models, of which c is not reached after three tries. A list from the
    // settings also means that no call is spent on fetching one.
    const { reasons } = await ask({ OPENROUTER_API_KEY: 'o', OPENROUTER_MODELS: 'a,,openrouter/free,b,c' })
    expect(calls.map((call) => call.body.model)).toEqual(['openrouter/free', 'a', 'b'])
    expect(reasons.openrouter).toBe('three')
  })

  test('keeps its list of free models for six hours, a failed one too', async () => {
    const data = [
      { id: 'small:free', architecture: { input_modalities: ['text', 'image'] } },
      { id: 'paid', context_length: 99 },
      { id: 'large:free', context_length: 9 },
    ]
    // The list is fetched once and fails. If the failure were not kept, the second question below
    // would already receive the good list.
    answerWith(new Error('down'), Response.json({ data }))
    expect(await openRouterFreeModels('o', true, {})).toEqual(['google/gemma-3-27b-it:free'])
    expect(await openRouterFreeModels('o', false, {})).toEqual(['openrouter/free'])

    // The extra millisecond matters, because a list that is exactly six hours old is still used.
    vi.setSystemTime(Date.now() + 6 * HOUR + 1)
    // The paid model is dropped for lacking the ":free" ending. The larger context comes first,
    // and a missing length counts as 0.
    expect(await openRouterFreeModels('o', false, {})).toEqual([
      'openrouter/free',
      'large:free',
      'small:free',
    ])
    expect(await openRouterFreeModels('o', true, {})).toEqual(['small:free'])
  })
})
