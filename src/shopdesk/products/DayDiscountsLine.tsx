/*
 * Shows the discounts a card carries for particular days, one line for each percentage, with a
 * single button that ends them all. The button changes no day by itself: it sends the card's own
 * `discountPercent` again, as it stands, through the same mutation that saves an edited card.
 */
import { groupBy } from '#core/config/group-by.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { daysText } from './day-discounts.ts'
import { factsOf, type ProductCard } from './product-card.ts'
import { changeCardMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    only: (percent: string, days: string) => `Yalnız ${days}: %${percent}`,
    end: 'Kaldır',
    failed: 'İndirim kaldırılamadı.',
  },
  en: {
    only: (percent, days) => `Only on ${days}: ${percent}%`,
    end: 'Remove',
    failed: 'The discount could not be removed.',
  },
})

/** The discounts that were told for some days. Whatever the shop says of the card's own discount ends them. */
export function DayDiscountsLine({ card }: { card: ProductCard }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // Stands before the early return, as hooks must run in the same order in each render.
  const ending = useChange(changeCardMutation(), { fallback: texts.failed })
  const discountOn = card.discountOn ?? {}
  // Turns the map from day to percentage round. With 20 on two days and 30 on a third, this gives
  // two groups, so two lines are drawn: 20 with its two days and 30 with its one.
  const days = groupBy(Object.keys(discountOn), (day) => discountOn[day])
  if (days.size === 0) return null

  return (
    <div className="flex items-center justify-between gap-3 pb-3 text-small text-soft">
      <div>
        {[...days].map(([percent, on]) => (
          <p key={percent}>{texts.only(String(percent), daysText(on, locale))}</p>
        ))}
      </div>
      <WorkingButton
        variant="secondary"
        size="sm"
        working={ending.isPending}
        onClick={() => ending.send({ card, facts: { discountPercent: factsOf(card).discountPercent } })}
      >
        {texts.end}
      </WorkingButton>
    </div>
  )
}
