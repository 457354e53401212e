/*
 * Shows an operation's answer as a toast, sending a no through `tellFailure`.
 */
import type { Outcome } from '#core/operations/answers.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { tellFailure } from './tell-failure.ts'

export function tellOutcome({ ok, message }: Outcome): void {
  if (ok) toast.success(message)
  else tellFailure(message)
}
