import type { Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import {
  addDays,
  daysBetween,
  firstOfMonth,
  formatDay,
  formatTime,
  mondayOf,
  readTime,
  turkeyDay,
} from '#locale/dates.ts'
import { targetsLeft, type Post } from '#posts/post.ts'

export type CalendarView = 'week' | 'month'

export type ScheduledPost = Post & { scheduledAt: string }

/** Earliest first. */
export function scheduledPosts(posts: readonly Post[]): ScheduledPost[] {
  return posts
    .filter((post): post is ScheduledPost => post.status === 'scheduled' && Boolean(post.scheduledAt))
    .sort(
      (one, other) =>
        Number(one.scheduledAt > other.scheduledAt) - Number(one.scheduledAt < other.scheduledAt),
    )
}

/** Those that are still to go to this platform. */
export const plansFor = (posts: readonly Post[], platform: PlatformId) =>
  scheduledPosts(posts).filter((post) => targetsLeft(post).includes(platform))

/** The day in Turkey; none for a time that cannot be read. */
export function dayOf({ scheduledAt }: Pick<Post, 'scheduledAt'>): string | undefined {
  const time = readTime(scheduledAt)
  return time ? turkeyDay(time) : undefined
}

/** Whole weeks from Monday on: one, or as many as the anchor's month touches. */
export function calendarGridDays(anchor: string, view: CalendarView): string[] {
  const first = mondayOf(view === 'week' ? anchor : firstOfMonth(anchor))
  const weeks = view === 'week' ? 1 : Math.ceil(daysBetween(first, firstOfMonth(anchor, 1)) / 7)
  return Array.from({ length: weeks * 7 }, (_, index) => addDays(first, index))
}

export function stepAnchor(anchor: string, view: CalendarView, steps: number): string {
  return view === 'week' ? addDays(anchor, 7 * steps) : firstOfMonth(anchor, steps)
}

export function rangeLabel(anchor: string, view: CalendarView, locale: Locale): string {
  if (view === 'month') return formatDay(anchor, locale, 'month')
  const monday = mondayOf(anchor)
  return [monday, addDays(monday, 6)].map((day) => formatDay(day, locale, 'long')).join(' – ')
}

/** The same time of day on another day, as Turkey wall text. */
export function rescheduleToDay(scheduledAt: Post['scheduledAt'], day: string): string | undefined {
  return readTime(scheduledAt) ? `${day}T${formatTime(scheduledAt)}` : undefined
}
