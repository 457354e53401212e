/*
 * Tells the user that the address is unconfirmed and offers to send the message again. The resend
 * box reports through `show`, and the two lines below it print the result, so this component holds
 * the outcome but sends nothing itself.
 */
import { useState } from 'react'
import { ErrorLine } from '#accounts/sign-in/ErrorLine.tsx'
import { InfoLine } from '#accounts/sign-in/InfoLine.tsx'
import type { LoginOutcome } from '#accounts/sign-in/login-form.ts'
import { LOGIN_TEXTS } from '#accounts/sign-in/login-texts.ts'
import { ResendBox } from '#accounts/sign-in/ResendBox.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale } from '#locale/use-locale.ts'

const UNCONFIRMED = defineTexts({
  tr: 'E-posta adresin doğrulanmadı. Doğrulayana kadar bu adresle Google’dan giriş yapılamaz.',
  en: 'Your email address is not confirmed. Until it is, you cannot sign in with Google at this address.',
})

/** For an account whose address nobody has confirmed yet. */
export function ConfirmAddress({ email }: { email: string }) {
  const { locale } = useLocale()
  // Starts empty, so neither line has anything to say at first. `show` replaces the whole outcome:
  // a new one without a problem also clears the problem shown before.
  const [{ info, problem }, show] = useState<LoginOutcome>({})
  return (
    <div className="mb-4 grid gap-3">
      <Notice>{UNCONFIRMED[locale]}</Notice>
      <ResendBox
        login={{ texts: LOGIN_TEXTS[locale], locale, target: '/account', show }}
        email={email}
        waitSeconds={0}
      />
      <InfoLine info={info} />
      <ErrorLine problem={problem} />
    </div>
  )
}
