/*
 * Declares the server functions of the try-on. Each is built on `signedIn()` and passes
 * `context.actor` to the service, which does the work; input is checked against a schema before
 * the handler sees it.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { addTryOnDraft, makeTryOn, readTryOnStatus, readTryOnView } from '#service/try-on/try-on.ts'

export const getTryOnView = signedIn().handler(({ context }) => readTryOnView(context.actor))

/**
 * The ids are capped at 200 characters, but `productImage` is not, as it may hold a whole image as
 * a data URL.
 */
export const startTryOn = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        modelId: z.string().max(200),
        productImage: z.string(),
        kind: z.enum(['photo', 'video']),
        wishId: z.string().max(200).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => makeTryOn(context.actor, data))

export const getTryOnVideoStatus = signedIn({ method: 'POST' })
  .validator(checked(z.object({ jobId: z.string().max(200) })))
  .handler(({ context, data }) => readTryOnStatus(context.actor, data.jobId))

export const addTryOnToDraft = signedIn({ method: 'POST' })
  .validator(checked(z.object({ jobId: z.string().max(200) })))
  .handler(({ context, data }) => addTryOnDraft(context.actor, data.jobId))

export const takeFiles = [startTryOn]
