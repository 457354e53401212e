/*
 * Checks what the browser sends for writing and publishing on X, then passes it with the signed-in
 * actor to the services.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { publishOnX } from '#service/x/publish-on-x.ts'
import { writeForX } from '#service/x/write-for-x.ts'
import { X_MAX_IMAGES, X_TYPED_MAX, X_WISH_MAX } from './x-post.ts'

/**
 * Not trimmed here, unlike the wishes, so the length limit counts blanks at the ends too.
 */
const text = z.string().max(X_TYPED_MAX)
const wish = z.string().trim().max(X_WISH_MAX)

export const writeXPost = signedIn({ method: 'POST' })
  .validator(checked(z.object({ mode: z.enum(['write', 'shorten']), text, topic: wish, style: wish })))
  .handler(({ context, data }) => writeForX(context.actor, data))

/**
 * With a limit of four, up to eight images pass this check.
 */
export const publishXPost = signedIn({ method: 'POST' })
  // A few pictures too many reach the service, which says what the limit is.
  .validator(checked(z.object({ text, images: z.array(z.string()).max(X_MAX_IMAGES * 2) })))
  .handler(({ context, data }) => publishOnX(context.actor, data))

export const takeFiles = [publishXPost]
