/*
 * Checks what a caller sends for publishing, planning, reposting and video uploads, and gives back
 * typed values or fails. Building blocks such as `id`, `caption` and `platforms` come from the
 * inputs of posts, so their limits are shared. Two schemas also change what they read:
 * `postAction` rewrites a field of older pages, and `relaySlice` turns digits into numbers.
 */
import { z } from 'zod'
import { VIDEO_MIME_TYPES } from '#posts/picked-video.ts'
import type { DirectPublishRequest, PostActionRequest } from '#posts/publish/requests.ts'
import type { VideoUploadRequest } from '#posts/publish/video-upload.ts'
import { caption, hashtags, id, platforms, shown, text } from '#service/posts/inputs.ts'

const videoPlatform = z.enum(['youtube', 'tiktok'])
/**
 * Arrives as text, so the digits are checked before `Number` sees them: '-1' and '1e3' fail,
 * though `Number` would take both. Twelve digits stay far below 2^53, so the result is exact.
 */
const byteIndex = z
  .string()
  .regex(/^\d{1,12}$/)
  .transform(Number)

const tiktok = z
  .object({
    privacy: text(40),
    allowComment: z.boolean(),
    allowDuet: z.boolean(),
    allowStitch: z.boolean(),
    commercial: z.boolean(),
    commercialType: z.enum(['', 'own', 'branded']),
    musicConsent: z.boolean(),
    durationSec: z.number().optional(),
  })
  .optional()

/**
 * `satisfies` ties the keys to the request type: a field that is added there and forgotten here no
 * longer compiles.
 */
export const directPublish = z.object({
  postId: id,
  platforms: platforms.min(1),
  caption,
  hashtags,
  targets: platforms.optional(),
  noLocation: z.boolean().optional(),
  shown,
  tiktok,
  idempotencyKey: text(200).min(1),
} satisfies Record<keyof DirectPublishRequest, z.ZodType>)

export const publishNow = z.object({ id, platforms: platforms.optional(), shown })

export const repost = z.object({ postId: id, platforms: platforms.min(1), shown })

/**
 * `evenIf` is added further down, since the request type has no such key and this `satisfies`
 * would refuse it.
 */
const postActionParts = z.object({
  id,
  action: z.enum(['schedule', 'cancel_schedule', 'reject']),
  caption: caption.optional(),
  hashtags: hashtags.optional(),
  scheduledAt: text(40).optional(),
  platforms: platforms.optional(),
  isMove: z.boolean().optional(),
  shown,
} satisfies Record<keyof PostActionRequest, z.ZodType>)

/** A page of an earlier release, still open in a tab, names apart what it has told, and knows no words. */
export const postAction = postActionParts
  .extend({ evenIf: z.enum(['soldOut', 'oldPrice', 'ended']).optional() })
  .transform(({ evenIf, ...request }): PostActionRequest =>
    evenIf ? { ...request, shown: { ...request.shown, heldBy: evenIf } } : request,
  )

export const videoUpload = z.object({
  postId: id,
  platform: videoPlatform,
  mime: z.enum(VIDEO_MIME_TYPES),
  size: z.int(),
  fileName: text(1000),
  caption,
  hashtags,
  targets: platforms.optional(),
  shown,
  transport: z.enum(['native', 'browser']),
  tiktok,
} satisfies Record<keyof VideoUploadRequest, z.ZodType>)

export const videoReport = z.object({
  postId: id,
  platform: videoPlatform,
  ok: z.boolean(),
  message: text(1000),
  publishId: text(200).optional(),
  privacy: text(40).optional(),
  remoteId: text(200).optional(),
  url: text(500).optional(),
})

export const relaySlice = z.object({ postId: id, start: byteIndex, end: byteIndex })
