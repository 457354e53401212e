import type { PlatformId } from '#core/config/platforms.ts'
import type { Shown } from '#posts/goes-out.ts'
import type { PublishResult } from '#posts/post.ts'
import type { TikTokPostOptions } from './tiktok-options.ts'
import type { VideoServer } from './video-upload.ts'

export interface DirectPublishRequest {
  postId: string
  /** The page sends exactly one. */
  platforms: PlatformId[]
  caption: string
  hashtags: string
  /** All that are chosen, for a server that keeps them. */
  targets?: PlatformId[]
  noLocation?: boolean
  shown?: Shown
  /** For a video that the server sends there. */
  tiktok?: TikTokPostOptions
  idempotencyKey: string
}

export interface PostActionRequest {
  id: string
  action: 'schedule' | 'cancel_schedule' | 'reject'
  caption?: string
  hashtags?: string
  /** An instant, or Turkey wall time. */
  scheduledAt?: string
  /** Without them, the stored targets stay. */
  platforms?: PlatformId[]
  /** A plan only gets another time. One that waits for approval goes on waiting, as nobody has looked at it. */
  isMove?: boolean
  shown?: Shown
}

/** All that a publish run asks of the world outside the page. */
export interface PublishServer extends VideoServer {
  publishPostDirect: (request: DirectPublishRequest) => Promise<{ results?: PublishResult[] } | undefined>
  /** Leaves the file with the server, for the platforms that get a video from there. */
  storeVideo: (
    postId: string,
    file: File,
    onPercent: (percent: number) => void,
  ) => Promise<Pick<Shown, 'videoSize' | 'videoUrl'>>
}
