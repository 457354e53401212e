import {
  type Mutation,
  useMutationState,
  type UseMutationOptions,
  useQueryClient,
} from '@tanstack/react-query'
import { useChange } from './use-change.ts'

/** By the next morning figures and days are others. */
const KEPT_MS = 12 * 3600 * 1000

/**
 * `useChange` for an answer that takes long or costs something: whoever leaves the screen finds it on coming back, or that
 * it is still on its way. It goes by its `mutationKey`.
 */
export function useLastingChange<Answer, Request = void>(
  change: UseMutationOptions<Answer, Error, Request> & { mutationKey: readonly unknown[] },
  outcomes?: Parameters<typeof useChange<Answer, Request>>[1],
) {
  const { mutationKey } = change
  const cache = useQueryClient().getMutationCache()
  const { send } = useChange({ ...change, gcTime: KEPT_MS }, outcomes)
  const sent = useMutationState({
    filters: { mutationKey },
    select: ({ state }: Mutation<Answer, Error, Request>) => state,
  })
  return {
    send,
    isPending: sent.at(-1)?.status === 'pending',
    /** The last that came, also while another is on its way. */
    answer: sent.findLast(({ status }) => status === 'success')?.data,
    error: sent.at(-1)?.error,
    reset: () => cache.findAll({ mutationKey }).forEach((one) => cache.remove(one)),
  }
}
