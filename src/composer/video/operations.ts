/*
 * Declares the video composer's operations, each built on `signedIn()`. The ones that take input
 * check it against a zod schema before their handler runs. Reading templates and state, recording
 * a title and suggesting text pass the actor from the context on to the service. The voiceover
 * answers with a constant, and starting, refreshing and stock search only call the refusal.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { suggestText } from '#service/video/video-text.ts'
import {
  addTemplateVideo,
  NO_VOICE,
  readAiVideoState,
  readVideoTemplates,
  refuseAsNotMadeHere,
} from '#service/video/videos.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { VIDEO_PROMPT_MAX, type VideoStockAnswer } from './ai-video.ts'

export const getVideoTemplates = signedIn().handler(({ context }) => readVideoTemplates(context.actor))

export const getAiVideoState = signedIn().handler(({ context }) => readAiVideoState(context.actor))

/**
 * Trimming comes before the length checks, so a title of blanks fails and a padded one is passed
 * on without its padding.
 */
export const recordTemplateVideo = signedIn({ method: 'POST' })
  .validator(checked(z.object({ title: z.string().trim().min(1).max(CARD_NAME_MAX) })))
  .handler(({ context, data }) => addTemplateVideo(context.actor, data.title))

export const suggestVideoText = signedIn({ method: 'POST' })
  .validator(checked(z.object({ productName: z.string().trim().min(1).max(CARD_NAME_MAX) })))
  .handler(({ context, data }) => suggestText(context.actor, data.productName))

/**
 * The text is checked for length but never reaches the handler: each valid call gets the same
 * `NO_VOICE`.
 */
export const synthesizeVoiceover = signedIn({ method: 'POST' })
  .validator(checked(z.object({ text: z.string().max(10_000) })))
  .handler(() => NO_VOICE)

export const startAiVideo = signedIn({ method: 'POST' })
  .validator(checked(z.object({ prompt: z.string().max(VIDEO_PROMPT_MAX) })))
  .handler((): void => refuseAsNotMadeHere())

export const refreshAiVideo = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id: z.string().max(200) })))
  .handler((): void => refuseAsNotMadeHere())

/**
 * The declared return type gives callers the shape of an answer, although the handler does nothing
 * but refuse.
 */
export const searchVideoStockPhotos = signedIn({ method: 'POST' })
  .validator(checked(z.object({ query: z.string().max(200) })))
  .handler((): VideoStockAnswer => refuseAsNotMadeHere())
