import type { UseMutationOptions } from '@tanstack/react-query'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { SENT_FOR_APPROVAL, type Submitted } from '#posts/review/approval.ts'

/** A stored switch of a post: it moves at once, and goes back when the change could not be saved. */
export function usePostSwitch<Answer extends Submitted>(
  stored: boolean,
  change: UseMutationOptions<Answer, Error, boolean>,
) {
  const saveFailed = useTexts(SAVE_FAILED)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const { send, request, isPending } = useChange(change, {
    title: saveFailed,
    onDone: ({ awaitsApproval }) => awaitsApproval && toast.success(sentForApproval),
  })
  return { on: isPending ? Boolean(request) : stored, set: (on: boolean) => void send(on) }
}
