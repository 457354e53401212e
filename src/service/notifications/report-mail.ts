/*
 * Keeps each person's choice about the monthly report mail in one row under the key 'own', and
 * lists those who want it with the language to write in.
 */
import type { ReportMailSetting } from '#connections/notify/preferences.ts'
import type { Locale } from '#core/config/locale.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const choices = collection<{ on: boolean; locale: Locale }, UserId>('report-mail')

/**
 * Someone who never chose has no row and reads as off.
 */
export function readReportMail(userId: UserId): ReportMailSetting {
  return { cadence: 'monthly', on: choices.get(userId, 'own')?.on ?? false }
}

/** The mail comes in the language in which it was asked for. */
export function setReportMail(userId: UserId, on: boolean, locale: Locale = 'tr'): ReportMailSetting {
  // The whole row is replaced, so a call without a locale turns an earlier 'en' back into 'tr'.
  choices.put(userId, 'own', { on, locale })
  return readReportMail(userId)
}

export function reportMailReaders(): { userId: UserId; locale: Locale }[] {
  return choices
    .everyone({ where: { on: true } })
    .map(({ owner, value }) => ({ userId: owner, locale: value.locale }))
}
