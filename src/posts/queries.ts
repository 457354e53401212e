import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import type { PlaceChoice } from '#business/place/place-choice.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { errorMessage } from '#core/errors/error-kinds.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { longAnswer } from '#core/operations/answers.ts'
import {
  getAlsoStory,
  getPost,
  getPostLocationOff,
  getProfileInsights,
  listPosts,
  regenerateCaption,
  savePostText,
  setAlsoStory,
  setPostLocation,
  setPostLocationOff,
} from './operations.ts'
import { POST_NOT_FOUND, type Post } from './post.ts'
import type { RewriteRequest } from './rewrite-options.ts'

export const postsQuery = () =>
  queryOptions({
    queryKey: ['posts'],
    meta: { shows: ['posts', 'products'] },
    queryFn: () => longAnswer<Post[]>(listPosts()),
  })

export const postQuery = (id: string) =>
  queryOptions({
    queryKey: ['post', id],
    meta: { shows: ['posts', 'products'] },
    queryFn: () => getPost({ data: id }),
  })

/** Whether reading a post failed because there is none. */
export function saysGone(error: unknown): boolean {
  return Object.values(POST_NOT_FOUND).includes(errorMessage(error))
}

/** Past the cache, which could answer with a reading that began before a change. */
export async function readPostAnew(client: QueryClient, id: string): Promise<Post> {
  const post = await getPost({ data: id })
  client.setQueryData(postQuery(id).queryKey, post)
  return post
}

/**
 * The post as it is now, for a change that is made over it. Where it cannot be read, the one that the page knows will
 * do, if the server can tell by its `edits` that it is old.
 */
export async function latestPost(
  client: QueryClient,
  id: string,
  known = client.getQueryData(postQuery(id).queryKey),
): Promise<Post> {
  try {
    return await readPostAnew(client, id)
  } catch (error) {
    if (known?.edits === undefined || !isUnanswered(error)) throw error
    return known
  }
}

export const profileInsightsQuery = () =>
  queryOptions({
    queryKey: ['profile-insights'],
    meta: { shows: ['connections', 'posts', 'inbox'] },
    queryFn: () => getProfileInsights(),
    staleTime: 5 * 60_000,
  })

/** For a post that doesn't tell it itself: the hosted server's. */
export const alsoStoryQuery = ({ id: postId, alsoStory }: Post) =>
  queryOptions({
    queryKey: ['post-also-story', postId],
    meta: { shows: ['posts'] },
    queryFn: () => getAlsoStory({ data: { postId } }),
    enabled: alsoStory === undefined,
  })

/** Likewise. */
export const postLocationOffQuery = ({ id: postId, locationOff }: Post) =>
  queryOptions({
    queryKey: ['post-location-off', postId],
    meta: { shows: ['posts'] },
    queryFn: () => getPostLocationOff({ data: { postId } }),
    enabled: locationOff === undefined,
  })

/** What the server has confirmed stays on the page, even when reading the post again fails. */
function keepInPost(client: QueryClient, id: string, stored: Partial<Post>): void {
  client.setQueryData(postQuery(id).queryKey, (post) => post && { ...post, ...stored })
}

/** The count of the post's edits is then not known. */
const keepTexts = (client: QueryClient, id: string, texts: Partial<Post>) =>
  keepInPost(client, id, { ...texts, edits: undefined })

export const savePostTextMutation = () =>
  mutationOptions({
    mutationFn: (data: Parameters<typeof savePostText>[0]['data']) => savePostText({ data }),
    onSuccess: ({ hashtags }, { id, caption, productName }, _result, { client }) =>
      keepTexts(client, id, { caption, hashtags, productName }),
    meta: { changes: ['posts'] },
    retry: retryIfLost,
  })

export const rewriteMutation = (id: string) =>
  mutationOptions({
    mutationKey: ['rewrite', id],
    mutationFn: (data: RewriteRequest) => regenerateCaption({ data }),
    onSuccess({ caption, hashtags, proposedOver }, _data, _result, { client }) {
      if (proposedOver === undefined) keepTexts(client, id, { caption, hashtags })
    },
    meta: { changes: ['posts'] },
  })

export const postPlaceMutation = (id: string) =>
  mutationOptions({
    mutationFn: (place: PlaceChoice | null) =>
      setPostLocation({ data: { id, location: place?.name ?? '', locationPageId: place?.id ?? '' } }),
    onSuccess: (_answer, place, _result, { client }) =>
      keepInPost(client, id, {
        location: place?.name ?? '',
        locationPageId: place?.id ?? '',
        place: place ?? undefined,
      }),
    meta: { changes: ['posts'] },
    scope: { id: 'post-place' },
    retry: retryIfLost,
  })

export const postLocationOffMutation = (postId: string) =>
  mutationOptions({
    mutationFn: (off: boolean) => setPostLocationOff({ data: { postId, off } }),
    onSuccess: (_answer, locationOff, _result, { client }) => keepInPost(client, postId, { locationOff }),
    meta: { changes: ['posts'] },
    scope: { id: 'post-location-off' },
    retry: retryIfLost,
  })

export const alsoStoryMutation = (postId: string) =>
  mutationOptions({
    mutationFn: (on: boolean) => setAlsoStory({ data: { postId, on } }),
    onSuccess: (_answer, alsoStory, _result, { client }) => keepInPost(client, postId, { alsoStory }),
    meta: { changes: ['posts'] },
    scope: { id: 'post-also-story' },
    retry: retryIfLost,
  })
