/*
 * Lists the ready campaign plans and unfolds the steps of one at a time. It owns the chosen start
 * date and passes it down, with a suggested one in its place until the user picks. After a plan
 * has been added, its row folds up again.
 */
import { ChevronDown, Megaphone } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { cx } from '#core/ui/cx.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { useToday } from '#locale/clock.ts'
import { addDays } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { useSpecialDays } from '#planning/special-days/use-special-days.ts'
import { CAMPAIGN_PLAN_TEMPLATES, usualStart } from './campaign-plans.ts'
import { CampaignSteps } from './CampaignSteps.tsx'

const TITLE = defineTexts({ tr: 'Hazır kampanya planları', en: 'Ready campaign plans' })

export function CampaignPlansCard() {
  const title = useTexts(TITLE)
  const { locale } = useLocale()
  const today = useToday()
  // Starts at tomorrow, so a special day that is today no longer counts as the next one. The tests
  // of `usualStart` use the same window.
  const specialDays = useSpecialDays(addDays(today, 1), 365)
  // One key for the whole list: opening a plan closes the one before it.
  const [openKey, setOpenKey] = useState<string>()
  // One date serves every plan. While it is undefined each plan suggests its own start. The
  // fallback below uses `??`, so an emptied field stays empty and does not jump back to the
  // suggestion.
  const [chosenStart, setStart] = useTyped<string | undefined>('campaign-start', undefined)

  return (
    <Disclosure icon={<Megaphone />} title={title}>
      <ul className="divide-y">
        {CAMPAIGN_PLAN_TEMPLATES.map((plan) => {
          const isOpen = plan.key === openKey
          return (
            <li key={plan.key}>
              <button
                type="button"
                className="ui-row"
                aria-expanded={isOpen}
                onClick={() => setOpenKey(isOpen ? undefined : plan.key)}
              >
                <RowText label={plan[locale]} hint={locale === 'en' ? plan.descEn : plan.descTr} />
                <ChevronDown className={cx('text-soft', isOpen && 'rotate-180')} />
              </button>
              {isOpen && (
                <CampaignSteps
                  {...{ plan, today }}
                  start={chosenStart ?? usualStart(plan, today, specialDays)}
                  onStart={setStart}
                  onAdded={() => setOpenKey(undefined)}
                />
              )}
            </li>
          )
        })}
      </ul>
    </Disclosure>
  )
}
