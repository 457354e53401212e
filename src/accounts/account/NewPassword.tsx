/*
 * Offers a button that has a password reset link mailed to the account's address. A press runs the
 * mutation, which clears the last outcome, settles whether the person can still get in once the
 * sessions have ended, and only then asks for the mail. What it returns goes through `show` into
 * local state and feeds the info and problem lines, while a thrown error is shown separately from
 * `sending.error`. An unconfirmed address gets a sentence in place of the button.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { ErrorLine } from '#accounts/sign-in/ErrorLine.tsx'
import { InfoLine } from '#accounts/sign-in/InfoLine.tsx'
import type { LoginOutcome } from '#accounts/sign-in/login-form.ts'
import { loadEmailAuth } from '#accounts/sign-in/use-login.ts'
import { twoStepStatusQuery } from '#accounts/two-step/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { ask } from '#core/ui/overlay/ask.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    why: 'Şifreni başkası da biliyorsa yenile. E-postana bir bağlantı gelir; yeni şifreyle bütün cihazlarda oturum kapanır.',
    unconfirmed: 'Şifreni yenilemek için önce e-posta adresini doğrula.',
    send: 'Şifreyi yenile',
    first: {
      why: 'Bu hesapta şifre yok. Bir şifre belirlersen bütün cihazlarda oturum kapanır; bağlantısı e-postana gelir.',
      send: 'Şifre belirle',
    },
    failed: 'Şifre yenileme e-postası gönderilemedi',
    codesTitle: 'Doğrulama kodun yanında mı?',
    codes:
      'Yeni şifreyle bütün oturumlar kapanır. İki adımlı doğrulama açıkken girişte uygulamadaki kod ya da bir yedek kod istenir; onlar olmadan kimse hesabı geri açamaz.',
    haveCodes: 'Yanımda, gönder',
  },
  en: {
    why: 'Change your password if somebody else knows it. You get a link by email; the new password ends the sessions on all devices.',
    unconfirmed: 'To change your password, confirm your email address first.',
    send: 'Change password',
    first: {
      why: 'This account has no password. If you set one, the sessions on all devices end; you get a link by email.',
      send: 'Set a password',
    },
    failed: 'Reset email could not be sent',
    codesTitle: 'Do you have your codes at hand?',
    codes:
      'The new password ends all sessions. While two-step verification is on, signing in takes the code from your app or a backup code; without them nobody gets back into the account.',
    haveCodes: 'I have them, send it',
  },
})

interface NewPasswordProps {
  email: string
  /** An account whose address nobody has confirmed loses its connections when its password is reset. */
  isConfirmed: boolean
  /** Whoever signed up through a provider has none yet. */
  isFirst: boolean
}

/** Whoever knows the old password is out once the link in the mail has been used. */
export function NewPassword({ email, isConfirmed, isFirst }: NewPasswordProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // `first` brings its own `why` and `send`, so an account without a password reads about setting
  // one; the remaining texts serve both cases.
  const { why, send } = isFirst ? texts.first : texts
  const client = useQueryClient()
  const [{ info, problem }, show] = useState<LoginOutcome>({})

  /** Two-step may have been turned on from another device. */
  async function hasWayBack(): Promise<boolean> {
    // With `staleTime: 0` a cached status counts as out of date, so it is fetched anew on each
    // press. A failed fetch becomes `undefined` instead of an error, which leads to the question
    // below and doesn't end the change.
    const status = await client.fetchQuery({ ...twoStepStatusQuery(), staleTime: 0 }).catch(() => undefined)
    // Only a definite `false` skips the question. When two-step is on, or its state is unknown,
    // the person has to say that the codes are at hand, because the reset ends this session too.
    if (status?.enabled === false) return true
    return ask({ title: texts.codesTitle, description: texts.codes, confirmLabel: texts.haveCodes })
  }

  const sending = useChange(
    {
      async mutationFn() {
        // Runs before anything is awaited, so the message of an earlier try doesn't stand there
        // while the new one is under way.
        show({})
        // Saying no is not a failure: the change ends with an empty outcome, and no mail has been
        // requested.
        if (!(await hasWayBack())) return {}
        return (await loadEmailAuth()).requestPasswordReset(email, { locale, target: '/account' })
      },
    },
    { quiet: true, onDone: show },
  )

  // Has to stay below the hooks: React needs them called in the same order on every render, also
  // when `isConfirmed` changes.
  if (!isConfirmed) return <p className="text-small text-soft">{texts.unconfirmed}</p>
  return (
    <div className="grid justify-items-start gap-3">
      <p className="text-small text-soft">{why}</p>
      <WorkingButton variant="outline" working={sending.isPending} onClick={() => sending.send()}>
        {send}
      </WorkingButton>
      <InfoLine info={info} />
      <ErrorLine problem={problem} />
      <FailureLine error={sending.error} fallback={texts.failed} />
    </div>
  )
}
