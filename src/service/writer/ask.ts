import type { ZodType } from 'zod'
import { chainOrder, completeWithFreeProviders, type ChainAnswer } from './providers/chain.ts'

/** For all providers together. Somebody is waiting, and the own writer answers at once. */
const PATIENCE_MS = 20_000

export interface AskOptions {
  /** As a data URL. Only providers that can see are asked then. */
  photo?: string
  /** For a longer wait, or one that several questions share. */
  deadline?: AbortSignal
}

interface Answer<Value> extends Omit<ChainAnswer, 'text'> {
  value: Value
}

/** The providers that have their keys, by name. */
export function configuredProviders(vision = false): string[] {
  return chainOrder({ vision, env: process.env }).map((provider) => provider.label)
}

export function canSeePhotos(): boolean {
  return configuredProviders(true).length > 0
}

/**
 * Asks the providers for JSON of a shape. Plain words are no answer, for they may be an apology or a preamble.
 * Nothing comes back without keys, or without such an answer in time. A failure goes to the log.
 */
export async function ask<Value>(
  prompt: string,
  shape: ZodType<Value>,
  { photo, deadline = AbortSignal.timeout(PATIENCE_MS) }: AskOptions = {},
): Promise<Answer<Value> | undefined> {
  const tried = new Set<string>()
  const answer = await completeWithFreeProviders({
    prompt,
    vision: photo !== undefined,
    imageDataUrl: photo,
    env: process.env,
    deadline,
    onAttempt: (id) => tried.add(id),
    onError(id, reason) {
      if (tried.has(id)) console.warn(`The AI provider ${id} failed: ${reason}`)
    },
  })
  if (!answer) return undefined

  const { success, data } = shape.safeParse(jsonIn(answer.text))
  if (success) return { value: data, provider: answer.provider, tokens: answer.tokens }
  console.warn(`The AI provider ${answer.provider} did not answer what it was asked.`)
  return undefined
}

/** Models like to wrap their JSON in a code fence or a friendly sentence. */
function jsonIn(text: string): unknown {
  try {
    return JSON.parse(text.slice(text.indexOf('{'), text.lastIndexOf('}') + 1))
  } catch {
    return undefined
  }
}
