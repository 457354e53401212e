import { isUnanswered } from '#core/errors/failure-text.ts'

/** When the answer to a change is lost, `lookUp` reads again, and gives the answer if the change has happened. */
export async function recoverAnswer<Answer>(
  call: Promise<Answer>,
  lookUp: () => Promise<NoInfer<Answer> | false>,
): Promise<Answer> {
  try {
    return await call
  } catch (error) {
    const answer = isUnanswered(error) && (await lookUp().catch(() => false as const))
    if (answer) return answer
    throw error
  }
}
