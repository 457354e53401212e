import { isUnanswered } from '#core/errors/failure-text.ts'
import { retryOnce } from './client.ts'

/** For a change that the service takes once, however often it is sent: after a lost answer it is sent again. */
export const retryIfLost = (failures: number, error: unknown) =>
  isUnanswered(error) && retryOnce(failures, error)

/** As long as the cache waits before it sends a change again: a line that has just broken off needs a moment. */
const PAUSE_MS = 1000

/** The same for one call of a change that makes several. */
export async function resendIfLost<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  try {
    return await send()
  } catch (error) {
    if (!retryIfLost(0, error)) throw error
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS))
    return send()
  }
}
