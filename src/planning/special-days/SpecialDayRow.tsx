import { useNavigate } from '@tanstack/react-router'
import { useState } from 'react'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { daysBetween, formatDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { specialDayTextMutation } from './queries.ts'
import type { SpecialDay } from './special-day.ts'

const TEXTS = defineTexts({
  tr: {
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
  const navigate = useNavigate()
  const { send, isPending } = useChange(specialDayTextMutation())
  const [findsPhoto, setFindsPhoto] = useState(false)
  const { key, date } = day

  function openComposer(stock?: string) {
    setFindsPhoto(stock !== undefined)
    void send({ key, date, en: locale === 'en' }, (text) => {
      void navigate(composerLink({ date, brief: text || undefined, occasion: day[locale], stock }))
    })
  }

  return (
    <li className="border-b py-3">
      <p className="font-semibold">{day[locale]}</p>
      <p className="text-smallest text-soft">
        {formatDay(date, locale, 'shortWeekday')} · {texts.distance(daysBetween(today, date))}
      </p>
      <div className="tools mt-2 gap-x-4">
        <WorkingButton
          variant="outline"
          size="sm"
          working={isPending && !findsPhoto}
          onClick={() => openComposer()}
        >
          {texts.prepare}
          <span className="sr-only"> {day[locale]}</span>
        </WorkingButton>
        <WorkingButton
          variant="ghost"
          size="sm"
          working={isPending && findsPhoto}
          onClick={() => openComposer(key)}
        >
          {texts.findPhoto}
          <span className="sr-only"> {day[locale]}</span>
        </WorkingButton>
      </div>
    </li>
  )
}
