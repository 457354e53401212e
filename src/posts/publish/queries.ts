import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import type { Topic } from '#core/data/topics.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import { getPickedVideo } from '#posts/picked-video.ts'
import type { PublishResult } from '#posts/post.ts'
import { postQuery } from '#posts/queries.ts'
import type { Submitted } from '#posts/review/approval.ts'
import { storePostVideo } from '#posts/store-video.ts'
import { applyPostAction, getTikTokCreatorInfo, publishPostNow, repostToPlatforms } from './operations.ts'
import type { PostActionRequest } from './requests.ts'

/** The hosted server only says `ok`. */
interface PublishNowAnswer extends Submitted {
  ok: boolean
  results?: PublishResult[]
}

type OnPercent = (percent: number) => void

export const tiktokCreatorQuery = () =>
  queryOptions({
    queryKey: ['tiktok-creator'],
    meta: { shows: ['connections'] },
    queryFn: () => getTikTokCreatorInfo(),
  })

/** Does nothing without a file, or where the server takes no uploads. */
export async function storeVideoIfPossible(
  client: QueryClient,
  postId: string,
  file: File | undefined,
  onPercent?: OnPercent,
): Promise<void> {
  if (!file) return
  const { blob } = await client.ensureQueryData(uploadConfigQuery())
  if (blob) await storePostVideo(postId, file, onPercent)
}

/** A picked file may also lie beside a photo post; that one is not the post's. */
function videoOfPost(client: QueryClient, id: string): File | undefined {
  return client.getQueryData(postQuery(id).queryKey)?.mediaKind === 'video' ? getPickedVideo(id) : undefined
}

/** Publishing also finds out when a platform no longer accepts an account. */
export const PUBLISHING_CHANGES: Topic[] = ['posts', 'connections']

/** Of the calls that move a post to another state, the page has one under way at a time. */
export const postChangeKey = (postId: string) => ['post-change', postId]

export const postActionMutation = (postId: string, onVideoPercent?: OnPercent) =>
  mutationOptions({
    async mutationFn(data: PostActionRequest, { client }) {
      if (data.action === 'schedule') {
        await storeVideoIfPossible(client, data.id, videoOfPost(client, data.id), onVideoPercent)
      }
      return applyPostAction({ data })
    },
    mutationKey: postChangeKey(postId),
    meta: { changes: PUBLISHING_CHANGES },
  })

export const storeVideoMutation = (postId: string, onPercent: OnPercent) =>
  mutationOptions({
    mutationFn: (file: File, { client }) => storeVideoIfPossible(client, postId, file, onPercent),
    mutationKey: postChangeKey(postId),
  })

export const publishNowMutation = (postId: string) =>
  mutationOptions({
    async mutationFn(
      data: Parameters<typeof publishPostNow>[0]['data'],
      { client },
    ): Promise<PublishNowAnswer> {
      await storeVideoIfPossible(client, data.id, videoOfPost(client, data.id))
      return publishPostNow({ data })
    },
    mutationKey: postChangeKey(postId),
    meta: { changes: PUBLISHING_CHANGES },
  })

export const repostMutation = (postId: string) =>
  mutationOptions({
    async mutationFn(data: Parameters<typeof repostToPlatforms>[0]['data'], { client }) {
      await storeVideoIfPossible(client, postId, videoOfPost(client, postId))
      return repostToPlatforms({ data })
    },
    mutationKey: postChangeKey(postId),
    meta: { changes: PUBLISHING_CHANGES },
  })
