/*
 * Lists the special days from today up to a chosen range, below the radar card. The range feeds
 * `useSpecialDays`, and the button at the end widens it one step at a time. There is no way back
 * to a narrower range here.
 */
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useToday } from '#locale/clock.ts'
import { useTexts } from '#locale/use-locale.ts'
import { RuledSection } from '#planning/RuledSection.tsx'
import { RadarSignalsCard } from '#planning/signals/RadarSignalsCard.tsx'
import { SpecialDayRow } from './SpecialDayRow.tsx'
import { useSpecialDays } from './use-special-days.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Özel günler',
    range: (days: number) => `Önümüzdeki ${days} gün`,
    none: 'Bu aralıkta özel gün yok.',
    more: 'Daha fazla göster',
  },
  en: {
    title: 'Special days',
    range: (days) => `Next ${days} days`,
    none: 'No special day in this range.',
    more: 'Show more',
  },
})

/**
 * Must stay in ascending order, since `find` below takes the first larger value. A step beyond 365
 * could pass the two calendar years that `upcomingSpecialDays` looks at.
 */
const RANGES = [45, 120, 365] as const

export function SpecialDaysCard({ className }: { className?: string }) {
  const texts = useTexts(TEXTS)
  const today = useToday()
  const [range, setRange] = useLeftState<number>('days ahead', RANGES[0])
  const days = useSpecialDays(today, range)
  // From 45 this gives 120, from 120 it gives 365, and from 365 undefined, which hides the button.
  const wider = RANGES.find((next) => next > range)

  return (
    <RuledSection title={texts.title} note={texts.range(range)} className={className}>
      <RadarSignalsCard />
      {days.length === 0 ? (
        <p className="py-3 text-soft">{texts.none}</p>
      ) : (
        <ul>
          {days.map((day) => (
            <SpecialDayRow key={`${day.date}/${day.key}`} day={day} today={today} />
          ))}
        </ul>
      )}
      {wider && (
        <Button variant="ghost" onClick={() => setRange(wider)}>
          {texts.more}
        </Button>
      )}
    </RuledSection>
  )
}
