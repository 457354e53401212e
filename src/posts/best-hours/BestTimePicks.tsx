/*
 * Offers a few good posting times as buttons that fill a time field. The times come from the
 * shared `bestTimesQuery`; a press finds the next instant that fits, and `toLocal` turns it into
 * the value handed to `onPick`. Without data, or with an empty list, nothing is shown.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type BestTime, bestTimeLabel, nextSlotAt } from './best-hours.ts'
import { bestTimesQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: { personal: 'En iyi saatlerin:', bySector: 'Sektörüne göre iyi saatler:' },
  en: { personal: 'Your best times:', bySector: 'Good times for your sector:' },
})
/**
 * The list is sorted best first, so cutting it here keeps the best ones.
 */
const PICKS = 3

interface BestTimePicksProps {
  onPick: (value: string) => void
  /** Turns an instant into the value of the field that is filled. */
  toLocal: (time: Date) => string
}

export function BestTimePicks({ onPick, toLocal }: BestTimePicksProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const { times = [], personal } = useQuery(bestTimesQuery()).data ?? {}
  if (times.length === 0) return null

  // The clock is read at the press and not while rendering, so a page left open still gives a
  // coming slot. Nine o'clock pressed at 08:40 in Turkey gives the next day, as a slot must be
  // more than half an hour away. A time without a weekday fits any day.
  const pick = ({ weekday, hour }: BestTime) => onPick(toLocal(nextSlotAt(weekday ?? null, hour, Date.now())))

  return (
    <div data-testid="best-time-picks" className="flex flex-wrap items-center gap-2">
      <span className="w-full text-small text-soft">{personal ? texts.personal : texts.bySector}</span>
      {times.slice(0, PICKS).map((time) => (
        <Button key={bestTimeLabel(time, locale)} variant="outline" size="sm" onClick={() => pick(time)}>
          {bestTimeLabel(time, locale)}
        </Button>
      ))}
    </div>
  )
}
