import type { FormEvent, ReactNode } from 'react'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'

interface ChangeFormProps {
  button: string
  canSend: boolean
  working: boolean
  onSend: () => unknown
  children: ReactNode
}

/** A few fields and their button. It is outlined, because several of these stand in one dialog. */
export function ChangeForm({ button, canSend, working, onSend, children }: ChangeFormProps) {
  function submit(event: FormEvent) {
    event.preventDefault()
    if (canSend) onSend()
  }

  return (
    <form className="grid grid-cols-1 gap-3" onSubmit={submit}>
      {children}
      <WorkingButton type="submit" variant="outline" disabled={!canSend} working={working}>
        {button}
      </WorkingButton>
    </form>
  )
}
