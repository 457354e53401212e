/*
 * Offers the push switch, the registration of a device and the public key as operations for
 * signed-in callers. Each takes the person from the context and not from the input, and leaves the
 * work to the notification services.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { registerTarget } from '#service/notifications/push/targets.ts'
import { pushPublicKey } from '#service/notifications/push/web-push.ts'
import * as switches from '#service/notifications/switches.ts'

/**
 * `notify` can only be true; turning pushes off goes through `setPushEnabled`. For a browser,
 * `token` is the whole subscription as JSON, and the limit of 4000 characters applies to that.
 */
const targetInput = z.object({
  kind: z.enum(['fcm', 'web']),
  token: z.string().max(4000),
  notify: z.literal(true),
  permissionGranted: z.literal(true).optional(),
})

export const setPushEnabled = signedIn({ method: 'POST' })
  .validator(checked(z.object({ enabled: z.boolean() })))
  .handler(({ context, data }) => switches.setPushEnabled(context.actor.userId, data.enabled))

export const registerPushTarget = signedIn({ method: 'POST' })
  .validator(checked(targetInput))
  .handler(({ context, data }) => registerTarget(context.actor, data))

export const getPushPublicKey = signedIn().handler(() => pushPublicKey())
