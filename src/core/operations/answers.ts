/** Yes or no, with a sentence for the person who asked. */
export interface Outcome {
  ok: boolean
  message: string
}

/** The no of an operation that answers it, where others throw it. */
export interface Refused {
  ok: false
  message: string
}

export const isRefused = (answer: unknown): answer is Refused =>
  typeof answer === 'object' && answer !== null && 'ok' in answer && answer.ok === false

/** For an operation that answers `error` in the place of its result: the page treats it as any other failure. */
export async function resultOf<Answer extends object>(
  call: Promise<Answer>,
): Promise<Exclude<Answer, { error: string }>> {
  const answer = await call
  if ('error' in answer && answer.error) throw new Error(answer.error as string)
  return answer as Exclude<Answer, { error: string }>
}

/**
 * The local service sends a long answer as plain JSON, which a cheap phone reads many times faster than the framework's
 * form. The hosted server sends that.
 */
export async function longAnswer<Answer>(call: Promise<Response | Answer>): Promise<Answer> {
  const answer = await call
  return answer instanceof Response ? answer.json() : answer
}

/** Names the shop of such an answer, which leaves no room for a context. */
export const SHOP_HEADER = 'x-shop'

/** Those of an answer that is sent as it is. */
export const headersOf = (answer: object): Headers | undefined =>
  'result' in answer && answer.result instanceof Response ? answer.result.headers : undefined
