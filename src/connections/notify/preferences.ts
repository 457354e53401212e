import { defineTexts } from '#core/config/locale.ts'

/** In the order of the switches. The last is no topic: it keeps the night quiet. */
export const NOTIFY_KINDS = [
  'share_result',
  'scheduled_published',
  'team_invite',
  'ad_rejected',
  'ad_account',
  'new_order',
  'support_reply',
  'special_day',
  'quiet_hours',
] as const

export type NotifyKind = (typeof NOTIFY_KINDS)[number]

/** A campaign has no switch among the kinds: it needs the person's consent. */
export type MessageKind = Exclude<NotifyKind, 'quiet_hours'> | 'campaign'

/** It may hold kinds of the family's other products, which a save hands back unchanged. */
export type NotifyPrefs = Record<string, boolean>

export const DEFAULT_NOTIFY_PREFS: NotifyPrefs = Object.fromEntries(NOTIFY_KINDS.map((kind) => [kind, true]))

export interface NotifyPreferences {
  /** The person's switch, for all of their devices. */
  enabled: boolean
  prefs?: NotifyPrefs
  /** Whether this browser is among those devices. Only the local service says this. */
  isHere?: boolean
}

export interface ReportMailSetting {
  cadence: 'weekly' | 'monthly'
  on: boolean
}

export interface MarketingConsent {
  granted: boolean
  updatedAt?: string
}

export const MARKETING_CONSENT_TEXT = defineTexts({
  tr: 'Dovrel Works (Pelora, Ardena, Sonvel) kampanya ve indirimlerini telefonuma bildirim olarak göndermesine izin veriyorum. İstediğim an tek dokunuşla kapatabilirim.',
  en: 'I allow Dovrel Works (Pelora, Ardena, Sonvel) to send campaign and discount notifications to my devices. I can turn this off any time with one tap.',
})
