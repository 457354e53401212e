import type { OwnKeyProvider } from '#accounts/own-keys/own-ai-keys.ts'
import { publicOriginOf } from '#core/config/hosts.ts'
import { MINUTE_MS } from '#locale/dates.ts'
import { AI_PROVIDERS, type Env, readGeminiFreeKey, readSetting } from './catalog.ts'
import { modelOf, type MODELS, thoughtFor } from './models.ts'
import { openRouterFreeModels } from './open-router-models.ts'
import { hasAiSlot, isResting, letRest, noteAnswer, takeAiSlot } from './rate-slots.ts'
import { type Completion, failureKindOf, postAiJson, providerUrl } from './request.ts'
import { noted } from './troubles.ts'

export const NO_VISION = 'görsel desteklenmiyor'

/** What the free tiers allow. */
const CALLS_PER_MINUTE = 8
const PATIENCE_MS = 16_000
/** Leaves the service's providers time to answer after a shop's own have not. */
const OWN_KEY_PATIENCE_MS = 12_000
/** A longer one, as a data URL, is not sent. */
export const MAX_PHOTO_CHARACTERS = 1_500_000
const OPEN_ROUTER_TRIES = 3
/** Room for a week's texts. Some providers would otherwise stop in the middle of one. */
const MAX_TOKENS = 3000
const temperature = 0.6

interface Question {
  messages: object[]
  hasPhoto: boolean
}

interface Call extends Question {
  key: string
  env: Env
  signal: AbortSignal
}

const callAt =
  (id: keyof typeof MODELS, path: string, limit?: { max_tokens: number }) =>
  ({ key, messages, hasPhoto, env, signal }: Call) => {
    const model = modelOf(id, hasPhoto, env)
    const body = { model, temperature, ...limit, ...thoughtFor(model), messages }
    return postAiJson(providerUrl(id, path, env), key, body, signal)
  }

async function callOpenRouter({ key, messages, hasPhoto, env, signal }: Call): Promise<Completion> {
  const url = providerUrl('openrouter', '/api/v1/chat/completions', env)
  const headers = { 'HTTP-Referer': publicOriginOf('pelora'), 'X-Title': 'Dovrel Works' }
  // It translates the effort for each model, and refuses a small credit that a longest answer would use up.
  const body = { temperature, max_tokens: MAX_TOKENS, reasoning: { effort: 'minimal' }, messages }
  const models = await openRouterFreeModels(key, hasPhoto, env)

  let failure: unknown
  for (const model of models.slice(0, OPEN_ROUTER_TRIES)) {
    try {
      return await postAiJson(url, key, { ...body, model }, signal, headers)
    } catch (error) {
      // One model may be gone. Where the account forbids them all, each call says so.
      if (!failure || failureKindOf(error) !== 'account') failure = error
    }
  }
  throw failure ?? new Error('OpenRouter ücretsiz model yok')
}

function callCloudflare({ key, messages, hasPhoto, env, signal }: Call): Promise<Completion> {
  const account = encodeURIComponent(readSetting(env, 'CLOUDFLARE_ACCOUNT_ID'))
  const path = `/client/v4/accounts/${account}/ai/run/${modelOf('cloudflare', hasPhoto, env)}`
  const body = { max_tokens: MAX_TOKENS, chat_template_kwargs: { enable_thinking: false }, messages }
  return postAiJson(providerUrl('cloudflare', path, env), key, body, signal)
}

const CALLS: Record<string, (call: Call) => Promise<Completion>> = {
  gemini: callAt('gemini', '/v1beta/openai/chat/completions'),
  openrouter: callOpenRouter,
  groq: callAt('groq', '/openai/v1/chat/completions', { max_tokens: MAX_TOKENS }),
  cloudflare: callCloudflare,
  huggingface: callAt('huggingface', '/v1/chat/completions'),
  mistral: callAt('mistral', '/v1/chat/completions'),
}

function imageContentPart(photo: string) {
  if (!photo.startsWith('data:image/') || photo.length > MAX_PHOTO_CHARACTERS) return undefined
  return { type: 'image_url', image_url: { url: photo } }
}

function questionOf(prompt: string, photo: string | undefined, canSee = true): Question {
  // Sent on without its photo, the prompt would have the model describe a picture that it never got.
  const image = photo && canSee ? imageContentPart(photo) : undefined
  if (photo && !image) throw new Error(NO_VISION)
  const content = image ? [{ type: 'text', text: prompt }, image] : prompt
  return { messages: [{ role: 'user', content }], hasPhoto: Boolean(image) }
}

/** A setting such as `GROQ_CALLS_PER_MINUTE` says what a key is paid for. */
function callsPerMinute(id: string, env: Env): number {
  const paidFor = Number(readSetting(env, `${id.toUpperCase()}_CALLS_PER_MINUTE`))
  return paidFor > 0 ? paidFor : CALLS_PER_MINUTE
}

/** Whether it would be asked now. */
export const isReady = (id: string, env: Env) =>
  !isResting(id) && hasAiSlot(id, callsPerMinute(id, env), MINUTE_MS)

/**
 * Whoever has used up its own time rests, for the next question would wait for it in vain. One that was cut off by the
 * end of the whole wait may be as quick as any, and so is one that is slow to one question alone.
 */
async function inTime<Answer>(
  name: string,
  patienceMs: number,
  deadline: AbortSignal | undefined,
  call: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const [limit, askedAt] = [AbortSignal.timeout(patienceMs), Date.now()]
  try {
    const answer = await call(deadline ? AbortSignal.any([limit, deadline]) : limit)
    noteAnswer(name)
    return answer
  } catch (error) {
    if (!limit.aborted || deadline?.aborted) throw error
    letRest(name, askedAt)
    throw new Error(`${patienceMs / 1000} saniyede yanıt gelmedi`, { cause: error })
  }
}

function requireAwake(name: string): void {
  if (isResting(name)) throw new Error('az önce yanıt gelmedi')
}

/** On a key of the installation, whose calls all shops share. */
export async function callAiProvider(
  id: string,
  prompt: string,
  photo: string | undefined,
  env: Env,
  deadline?: AbortSignal,
): Promise<Completion> {
  const provider = AI_PROVIDERS.find((entry) => entry.id === id)
  const call = CALLS[id]
  if (!provider || !call) throw new Error('Servis yok')
  const question = questionOf(prompt, photo, provider.vision)
  requireAwake(id)
  if (!takeAiSlot(id, callsPerMinute(id, env), MINUTE_MS)) throw new Error('Kota doldu')
  const key = id === 'gemini' ? readGeminiFreeKey(env) : readSetting(env, provider.env.at(-1)!)
  const answer = () => inTime(id, PATIENCE_MS, deadline, (signal) => call({ ...question, key, env, signal }))
  return noted(id, answer, deadline)
}

/** A shop's own key has its own quota at its provider, so the call takes none of the service's. */
export async function callWithOwnKey(
  { provider, key }: { provider: OwnKeyProvider; key: string },
  prompt: string,
  photo: string | undefined,
  deadline: AbortSignal,
): Promise<Completion> {
  const question = questionOf(prompt, photo)
  requireAwake(key)
  return inTime(key, OWN_KEY_PATIENCE_MS, deadline, (signal) =>
    CALLS[provider]!({ ...question, key, env: process.env, signal }),
  )
}
