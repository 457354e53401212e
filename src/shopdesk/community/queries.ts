/*
 * Ties the community's server calls to the query cache. The read and the change name their topics
 * in meta, and "community" stands in both, which links the switch to the state that is shown.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Desk } from '#core/config/desk.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { getCommunity, recordCommunityFollowClick, setCommunityOptIn } from './operations.ts'

/**
 * Adds the topic to the shared type, next to those that other modules declare.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    community: true
  }
}

/** The shop's own handle comes from its account or its Instagram connection. */
export const communityQuery = (desk: Desk) =>
  queryOptions({
    queryKey: ['community', desk],
    meta: { shows: ['community', 'account', 'connections', 'business'] },
    queryFn: () => getCommunity({ data: { desk } }),
  })

/**
 * It sends the wanted value and not a flip, so a second try after a lost answer asks for the same
 * state again.
 */
export const optInMutation = (desk: Desk) =>
  mutationOptions({
    mutationFn: (optedIn: boolean) => setCommunityOptIn({ data: { optedIn, desk } }),
    meta: { changes: ['community'] },
    retry: retryIfLost,
  })

/**
 * Names no changed topic, since a recorded click alters nothing in CommunityState, and sets no
 * retry of its own.
 */
export const followClickMutation = () =>
  mutationOptions({
    mutationFn: (targetId: string) => recordCommunityFollowClick({ data: { targetId } }),
  })
