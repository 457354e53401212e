/*
 * Provides the row and the title that both next-steps cards use, so the two lists look alike.
 */
import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'

export const NEXT_STEPS_TITLE = defineTexts({ tr: 'Sıradaki adımlar', en: 'Next steps' })
const DONE = defineTexts({ tr: 'tamam', en: 'done' })

interface StepRowProps {
  to: string
  title: string
  done: boolean
  icon?: ReactNode
  onClick?: () => void
}

/**
 * The click handler sits on the link itself, so it runs as part of following the link. Done rows
 * stay links.
 */
export function StepRow({ to, title, done, icon, onClick }: StepRowProps) {
  const doneWord = useTexts(DONE)
  // The hidden word tells screen readers what the strike-through shows, as many do not announce
  // it.
  const struck = (
    <s className="text-soft">
      {title}
      <span className="sr-only"> ({doneWord})</span>
    </s>
  )
  return (
    <li>
      <SettingsRow icon={icon} label={done ? struck : title} link={<Link to={to} onClick={onClick} />} />
    </li>
  )
}
