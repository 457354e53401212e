import type { OwnKeyProvider } from '#accounts/own-keys/own-ai-keys.ts'
import { publicOriginOf } from '#core/config/hosts.ts'
import { MINUTE_MS } from '#locale/dates.ts'
import { AI_PROVIDERS, type Env, readGeminiFreeKey, readSetting } from './catalog.ts'
import { openRouterFreeModels } from './open-router-models.ts'
import { hasAiSlot, takeAiSlot } from './rate-slots.ts'
import { postAiJson, providerUrl, type Completion } from './request.ts'

export const NO_VISION = 'görsel desteklenmiyor'

const CALLS_PER_MINUTE = 8
const MAX_PHOTO_CHARACTERS = 1_500_000
const OPEN_ROUTER_TRIES = 3
const temperature = 0.6

interface Call {
  messages: object[]
  hasPhoto: boolean
  env: Env
  deadline?: AbortSignal
}

const bearer = (env: Env, name: string) => ({ Authorization: `Bearer ${readSetting(env, name)}` })

async function callOpenRouter({ messages, hasPhoto, env, deadline }: Call): Promise<Completion> {
  const url = providerUrl('openrouter', '/api/v1/chat/completions', env)
  const headers = {
    ...bearer(env, 'OPENROUTER_API_KEY'),
    'HTTP-Referer': publicOriginOf('pelora'),
    'X-Title': 'Dovrel Works',
  }
  const models = await openRouterFreeModels(readSetting(env, 'OPENROUTER_API_KEY'), hasPhoto, env)

  let failure: unknown = new Error('OpenRouter ücretsiz model yok')
  for (const model of models.slice(0, OPEN_ROUTER_TRIES)) {
    try {
      return await postAiJson(url, headers, { model, temperature, messages }, deadline)
    } catch (error) {
      failure = error
    }
  }
  throw failure
}

const CALLS: Record<string, (call: Call) => Promise<Completion>> = {
  openrouter: callOpenRouter,

  groq: ({ messages, hasPhoto, env, deadline }) =>
    postAiJson(
      providerUrl('groq', '/openai/v1/chat/completions', env),
      bearer(env, 'GROQ_API_KEY'),
      {
        model: hasPhoto ? 'meta-llama/llama-4-scout-17b-16e-instruct' : 'llama-3.3-70b-versatile',
        temperature,
        max_tokens: 3000,
        messages,
      },
      deadline,
    ),

  cloudflare({ messages, hasPhoto, env, deadline }) {
    const account = encodeURIComponent(readSetting(env, 'CLOUDFLARE_ACCOUNT_ID'))
    const model = hasPhoto ? '@cf/meta/llama-3.2-11b-vision-instruct' : '@cf/meta/llama-3.1-8b-instruct'
    const url = providerUrl('cloudflare', `/client/v4/accounts/${account}/ai/run/${model}`, env)
    return postAiJson(url, bearer(env, 'CLOUDFLARE_API_TOKEN'), { messages }, deadline)
  },

  huggingface: ({ messages, env, deadline }) =>
    postAiJson(
      providerUrl('huggingface', '/v1/chat/completions', env),
      bearer(env, 'HF_TOKEN'),
      {
        model: 'meta-llama/Llama-3.1-8B-Instruct',
        temperature,
        messages,
      },
      deadline,
    ),

  mistral: ({ messages, env, deadline }) =>
    postAiJson(
      providerUrl('mistral', '/v1/chat/completions', env),
      bearer(env, 'MISTRAL_API_KEY'),
      {
        model: 'mistral-small-latest',
        temperature,
        messages,
      },
      deadline,
    ),
}

export const hasCallsLeft = (id: string) => hasAiSlot(id, CALLS_PER_MINUTE, MINUTE_MS)

function imageContentPart(photo: string) {
  if (!photo.startsWith('data:image/') || photo.length > MAX_PHOTO_CHARACTERS) return undefined
  return { type: 'image_url', image_url: { url: photo } }
}

function messagesOf(
  prompt: string,
  photo: string | undefined,
  canSee = true,
): Pick<Call, 'messages' | 'hasPhoto'> {
  // Sent on without its photo, the prompt would have the model describe a picture that it never got.
  const image = photo && canSee ? imageContentPart(photo) : undefined
  if (photo && !image) throw new Error(NO_VISION)
  const content = image ? [{ type: 'text', text: prompt }, image] : prompt
  return { messages: [{ role: 'user', content }], hasPhoto: Boolean(image) }
}

export async function callAiProvider(
  id: string,
  prompt: string,
  photo: string | undefined,
  env: Env,
  deadline?: AbortSignal,
): Promise<Completion> {
  const provider = AI_PROVIDERS.find((entry) => entry.id === id)
  const call = provider && CALLS[id]
  if (!call) throw new Error('Servis yok')

  const question = messagesOf(prompt, photo, provider.vision)
  if (!takeAiSlot(id, CALLS_PER_MINUTE, MINUTE_MS)) throw new Error('Kota doldu')
  return call({ ...question, env, deadline })
}

function callGemini(key: string, { messages, env, deadline }: Call): Promise<Completion> {
  return postAiJson(
    providerUrl('gemini', '/v1beta/openai/chat/completions', env),
    { Authorization: `Bearer ${key}` },
    { model: 'gemini-2.5-flash-lite', temperature, messages },
    deadline,
  )
}

/** On the installation's own key for Gemini's free tier. The chain of the other providers leaves Gemini out. */
export async function callFreeGemini(
  prompt: string,
  photo: string | undefined,
  env: Env,
  deadline: AbortSignal,
): Promise<Completion> {
  const question = messagesOf(prompt, photo)
  if (!takeAiSlot('gemini', CALLS_PER_MINUTE, MINUTE_MS)) throw new Error('Kota doldu')
  return callGemini(readGeminiFreeKey(env), { ...question, env, deadline })
}

/** A shop's own key has its own quota at its provider, so the call takes none of the service's. */
export async function callWithOwnKey(
  { provider, key }: { provider: OwnKeyProvider; key: string },
  prompt: string,
  photo: string | undefined,
  deadline: AbortSignal,
): Promise<Completion> {
  const question = messagesOf(prompt, photo)
  const env = provider === 'openrouter' ? { ...process.env, OPENROUTER_API_KEY: key } : process.env
  const call = { ...question, env, deadline }
  return provider === 'openrouter' ? callOpenRouter(call) : callGemini(key, call)
}
