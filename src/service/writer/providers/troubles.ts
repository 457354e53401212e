import { errorMessage } from '#core/errors/error-kinds.ts'
import { MINUTE_MS } from '#locale/dates.ts'
import { AI_PROVIDERS } from './catalog.ts'
import { type FailureKind, failureKindOf } from './request.ts'

interface Trouble {
  since: number
  latest: number
  reason: string
  kind: FailureKind
}

/** Busy for so long, a provider has another trouble. */
const LONGEST_BUSY_MS = 15 * MINUTE_MS

/** The service's own providers, by name, from their first failure until they answer again. */
const troubles = new Map<string, Trouble>()

/** A call that ends with the question's own deadline says nothing of the provider. */
export async function noted<Answer>(
  provider: string,
  call: () => Promise<Answer>,
  deadline?: AbortSignal,
): Promise<Answer> {
  try {
    const answer = await call()
    troubles.delete(provider)
    return answer
  } catch (error) {
    const latest = Date.now()
    const { since } = troubles.get(provider) ?? { since: latest }
    if (!deadline?.aborted)
      troubles.set(provider, { since, latest, reason: errorMessage(error), kind: failureKindOf(error) })
    throw error
  }
}

/** Those that somebody has to look after. A busy minute passes by itself. */
export const lastingTroubles = () =>
  [...troubles]
    .map(([id, trouble]) => ({ ...trouble, name: AI_PROVIDERS.find((each) => each.id === id)?.label ?? id }))
    .filter(({ kind, since, latest }) => kind !== 'busy' || latest - since >= LONGEST_BUSY_MS)
