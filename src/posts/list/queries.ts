import { infiniteQueryOptions, mutationOptions, queryOptions } from '@tanstack/react-query'
import { profileQuery } from '#business/queries.ts'
import type { Desk } from '#core/config/desk.ts'
import { refresh } from '#core/session/queries.ts'
import { nextLookIn } from '#posts/next-look.ts'
import { postQuery, postsQuery, refreshPostLists } from '#posts/queries.ts'
import type { DiscoverGroup } from './discover/discover.ts'
import { deletePost, hideFromDiscover, listDiscoverPosts } from './operations.ts'

const ALL_FEEDS = { queryKey: ['discover'] }

/** The posts, kept up with their plans and with other tabs. */
export const watchedPostsQuery = () =>
  queryOptions({
    ...postsQuery(),
    refetchOnWindowFocus: true,
    refetchInterval: ({ state }) => nextLookIn(state.data ?? [], Date.now()),
  })

export const discoverQuery = (desk: Desk, group: DiscoverGroup) =>
  infiniteQueryOptions({
    queryKey: [...ALL_FEEDS.queryKey, desk, group],
    queryFn: ({ pageParam: cursor }) =>
      listDiscoverPosts({ data: { ...(cursor && { cursor }), desk, group } }),
    initialPageParam: '',
    getNextPageParam: (last) => last.nextCursor || undefined,
    select: ({ pages }) => pages.flatMap(({ items }) => items),
  })

export const hideFromDiscoverMutation = () =>
  mutationOptions({
    mutationKey: ['hide-from-discover'],
    mutationFn: (itemId: string) => hideFromDiscover({ data: itemId }),
    onSuccess: (_answer, _itemId, _result, { client }) => refresh(client, ALL_FEEDS),
  })

export const deletePostMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => deletePost({ data: id }),
    onSuccess: (_answer, id, _result, { client }) => {
      client.setQueryData(postsQuery().queryKey, (posts) => posts?.filter((post) => post.id !== id))
      client.removeQueries(postQuery(id))
    },
    // After a failure too: the answer may have been lost, or another tab was first. Nobody waits for a long list.
    onSettled: (_answer, _error, _id, _result, { client }) => {
      void refreshPostLists(client)
      void refresh(client, profileQuery(), ALL_FEEDS)
    },
  })
