import { CALL_NAME } from '#core/operations/call-name.ts'

/** A browser that sends a call again does so as soon as the connection has broken off. */
const KEPT_MS = 30_000

const answers = new Map<string, Promise<Response>>()

/** A call that its browser has sent again gets the answer that was lost, and is not carried out a second time. */
export async function answerOnce(
  { method, headers }: Request,
  url: URL,
  answer: () => Promise<Response>,
): Promise<Response> {
  const name = url.searchParams.get(CALL_NAME)
  if (!name || method === 'GET' || method === 'HEAD') return answer()

  const key = [name, url.pathname, headers.get('authorization'), headers.get('cookie')].join('\n')
  const earlier = answers.get(key)
  const answered = (async () => {
    const known = await earlier
    // The connection may have broken off before all of the call was here.
    return known?.ok ? known : answer()
  })()
  answers.set(key, answered)
  setTimeout(() => answers.delete(key), KEPT_MS).unref()
  return (await answered).clone()
}
