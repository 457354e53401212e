/*
 * Holds each person's push switches and answers from them whether a message may ring and how soon.
 * Both setters read the whole row, defaults included, and write it back with one half changed, so
 * neither loses what the other saved.
 */
import {
  DEFAULT_NOTIFY_PREFS,
  type NotifyPreferences,
  type NotifyPrefs,
} from '#connections/notify/preferences.ts'
import { turkeyHour } from '#locale/dates.ts'
import { dailyAt } from '#service/jobs/times.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { Message } from './items.ts'
import { readMarketingConsent } from './marketing-consent.ts'

const NIGHT = { from: 22, until: 8 }

type Switches = Omit<NotifyPreferences, 'isHere'>

const switches = collection<Switches, UserId>('notify-switches')

/**
 * Push is off until it is turned on. A preference missing from the stored row takes its default.
 */
export function readSwitches(userId: UserId): Required<Switches> {
  const stored = switches.get(userId, 'own')
  return { enabled: stored?.enabled ?? false, prefs: { ...DEFAULT_NOTIFY_PREFS, ...stored?.prefs } }
}

export function setPushEnabled(userId: UserId, enabled: boolean): { ok: true } {
  switches.put(userId, 'own', { ...readSwitches(userId), enabled })
  return { ok: true }
}

export function savePrefs(userId: UserId, prefs: NotifyPrefs): { ok: true } {
  switches.put(userId, 'own', { ...readSwitches(userId), prefs })
  return { ok: true }
}

/**
 * Looks at the main switch only; whether a person wants a certain kind is for wantsPush to say.
 */
export function everyoneWithPush(): UserId[] {
  return switches.everyone({ where: { enabled: true } }).map(({ owner }) => owner)
}

export function wantsPush(userId: UserId, { kind }: Pick<Message, 'kind'>): boolean {
  const { enabled, prefs } = readSwitches(userId)
  // With push off nothing rings, and a message without a kind needs no more than the main switch.
  if (!enabled || !kind) return enabled
  // A campaign hangs on the marketing consent, not on a preference.
  return kind === 'campaign' ? readMarketingConsent(userId).granted : Boolean(prefs[kind])
}

/** Now, or the end of the person's quiet night. */
export function earliestPush(userId: UserId, { severity, dueAt }: Message, now: Date): Date {
  const hour = turkeyHour(now)
  // The night runs over midnight, hence "or": 22:00 and 07:59 are inside, 08:00 is not.
  const isNight = hour >= NIGHT.from || hour < NIGHT.until
  const morning = dailyAt(NIGHT.until)(now)
  // What falls due by morning cannot wait for it. At 23:00 a message due at 07:30 goes out now,
  // one due at 09:00 waits until 08:00.
  const isPressing = severity === 'critical' || (dueAt && dueAt <= morning.toISOString())
  return isNight && !isPressing && readSwitches(userId).prefs.quiet_hours ? morning : now
}
