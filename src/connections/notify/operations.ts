import { createServerFn } from '@tanstack/react-start'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as inbox from '#service/notifications/notify.ts'

export const listNotifications = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => inbox.listNotifications(context.actor))

export const markNotificationsRead = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(z.object({ ids: z.array(z.string().max(100)).max(200) })))
  .handler(({ context, data }) => inbox.markRead(context.actor.userId, data.ids))
