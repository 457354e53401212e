/*
 * Shows one day of the batch plan with its theme, hour, product and caption, and a button that
 * hands the day to the editor. It holds no state and changes no draft itself.
 */
import { Clock } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { CaptionText } from '#posts/script/CaptionText.tsx'
import type { BatchPlanDay } from './batch-plan.ts'

/**
 * `onTake` gets no argument: the dialog has already bound it to this day.
 */
export function BatchDay({ day, onTake }: { day: BatchPlanDay; onTake: () => void }) {
  return (
    <section className="grid grid-cols-1 justify-items-start gap-2 border-t pt-3">
      <h3 className="flex flex-wrap items-center gap-x-3 gap-y-1 font-bold">
        {day.dayName} <Badge>{day.theme}</Badge>
        <span className="flex items-center gap-1 tabular-nums">
          <Clock className="size-4" /> {day.bestHour}
        </span>
      </h3>
      <p translate="no" className="font-semibold wrap-anywhere">
        {ownDirection(day.productTitle)}
      </p>
      <CaptionText {...day} />
      <Button variant="outline" size="sm" onClick={onTake}>
        Bu Günü Editöre Al
      </Button>
    </section>
  )
}
