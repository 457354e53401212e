/*
 * Puts the bar for sharing and scheduling into the footer slot of the shell. A portal moves only
 * the DOM nodes, so the component still reads the post's context from where it is rendered.
 * `run.plan` decides the label of the main button and whether it starts the run or is a link to
 * the accounts page, which saves all changes on the way.
 */
import { Link } from '@tanstack/react-router'
import { createPortal } from 'react-dom'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useShellFooterSlot } from '#core/ui/page/shell-footer-slot.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { canSchedule } from '#posts/post.ts'
import { ACCOUNTS_FAILED } from './accounts/use-accounts.ts'
import { usePostDetail } from './post-detail.ts'

const TEXTS = defineTexts({
  tr: { plan: 'Planla', editPlan: 'Planı düzenle' },
  en: { plan: 'Schedule', editPlan: 'Edit schedule' },
})

/** Stands as long as one of the chosen platforms lacks the post. */
export function ShareBar() {
  const { post, isAllSent, accounts, run, schedule, textActions, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const accountsFailed = useTexts(ACCOUNTS_FAILED)
  const slot = useShellFooterSlot()
  // The plan's label and reason are marked as Turkish in the markup below, so that a screen reader
  // pronounces them rightly on an English page too.
  const { plan } = run
  // `createPortal` needs an existing element, so nothing is rendered while there is no slot. The
  // return stands after all hooks to keep their order the same.
  if (!slot || isAllSent) return null

  // Failed accounts outrank everything: their message replaces the progress and the plan's reason,
  // and the main button is a disabled one even if the mode is 'connect'. Otherwise the progress
  // shows while busy, and the reason when idle.
  return createPortal(
    <div className="ui-bottom-bar field">
      <div className="page">
        <p role="status" className="text-small font-medium not-empty:mb-2">
          {accounts.failed ? accountsFailed : busy ? run.progress : <span lang="tr">{plan.reason}</span>}
        </p>
        <div className="flex flex-wrap gap-2.5 *:flex-1 md:*:flex-none md:*:first:min-w-72">
          {plan.mode === 'connect' && !accounts.failed ? (
            <Button asChild size="lg" lang="tr">
              <Link to="/connect" onClick={textActions.saveAllChanges}>
                {plan.label}
              </Link>
            </Button>
          ) : (
            <WorkingButton
              size="lg"
              lang="tr"
              working={run.busy || plan.mode === 'wait'}
              disabled={plan.disabled || accounts.failed}
              onClick={run.start}
            >
              {accounts.failed ? 'Paylaş' : plan.label}
            </WorkingButton>
          )}
          <Button
            variant="outline"
            size="lg"
            disabled={busy || !canSchedule(post.status)}
            onClick={() => schedule.setOpen(true)}
          >
            {post.status === 'scheduled' ? texts.editPlan : texts.plan}
          </Button>
        </div>
      </div>
    </div>,
    slot,
  )
}
