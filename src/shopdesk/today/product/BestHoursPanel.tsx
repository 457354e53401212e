/*
 * Shows the best hour to post and the next special day, each only if there is one. The hour comes
 * from a query and the day is worked out from today's date, so the day can appear while the hour
 * is still loading. If both are missing, the panel is left out.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useToday } from '#locale/clock.ts'
import { formatDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { DayPostButton } from '#planning/special-days/DayPostButton.tsx'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { bestTimeLabel } from '#posts/best-hours/best-hours.ts'
import { bestTimesQuery } from '#posts/best-hours/queries.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'

/**
 * How far to look for a special day, counted from today.
 */
const DAYS_AHEAD = 14

const TEXTS = defineTexts({
  tr: {
    heading: 'En iyi paylaşım saati',
    personal: 'Senin paylaşımlarına göre',
    bySector: 'Sektörüne göre',
    advice: 'Bugün gönderi planlarken bu saati öneriyoruz.',
    liked: 'Gönderilerin en çok bu zamanda beğeni ve yorum aldı.',
    today: (name: string) => `Bugün ${name}`,
    coming: (name: string) => `${name} yaklaşıyor`,
    prepare: 'Gönderi hazırla',
  },
  en: {
    heading: 'Best time to post',
    personal: 'Based on your posts',
    bySector: 'Based on your sector',
    advice: "We suggest this time when you schedule today's posts.",
    liked: 'This is when your posts got the most likes and comments.',
    today: (name) => `${name} is today`,
    coming: (name) => `${name} is coming up`,
    prepare: 'Prepare post',
  },
})

export function BestHoursPanel() {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // Takes the first of the times. The two defaults cover a query without data and an answer
  // without times, and either way best is undefined rather than an error.
  const { times: [best] = [], personal } = useQuery(bestTimesQuery()).data ?? {}
  const today = useToday()
  // Worked out again when the date changes, so a page left open past midnight moves on once
  // useToday does. With no day in range the first element is undefined.
  const day = useMemo(() => upcomingSpecialDays(today, DAYS_AHEAD)[0], [today])
  if (!best && !day) return null

  // A time without a weekday is offered as advice for today, one with a weekday as the time that
  // did best. The test is against undefined, so that a weekday numbered 0 would still count as
  // one. The day's date and today are compared as they stand and must have the same form for the
  // words to say today.
  return (
    <BoardPanel title={texts.heading} note={personal ? texts.personal : texts.bySector}>
      <div className="divide-y *:py-3 *:first:pt-0">
        {best && (
          <p className="flex flex-wrap items-center gap-x-4">
            <b className="text-[1.75rem] tabular-nums">{bestTimeLabel(best, locale)}</b>{' '}
            <span className="flex-[1_1_9rem] text-small text-soft">
              {best.weekday === undefined ? texts.advice : texts.liked}
            </span>
          </p>
        )}
        {day && (
          <div>
            <p className="flex flex-wrap items-center gap-x-2.5 gap-y-1 font-semibold">
              <Badge variant="warning">{formatDay(day.date, locale, 'long')}</Badge>{' '}
              {(day.date === today ? texts.today : texts.coming)(day[locale])}
            </p>
            <DayPostButton day={day} variant="ghost">
              {texts.prepare}
            </DayPostButton>
          </div>
        )}
      </div>
    </BoardPanel>
  )
}
