import { DAY_MS } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import { readConnectLog } from '#service/connections/connect-log.ts'
import { countOpenErrors } from '#service/errors/error-log.ts'
import type { AdminData } from '#staff/console.ts'
import type { AdminKpis } from '#staff/health/health.ts'
import { uptimePercent } from './health.ts'

export async function readKpis(): Promise<AdminKpis> {
  const users = await (await auth.$context).internalAdapter.countTotalUsers()
  const now = Date.now()
  return { users, openErrors: countOpenErrors(new Date(now - 7 * DAY_MS)), uptimePct: uptimePercent(now) }
}

/** Every section asks for it, so staff who may not read the log get an empty one and no refusal. */
export function readAdminData({ staffRole }: Actor): AdminData {
  return { connectLog: staffRole === 'owner' ? readConnectLog() : [] }
}
