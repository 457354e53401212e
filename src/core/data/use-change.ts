import { useMutation, type UseMutationOptions, useQueryClient } from '@tanstack/react-query'
import { useLayoutEffect, useRef } from 'react'
import { onThisPage } from '#core/browser/address.ts'
import { useIsHere } from '#core/browser/use-is-here.ts'
import { type FailureWords, tellFailure } from '#core/errors/tell-failure.ts'
import { isRefused } from '#core/operations/answers.ts'

interface Outcomes<Answer, Request> extends Omit<FailureWords, 'undo'> {
  /** Runs with the new state on screen, also when the button has gone meanwhile. */
  onDone?: (answer: Answer, request: Request) => unknown
  /** No toast tells a failure. */
  quiet?: boolean
  /**
   * A form shows `error` in its `FailureLine`, and a refusal beside its field. Whoever has left it by then is told this,
   * and the reason, by a toast.
   */
  inForm?: string
  /** For what "Geri al" does: its failure offers it again. */
  undoes?: boolean
}

/**
 * A change that a person starts. It takes no second press while it is under way, and changes with the same
 * `mutationKey` count as one. A change with a `scope`, such as a switch's, takes every press and sends them in turn.
 */
export function useChange<Answer, Request = void>(
  change: UseMutationOptions<Answer, Error, Request>,
  outcomes: Outcomes<Answer, Request> = {},
) {
  const client = useQueryClient()
  const { mutateAsync, isPending, isSuccess, data, variables, error, reset } = useMutation(change)
  const isSending = useRef(false)
  const isShown = useIsHere()
  // An answer meets the screen as it is by then, not as it was at the press.
  const latest = useRef(outcomes)
  useLayoutEffect(() => {
    latest.current = outcomes
  })

  function isTaken(): boolean {
    const { scope, mutationKey } = change
    if (scope) return false
    return mutationKey ? client.isMutating({ mutationKey }) > 0 : isSending.current
  }

  /**
   * Answers whether it worked. `ifStillHere` follows a success only while the button is on screen and nobody is on the
   * way to another: so it may close what was open, and lead on.
   */
  async function send(request: Request, ifStillHere?: (answer: Answer) => void): Promise<boolean> {
    if (isTaken()) return false
    isSending.current = true
    const isHere = onThisPage()
    function tell(failure: unknown): void {
      const { quiet, inForm: title, undoes, ...words } = latest.current
      if (quiet || (title && isShown() && isHere())) return
      tellFailure(failure, { title, ...words, undo: undoes ? () => send(request) : undefined })
    }
    let answer: Answer
    try {
      answer = await mutateAsync(request, { onSuccess: (done) => isHere() && ifStillHere?.(done) })
    } catch (failure) {
      tell(failure)
      return false
    } finally {
      isSending.current = false
    }
    if (latest.current.inForm && isRefused(answer)) tell(answer.message)
    latest.current.onDone?.(answer, request)
    return true
  }

  return { send, isPending, isSuccess, request: variables, answer: data, error, reset }
}
