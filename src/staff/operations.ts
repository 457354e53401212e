/*
 * Declares the server functions behind the staff console and joins three things for each: who may
 * call, what input is accepted, and which service does the work. The callers form three steps:
 * staff for the lock itself, unlockedStaff for the report and error figures, serviceOwner for the
 * queues and the community. Hiding a tab in the console is only a matter of display; the guard
 * named here applies to each call.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { serviceOwner, staff, unlockedStaff } from '#core/operations/guards.ts'
import { readModeration, setHidden } from '#service/community/moderation.ts'
import { readErrorLog, resolveError } from '#service/errors/error-log.ts'
import { listOutbox, resendPush } from '#service/notifications/push/outbox.ts'
import { readHealthDesk } from '#service/staff/health.ts'
import { readAdminData, readKpis } from '#service/staff/overview.ts'
import { readPublishQueue, requeueFailed } from '#service/staff/publish-queue.ts'
import { isUnlocked, unlockConsole } from '#service/staff/unlock.ts'

/**
 * Asks for staff only, not for an unlocked console, or the gate could never learn that it is
 * closed.
 */
export const getPanelUnlock = staff().handler(({ context }) => ({
  open: isUnlocked(context.actor),
}))

/**
 * Open to staff who are still locked out, for the same reason. The length limit bounds what
 * reaches unlockConsole; whether the code is right is decided there.
 */
export const unlockPanel = staff({ method: 'POST' })
  .validator(checked(z.string().max(200)))
  .handler(({ context, data }) => unlockConsole(context.actor, data))

export const getAdminData = unlockedStaff().handler(({ context }) => readAdminData(context.actor))

export const getAdminKpis = unlockedStaff().handler(() => readKpis())

export const getHealthDesk = unlockedStaff().handler(() => readHealthDesk())

export const getErrorLog = unlockedStaff().handler(() => readErrorLog())

/**
 * The data is the id of one log entry, as ErrorList sends it.
 */
export const resolveErrorLogEntry = unlockedStaff({ method: 'POST' })
  .validator(checked(z.string().max(100)))
  .handler(({ data }) => resolveError(data))

/**
 * Zero, negative numbers and fractions are refused before the queue is read.
 */
export const listPublishQueue = serviceOwner()
  .validator(checked(z.int().positive()))
  .handler(({ data }) => readPublishQueue(data))

/**
 * Both fields are optional, so an empty object is valid and requeueFailed must cope with neither
 * being given. Keys and values of seen are limited to 100 characters each, but not their number.
 */
export const requeueFailedPosts = serviceOwner({ method: 'POST' })
  .validator(
    checked(
      z.object({
        postId: z.string().max(100).optional(),
        seen: z.record(z.string().max(100), z.string().max(100)).optional(),
      }),
    ),
  )
  .handler(({ data }) => requeueFailed(data.postId, data.seen))

export const listNotificationOutbox = serviceOwner()
  .validator(checked(z.int().positive()))
  .handler(({ data }) => listOutbox(data))

export const resendOutboxNotification = serviceOwner({ method: 'POST' })
  .validator(checked(z.object({ id: z.string().max(100) })))
  .handler(({ data }) => resendPush(data.id))

export const getCommunityAdmin = serviceOwner().handler(() => readModeration())

/**
 * The caller states the wanted end, not a switch: sending hidden: true twice asks for the same
 * thing twice and does not show the member again.
 */
export const setCommunityMemberHidden = serviceOwner({ method: 'POST' })
  .validator(checked(z.object({ userId: z.string().max(100), hidden: z.boolean() })))
  .handler(({ data }) => setHidden(data))
