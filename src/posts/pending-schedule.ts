import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { addDays, HOUR_MS, toDateTimeLocalValue } from '#locale/dates.ts'
import { isNight } from './best-hours/best-hours.ts'

/** The time wished in the composer, on its way to the post's page. Nothing is planned until that page says so. */
interface PendingSchedule {
  id: string
  /** Turkey wall text. */
  when: string
}

const PENDING_SCHEDULE_KEY = 'pelora-pending-schedule'

export function handOverSchedule(pending: PendingSchedule): void {
  tabStorage.write(PENDING_SCHEDULE_KEY, JSON.stringify(pending))
}

/** Answers once, and only for its own post: another post's entry stays. */
export function takePendingSchedule(postId: string): string | undefined {
  const pending = tabStorage.readJson(PENDING_SCHEDULE_KEY)
  if (!isRecord(pending) || pending.id !== postId || typeof pending.when !== 'string' || !pending.when)
    return undefined
  tabStorage.remove(PENDING_SCHEDULE_KEY)
  return pending.when
}

/** Two hours ahead, on the hour, as Turkey wall text. Whoever plans late in the evening means no hour of the night. */
export function defaultScheduleValue(now: number): string {
  const [day = '', time = ''] = toDateTimeLocalValue((Math.floor(now / HOUR_MS) + 2) * HOUR_MS).split('T')
  if (!isNight(Number(time.slice(0, 2)))) return `${day}T${time}`
  return `${time < '12:00' ? day : addDays(day, 1)}T10:00`
}
