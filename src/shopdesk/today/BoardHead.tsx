import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { PageTitle } from '#core/ui/page/PageTitle.tsx'
import { useToday } from '#locale/clock.ts'
import { formatDay } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'

interface BoardHeadProps {
  title: string
  /** `no` where the title is the shop's name. */
  translate?: 'no'
  /** They follow today's date. */
  facts: string[]
  tool: ReactNode
  /** The words of the button that leads to the composer. */
  create: string
  /** Something waits for the shopkeeper: the children show it on the field, which takes in the title. */
  isWaiting: boolean
  children?: ReactNode
}

export function BoardHead({ title, translate, facts, tool, create, isWaiting, children }: BoardHeadProps) {
  const { locale } = useLocale()
  const date = formatDay(useToday(), locale, 'weekday')
  return (
    <div className={cx('pt-2 md:pt-4', isWaiting && 'field')}>
      {/* On a phone the tool floats: beside the title where that leaves room, else beside the facts. */}
      <div className="flow-root md:flex md:flex-wrap md:items-center md:justify-between md:gap-x-4 md:gap-y-1">
        <div translate={translate} className="mr-4 inline-block max-w-full align-top md:mr-0">
          <PageTitle>{title}</PageTitle>
        </div>
        <div className="tools gap-x-5 max-md:float-right">
          {tool}
          {/* On a phone the tab bar has this button. */}
          <Button asChild variant={isWaiting ? 'outline' : 'default'} className="max-md:hidden">
            <Link to="/create">{create}</Link>
          </Button>
        </div>
        <p className="text-small text-soft max-md:mt-1 md:w-full md:text-body">
          {[date, ...facts].join('\u00a0· ')}
        </p>
      </div>
      {children}
    </div>
  )
}
