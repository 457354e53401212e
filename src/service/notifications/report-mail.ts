import type { ReportMailSetting } from '#connections/notify/preferences.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const choices = collection<{ on: boolean }, UserId>('report-mail')

export function readReportMail(userId: UserId): ReportMailSetting {
  return { cadence: 'monthly', on: choices.get(userId, 'own')?.on ?? false }
}

export function setReportMail(userId: UserId, on: boolean): ReportMailSetting {
  choices.put(userId, 'own', { on })
  return readReportMail(userId)
}

export function reportMailReaders(): UserId[] {
  return choices.everyone({ where: { on: true } }).map(({ owner }) => owner)
}
