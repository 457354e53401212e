import { DAY_MS } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { hasConfirmedEmail } from '#service/accounts/auth.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { dailyAt } from '#service/jobs/times.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'

// Printed codes outlive a deleted shop, and would lead its customers to whoever takes its page's name. So for a year the
// name goes only to the same e-mail address. Neither of the two can be read from what is kept.

const KEPT_FOR_MS = 365 * DAY_MS
/** Anybody can open accounts and delete them. */
const KEPT_NAMES = 10_000

const leftNames = collection<{ leftBy: string; at: string }, ServiceId>('left-page-name', {
  sortBy: ({ at }) => at,
})

const idOf = (slug: string) => deriveSecret(`left page ${slug}`)
const markOf = (email: string) => deriveSecret(`left pages of ${email.toLowerCase()}`)

export function keepLeftNames(slugs: string[], email: string): void {
  const left = { leftBy: markOf(email), at: new Date().toISOString() }
  for (const slug of slugs) leftNames.put(SERVICE, idOf(slug), left)
  leftNames.keepLatest(SERVICE, KEPT_NAMES)
}

export function isKeptFrom({ userId, email }: Actor, slug: string): boolean {
  const left = leftNames.get(SERVICE, idOf(slug))
  return left !== undefined && !(left.leftBy === markOf(email) && hasConfirmedEmail(userId))
}

export const takeBackName = (slug: string) => leftNames.remove(SERVICE, idOf(slug))

export const forgetLeftNames = defineRepeatingJob('forget-left-names', dailyAt(4), () => {
  const upTo = new Date(Date.now() - KEPT_FOR_MS).toISOString()
  for (const { id } of leftNames.everyone({ upTo })) leftNames.remove(SERVICE, id)
})
