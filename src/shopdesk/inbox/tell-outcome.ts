/*
 * Shows an outcome's message as a success toast, or through `tellFailure` if it failed.
 */
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import type { Outcome } from './inbox.ts'

export function tellOutcome({ ok, message }: Outcome): void {
  if (ok) toast.success(message)
  else tellFailure(message)
}
