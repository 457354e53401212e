import { useIsMutating, useMutation, type UseMutationOptions } from '@tanstack/react-query'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'

const postChangeKey = (postId: string) => ['post-change', postId]

export function useIsPostChanging(postId: string): boolean {
  return useIsMutating({ mutationKey: postChangeKey(postId) }) > 0
}

interface Outcomes<Answer> {
  /** Runs with the new state on screen, also when that has taken the button away. */
  onDone: (answer: Answer) => void
  /** What to say when a failure has no sentence of its own. */
  fallback: string
}

/** A call that moves a post to another state. While one is in flight, the page starts no other. */
export function usePostChange<Answer, Request>(
  postId: string,
  change: UseMutationOptions<Answer, Error, Request>,
  { onDone, fallback }: Outcomes<Answer>,
) {
  const { mutateAsync, isPending } = useMutation({ ...change, mutationKey: postChangeKey(postId) })

  /** `ifStillHere` follows a success only while the button is on screen. */
  function send(request: Request, ifStillHere?: () => void): void {
    mutateAsync(request, { onSuccess: ifStillHere }).then(onDone, (error: unknown) =>
      toast.error(failureText(error, { fallback })),
    )
  }

  return { send, isPending }
}
