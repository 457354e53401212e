/*
 * Ties the session's operations to the query cache. Each read has a fixed key and says in `meta`
 * what it shows; the one write says there what it changes, in the same words, so a new label has
 * to be spelled alike on both sides.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import {
  getAccountHome,
  getAccountIdentity,
  getEntitlement,
  getShellSummary,
  saveProfile,
} from './operations.ts'
import { readShellSummary } from './shell-summary.ts'
import { noteFirstShop } from './shop-storage.ts'

export const entitlementQuery = () =>
  queryOptions({
    queryKey: ['entitlement'],
    meta: { shows: ['account', 'connections', 'posts'] },
    async queryFn() {
      const entitlement = await getEntitlement()
      // Done inside the read, so an answer taken from the cache does not pass through here again.
      noteFirstShop(entitlement)
      return entitlement
    },
  })

export const accountHomeQuery = () =>
  queryOptions({
    queryKey: ['account-home'],
    meta: { shows: ['account', 'business', 'connections', 'posts'] },
    queryFn: () => getAccountHome(),
  })

export const accountIdentityQuery = () =>
  queryOptions({
    queryKey: ['account-identity'],
    meta: { shows: ['account', 'business'] },
    queryFn: () => getAccountIdentity(),
  })

export const shellSummaryQuery = () =>
  queryOptions({
    queryKey: ['shell-summary'],
    meta: { shows: ['anything'] },
    // The answer is put into its known shape before it is cached: an `unreadMessages` of -2 is
    // held as 0.
    queryFn: async () => readShellSummary(await getShellSummary()),
    staleTime: 30_000,
    refetchInterval: 60_000,
  })

/** As much as `saveProfile` takes. */
export async function readOwnProfile() {
  // These are the keys of the `saveProfile` schema. A field added there has to be added here as
  // well.
  const { nickname, avatarData, fullName, businessName } = await getAccountHome()
  return { nickname, avatarData, fullName, businessName }
}

export const saveProfileMutation = () =>
  mutationOptions({
    mutationFn: overFresh(readOwnProfile, (data) => saveProfile({ data })),
    meta: { changes: ['account', 'business'] },
    retry: retryIfLost,
  })
