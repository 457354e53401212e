import { useQuery } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { type ComponentProps, useDeferredValue } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useDesk } from '#core/desk/use-desk.ts'
import { cx } from '#core/ui/cx.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useToday } from '#locale/clock.ts'
import { mondayOf } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PlanMyWeekCard } from '#planning/week-plan/PlanMyWeekCard.tsx'
import { watchedPostsQuery } from '#posts/list/queries.ts'
import { type CalendarView, scheduledPosts } from './calendar.ts'
import { CalendarGrid } from './CalendarGrid.tsx'
import { CalendarHead } from './CalendarHead.tsx'
import { ScheduledPosts } from './ScheduledPosts.tsx'
import './calendar.css'

declare module '@tanstack/react-router' {
  interface HistoryState {
    /** The day of a plan that was just made, which the calendar then shows. */
    plannedDay?: string
  }
}

const PlanningPanels = lazyPart(async () => (await import('./PlanningPanels.tsx')).PlanningPanels)

const FAILED = defineTexts({ tr: 'Takvim yüklenemedi.', en: 'Calendar could not load.' })

export function CalendarPage() {
  const failed = useTexts(FAILED)
  const today = useToday()
  const plansWeeks = useDesk() === 'pelora'
  const isPlanAsked = useLocation({
    select: ({ searchStr }) => /[?&]planla=(?:1|%221%22)(?:&|$)/.test(searchStr),
  })
  const [view, setView] = useLeftState<CalendarView>('view', 'week')
  const plannedDay = useLocation({ select: ({ state }) => state.plannedDay })
  // Until it is turned, the calendar follows the day, also on a screen that was left open.
  const [turnedTo, setTurnedTo] = useLeftState(
    'day',
    plannedDay && mondayOf(plannedDay) > mondayOf(today) ? plannedDay : undefined,
  )
  const anchor = turnedTo ?? today
  const shown = { view, anchor, today }
  const posts = useQuery({ ...watchedPostsQuery(), select: scheduledPosts })
  /** What stands under the grid comes with it, or the grid's posts would push it down. */
  const under = posts.isPending ? 'invisible' : ''
  // The grid is drawn first.
  const listed = useDeferredValue(posts.data)

  return (
    <div className="page grid grid-cols-1 gap-y-8 pt-3 pb-12">
      <div>
        <CalendarHead
          {...shown}
          onView={setView}
          onAnchor={(day) => setTurnedTo(day === today ? undefined : day)}
        />
        {/* Whoever came for the week's drafts finds them first. */}
        {plansWeeks && isPlanAsked && <PlanMyWeekCard autoOpen className="mt-6 mb-8" />}
        <Loaded query={posts} failed={failed} waiting={<WaitingGrid {...shown} />}>
          {(scheduled) => <CalendarGrid posts={scheduled} {...shown} />}
        </Loaded>
      </div>
      {plansWeeks && !isPlanAsked && <PlanMyWeekCard className={under} />}
      <div
        className={cx(
          'grid grid-cols-1 items-start gap-x-12 gap-y-8 lg:grid-cols-[minmax(0,3fr)_minmax(0,2fr)] lg:grid-rows-[auto_1fr]',
          under,
        )}
      >
        {/* Their failure is told once, in the grid's place. */}
        {(posts.data || !posts.error) && <ScheduledPosts posts={listed} />}
        <PlanningPanels fallback={<RowsSkeleton />} />
      </div>
    </div>
  )
}

/** The days stand where they will be; what is planned on them comes later. */
function WaitingGrid(shown: Omit<ComponentProps<typeof CalendarGrid>, 'posts'>) {
  return (
    <div aria-busy inert className="opacity-50">
      <CalendarGrid posts={[]} {...shown} />
    </div>
  )
}
