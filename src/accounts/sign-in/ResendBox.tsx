/*
 * Lets a person ask for the confirmation mail again, but not before a countdown has ended. The
 * answer restarts the countdown and is passed to the login state, which shows the outcome.
 */
import { useChange } from '#core/data/use-change.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useCountdown } from './use-countdown.ts'
import { loadEmailAuth, type Login } from './use-login.ts'

interface ResendBoxProps {
  login: Pick<Login, 'texts' | 'locale' | 'target' | 'show'>
  email: string
  waitSeconds: number
}

/** Sends the mail again that an address is confirmed with. */
export function ResendBox({ login, email, waitSeconds }: ResendBoxProps) {
  const { texts } = login
  const [secondsLeft, waitFor] = useCountdown(waitSeconds)
  const sending = useChange({
    mutationFn: async () => (await loadEmailAuth()).resendVerification(email, login),
  })

  function resend() {
    // Shows the box anew with no wait, before the answer is there.
    login.show({ resend: { email, waitSeconds: 0 } })
    // Given here, it is not called once the person has gone on to something else.
    void sending.send(undefined, (outcome) => {
      // An outcome without a resend part counts as a wait of 0 seconds.
      waitFor(outcome.resend?.waitSeconds ?? 0)
      login.show(outcome)
    })
  }

  // With 30 seconds left the button is disabled and shows the wait; at 0 it offers the mail again.
  return (
    <div className="flex flex-col gap-2">
      <p className="text-small text-soft">
        <strong className="wrap-anywhere text-ink">{email}</strong> · {texts.verifyHint}
      </p>
      <WorkingButton
        variant="outline"
        className="tabular-nums"
        working={sending.isPending}
        workingLabel={texts.wait}
        disabled={secondsLeft > 0}
        onClick={resend}
      >
        {secondsLeft > 0 ? texts.resendWait(secondsLeft) : texts.resend}
      </WorkingButton>
    </div>
  )
}
