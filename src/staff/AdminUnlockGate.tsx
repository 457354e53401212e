/*
 * Holds back its children until the server reports the panel as open, and asks for the code
 * meanwhile. The form sends the code through unlockMutation but does not open anything itself: the
 * gate looks only at what panelUnlockQuery says. When that query reports closed again, the
 * children are unmounted and the form returns.
 */
import { useQuery } from '@tanstack/react-query'
import { Lock } from 'lucide-react'
import { type ReactNode, type SubmitEvent, useEffect, useId, useRef, useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { panelUnlockQuery, unlockMutation } from './queries.ts'

/** The server alone knows the code and how long it holds. A lock that cannot be read counts as closed. */
export function AdminUnlockGate({ children }: { children: ReactNode }) {
  const { data, isFetched } = useQuery(panelUnlockQuery())
  if (data?.open) return children
  // Until the first answer a skeleton stands here, so that someone already unlocked does not see
  // the form flash by.
  return isFetched ? <UnlockForm /> : <Skeleton className="h-48" />
}

function UnlockForm() {
  const failureId = useId()
  const field = useRef<HTMLInputElement>(null)
  const [code, setCode] = useState('')
  // The failure is shown by the FailureLine under the field, which is why the change itself is
  // quiet. The field is emptied only on success; after a refusal the typed code stays and can be
  // corrected.
  const unlock = useChange(unlockMutation(), { quiet: true, onDone: () => setCode('') })
  // The empty list runs this once, when the form appears, so later renders do not pull the focus
  // back.
  useEffect(() => field.current?.focus(), [])

  function submit(event: SubmitEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault()
    // Trimming only decides whether there is anything to send: "   " is held back, while " 12 "
    // goes out with its spaces. The button is disabled by the same test, but Enter in the field
    // can also submit.
    if (code.trim()) void unlock.send(code)
  }

  // The field refers to the failure line only while there is an error, so a screen reader is not
  // sent to an empty description.
  return (
    <form className="staff-unlock" onSubmit={submit}>
      <h1 className="flex items-center gap-2 text-section">
        <Lock />
        Yönetim şifresi
      </h1>
      <div className="grid grid-cols-1 gap-1.5">
        <Input
          ref={field}
          type="password"
          inputMode="numeric"
          autoComplete="current-password"
          aria-label="Yönetim şifresi"
          aria-invalid={Boolean(unlock.error)}
          aria-describedby={unlock.error ? failureId : undefined}
          value={code}
          onValue={setCode}
        />
        <FailureLine id={failureId} error={unlock.error} fallback="Açılamadı." />
      </div>
      <WorkingButton type="submit" working={unlock.isPending} disabled={!code.trim()}>
        Aç
      </WorkingButton>
    </form>
  )
}
