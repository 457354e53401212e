// A change whose answer was lost may have happened all the same. What a repeat would do decides what follows:
// - It sets or deletes something, or the service knows a repeat: it is sent again, with `retryIfLost`.
// - It must not happen twice: `recoverAnswer` looks first whether it has happened.
// - It moves a post to another state: `usePostChange` looks, and goes on watching the post.
import { isUnanswered } from '#core/errors/failure-text.ts'
import { UnsentCall } from '#core/operations/fetch-json.ts'
import { retryOnce } from './client.ts'

/** False too for a call that began offline: it got no answer either, but surely changed nothing. */
export const mayHaveHappened = (error: unknown) => isUnanswered(error) && !(error instanceof UnsentCall)

/** The `retry` of a change that may be sent twice. */
export const retryIfLost = (failures: number, error: unknown) =>
  isUnanswered(error) && retryOnce(failures, error)

/** As long as the cache waits before it sends a change again: a line that has just broken off needs a moment. */
const PAUSE_MS = 1000

/** `retryIfLost` for one call of a change that makes several. */
export async function resendIfLost<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  try {
    return await send()
  } catch (error) {
    if (!retryIfLost(0, error)) throw error
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS))
    return send()
  }
}

/** `lookUp` reads again, and gives the answer that was lost if the change has happened. */
export async function recoverAnswer<Answer>(
  call: Promise<Answer>,
  lookUp: () => Promise<NoInfer<Answer> | false>,
): Promise<Answer> {
  try {
    return await call
  } catch (error) {
    const answer = mayHaveHappened(error) && (await lookUp().catch(() => false as const))
    if (answer) return answer
    throw error
  }
}
