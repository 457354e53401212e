import type { UseMutationOptions } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { type FailureWords, tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Post } from './post.ts'
import { postQuery } from './queries.ts'
import { lookAtPost, type Sign, stopWatching, watchPost } from './watch-post.ts'

const UNFINISHED = defineTexts({
  tr: 'İşlem tamamlanmamış. Yeniden dene.',
  en: 'It did not go through. Try again.',
})

interface PostOutcomes<Answer, Request> extends FailureWords {
  onDone: (answer: Answer, request: Request) => unknown
  /** Says that it may have happened, for as long as that is not known. */
  maybe: string
  /** The answer that was lost, if the post shows that the change has happened; at the last look, also in part. */
  answerIn: (
    now: Post | undefined,
    request: Request,
    before: Post | undefined,
    isLastLook?: boolean,
  ) => Answer | false | undefined
}

/** `useChange` for a change that shows in its post: where the answer is lost, the post is read in its place. */
export function usePostChange<Answer, Request>(
  id: string,
  change: UseMutationOptions<Answer, Error, Request>,
  { onDone, maybe, answerIn, ...words }: PostOutcomes<Answer, Request>,
) {
  const unfinished = useTexts(UNFINISHED)
  const checked: typeof change = {
    ...change,
    async mutationFn(request, context) {
      const { client } = context
      const before = client.getQueryData(postQuery(id).queryKey)
      const sign: Sign<Answer> = (now) => answerIn(now, request, before)
      stopWatching(id)
      try {
        return await change.mutationFn!(request, context)
      } catch (error) {
        if (!mayHaveHappened(error)) throw error
        const answer = await lookAtPost(client, id, sign)
        if (answer) return answer
        void watchPost(client, id, sign).then((late) => {
          if (late === undefined) return
          const known = late || answerIn(client.getQueryData(postQuery(id).queryKey), request, before, true)
          if (known) onDone(known, request)
          else toast.error(unfinished)
        })
        throw error
      }
    },
    onError: (error) => (mayHaveHappened(error) ? toast(maybe) : tellFailure(error, words)),
  }

  return useChange(checked, { onDone, quiet: true })
}
