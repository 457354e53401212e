import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { refreshConnections } from '#connections/queries.ts'
import { refresh } from '#core/session/queries.ts'
import type { DirectConnectInput } from './direct-connect.ts'
import {
  cancelFacebookPagePick,
  connectPlatformDirect,
  listFacebookPagePicks,
  pickFacebookPage,
} from './operations.ts'

// Both ways of connecting read the list again whatever came of them: an answer may be lost after the server
// has connected the account.

export const directConnectMutation = () =>
  mutationOptions({
    mutationFn: (data: DirectConnectInput) => connectPlatformDirect({ data }),
    onSettled: (_answer, _error, _data, _result, { client }) => void refreshConnections(client),
    // The cache would keep the password among the call's variables.
    gcTime: 0,
  })

export const pagePicksQuery = () =>
  queryOptions({ queryKey: ['fb-page-picks'], queryFn: () => listFacebookPagePicks(), staleTime: 0 })

export const pickPageMutation = () =>
  mutationOptions({
    mutationFn: (pageId: string) => pickFacebookPage({ data: { pageId } }),
    onSettled(answer, _error, _pageId, _result, { client }) {
      void refreshConnections(client)
      if (answer && !answer.ok) void refresh(client, pagePicksQuery())
    },
  })

export const cancelPagePickMutation = () => mutationOptions({ mutationFn: () => cancelFacebookPagePick() })
