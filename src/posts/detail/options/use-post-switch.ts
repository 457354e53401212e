import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { SAVE_FAILED } from '#posts/detail/save-failed.ts'

/** A stored switch of a post: it moves at once, and goes back when the change could not be saved. */
export function usePostSwitch<Answer>(stored: boolean, change: UseMutationOptions<Answer, Error, boolean>) {
  const saveFailed = useTexts(SAVE_FAILED)
  const { mutate, variables, isPending } = useMutation({ ...change, onError: () => toast.error(saveFailed) })
  return { on: isPending ? variables : stored, set: (on: boolean) => mutate(on) }
}
