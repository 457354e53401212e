/*
 * Offers up to three of the best times as buttons that fill a date field. A press turns the
 * weekday and hour into an instant, `toLocal` turns that into the field's value, and `onPick`
 * receives it.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { nextSlotAt } from '#posts/best-hours/best-hours.ts'
import { type BestTime, bestTimeLabel, bestTimesIn } from './best-times.ts'
import { bestTimesQuery } from './queries.ts'

const LEAD = defineTexts({ tr: 'En iyi saatlerin:', en: 'Your best times:' })
const PICKS = 3

interface BestTimePicksProps {
  onPick: (value: string) => void
  /** Turns an instant into the value of the field that is filled. */
  toLocal: (time: Date) => string
}

export function BestTimePicks({ onPick, toLocal }: BestTimePicksProps) {
  const lead = useTexts(LEAD)
  const { locale } = useLocale()
  const result = useQuery(bestTimesQuery()).data
  const times = result ? bestTimesIn(result).slice(0, PICKS) : []
  // Covers a query that is loading or has failed as well as a result without times: the form then
  // shows no trace of the picks.
  if (times.length === 0) return null

  // The clock is read at the press, so a form left open still counts from now. `??` keeps weekday
  // 0, which is Monday; `||` would turn it into null.
  const pick = ({ weekday, hour }: BestTime) => onPick(toLocal(nextSlotAt(weekday ?? null, hour, Date.now())))

  return (
    <div data-testid="best-time-picks" className="flex flex-wrap items-center gap-2">
      <span className="w-full text-small text-soft">{lead}</span>
      {times.map((time) => (
        <Button key={bestTimeLabel(time, locale)} variant="outline" size="sm" onClick={() => pick(time)}>
          {bestTimeLabel(time, locale)}
        </Button>
      ))}
    </div>
  )
}
