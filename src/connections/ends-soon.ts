/*
 * Tells whether an account that is not renewed by itself needs reconnecting or expires within
 * seven days.
 */
import type { PlatformConnection } from '#core/session/account.ts'
import { DAY_MS } from '#locale/dates.ts'
import { hasExpired, isRenewed } from './expiry.ts'

const WARNING_MS = 7 * DAY_MS

export const endsSoon = (account: PlatformConnection, now: number): boolean =>
  !isRenewed(account) && hasExpired(account, now + WARNING_MS)
