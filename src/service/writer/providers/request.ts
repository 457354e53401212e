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

/** What would help: another key, a payment, a setting of the account at the provider, or time. */
export type FailureKind = 'key' | 'credit' | 'account' | 'busy' | 'other'

class ProviderFailure extends Error {
  readonly kind: FailureKind

  constructor(message: string, kind: FailureKind) {
    super(message)
    this.kind = kind
  }
}

/** Whoever cannot be reached, or does not answer in time, is busy. */
export const failureKindOf = (error: unknown): FailureKind =>
  error instanceof ProviderFailure ? error.kind : 'busy'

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
  return text.trim() || textOf(dig(answer, 'response')).trim()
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

const CREDIT_USED_UP =
  /insufficient[ _](?:credit|balance|fund|quota)|credits? (?:is|are|have been) (?:depleted|exhausted|used)|key limit exceeded|limit: 0(?!\d)/i
const KEY_REFUSED = /key|credential|permission|unauthori[sz]ed|authenticat|suspended/i

/** OpenRouter's answer to an account that forbids free models, which share what they are sent. */
const MODELS_FORBIDDEN = /no endpoints(?!.*image)|data policy|guardrail|no allowed providers/i

/** Gemini answers 400 to a wrong key and 429 where the credit is used up, which others say of a busy minute. */
function kindOf(status: number, reason: string): FailureKind {
  if (status === 402 || CREDIT_USED_UP.test(reason)) return 'credit'
  if (status === 401 || ([400, 403].includes(status) && KEY_REFUSED.test(reason))) return 'key'
  if (status === 404 && MODELS_FORBIDDEN.test(reason)) return 'account'
  return status === 408 || status === 429 || status >= 500 ? 'busy' : 'other'
}

/** Some quote the key that they refuse, or its beginning. */
function withoutKey(reason: string, key: string): string {
  const beginning = key.slice(0, 8)
  return beginning.length < 8
    ? reason
    : reason.replace(new RegExp(`${RegExp.escape(beginning)}[\\w.*…-]*`, 'g'), '…')
}

function failureOf(status: number, body: unknown, key: string): Error {
  const answer = Array.isArray(body) ? dig(body, 0) : body
  const places = [['error'], ['error', 'message'], ['message'], ['errors', 0, 'message']]
  const told = places.map((place) => textOf(dig(answer, ...place))).find(Boolean) ?? ''
  const reason = withoutKey(told, key)
  return new ProviderFailure(
    `Servis ${status}${reason && `: ${reason.slice(0, 140)}`}`,
    kindOf(status, reason),
  )
}

/** Why a provider refused a call, in its own words but without the key. */
export const refusalOf = async (response: Response, key: string) =>
  failureOf(response.status, await response.json().catch(() => null), key)

/** An error of `fetch` would quote a key that no header can carry, such as two keys in two lines. */
export function requireSendable(key: string): void {
  if (!/^[!-~]*$/.test(key))
    throw new ProviderFailure('Anahtarda boşluk, satır sonu ya da yabancı harf var', 'key')
}

export async function postAiJson(
  url: string,
  key: string,
  body: object,
  signal?: AbortSignal,
  headers: Record<string, string> = {},
): Promise<Completion> {
  requireSendable(key)
  const sent = JSON.stringify(body)
  const response = await fetch(url, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      Authorization: `Bearer ${key}`,
      ...headers,
    },
    body: sent,
    signal,
  })
  if (!response.ok) throw await refusalOf(response, key)

  const received: unknown = await response.json()
  // Cloudflare wraps its answer once more.
  const answer = dig(received, 'result') ?? received
  const text = completionText(answer)
  if (!text) {
    // OpenRouter has said that all is well by the time that some of its answers fail.
    const status = numberOf(dig(received, 'error', 'code'))
    throw status ? failureOf(status, received, key) : new ProviderFailure('Servis boş döndü', 'busy')
  }
  return { text, tokens: usageOf(answer, sent, text) }
}
