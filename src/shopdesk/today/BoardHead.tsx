import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { PageTitle } from '#core/ui/page/PageTitle.tsx'
import { useToday } from '#locale/clock.ts'
import { formatDay } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'

/** More letters than a phone's line holds beside the tool, which then stands beside the facts. */
const LONG_TITLE = 9

interface BoardHeadProps {
  title: string
  /** They follow today's date. */
  facts: string[]
  tool: ReactNode
  /** The words of the button that leads to the composer. */
  create: string
  /** Something waits for the shopkeeper: the children show it on the field, which takes in the title. */
  isWaiting: boolean
  children?: ReactNode
}

export function BoardHead({ title, facts, tool, create, isWaiting, children }: BoardHeadProps) {
  const { locale } = useLocale()
  const date = formatDay(useToday(), locale, 'weekday')
  const isLong = title.length > LONG_TITLE
  return (
    <div className={cx('pt-2 md:pt-4', isWaiting && 'field')}>
      <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-1">
        <div className={cx(isLong && 'max-md:w-full')}>
          <PageTitle>{title}</PageTitle>
        </div>
        <p
          className={cx(
            'text-small text-soft md:text-body',
            isLong ? 'flex-[1_1_10rem] md:order-last md:basis-full' : 'order-last w-full',
          )}
        >
          {[date, ...facts].join('\u00a0· ')}
        </p>
        <div className="tools gap-x-5">
          {tool}
          {/* On a phone the tab bar has this button. */}
          <Button asChild variant={isWaiting ? 'outline' : 'default'} className="max-md:hidden">
            <Link to="/create">{create}</Link>
          </Button>
        </div>
      </div>
      {children}
    </div>
  )
}
