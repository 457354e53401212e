/*
 * Lets a signed-in device approve a login that was started elsewhere. The code comes from the
 * address, and pressing the button in `Question` sends it through the `approval` mutation. The
 * page then swaps the question for `Approved` or `Refused`, depending on the answer or the error.
 */
import { mutationOptions } from '@tanstack/react-query'
import { Link, useSearch } from '@tanstack/react-router'
import { CircleCheck, CircleX, Shield } from 'lucide-react'
import { useHydrated } from '#core/browser/use-hydrated.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { useUser } from '#core/session/session.ts'
import { Button } from '#core/ui/Button.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { approvalCode } from './approval-code.ts'
import { ApprovalFrame, NoRequest } from './ApprovalFrame.tsx'
import { approveLoginRequest } from './operations.ts'

const NOT_APPROVED = 'İstek onaylanamadı. Süresi dolmuş olabilir.'
const NO_CONNECTION = 'Bağlantı hatası oluştu. Lütfen tekrar deneyin.'
const SIGNED_OUT = 'Onaylamak için bu cihazda Pelora hesabınıza giriş yapmış olmanız gerekiyor.'

/**
 * Kept outside the component, so the options are the same object on every render.
 */
const approval = mutationOptions({
  // A retry sends the same token again, so the server may see one token more than once.
  mutationFn: (token: string) => approveLoginRequest({ data: { token } }),
  retry: retryIfLost,
})

/** Opened from a link, on a device that is signed in. Opening it approves nothing. */
export function ApproveLoginPage() {
  // Empty when the address has no usable code; the check below then shows `NoRequest`, and no
  // button can send an empty token.
  const token = approvalCode(useSearch({ from: '/auth/approve-login' }).token)
  // A refusal can arrive in two ways: as an `answer` whose `ok` is false, or as a thrown `error`.
  // Both have to be handled below.
  const { answer, error, isPending, send } = useChange(approval, { quiet: true })
  // Stays true while the call is on its way, so the question remains visible with a busy button.
  // It turns false once there is an answer or an error, and the button goes with it.
  const isAsking = !answer && !error

  if (!token)
    return (
      <ApprovalFrame icon={Shield} title="Giriş onayı" isWaiting={false}>
        <NoRequest>Onay bekleyen bir giriş isteği yok. Varsa bağlantısını yeniden aç.</NoRequest>
      </ApprovalFrame>
    )
  // An answer without a reason, or with an empty one, falls back to `NOT_APPROVED`. Among thrown
  // errors only an unauthorized one asks the person to sign in; the others read as a lost
  // connection.
  return (
    <ApprovalFrame icon={Shield} title="Giriş İsteğini Onayla" isWaiting={isAsking}>
      <p>
        Masaüstü veya tabletinizden Pelora hesabınıza giriş isteği algılandı. Bu işlemi siz yapıyorsanız
        onaylayın.
      </p>
      {isAsking && <Question isBusy={isPending} onApprove={() => send(token)} />}
      {answer && (answer.ok ? <Approved /> : <Refused reason={answer.error || NOT_APPROVED} />)}
      {error && <Refused reason={isUnauthorized(error) ? SIGNED_OUT : NO_CONNECTION} />}
    </ApprovalFrame>
  )
}

function Question({ isBusy, onApprove }: { isBusy: boolean; onApprove: () => void }) {
  // May be missing while there is no user or the user has no address; a general label for the
  // current session stands in for it.
  const email = useUser()?.primaryEmail
  // The server's HTML has a button but no click handler yet. It stays disabled until hydration, so
  // an early press isn't lost without a sign.
  const isHydrated = useHydrated()
  return (
    <>
      <div className="rounded bg-idle-ground px-4 py-3 text-small">
        <p>
          <b>Hesap:</b> {email ?? 'Mevcut Oturum'}
        </p>
        <p>
          <b>Güvenlik:</b> Tek kullanımlık 60 saniyelik belirteç
        </p>
      </div>
      <WorkingButton
        size="lg"
        disabled={!isHydrated}
        working={isBusy}
        workingLabel="Onaylanıyor…"
        onClick={onApprove}
      >
        Giriş İsteğini Onayla
      </WorkingButton>
      <Button asChild variant="ghost">
        <Link to="/login">Ben yapmadım (İptal)</Link>
      </Button>
    </>
  )
}

function Approved() {
  return (
    <div className="rounded bg-ok-ground p-4">
      <h2 className="mb-1 flex items-center gap-2 font-bold text-ok">
        <CircleCheck />
        Giriş Onaylandı!
      </h2>
      <p>Masaüstü ekranınız otomatik olarak açılacaktır. Bu sayfayı güvenle kapatabilirsiniz.</p>
    </div>
  )
}

function Refused({ reason }: { reason: string }) {
  return (
    <Notice
      tone="failed"
      icon={<CircleX className="text-bad" />}
      title="Onay Başarısız"
      action={
        <Button asChild variant="outline">
          <Link to="/login">Giriş ekranına dön</Link>
        </Button>
      }
    >
      {reason}
    </Notice>
  )
}
