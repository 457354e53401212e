import { callNameOf } from '#core/operations/call-name.ts'

/** A browser sends a call again as soon as the connection has broken off, a person when they have read that it has. */
const KEPT_MS = 60_000

/** The way back from a platform or a sign-in provider is a plain address, whose state holds once. */
const WAY_BACK = /^\/api\/\w+\/callback(?:\/|$)/

const answers = new Map<string, Promise<Response>>()

/** None for other reads: pictures and videos that are kept would fill the memory. */
function nameOf({ method, headers }: Request, { pathname, searchParams }: URL): string | null | undefined {
  if (method !== 'GET') return callNameOf(headers)
  return WAY_BACK.test(pathname) ? searchParams.get('state') : null
}

/** A call that its browser has sent again gets the answer that was lost, and is not carried out a second time. */
export async function answerOnce(
  request: Request,
  url: URL,
  answer: () => Promise<Response>,
): Promise<Response> {
  const name = nameOf(request, url)
  if (!name) return answer()

  const { method, headers } = request
  const key = [name, method, url.pathname, headers.get('authorization'), headers.get('cookie')].join('\n')
  const earlier = answers.get(key)
  const answered = (async () => {
    const known = await earlier
    // The connection may have broken off before all of the call was here.
    return known && known.status < 400 ? known : answer()
  })()
  answers.set(key, answered)
  setTimeout(() => answers.delete(key), KEPT_MS).unref()
  return (await answered).clone()
}
