import { useNavigate } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { composerLink } from '#core/config/composer-link.ts'
import { useChange } from '#core/data/use-change.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { specialDayTextMutation } from './queries.ts'
import type { SpecialDay } from './special-day.ts'

interface DayPostButtonProps {
  day: SpecialDay
  variant: 'outline' | 'ghost'
  /** Also opens the search for photos of the day. */
  findsPhoto?: boolean
  children: ReactNode
}

/** Of several days the one that was pressed last opens, whichever text comes first. */
let lastPress: symbol

/** Opens the composer with the day's text, at the day. */
export function DayPostButton({ day, variant, findsPhoto, children }: DayPostButtonProps) {
  const { locale } = useLocale()
  const navigate = useNavigate()
  const { send, isPending } = useChange(specialDayTextMutation())
  const { key, date } = day

  function prepare() {
    const press = Symbol(key)
    lastPress = press
    void send({ key, date, en: locale === 'en' }, (text) => {
      if (lastPress !== press) return
      const stock = findsPhoto ? key : undefined
      void navigate(composerLink({ date, brief: text || undefined, occasion: day[locale], stock }))
    })
  }

  return (
    <WorkingButton variant={variant} size="sm" working={isPending} onClick={prepare}>
      {children}
      <span className="sr-only"> {day[locale]}</span>
    </WorkingButton>
  )
}
