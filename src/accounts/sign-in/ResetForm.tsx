/*
 * One form serves both halves of a password reset, and `login.view` picks the half: 'new-password'
 * shows two password fields, any other view the email field. The form keeps no state of its own;
 * what is typed, the texts, the problem and the info all come from `login`. A press goes through
 * StepForm to `send`, which hands `login.submit` a step and the text for its failure.
 */
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { EmailField } from './EmailField.tsx'
import { ErrorLine } from './ErrorLine.tsx'
import { InfoLine } from './InfoLine.tsx'
import { MIN_PASSWORD_LENGTH } from './password-length.ts'
import { StepForm } from './StepForm.tsx'
import type { Login } from './use-login.ts'

const NEW_PASSWORD = { type: 'password', autoComplete: 'new-password', minLength: MIN_PASSWORD_LENGTH }

/** Asks for the mail with the link, or, opened by that link, takes the new password. */
export function ResetForm({ login, token = '' }: { login: Login; token?: string }) {
  const { texts, fields, field } = login
  const hasLink = login.view === 'new-password'
  // Both buttons wait until the page is hydrated and nothing runs, whatever it is. The look of a
  // working button is narrower: it needs `running` to be 'form'.
  const isIdle = useHydrated() && !login.running

  // The step gets its `visit` from `submit`, so this form knows neither the language nor the
  // target.
  const send = () =>
    hasLink
      ? login.submit((auth, visit) => auth.setNewPassword(fields, token, visit), texts.pwChangeFail)
      : login.submit((auth, visit) => auth.requestPasswordReset(fields.email, visit), texts.resetFail)

  return (
    <StepForm onSubmit={send}>
      {hasLink ? (
        <>
          <TextField
            {...field('newPassword')}
            {...NEW_PASSWORD}
            label={texts.newPw}
            hint={texts.passwordRule}
          />
          <TextField {...field('repeatedPassword')} {...NEW_PASSWORD} label={texts.newPw2} />
        </>
      ) : (
        <EmailField login={login} />
      )}
      <ErrorLine problem={login.problem} />
      <InfoLine info={login.info} />
      <WorkingButton
        type="submit"
        size="lg"
        working={login.running === 'form'}
        workingLabel={texts.working}
        disabled={!isIdle}
      >
        {hasLink ? texts.savePw : texts.sendReset}
      </WorkingButton>
      <Button
        variant="ghost"
        className="-mt-2 self-start text-small"
        disabled={!isIdle}
        onClick={() => login.show({ view: 'signin' })}
      >
        {texts.back}
      </Button>
    </StepForm>
  )
}
