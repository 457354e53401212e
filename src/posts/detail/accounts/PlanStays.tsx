/*
 * Warns that the ticked accounts differ from those a schedule was stored with, and offers to open
 * the schedule dialog, where that can be changed.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { sameTargets, targetLabel } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    stays: (names: string) => `Plan hâlâ şu hesaplar için: ${names}.`,
    change: 'Planı değiştir',
  },
  en: { stays: (names) => `The schedule is still for: ${names}.`, change: 'Change the schedule' },
})

/** Ticks alone do not move a plan, which goes out by itself to the accounts that it has stored. */
export function PlanStays() {
  const { post, stage, targets, schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  // If the plan holds Instagram and Facebook is ticked as well, the two lists differ and the line
  // appears. It names Instagram alone, because it reads `post.targets` and not the ticks.
  if (stage !== 'planned' || sameTargets(targets, post.targets)) return null
  return (
    <div className="flex flex-wrap items-center gap-x-3">
      <p role="status" className="text-small">
        {texts.stays(post.targets.map(targetLabel).join(', '))}
      </p>
      <Button variant="ghost" size="sm" disabled={busy} onClick={() => schedule.setOpen(true)}>
        {texts.change}
      </Button>
    </div>
  )
}
