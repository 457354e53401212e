import { Link } from '@tanstack/react-router'
import { connectFrom } from '#connections/connect-from.ts'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { SEND_FOR_APPROVAL } from '#posts/review/approval.ts'
import { ACCOUNTS_FAILED } from './use-accounts.ts'

const RefusedTexts = lazyPart(async () => (await import('./RefusedTexts.tsx')).RefusedTexts)

type ShareButtonProps = Pick<ButtonProps, 'variant' | 'disabled'> & { label?: string }

/** Sends the post to the chosen accounts or to the owner, or leads to connecting them. */
export function ShareButton({ variant, disabled, label }: ShareButtonProps) {
  const { post, accounts, run, prepare, asksOwner } = usePostDetail()
  const { plan } = run
  const t = usePostWords()
  const sendForApproval = useTexts(SEND_FOR_APPROVAL)

  if (plan.mode === 'connect' && !accounts.failed)
    return (
      <Button asChild variant={variant}>
        <Link {...connectFrom(post.id)} onClick={() => prepare()}>
          {plan.label}
        </Link>
      </Button>
    )
  return (
    <WorkingButton
      variant={variant}
      working={run.busy || plan.mode === 'wait'}
      disabled={disabled || plan.disabled || accounts.failed}
      onClick={run.start}
    >
      {asksOwner ? sendForApproval : (label ?? (accounts.failed ? t('share.title') : plan.label))}
    </WorkingButton>
  )
}

/** What stands above that button: how far the run is, what is missing for one, and who would refuse the text. */
export function ShareStatus() {
  const { accounts, run, busy } = usePostDetail()
  const accountsFailed = useTexts(ACCOUNTS_FAILED)
  return (
    <>
      {/* Once there are results, they are what is read aloud. */}
      <p
        role="status"
        aria-live={run.rows.length > 0 ? 'off' : undefined}
        className="text-small font-medium not-empty:mb-2"
      >
        {accounts.failed ? accountsFailed : busy ? run.progress : run.plan.reason}
      </p>
      <RefusedTexts />
    </>
  )
}
