/*
 * Joins the parts of the sign-in screen around one login state, which every form below reads and
 * changes. The view in that state picks what is shown: the email form with the provider buttons,
 * the reset form, or a notice after a sign-up that was not saved. Once there is a user and nothing
 * holds the screen, it gives way to the redirect.
 */
import { useUser } from '#core/session/session.ts'
import { Button } from '#core/ui/Button.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { TrustFooter } from '#site/chrome/TrustFooter.tsx'
import { EmailForm } from './EmailForm.tsx'
import { ErrorLine } from './ErrorLine.tsx'
import { LeaveForTarget } from './LeaveForTarget.tsx'
import { LegalLinks } from './LegalLinks.tsx'
import { waitingFor } from './login-form.ts'
import { isFromResetLink, type LoginSearch } from './login-search.ts'
import { LoginHeading } from './LoginHeading.tsx'
import { LoginHero } from './LoginHero.tsx'
import { OtherWayIn } from './OtherWayIn.tsx'
import { GoogleButton, OtherProviderButtons } from './ProviderButtons.tsx'
import { ResetForm } from './ResetForm.tsx'
import { SlowSessionNote } from './SlowSessionNote.tsx'
import { loadEmailAuth, useLogin } from './use-login.ts'
import { useProviderSignIn } from './use-provider-sign-in.ts'

/** The product's own sign-in screen. */
export function LoginForm({ search }: { search: LoginSearch }) {
  const login = useLogin(search)
  // The provider named in the address goes in here too, beside the login state that the buttons
  // use.
  const pickProvider = useProviderSignIn(login, search.provider)
  const user = useUser()
  const { view, problem } = login
  // Empty when nothing waits at the target; then the notice above the forms is left out.
  const waiting = waitingFor(login.target, login.texts)
  // Both steps of a reset share one form, which tells them apart through the login state and the
  // token.
  const isResetting = view === 'reset' || view === 'new-password'

  // The session shows the person while a sign-up is still saving, so only here is it decided when to leave.
  const isHeld = login.running || view === 'unsaved' || (isResetting && isFromResetLink(search))
  // Someone already signed in who opens a reset link stays to set the new password; in the reset
  // view without such a link they leave at once. All hooks stand above this return, so their order
  // holds.
  if (user && !isHeld) return <LeaveForTarget target={login.target} onLeave={login.forget} />

  // Made once and placed in one of two spots: above the email form on a sign-up, below it on a
  // sign-in.
  const otherProviders = <OtherProviderButtons onPick={pickProvider} disabled={!!login.running} />

  // React's focus event bubbles, so the first focus on any field or button in the column starts
  // loading the email sign-in code before it is needed. A failure of this early load is swallowed,
  // as nobody has asked for anything yet.
  return (
    <main className="grid min-h-dvh grid-cols-1 grid-rows-[auto_1fr] lg:grid-cols-[minmax(0,7fr)_minmax(0,6fr)] lg:grid-rows-1">
      <LoginHero />
      <div className="mx-auto flex w-full max-w-md min-w-0 flex-col px-edge pt-5 lg:pt-12">
        <div className="flex flex-col gap-4 lg:my-auto" onFocus={() => void loadEmailAuth().catch(() => {})}>
          <LoginHeading view={view} hasLeft={search.hesap !== undefined} />
          <SlowSessionNote />
          {isResetting && <ResetForm login={login} token={search.token} />}
          {(view === 'signin' || view === 'signup') && (
            <>
              {waiting && <Notice tone="turn">{waiting}</Notice>}
              <OtherWayIn login={login} />
              <div className="flex flex-col gap-2">
                <GoogleButton onPick={pickProvider} disabled={!!login.running} />
                {view === 'signup' && otherProviders}
              </div>
              <ErrorLine problem={problem} />
              <EmailForm login={login} />
              {/* Down here a small phone shows the whole form, which it never does of a sign-up. */}
              {view === 'signin' && otherProviders}
            </>
          )}
          {view === 'unsaved' && (
            <>
              <ErrorLine problem={problem} />
              <Button size="lg" onClick={() => login.show({ view: 'signin' })}>
                {login.texts.goOn}
              </Button>
            </>
          )}
        </div>
        <div className="mt-auto pt-8 pb-4 lg:mt-0">
          <LegalLinks />
          <TrustFooter links={false} />
        </div>
      </div>
    </main>
  )
}
