import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import type { Topic } from '#core/data/topics.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import type { Shown } from '#posts/goes-out.ts'
import { getPickedVideo } from '#posts/picked-video.ts'
import type { Post, PublishResult } from '#posts/post.ts'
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

/** Answers what the server holds then. Where it takes no uploads, nothing changes. */
export async function storeVideoIfPossible(
  client: QueryClient,
  postId: string,
  file: File,
  how?: Parameters<typeof storePostVideo>[2],
): Promise<Pick<Shown, 'videoSize' | 'videoUrl'>> {
  const { blob } = await client.ensureQueryData(uploadConfigQuery())
  if (!blob) return {}
  return { videoSize: file.size, videoUrl: await storePostVideo(postId, file, how) }
}

/** The call once the server has the video that this device holds for the post. */
async function withVideo<Request extends { shown?: Shown }>(
  client: QueryClient,
  id: string,
  request: Request,
  onPercent?: OnPercent,
): Promise<Request> {
  const post = client.getQueryData(postQuery(id).queryKey)
  // A picked file may also lie beside a photo post; that one is not the post's.
  const file = post?.mediaKind === 'video' && getPickedVideo(post)
  if (!file) return request
  const stored = await storeVideoIfPossible(client, id, file, { onProgress: onPercent })
  return { ...request, shown: { ...request.shown, ...stored } }
}

/** Publishing also finds out when a platform no longer accepts an account. */
export const PUBLISHING_CHANGES: Topic[] = ['posts', 'connections']

/** Of the calls that move a post to another state, the page has one under way at a time. */
export const postChangeKey = (postId: string) => ['post-change', postId]

export const postActionMutation = (postId: string, onVideoPercent?: OnPercent) =>
  mutationOptions({
    async mutationFn(data: PostActionRequest, { client }) {
      const isPlan = data.action === 'schedule'
      return applyPostAction({ data: isPlan ? await withVideo(client, postId, data, onVideoPercent) : data })
    },
    mutationKey: postChangeKey(postId),
    meta: { changes: PUBLISHING_CHANGES },
  })

/** For a file that is picked on the post's page, or that the composer could not send. */
export const storeVideoMutation = (post: Post, onProgress: OnPercent) =>
  mutationOptions({
    mutationFn: (file: File, { client }) =>
      storeVideoIfPossible(client, post.id, file, {
        pickedFor: file === getPickedVideo(post) ? undefined : post,
        onProgress,
      }),
    mutationKey: postChangeKey(post.id),
    meta: { changes: ['posts'] },
  })

export const publishNowMutation = (postId: string) =>
  mutationOptions({
    async mutationFn(
      data: Parameters<typeof publishPostNow>[0]['data'],
      { client },
    ): Promise<PublishNowAnswer> {
      return publishPostNow({ data: await withVideo(client, postId, data) })
    },
    mutationKey: postChangeKey(postId),
    meta: { changes: PUBLISHING_CHANGES },
  })

export const repostMutation = (postId: string) =>
  mutationOptions({
    async mutationFn(data: Parameters<typeof repostToPlatforms>[0]['data'], { client }) {
      return repostToPlatforms({ data: await withVideo(client, postId, data) })
    },
    mutationKey: postChangeKey(postId),
    meta: { changes: PUBLISHING_CHANGES },
  })
