import { hasExpired } from '#connections/expiry.ts'
import type { Seed } from '#service/feature.ts'
import { everyConnection, saveConnection } from './connections.ts'

/** What had ended under an earlier release, which told nobody, is no news now. */
export const seed: Seed = () => {
  for (const { owner, value: account } of everyConnection())
    if (hasExpired(account)) saveConnection(owner, { ...account, needsReconnect: true })
}
