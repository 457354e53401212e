import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import { errorMessage } from '#core/errors/error-kinds.ts'
import { accountHomeQuery, entitlementQuery, refresh, shellSummaryQuery } from '#core/session/queries.ts'
import {
  getAlsoStory,
  getPost,
  getPostLocationOff,
  getProfileInsights,
  listPosts,
  regenerateCaption,
  savePostText,
  setAlsoStory,
  setPostLocationOff,
} from './operations.ts'
import { POST_NOT_FOUND, type Post } from './post.ts'
import type { RewriteRequest } from './rewrite-options.ts'

/** The local service sends the list as plain JSON, the hosted server in the framework's form. */
async function readPosts(): Promise<Post[]> {
  const answer: Response | Post[] = await listPosts()
  return answer instanceof Response ? answer.json() : answer
}

export const postsQuery = () => queryOptions({ queryKey: ['posts'], queryFn: readPosts })

export const postQuery = (id: string) =>
  queryOptions({ queryKey: ['post', id], queryFn: () => getPost({ data: id }) })

/** Whether reading a post failed because there is none. */
export function saysGone(error: unknown): boolean {
  return Object.values(POST_NOT_FOUND).includes(errorMessage(error))
}

export const profileInsightsQuery = () =>
  queryOptions({ queryKey: ['profile-insights'], queryFn: () => getProfileInsights(), staleTime: 5 * 60_000 })

export const alsoStoryQuery = (postId: string) =>
  queryOptions({ queryKey: ['post-also-story', postId], queryFn: () => getAlsoStory({ data: { postId } }) })

export const postLocationOffQuery = (postId: string) =>
  queryOptions({
    queryKey: ['post-location-off', postId],
    queryFn: () => getPostLocationOff({ data: { postId } }),
  })

/** After a post was made, removed or moved to another state: all that lists or counts posts. */
export function refreshPostLists(client: QueryClient): Promise<void> {
  return refresh(client, postsQuery(), accountHomeQuery(), entitlementQuery(), shellSummaryQuery())
}

/** What the server has confirmed stays on the page, even when reading the post again fails. */
function keepInPost(client: QueryClient, id: string, stored: Partial<Post>): void {
  client.setQueryData(postQuery(id).queryKey, (post) => post && { ...post, ...stored })
}

export const savePostTextMutation = () =>
  mutationOptions({
    mutationFn: (data: Parameters<typeof savePostText>[0]['data']) => savePostText({ data }),
    onSuccess: ({ hashtags }, { id, caption, productName }, _result, { client }) => {
      keepInPost(client, id, { caption, hashtags, productName })
      return refresh(client, postQuery(id), postsQuery())
    },
  })

export const rewriteMutation = () =>
  mutationOptions({
    mutationFn: (data: RewriteRequest) => regenerateCaption({ data }),
    onSuccess: ({ caption, hashtags }, data, _result, { client }) => {
      const id = typeof data === 'string' ? data : data.id
      keepInPost(client, id, { caption, hashtags })
      return Promise.all([refresh(client, postQuery(id)), refreshPostLists(client)])
    },
  })

export const postLocationOffMutation = (postId: string) =>
  mutationOptions({
    mutationFn: (off: boolean) => setPostLocationOff({ data: { postId, off } }),
    onSuccess: (_answer, _off, _result, { client }) => refresh(client, postLocationOffQuery(postId)),
  })

export const alsoStoryMutation = (postId: string) =>
  mutationOptions({
    mutationFn: (on: boolean) => setAlsoStory({ data: { postId, on } }),
    onSuccess: (_answer, _on, _result, { client }) => refresh(client, alsoStoryQuery(postId)),
  })
