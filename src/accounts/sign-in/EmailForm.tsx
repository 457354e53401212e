/*
 * Collects the email and password, and on a sign-up the extra fields and the contract consent,
 * then hands them to the login state. What is typed lives in that state, not here; only the
 * consent tick is local. The same form serves both views, so the view decides the fields, the call
 * that is sent and the button's words.
 */
import { useState } from 'react'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { ContractConsentCheckbox } from '#site/brand/ContractConsentCheckbox.tsx'
import { isTrue } from '#site/brand/is-true.ts'
import { EmailField } from './EmailField.tsx'
import { InfoLine } from './InfoLine.tsx'
import { MIN_PASSWORD_LENGTH } from './password-length.ts'
import { ResendBox } from './ResendBox.tsx'
import { SignUpFields } from './SignUpFields.tsx'
import { StepForm } from './StepForm.tsx'
import type { Login } from './use-login.ts'

/** Signs in or signs up. Its buttons wait for the page's script; its fields do not. */
export function EmailForm({ login }: { login: Login }) {
  const { texts, fields } = login
  const isSignUp = login.view === 'signup'
  // The hook stands first so that it runs on every render. Any running work blocks the buttons,
  // also a provider's, but only "form" makes the submit button show that it is working.
  const isIdle = useHydrated() && !login.running
  // The form stays mounted between signing in and signing up, so a tick survives a change of view
  // and back.
  const [hasConsent, setConsent] = useState(false)

  // The view is read when the form is sent. Consent goes along only with a sign-up.
  const send = () =>
    login.submit(
      (auth, visit) =>
        isSignUp ? auth.signUp(fields, isTrue(hasConsent), visit) : auth.signIn(fields, visit),
      texts.fail,
    )

  return (
    <StepForm onSubmit={send}>
      {isSignUp && <SignUpFields login={login} />}
      <EmailField login={login} />
      <TextField
        {...login.field('password')}
        label={texts.password}
        hint={isSignUp && texts.passwordRule}
        type="password"
        autoComplete={isSignUp ? 'new-password' : 'current-password'}
        minLength={MIN_PASSWORD_LENGTH}
      />
      <InfoLine info={login.info} />
      {login.resend && <ResendBox login={login} {...login.resend} />}
      {isSignUp && (
        <ContractConsentCheckbox checked={hasConsent} onChange={setConsent} locale={login.locale} />
      )}
      <WorkingButton
        type="submit"
        size="lg"
        working={login.running === 'form'}
        workingLabel={texts.wait}
        disabled={!isIdle || (isSignUp && !hasConsent)}
      >
        {isSignUp ? texts.openAccount : texts.emailSignin}
      </WorkingButton>
      <Button
        variant="ghost"
        className="-mt-2 self-start text-small"
        disabled={!isIdle}
        onClick={() => login.show({ view: 'reset' })}
      >
        {texts.forgot}
      </Button>
    </StepForm>
  )
}
