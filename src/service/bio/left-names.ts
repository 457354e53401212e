import { DAY_MS } from '#locale/dates.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { hasConfirmedEmail } from '#service/accounts/auth.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { dailyAt } from '#service/jobs/times.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'

// Printed codes outlive a deleted shop, and would lead its customers to whoever takes its page's name. So the name then
// goes only to the same e-mail address, for as long as the shop had it and a year at most: whoever takes a good name and
// deletes the account at once keeps it from nobody. Neither of the two can be read from what is kept.

const LONGEST_MS = 365 * DAY_MS
/** Anybody can open accounts and delete them. */
const KEPT_NAMES = 10_000

interface LeftName {
  leftBy: string
  /** A year before the name is free. Where there are too many, those that end first go. */
  at: string
}

const leftNames = collection<LeftName, ServiceId>('left-page-name', {
  sortBy: ({ at }) => at,
})

const idOf = (slug: string) => deriveSecret(`left page ${slug}`)
const markOf = (email: string) => deriveSecret(`left pages of ${email.toLowerCase()}`)

/** What has begun before this is over. */
const firstStillKept = () => new Date(Date.now() - LONGEST_MS).toISOString()

export function keepLeftNames(pages: { slug: string; since?: string }[], email: string): void {
  const leftBy = markOf(email)
  for (const { slug, since = firstStillKept() } of pages) {
    const heldFor = Math.min(Date.now() - Date.parse(since), LONGEST_MS)
    const at = new Date(Date.now() - LONGEST_MS + heldFor).toISOString()
    leftNames.put(SERVICE, idOf(slug), { leftBy, at })
  }
  leftNames.keepLatest(SERVICE, KEPT_NAMES)
}

export function isKeptFrom({ userId, email }: Actor, slug: string): boolean {
  const left = leftNames.get(SERVICE, idOf(slug))
  if (!left || left.at < firstStillKept()) return false
  return !(left.leftBy === markOf(email) && hasConfirmedEmail(userId))
}

export const takeBackName = (slug: string) => leftNames.remove(SERVICE, idOf(slug))

export const forgetLeftNames = defineRepeatingJob('forget-left-names', dailyAt(4), () => {
  for (const { id } of leftNames.everyone({ upTo: firstStillKept() })) leftNames.remove(SERVICE, id)
})
