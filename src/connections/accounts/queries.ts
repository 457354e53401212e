import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { DirectConnectInput } from './direct-connect.ts'
import {
  cancelFacebookPagePick,
  connectPlatformDirect,
  listFacebookPagePicks,
  pickFacebookPage,
} from './operations.ts'

export const directConnectMutation = () =>
  mutationOptions({
    mutationFn: (data: DirectConnectInput) => connectPlatformDirect({ data }),
    meta: { changes: ['connections'], refreshInBackground: true },
    // The cache would keep the password among the call's variables.
    gcTime: 0,
  })

export const pagePicksQuery = () =>
  queryOptions({
    queryKey: ['fb-page-picks'],
    meta: { shows: ['connections'] },
    queryFn: () => listFacebookPagePicks(),
    staleTime: 0,
  })

export const pickPageMutation = () =>
  mutationOptions({
    mutationFn: (pageId: string) => pickFacebookPage({ data: { pageId } }),
    meta: { changes: ['connections'], refreshInBackground: true },
  })

export const cancelPagePickMutation = () => mutationOptions({ mutationFn: () => cancelFacebookPagePick() })
