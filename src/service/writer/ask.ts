import { isRecord } from '#core/config/is-record.ts'
import { chainOrder, completeWithFreeProviders, type ChainAnswer } from './providers/chain.ts'

/** The providers that have their keys, by name. */
export function configuredProviders(vision = false): string[] {
  return chainOrder({ vision, env: process.env }).map((provider) => provider.label)
}

export function canSeePhotos(): boolean {
  return configuredProviders(true).length > 0
}

/** Nothing comes back without keys, or when no provider answers. A failure goes to the log. */
export function ask(prompt: string, photo?: string): Promise<ChainAnswer | undefined> {
  const tried = new Set<string>()
  return completeWithFreeProviders({
    prompt,
    vision: photo !== undefined,
    imageDataUrl: photo,
    env: process.env,
    onAttempt: (id) => tried.add(id),
    onError(id, reason) {
      if (tried.has(id)) console.warn(`The AI provider ${id} failed: ${reason}`)
    },
  })
}

/** Models like to wrap their JSON in a code fence or a friendly sentence. */
export function jsonIn(text: string): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(text.slice(text.indexOf('{'), text.lastIndexOf('}') + 1))
    return isRecord(value) ? value : undefined
  } catch {
    return undefined
  }
}
