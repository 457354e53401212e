import { isUnanswered } from '#core/errors/failure-text.ts'
import { UnsentCall } from '#core/operations/fetch-json.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { fetchSession } from '#core/session/session.ts'
import { deleteAccount } from './operations.ts'

export type Deletion = { state: 'deleted' | 'unknown' } | { state: 'kept'; reason?: unknown }

/** Asks past the page's own session, whose end would lead away before the person has been told. */
async function stateBySession(): Promise<Deletion['state']> {
  try {
    const response = await fetchSession()
    if (!response.ok) return 'unknown'
    return (await response.json()) === null ? 'deleted' : 'kept'
  } catch {
    return 'unknown'
  }
}

/** A deletion ends every session first, so after a lost answer a session that is gone says that it happened. */
export async function requestDeletion(confirm: string, earlier?: Deletion): Promise<Deletion> {
  try {
    const { ok, error } = await deleteAccount({ data: { confirm } })
    return ok ? { state: 'deleted' } : { state: 'kept', reason: error }
  } catch (error) {
    if (error instanceof UnsentCall && earlier?.state !== 'unknown') return { state: 'kept', reason: error }
    if (isUnanswered(error)) return { state: await stateBySession() }
    if (!isUnauthorized(error)) return { state: 'kept' }
    return earlier?.state === 'unknown' ? { state: 'deleted' } : { state: 'kept', reason: error }
  }
}
