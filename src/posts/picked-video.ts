import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { localizeServerMessage } from '#locale/server-messages.ts'
import type { Post } from './post.ts'

export const VIDEO_MIME_TYPES = ['video/mp4', 'video/quicktime', 'video/webm'] as const

export type VideoMime = (typeof VIDEO_MIME_TYPES)[number]

export const MAX_VIDEO_BYTES = 512 * 1024 * 1024

const MIME_BY_ENDING: [ending: RegExp, mime: VideoMime][] = [
  [/\.(mp4|m4v)$/i, 'video/mp4'],
  [/\.mov$/i, 'video/quicktime'],
  [/\.webm$/i, 'video/webm'],
]

/** Galleries often hand over a video without a type; then its name decides. */
export function normalizeVideoMime(type: string, fileName: string): VideoMime | undefined {
  const plain = type.toLowerCase().split(';')[0]?.trim()
  if (plain === 'video/x-m4v' || plain === 'video/m4v') return 'video/mp4'
  return (
    VIDEO_MIME_TYPES.find((mime) => mime === plain) ??
    MIME_BY_ENDING.find(([ending]) => ending.test(fileName))?.[1]
  )
}

export const VIDEO_UNREADABLE = defineTexts({
  tr: 'Bu video açılamadı. Başka bir video seç.',
  en: "This video couldn't be opened. Pick another one.",
})

export function videoSizeError(size: number): string | undefined {
  if (!Number.isFinite(size) || size <= 0) return 'Bu video boş. Başka bir video seç.'
  return size > MAX_VIDEO_BYTES ? 'Video çok büyük. Daha kısa bir video seç.' : undefined
}

/** Why a picked file cannot be a post's video, in the page's language. */
export function videoFault({ type, name, size }: File): string | undefined {
  if (!normalizeVideoMime(type, name)) return VIDEO_UNREADABLE[pageLocale()]
  const fault = videoSizeError(size)
  return fault && localizeServerMessage(fault)
}

/** What the server is told once it has a video. */
export interface VideoAttachment {
  postId: string
  assetId: string
  /** The asset of its cover, unless the post was made with that. */
  coverId?: string
  /** The platforms that had the post when it was picked. Another one would have got the video before it. */
  live?: PlatformId[]
}

interface PickedVideo {
  file: File
  /** Where the server plays it, once it has got it from here. */
  address?: string
}

/** Carries a picked file from the composer to its post's page; a reload empties it. */
const pickedVideos = new Map<string, PickedVideo>()

export function setPickedVideo(postId: string, file: File, address?: string): void {
  pickedVideos.set(postId, { file, address })
}

export function addressOfPicked(postId: string, file: File): string | undefined {
  const picked = pickedVideos.get(postId)
  return picked?.file === file ? picked.address : undefined
}

/** The file that this device holds for a post, unless the server plays another one. Its size would tell too little. */
export function getPickedVideo({ id, videoUrl }: Pick<Post, 'id' | 'videoUrl'>): File | undefined {
  const { file, address } = pickedVideos.get(id) ?? {}
  return videoUrl === undefined || videoUrl === address ? file : undefined
}
