/*
 * Draws the calendar's title, the range it shows, the buttons that move it and the switch between
 * week and month. It keeps no state: a press reports the wanted day or view to the parent, and the
 * new props bring the change back. How far a step goes is left to `stepAnchor`, which gets the
 * view and -1 or 1.
 */
import { Link } from '@tanstack/react-router'
import { ChevronLeft, ChevronRight } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type CalendarView, rangeLabel, stepAnchor } from './calendar.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Takvim',
    hint: 'sürükleyerek gün değiştir',
    previous: 'Önceki',
    today: 'Bugün',
    next: 'Sonraki',
    view: 'Görünüm',
    week: 'Hafta',
    month: 'Ay',
    schedule: 'Gönderi planla',
  },
  en: {
    title: 'Calendar',
    hint: 'drag a post to change its day',
    previous: 'Previous',
    today: 'Today',
    next: 'Next',
    view: 'View',
    week: 'Week',
    month: 'Month',
    schedule: 'Schedule post',
  },
})

interface CalendarHeadProps {
  view: CalendarView
  /**
   * A day within the shown range, not its start; the label and both steps are worked out from it
   * and the view.
   */
  anchor: string
  today: string
  /**
   * The anchor is not touched, so going from month to week leads to the week around the same day.
   */
  onView: (view: CalendarView) => void
  /**
   * Gets the stepped day, or `today` itself from the middle button. The calendar page takes that
   * day as the wish to follow the date again, so it must be passed on unchanged.
   */
  onAnchor: (day: string) => void
}

/**
 * A press on an arrow leaves the focus where it is, so the range is a polite live region: screen
 * readers then read out the new one.
 */
export function CalendarHead({ view, anchor, today, onView, onAnchor }: CalendarHeadProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()

  return (
    <div className="calendar-head">
      <h1 className="text-title">{texts.title}</h1>
      <Button asChild className="max-sm:min-h-9 max-sm:px-2.5 max-sm:text-small">
        <Link to="/create">{texts.schedule}</Link>
      </Button>
      <p className="text-smallest text-soft sm:text-small">
        <span aria-live="polite">{rangeLabel(anchor, view, locale)}</span> · {texts.hint}
      </p>
      <div className="flex flex-wrap justify-between gap-2 sm:gap-x-4">
        <div className="flex gap-1.5 sm:gap-2">
          <Button
            variant="outline"
            size="icon"
            aria-label={texts.previous}
            onClick={() => onAnchor(stepAnchor(anchor, view, -1))}
          >
            <ChevronLeft />
          </Button>
          <Button variant="outline" className="max-sm:px-2.5" onClick={() => onAnchor(today)}>
            {texts.today}
          </Button>
          <Button
            variant="outline"
            size="icon"
            aria-label={texts.next}
            onClick={() => onAnchor(stepAnchor(anchor, view, 1))}
          >
            <ChevronRight />
          </Button>
        </div>
        <SegmentedTabs
          label={texts.view}
          options={[
            { value: 'week', label: texts.week },
            { value: 'month', label: texts.month },
          ]}
          value={view}
          onChange={onView}
          itemClassName="max-sm:px-2.5"
        />
      </div>
    </div>
  )
}
