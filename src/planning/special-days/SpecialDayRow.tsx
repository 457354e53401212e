/*
 * Shows one special day as a list item: its name in the current language, its weekday and date,
 * and how far off it is from `today`. Both buttons prepare a post for the same day, and the second
 * also opens the photo search.
 */
import { defineTexts } from '#core/config/locale.ts'
import { daysBetween, formatDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { DayPostButton } from './DayPostButton.tsx'
import type { SpecialDay } from './special-day.ts'

const TEXTS = defineTexts({
  tr: {
    // The array covers 0 and 1 only. For 2 the lookup gives undefined, so `??` falls through to "2
    // gün sonra".
    distance: (days: number) => ['bugün', 'yarın'][days] ?? `${days} gün sonra`,
    prepare: 'Gönderi hazırla',
    findPhoto: 'Görsel bul',
  },
  en: {
    distance: (days) => ['today', 'tomorrow'][days] ?? `in ${days} days`,
    prepare: 'Prepare post',
    findPhoto: 'Find photo',
  },
})

export function SpecialDayRow({ day, today }: { day: SpecialDay; today: string }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const { date } = day

  return (
    <li className="border-b py-3">
      <p className="font-semibold">{day[locale]}</p>
      <p className="text-smallest text-soft">
        {formatDay(date, locale, 'shortWeekday')} · {texts.distance(daysBetween(today, date))}
      </p>
      <div className="tools mt-2 gap-x-4">
        <DayPostButton day={day} variant="outline">
          {texts.prepare}
        </DayPostButton>
        <DayPostButton day={day} variant="ghost" findsPhoto>
          {texts.findPhoto}
        </DayPostButton>
      </div>
    </li>
  )
}
