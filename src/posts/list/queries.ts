/*
 * Query and mutation options for the list and for Discover, built on `postsQuery` and the server
 * functions. Queries name in `meta.shows` the topics they show, and mutations name in
 * `meta.changes` those they change, so a new query or mutation needs the right topics here.
 */
import { infiniteQueryOptions, mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Desk } from '#core/config/desk.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { nextLookIn } from '#posts/next-look.ts'
import { postQuery, postsQuery, saysGone } from '#posts/queries.ts'
import type { DiscoverGroup } from './discover/discover.ts'
import { deletePost, hideFromDiscover, listDiscoverPosts } from './operations.ts'

/**
 * Merged into the interface that `topics.ts` declares, which makes `discover` a topic beside the
 * ones there.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    discover: true
  }
}

/** The posts, kept up with their plans and with other tabs. */
export const watchedPostsQuery = () =>
  queryOptions({
    ...postsQuery(),
    refetchOnWindowFocus: true,
    // Worked out anew from the latest posts. Before the first answer the list counts as empty,
    // `nextLookIn` gives false, and no timer runs.
    refetchInterval: ({ state }) => nextLookIn(state.data ?? [], Date.now()),
  })

export const discoverQuery = (desk: Desk, group: DiscoverGroup) =>
  infiniteQueryOptions({
    queryKey: ['discover', desk, group],
    meta: { shows: ['discover', 'posts'] },
    // A falsy cursor is left out of the request, not sent as a value.
    queryFn: ({ pageParam: cursor }) =>
      listDiscoverPosts({ data: { ...(cursor && { cursor }), desk, group } }),
    initialPageParam: '',
    // React Query takes undefined as the end of the list, so any falsy cursor ends it.
    getNextPageParam: (last) => last.nextCursor || undefined,
    select: ({ pages }) => pages.flatMap(({ items }) => items),
  })

/** Hidden by another tab, or by the call before this one, whose answer was lost. */
function ignoreGone(error: unknown): void {
  // Any other error is thrown on, so that `retryIfLost` still gets to judge it.
  if (!saysGone(error)) throw error
}

export const hideFromDiscoverMutation = () =>
  mutationOptions({
    mutationKey: ['hide-from-discover'],
    mutationFn: (itemId: string) => hideFromDiscover({ data: itemId }).catch(ignoreGone),
    meta: { changes: ['discover'] },
    retry: retryIfLost,
  })

export const deletePostMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => deletePost({ data: id }),
    onSuccess: (_answer, id, _result, { client }) => {
      // If the list was never loaded, the updater gets undefined and returns it, which leaves the
      // cache as it was.
      client.setQueryData(postsQuery().queryKey, (posts) => posts?.filter((post) => post.id !== id))
      client.removeQueries(postQuery(id))
    },
    // Nobody waits for a long list.
    meta: { changes: ['posts'], refreshInBackground: true },
  })
