import { isRecord } from '#core/config/is-record.ts'
import { type Env, readSetting } from './catalog.ts'

export interface TokenUsage {
  prompt: number
  completion: number
  total: number
}

export interface Completion {
  text: string
  tokens: TokenUsage
}

const REQUEST_TIMEOUT_MS = 16_000
const CHARACTERS_PER_TOKEN = 4

const API_ORIGINS = {
  gemini: 'https://generativelanguage.googleapis.com',
  openrouter: 'https://openrouter.ai',
  groq: 'https://api.groq.com',
  cloudflare: 'https://api.cloudflare.com',
  huggingface: 'https://router.huggingface.co',
  mistral: 'https://api.mistral.ai',
}

/** A setting such as `GROQ_API_ORIGIN` sends a provider's calls to another host. */
export function providerUrl(id: keyof typeof API_ORIGINS, path: string, env: Env): string {
  return (readSetting(env, `${id.toUpperCase()}_API_ORIGIN`) || API_ORIGINS[id]) + path
}

/** Ends one request after its own time, or earlier when the time for the whole question is over. */
function timeLimit(ms: number, deadline?: AbortSignal): AbortSignal {
  return deadline ? AbortSignal.any([AbortSignal.timeout(ms), deadline]) : AbortSignal.timeout(ms)
}

/** Walks into an answer of unknown shape. */
export function dig(value: unknown, ...path: (string | number)[]): unknown {
  return path.reduce<unknown>(
    (at, key) => (isRecord(at) || Array.isArray(at) ? Reflect.get(at, key) : undefined),
    value,
  )
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined)

function completionText(answer: unknown): string {
  const content = dig(answer, 'choices', 0, 'message', 'content')
  const text = Array.isArray(content)
    ? content.map((part) => textOf(dig(part, 'text'))).join('')
    : textOf(content)
  return text.trim() || textOf(dig(answer, 'result', 'response')).trim()
}

function usageOf(answer: unknown, sent: string, text: string): TokenUsage {
  const usage = dig(answer, 'usage')
  if (!isRecord(usage)) {
    const prompt = Math.ceil(sent.length / CHARACTERS_PER_TOKEN)
    const completion = Math.ceil(text.length / CHARACTERS_PER_TOKEN)
    return { prompt, completion, total: prompt + completion }
  }
  const prompt = numberOf(usage.prompt_tokens) ?? 0
  const completion = numberOf(usage.completion_tokens) ?? 0
  return { prompt, completion, total: numberOf(usage.total_tokens) ?? prompt + completion }
}

async function refusalOf(response: Response): Promise<Error> {
  const answer: unknown = await response.json().catch(() => null)
  const reason =
    textOf(dig(answer, 'error')) || textOf(dig(answer, 'error', 'message')) || textOf(dig(answer, 'message'))
  return new Error(`Servis ${response.status}${reason && `: ${reason.slice(0, 140)}`}`)
}

export async function postAiJson(
  url: string,
  headers: Record<string, string>,
  body: object,
  deadline?: AbortSignal,
): Promise<Completion> {
  const sent = JSON.stringify(body)
  const response = await fetch(url, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Accept: 'application/json', ...headers },
    body: sent,
    signal: timeLimit(REQUEST_TIMEOUT_MS, deadline),
  })
  if (!response.ok) throw await refusalOf(response)

  const answer: unknown = await response.json()
  const text = completionText(answer)
  if (!text) throw new Error('Servis boş döndü')
  return { text, tokens: usageOf(answer, sent, text) }
}
