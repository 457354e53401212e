import { digestOf, newToken } from '#service/secrets.ts'
import type { Owner } from './owner.ts'
import { collection } from './store.ts'

const KEPT_FOR_EACH_OWNER = 50

/**
 * Values that travel through a browser as a token nobody can guess, for a short while. A ticket is filed under
 * its token's hash, and goes with its owner's account; one that is good without a session also when the account is
 * taken over.
 */
export function tickets<T>(kind: string, lifetimeMs: number, { needsSession = true } = {}) {
  const issued = collection<{ hash: string; value: T; expiresAt: string }, Owner>(kind, {
    secret: true,
    access: needsSession ? undefined : () => undefined,
    keyBy: (ticket) => ticket.hash,
    sortBy: (ticket) => ticket.expiresAt,
  })

  return {
    issue(owner: Owner, value: T): string {
      const token = newToken()
      const hash = digestOf(token)
      issued.put(owner, hash, { hash, value, expiresAt: new Date(Date.now() + lifetimeMs).toISOString() })
      issued.keepLatest(owner, KEPT_FOR_EACH_OWNER)
      return token
    },
    /** Undefined for a token that is unknown, spent or too old. */
    read(token: string): T | undefined {
      const ticket = issued.findByKey(digestOf(token))?.value
      return ticket && Date.parse(ticket.expiresAt) > Date.now() ? ticket.value : undefined
    },
    change(token: string, value: T): void {
      const found = issued.findByKey(digestOf(token))
      if (found) issued.put(found.owner, found.id, { ...found.value, value })
    },
    spend(token: string): void {
      const found = issued.findByKey(digestOf(token))
      if (found) issued.remove(found.owner, found.id)
    },
  }
}
