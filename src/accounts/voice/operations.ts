/*
 * Puts sign-in and input checks in front of the voice and brand services. Each handler takes the
 * workspace from the signed-in actor and never from the input, so a request cannot name another
 * one. The schemas are shared, which keeps the limits of a field the same in every operation that
 * takes it.
 */
import { z } from 'zod'
import { MAX_BRAND_TONE, MIN_BRAND_NAME } from '#business/brand.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { id, text } from '#service/posts/inputs.ts'
import * as brands from '#service/voice/brands.ts'
import * as samples from '#service/voice/samples.ts'
import { MAX_SAMPLE_LENGTH, MIN_SAMPLE_LENGTH } from './caption-voice.ts'

const NAME_TOO_SHORT = {
  tr: `Marka adı en az ${MIN_BRAND_NAME} harf olmalı.`,
  en: `A brand name has at least ${MIN_BRAND_NAME} letters.`,
}

const locale = z.enum(['tr', 'en'])
/**
 * Trimming comes first, so outer spaces do not help to reach the minimum of 8: "  Taze  " counts
 * as 4 and is refused. The service receives the trimmed text.
 */
const body = z.string().trim().min(MIN_SAMPLE_LENGTH).max(MAX_SAMPLE_LENGTH)
const name = z.string().trim().min(MIN_BRAND_NAME).max(MAX_NAME_LENGTH)
/**
 * Without a minimum, so an empty tone passes; that is how a tone is cleared.
 */
const tone = z.string().trim().max(MAX_BRAND_TONE)

export const getCaptionVoice = signedIn().handler(({ context }) =>
  samples.readCaptionVoice(context.actor.workspaceId),
)

/**
 * A new sample comes with the empty id of NEW_SAMPLE, so the id must be allowed to be empty here.
 */
export const saveCaptionVoiceSample = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id: text(64), body, locale })))
  .handler(({ context, data }) => samples.saveSample(context.actor.workspaceId, data))

export const deleteCaptionVoiceSample = signedIn({ method: 'POST' })
  .validator(checked(id))
  .handler(({ context, data }) => samples.deleteSample(context.actor.workspaceId, data))

export const setCaptionVoiceLearning = signedIn({ method: 'POST' })
  .validator(checked(z.object({ enabled: z.boolean(), locale })))
  .handler(({ context, data }) => samples.setLearning(context.actor.workspaceId, data.enabled))

export const createBrandProfile = signedIn({ method: 'POST' })
  .validator(checked(z.object({ name, tone })))
  .handler(({ context, data }) => brands.createBrand(context.actor.workspaceId, data))

/**
 * Shares changeBrand with the tone operation below. Each passes the id and its own field only, so
 * saving one does not send a possibly outdated value of the other.
 */
export const renameBrandProfile = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id, name }), NAME_TOO_SHORT))
  .handler(({ context, data }) => brands.changeBrand(context.actor.workspaceId, data))

export const setBrandProfileTone = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id, tone })))
  .handler(({ context, data }) => brands.changeBrand(context.actor.workspaceId, data))

export const deleteBrandProfile = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => brands.deleteBrand(context.actor.workspaceId, data.id))

export const setActiveBrandProfile = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => brands.setActiveBrand(context.actor.workspaceId, data.id))
