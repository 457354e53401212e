/*
 * Lets a signed-in phone approve a login on a computer. The page reads the code from the address
 * and owns the change, while `Question` decides from the session whether the button passed to it
 * is shown at all. `approve` turns each kind of refusal into an `Error` whose message is shown
 * above the button.
 */
import { Link, useSearch } from '@tanstack/react-router'
import { CircleCheck, CircleX, Shield } from 'lucide-react'
import type { ReactNode } from 'react'
import { SlowSessionNote } from '#accounts/sign-in/SlowSessionNote.tsx'
import { ssoRequest } from '#accounts/two-step/sso.ts'
import { useChange } from '#core/data/use-change.ts'
import { useCurrentUser } from '#core/session/session.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { approvalCode } from './approval-code.ts'
import { ApprovalFrame, NoRequest } from './ApprovalFrame.tsx'

const SIGNED_OUT =
  'Onaylamak için bu telefonda Pelora hesabına giriş yapmış olman gerekiyor. Giriş yapamıyorsan bilgisayarda “E-posta ile bağlantı al” seçeneğini kullan.'

/**
 * The messages thrown here reach the screen as they are, so they must be sentences for the person.
 */
async function approve(id: string): Promise<void> {
  const { status, data } = await ssoRequest('approve', { id })
  if (data.ok) return
  // Comes before the server's own text, so a 401 is always explained as a missing sign-in, even if
  // the body holds an error too.
  if (status === 401) throw new Error(SIGNED_OUT)
  if (typeof data.error === 'string' && data.error) throw new Error(data.error)
  // A body with some keys but no error text is an answer that refused; one with no keys at all is
  // taken for a lost connection.
  throw new Error(Object.keys(data).length ? 'Onaylanamadı.' : 'Bağlantı hatası. Tekrar dene.')
}

/** What the QR code on the computer's sign-in page opens. */
export function ConfirmLoginPage() {
  const id = approvalCode(useSearch({ from: '/auth/onayla' }).c)
  const { isSuccess, isPending, error, send } = useChange({ mutationFn: approve }, { quiet: true })

  // Replaces the whole page, so an approved request has no button left to send it again.
  if (isSuccess) {
    return (
      <ApprovalFrame icon={CircleCheck} title="Giriş onaylandı" isWaiting={false}>
        <p>Bilgisayarındaki sayfa birkaç saniye içinde açılacak. Bu sekmeyi kapatabilirsin.</p>
      </ApprovalFrame>
    )
  }
  // After a failure the icon changes but the button stays, so the same code can be sent once more.
  return (
    <ApprovalFrame icon={error ? CircleX : Shield} title="Bilgisayardaki girişi onayla" isWaiting>
      {id ? (
        <Question>
          <FieldError>{error?.message}</FieldError>
          <WorkingButton size="lg" working={isPending} onClick={() => send(id)}>
            Girişi onayla
          </WorkingButton>
        </Question>
      ) : (
        <NoRequest>Onay kodu bulunamadı. QR kodu yeniden tara.</NoRequest>
      )}
    </ApprovalFrame>
  )
}

/** Only somebody who is signed in is asked, and gets the way to answer. */
function Question({ children }: { children: ReactNode }) {
  // The pending check must come first: until the session is known there is no user, and a
  // signed-in person would briefly be told to sign in.
  const { user, isPending } = useCurrentUser()
  if (isPending) return <SlowSessionNote waiting={<Spinner />} />
  if (!user) return <p>{SIGNED_OUT}</p>
  return (
    <>
      <p>
        <b>{user.primaryEmail}</b> hesabına bilgisayardan giriş yapılıyor. Bu sensen onayla; değilse{' '}
        <Link to="/account" hash="cihazlar" className="ui-link">
          şifreni değiştir
        </Link>
        .
      </p>
      {children}
    </>
  )
}
