/*
 * Draws the days of a week or a month with the posts planned on them, and lets a post be dragged
 * to another day. Posts are grouped by day, and each cell looks up its own group. A press on a
 * post goes to `grab`; the drag hook then gives back the held post and the day it is over, which
 * the cells and the copy in the hand are drawn from. Days are `YYYY-MM-DD` strings, so comparing
 * them as text also orders them in time.
 */
import { ChevronDown } from 'lucide-react'
import { useMemo, useState } from 'react'
import { groupBy } from '#core/config/group-by.ts'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { RowText } from '#core/ui/page/RowText.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { formatDay, SHORT_WEEKDAYS, weekdayOf } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { InTheHand } from '#planning/drag/InTheHand.tsx'
import { useDrag } from '#planning/drag/use-drag.ts'
import { calendarGridDays, type CalendarView, dayOf, type ScheduledPost } from './calendar.ts'
import { CalendarPost, PostFace } from './CalendarPost.tsx'
import { useCalendarMarkers } from './use-calendar-markers.ts'
import { useMovePost } from './use-move-post.ts'

const TEXTS = defineTexts({
  tr: { special: 'Özel gün', planned: 'Plan', past: (days: number) => `Geçen ${days} gün` },
  en: {
    special: 'Special day',
    planned: 'Plan item',
    past: (days) => (days === 1 ? '1 day that is over' : `${days} days that are over`),
  },
})

/**
 * A month cell with five posts shows three and then "+2"; a week shows them all.
 */
const POSTS_IN_MONTH_CELL = 3

interface CalendarGridProps {
  posts: ScheduledPost[]
  view: CalendarView
  anchor: string
  today: string
}

/**
 * With no posts the days are still drawn in full, which the calendar page uses while it waits.
 */
export function CalendarGrid({ posts, view, anchor, today }: CalendarGridProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const markers = useCalendarMarkers(anchor)
  // The data attributes built from `held` and `over` are left off when they do not apply. React
  // would write a plain `false` out as text, and a style that asks only whether the attribute is
  // there would match it.
  const { held, over, grab, area } = useDrag(useMovePost(posts))
  // Renders that leave the posts alone, such as a drag that reaches another day, reuse this map.
  const byDay = useMemo(() => groupBy(posts, dayOf), [posts])
  const days = useMemo(
    () => calendarGridDays(anchor, view).map((day) => ({ day, name: formatDay(day, locale, 'weekday') })),
    [anchor, view, locale],
  )
  const isWeek = view === 'week'
  const past = days.filter(({ day }) => day < today)
  // Folds only where that saves room and leaves something to see. Of a week's seven days, two past
  // ones fold into one row; a single one would gain nothing, and with all seven over the list
  // would be empty. The fold acts below the `lg` width only.
  const canFold = isWeek && past.length > 1 && past.length < days.length
  const [showsPast, setShowsPast] = useState(false)

  return (
    <div ref={area} className={isWeek ? 'calendar-week' : 'calendar-month'} data-dragging={held && ''}>
      <div aria-hidden className="calendar-weekdays">
        {SHORT_WEEKDAYS[locale].map((weekday) => (
          <span key={weekday}>{weekday}</span>
        ))}
      </div>
      {canFold && (
        <button
          type="button"
          className="ui-row border-b lg:hidden"
          aria-expanded={showsPast}
          onClick={() => setShowsPast(!showsPast)}
        >
          <RowText label={texts.past(past.length)} />
          <ChevronDown className={cx('text-soft', showsPast && 'rotate-180')} />
        </button>
      )}
      <ol>
        {days.map(({ day, name }) => {
          const all = byDay.get(day) ?? []
          const shown = isWeek ? all : all.slice(0, POSTS_IN_MONTH_CELL)
          // Compares the `YYYY-MM` part: with the anchor 2025-03-14, the day 2025-04-01 is outside
          // and gets muted. A week may cross into another month, so there the past days are muted
          // instead.
          const isOutside = !isWeek && !day.startsWith(anchor.slice(0, 7))
          return (
            <li
              key={day}
              className={cx('calendar-day', canFold && !showsPast && day < today && 'max-lg:hidden')}
              aria-current={day === today ? 'date' : undefined}
              data-drop={day}
              data-over={(day === over && day >= today) || undefined}
              data-muted={(isWeek ? day < today : isOutside) || undefined}
            >
              <time dateTime={day}>
                <span className="sr-only">{name}</span>
                <span aria-hidden className="calendar-weekday">
                  {SHORT_WEEKDAYS[locale][weekdayOf(day)]}
                </span>
                <span aria-hidden className="calendar-number">
                  {Number(day.slice(8))}
                </span>
              </time>
              <div className="calendar-entries">
                {shown.map((post) => (
                  <CalendarPost
                    key={post.id}
                    post={post}
                    view={view}
                    isHeld={post.id === held?.id}
                    onGrab={grab}
                  />
                ))}
                {all.length > shown.length && <b className="calendar-more">+{all.length - shown.length}</b>}
                {isWeek
                  ? all.length === 0 &&
                    markers.special.has(day) && <Badge variant="outline">{texts.special}</Badge>
                  : markers.planned.has(day) && <Badge variant="outline">{texts.planned}</Badge>}
              </div>
            </li>
          )
        })}
      </ol>
      {held && (
        <InTheHand className="flex w-56 items-center gap-3 p-2">
          <PostFace post={held} />
        </InTheHand>
      )}
    </div>
  )
}
