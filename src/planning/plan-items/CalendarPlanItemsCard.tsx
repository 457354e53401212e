/*
 * Lists the planned post ideas on the calendar's page, each with a link that opens the composer
 * filled in and a button that removes it. The card reads the items and today's date once and hands
 * them to its rows. A row sends its own removal; the list changes when the query has new data.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { ListChecks, X } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useToday } from '#locale/clock.ts'
import { formatDay, nearOrYear } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type CalendarPlanItem, PLAN_ITEMS_ID } from './plan-item.ts'
import { calendarItemsQuery, removeCalendarItemMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: { title: 'Planın', prepare: 'Hazırla', remove: 'Kaldır' },
  en: { title: 'Your plan', prepare: 'Prepare', remove: 'Remove' },
})

/**
 * Days are compared as ISO strings, which sort by date. An idea whose day has passed still shows
 * that day, but its link carries today: one for 2027-03-01, prepared on 2027-03-04, opens the
 * composer with 2027-03-04. An empty brief is passed as undefined, so the link has none.
 */
function Row({ item: { id, title, day, brief }, today }: { item: CalendarPlanItem; today: string }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const remove = useChange(removeCalendarItemMutation(), { quiet: true })

  return (
    <li className="flex flex-wrap items-center gap-x-2 py-1.5">
      <p className="min-w-0 flex-[1_1_7rem]">
        <span className="block font-semibold">{title}</span>
        <span className="block text-smallest text-soft">
          {formatDay(day, locale, nearOrYear(day, 'shortWeekday'))}
        </span>
      </p>
      <Button asChild variant="outline" size="sm">
        <Link
          {...composerLink({ date: day < today ? today : day, brief: brief || undefined, occasion: title })}
        >
          {texts.prepare}
          <span className="sr-only"> {title}</span>
        </Link>
      </Button>
      <Button variant="ghost" size="icon" className="-mr-3" onClick={() => remove.send(id)}>
        <X />
        <span className="sr-only">
          {texts.remove}: {title}
        </span>
      </Button>
    </li>
  )
}

export function CalendarPlanItemsCard({ startsOpen }: { startsOpen?: boolean }) {
  const texts = useTexts(TEXTS)
  const today = useToday()
  const items = useQuery(calendarItemsQuery()).data
  // Covers loading, a failed first read and an empty list alike: no card at all. The element with
  // `PLAN_ITEMS_ID` is then missing too, which `showPlanItems` in CampaignSteps.tsx allows for.
  if (!items?.length) return null

  return (
    <Disclosure
      id={PLAN_ITEMS_ID}
      icon={<ListChecks />}
      title={texts.title}
      note={items.length}
      startsOpen={startsOpen}
    >
      <ul className="divide-y">
        {items.map((item) => (
          <Row key={item.id} item={item} today={today} />
        ))}
      </ul>
    </Disclosure>
  )
}
