import { createHash, randomBytes } from 'node:crypto'
import { collection, SERVICE } from './store.ts'

const KEPT_TICKETS = 5000

/**
 * Values that travel through a browser as a token nobody can guess, for a short while. The store knows a
 * token only by its hash.
 */
export function tickets<T>(kind: string, lifetimeMs: number) {
  const issued = collection<{ value: T; expiresAt: string }>(kind, { sortBy: (ticket) => ticket.expiresAt })
  const idOf = (token: string) => createHash('sha256').update(token).digest('hex')

  return {
    issue(value: T): string {
      const token = randomBytes(24).toString('base64url')
      issued.put(SERVICE, idOf(token), { value, expiresAt: new Date(Date.now() + lifetimeMs).toISOString() })
      issued.keepLatest(SERVICE, KEPT_TICKETS)
      return token
    },
    /** Undefined for a token that is unknown, spent or too old. */
    read(token: string): T | undefined {
      const ticket = issued.get(SERVICE, idOf(token))
      return ticket && Date.parse(ticket.expiresAt) > Date.now() ? ticket.value : undefined
    },
    spend(token: string): void {
      issued.remove(SERVICE, idOf(token))
    },
  }
}
