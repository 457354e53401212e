import { callAiProvider, NO_VISION } from './call-provider.ts'
import {
  AI_PROVIDERS,
  availableProviders,
  isProviderConfigured,
  preferenceOf,
  type AiProvider,
  type ProviderPreference,
  type Env,
} from './catalog.ts'
import type { Completion, TokenUsage } from './request.ts'

export interface ChainRequest {
  prompt: string
  vision: boolean
  imageDataUrl?: string
  env?: Env
  prefs?: readonly ProviderPreference[]
  /** Ends the call that is under way; no further provider is asked. */
  deadline?: AbortSignal
  /** Whether an answer is of use. After one that is not, the next provider is asked. */
  accepts?: (answer: ChainAnswer) => boolean
  onError?: (providerId: string, reason: string) => void
  onAttempt?: (providerId: string, succeeded: boolean, tokens?: TokenUsage) => void
}

export interface ChainAnswer extends Completion {
  provider: string
}

const CHAIN = AI_PROVIDERS.filter(
  ({ id, kind }) => kind === 'text' && id !== 'gemini' && id !== 'pollinations',
)

/** The providers that a request would be put to, in order. */
export function chainOrder({ vision, env = {}, prefs = [] }: Omit<ChainRequest, 'prompt'>): AiProvider[] {
  return availableProviders(vision ? 'vision' : 'text', prefs, env).filter((provider) =>
    CHAIN.includes(provider),
  )
}

function whySkipped(provider: AiProvider, { vision, env = {}, prefs = [] }: ChainRequest): string {
  if (preferenceOf(provider, prefs)?.enabled === false) return 'kapalı'
  if (!isProviderConfigured(provider, env)) return 'anahtar yok'
  return vision && !provider.vision ? NO_VISION : 'kullanılamıyor'
}

/** Asks one provider after the other. It never fails: nothing comes back when none gave an answer of use. */
export async function askInTurn(
  order: readonly AiProvider[],
  { prompt, vision, imageDataUrl, env = {}, deadline, accepts, onError, onAttempt }: ChainRequest,
): Promise<ChainAnswer | undefined> {
  for (const { id } of order) {
    if (deadline?.aborted) break
    try {
      const completion = await callAiProvider(id, prompt, vision ? imageDataUrl : undefined, env, deadline)
      const answer = { ...completion, provider: id }
      onAttempt?.(id, true, answer.tokens)
      if (accepts?.(answer) !== false) return answer
    } catch (error) {
      onAttempt?.(id, false)
      onError?.(id, (error instanceof Error && error.message) || 'hata')
    }
  }
  return undefined
}

/** Also says why the others are not asked. Agreed with others; nothing here needs to know. */
export function completeWithFreeProviders(request: ChainRequest): Promise<ChainAnswer | undefined> {
  const order = chainOrder(request)
  for (const provider of CHAIN) {
    if (!order.includes(provider)) request.onError?.(provider.id, whySkipped(provider, request))
  }
  return askInTurn(order, request)
}

/** Asks one named provider, without fallback. Agreed with others; nothing here does. */
export async function completeWithProvider(request: {
  id: string
  prompt: string
  imageDataUrl?: string
  env?: Env
  onTokens?: (tokens: TokenUsage) => void
}): Promise<string> {
  const { id, prompt, imageDataUrl, env = {} } = request
  if (!CHAIN.some((provider) => provider.id === id)) throw new Error('Servis yok')
  const { text, tokens } = await callAiProvider(id, prompt, imageDataUrl, env)
  request.onTokens?.(tokens)
  return text
}
