import { randomUUID } from 'node:crypto'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { ConnectLogEntry } from '#staff/console.ts'

const KEPT_ENTRIES = 100

/** For the staff, whose console is Turkish. */
const OUTCOMES = { connected: 'Bağlandı', refused: 'Reddedildi', expired: 'Süresi doldu' }

const log = collection<ConnectLogEntry, ServiceId>('connect-log', { sortBy: (entry) => entry.created_at })

/** The reason is a word of our own, never anything that a person typed or a platform sent. */
export function logConnection(platform: string, outcome: keyof typeof OUTCOMES, reason?: string): void {
  const detail = reason ? `${OUTCOMES[outcome]} (${reason})` : OUTCOMES[outcome]
  log.put(SERVICE, randomUUID(), { created_at: new Date().toISOString(), platform, detail })
  log.keepLatest(SERVICE, KEPT_ENTRIES)
}

/** Newest first. */
export const readConnectLog = () => log.list(SERVICE)
