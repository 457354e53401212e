/*
 * Wraps the server calls for direct connecting and the Facebook Page pick as query and mutation
 * options. A pick is sent together with a lookup that can work out its outcome from the waiting
 * Pages and the connections.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { listConnections } from '#connections/operations.ts'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
import type { DirectConnectInput } from './direct-connect.ts'
import {
  cancelFacebookPagePick,
  connectPlatformDirect,
  listFacebookPagePicks,
  pickFacebookPage,
} from './operations.ts'
import type { FacebookPagePick, FacebookPagePickResult } from './page-pick.ts'

export const directConnectMutation = () =>
  mutationOptions({
    mutationFn: (data: DirectConnectInput) => connectPlatformDirect({ data }),
    retry: retryIfLost,
    meta: { changes: ['connections'], refreshInBackground: true },
    // The cache would keep the password among the call's variables.
    gcTime: 0,
  })

/**
 * Stale at once, so a new mount can ask the server again instead of settling for the cached list.
 */
export const pagePicksQuery = () =>
  queryOptions({
    queryKey: ['fb-page-picks'],
    meta: { shows: ['connections'] },
    queryFn: () => listFacebookPagePicks(),
    staleTime: 0,
  })

/** The Pages wait until one of them is connected. */
async function findPicked({ name }: FacebookPagePick): Promise<FacebookPagePickResult | false> {
  const [{ pages }, connections] = await Promise.all([listFacebookPagePicks(), listConnections()])
  const isConnected = connections.some(({ platform, handle }) => platform === 'facebook' && handle === name)
  // Both signs are needed: an empty list does not say which Page was taken, and a Facebook
  // connection of that name may be older than this pick. Anything less gives false.
  return pages.length === 0 && isConnected && { ok: true, handle: name }
}

export const pickPageMutation = () =>
  mutationOptions({
    mutationFn: (page: FacebookPagePick) =>
      recoverAnswer(pickFacebookPage({ data: { pageId: page.id } }), () => findPicked(page)),
    meta: { changes: ['connections'], refreshInBackground: true },
  })

export const cancelPagePickMutation = () => mutationOptions({ mutationFn: () => cancelFacebookPagePick() })
