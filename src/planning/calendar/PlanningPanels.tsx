/*
 * Gathers the planning cards that stand below the calendar. They come in a fragment, so the
 * special days and the stack of other cards become items of the grid around them, which the column
 * and row classes count on.
 */
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { GridPreview } from '#planning/grid/GridPreview.tsx'
import { CalendarPlanItemsCard } from '#planning/plan-items/CalendarPlanItemsCard.tsx'
import { CampaignPlansCard } from '#planning/plan-items/CampaignPlansCard.tsx'
import { SpecialDaysCard } from '#planning/special-days/SpecialDaysCard.tsx'
import { ContentStrategyCard } from '#planning/strategy/ContentStrategyCard.tsx'
import { BestTimesCard } from '#posts/best-hours/BestTimesCard.tsx'

/** At the desk the special days are a column of their own, and the two short panels stand open. */
export function PlanningPanels() {
  // 64rem is Tailwind's default `lg` width, so the cards get `startsOpen` at the same width at
  // which the `lg:` classes apply.
  const isWide = useMediaQuery('(min-width: 64rem)')
  return (
    <>
      <SpecialDaysCard className="lg:col-start-2 lg:row-span-2 lg:row-start-1" />
      <div className="border-t *:border-b">
        <CalendarPlanItemsCard startsOpen={isWide} />
        <BestTimesCard startsOpen={isWide} />
        <GridPreview />
        <ContentStrategyCard />
        <CampaignPlansCard />
      </div>
    </>
  )
}
