/*
 * Shows one step of a plan with its button and sends the approval to the server. Whether the step
 * is done is read from `view.done` and not kept here, so the button switches only when the parent
 * adds the step after `onApproved`.
 */
import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { approveStepMutation } from './queries.ts'
import type { VelkoPlanView, VelkoStep } from './velko-plan.ts'

const TEXTS = defineTexts({
  tr: { ready: 'Taslak hazır.', already: 'Bu adım zaten onaylı.', failed: 'Onaylanamadı.' },
  en: { ready: 'Draft ready.', already: 'This step is already approved.', failed: "Couldn't approve." },
})

interface ApproveStepProps {
  view: VelkoPlanView
  step: VelkoStep
  label: string
  /**
   * Left out, the button keeps its `label` when done and only gains the check mark.
   */
  doneLabel?: string
  onApproved: (planId: string, step: VelkoStep) => void
  /** What would be done. */
  children?: ReactNode
}

export function ApproveStep({
  view,
  step,
  label,
  doneLabel = label,
  onApproved,
  children,
}: ApproveStepProps) {
  const texts = useTexts(TEXTS)
  const isDone = view.done.includes(step)
  const approval = useChange(approveStepMutation(), {
    // The parent hears only of a new approval; one that was `already` there just gets a toast. The
    // id comes from what was sent, so it names the approved plan even if another is on show by
    // now.
    onDone({ already }, { id }) {
      if (!already) onApproved(id, step)
      toast.success(already ? texts.already : texts.ready)
    },
    fallback: texts.failed,
  })

  function approve() {
    void approval.send({ id: view.id, step }, ({ ref }) => {
      // Only the ads step leaves the page, and only when `safeHref` gives an address back.
      const adsPage = step === 'ads' && safeHref(ref)
      if (adsPage) location.assign(adsPage)
    })
  }

  return (
    <div className="grid grid-cols-1 justify-items-start gap-2 border-t pt-3">
      {children}
      <WorkingButton variant="outline" working={approval.isPending} disabled={isDone} onClick={approve}>
        {isDone && <Check />}
        {isDone ? doneLabel : label}
      </WorkingButton>
    </div>
  )
}
