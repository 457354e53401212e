/*
 * Exposes the inbox, the notification switches, the marketing consent and the report mail setting
 * to a signed-in person. Whose data it is comes from `context.actor` and never from the input. The
 * operations that write are POST and check their input against a zod schema before a service is
 * called.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as consent from '#service/notifications/marketing-consent.ts'
import * as inbox from '#service/notifications/notify.ts'
import { isRegisteredHere } from '#service/notifications/push/targets.ts'
import { readReportMail, setReportMail } from '#service/notifications/report-mail.ts'
import { readSwitches, savePrefs } from '#service/notifications/switches.ts'

const MOST_KINDS = 50

/**
 * Keys are free strings and not `NotifyKind`, as prefs may hold kinds of other products. So only
 * size is limited: 50 keys pass, 51 are refused.
 */
const prefsInput = z
  .record(z.string().max(60), z.boolean())
  .refine((prefs) => Object.keys(prefs).length <= MOST_KINDS)

export const listNotifications = signedIn().handler(({ context }) => inbox.listNotifications(context.actor))

/**
 * An empty list passes, and the client sends it to mean all; 201 ids are refused.
 */
export const markNotificationsRead = signedIn({ method: 'POST' })
  .validator(checked(z.object({ ids: z.array(z.string().max(100)).max(200) })))
  .handler(({ context, data }) => inbox.markRead(context.actor.userId, data.ids))

/**
 * `isHere` depends on the actor's registration and not on the stored switches, so it is added
 * after them.
 */
export const getNotifyPreferences = signedIn().handler(({ context }) => ({
  ...readSwitches(context.actor.userId),
  isHere: isRegisteredHere(context.actor),
}))

export const saveNotifyPreferences = signedIn({ method: 'POST' })
  .validator(checked(prefsInput))
  .handler(({ context, data }) => savePrefs(context.actor.userId, data))

export const getMarketingConsent = signedIn().handler(({ context }) =>
  consent.readMarketingConsent(context.actor.userId),
)

/**
 * The literal refuses a consent that claims any source but the settings.
 */
export const setMarketingConsent = signedIn({ method: 'POST' })
  .validator(checked(z.object({ granted: z.boolean(), source: z.literal('settings') })))
  .handler(({ context, data }) =>
    consent.setMarketingConsent(context.actor.userId, data.granted, data.source),
  )

export const getReportMailSetting = signedIn().handler(({ context }) => readReportMail(context.actor.userId))

export const setReportMailSetting = signedIn({ method: 'POST' })
  .validator(checked(z.object({ on: z.boolean() })))
  .handler(({ context, data }) => setReportMail(context.actor.userId, data.on, context.actor.locale))
