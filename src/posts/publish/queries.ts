import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import { refresh } from '#core/session/queries.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import { getPickedVideo } from '#posts/picked-video.ts'
import type { PublishResult } from '#posts/post.ts'
import { postQuery, refreshPostLists } from '#posts/queries.ts'
import { storePostVideo } from '#posts/store-video.ts'
import { applyPostAction, getTikTokCreatorInfo, publishPostNow, repostToPlatforms } from './operations.ts'
import type { PostActionRequest } from './publish-server.ts'

/** The hosted server only says `ok`. */
interface PublishNowAnswer {
  ok: boolean
  results?: PublishResult[]
}

type OnPercent = (percent: number) => void

export const tiktokCreatorQuery = () =>
  queryOptions({ queryKey: ['tiktok-creator'], queryFn: () => getTikTokCreatorInfo() })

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

// These three refresh after a failure too: the call may have arrived although its answer did not.

export const postActionMutation = (onVideoPercent?: OnPercent) =>
  mutationOptions({
    async mutationFn(data: PostActionRequest, { client }) {
      if (data.action === 'schedule') {
        await storeVideoIfPossible(client, data.id, videoOfPost(client, data.id), onVideoPercent)
      }
      return applyPostAction({ data })
    },
    onSettled: (_answer, _error, _data, _result, { client }) => client.invalidateQueries(),
  })

export const publishNowMutation = () =>
  mutationOptions({
    async mutationFn(
      data: Parameters<typeof publishPostNow>[0]['data'],
      { client },
    ): Promise<PublishNowAnswer> {
      await storeVideoIfPossible(client, data.id, videoOfPost(client, data.id))
      return publishPostNow({ data })
    },
    onSettled: (_answer, _error, _data, _result, { client }) => client.invalidateQueries(),
  })

export const repostMutation = () =>
  mutationOptions({
    mutationFn: (data: Parameters<typeof repostToPlatforms>[0]['data']) => repostToPlatforms({ data }),
    onSettled: (_answer, _error, { postId }, _result, { client }) =>
      Promise.all([refresh(client, postQuery(postId)), refreshPostLists(client)]),
  })
