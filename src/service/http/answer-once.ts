import { callNameOf } from '#core/operations/call-name.ts'
import { findSession } from '#service/accounts/actor.ts'
import { digestOf } from '#service/secrets.ts'

/** A browser sends a call again as soon as the connection has broken off, a person when they have read that it has. */
const KEPT_MS = 60_000

const MEGABYTE = 2 ** 20
/** What an answer without any text holds. */
const EMPTY_ANSWER_BYTES = 1000

/** The way back from a platform or a sign-in provider is a plain address, whose state holds once. */
const WAY_BACK = /^\/api\/\w+\/callback(?:\/|$)/

/** A `Response` that is kept would hold many times as much. */
interface Answer {
  status: number
  headers: [string, string][]
  body: ArrayBuffer | null
}

/** Pages take it for an answer that was lost on the way, and look what has happened. */
const GONE: Answer = { status: 504, headers: [], body: null }

/** What a call gets when it comes again. Nothing for one that failed: it may not have arrived whole. */
const answers = new Map<string, Promise<Answer | undefined>>()

/** The sizes of answers that may hold so much together. The oldest make room. */
function store(mostBytes: number, letGo: (key: string) => void) {
  const sizes = new Map<string, number>()
  let held = 0
  function remove(key: string) {
    held -= sizes.get(key) ?? 0
    sizes.delete(key)
  }
  function add(key: string, { headers, body }: Answer) {
    const bytes = EMPTY_ANSWER_BYTES + headers.join().length + (body?.byteLength ?? 0)
    sizes.set(key, bytes)
    held += bytes
    for (const oldest of sizes.keys()) {
      if (held <= mostBytes) break
      remove(oldest)
      letGo(oldest)
    }
  }
  return { add, remove }
}

// What a signed-in person has changed must not be changed twice, so there the call itself is remembered. Anybody can
// send any number of calls without a session: those push out each other's answers, and nobody else's.
const forPeople = store(64 * MEGABYTE, (key) => answers.set(key, Promise.resolve(GONE)))
const forStrangers = store(16 * MEGABYTE, (key) => answers.delete(key))

function forget(key: string): void {
  answers.delete(key)
  forPeople.remove(key)
  forStrangers.remove(key)
}

async function read(response: Response): Promise<Answer> {
  const { status, headers, body } = response
  return { status, headers: [...headers], body: body && (await response.arrayBuffer()) }
}

/** None for other reads: pictures and videos that are kept would fill the memory. */
function nameOf({ method, headers }: Request, { pathname, searchParams }: URL): string | null | undefined {
  if (method !== 'GET') return callNameOf(headers)
  return WAY_BACK.test(pathname) ? searchParams.get('state') : null
}

async function carryOut(key: string, { headers }: Request, answer: () => Promise<Response>): Promise<Answer> {
  // Asked first, since the call may end the session.
  const session = findSession(headers).catch(() => null)
  const fresh = await read(await answer())
  if (fresh.status < 400) ((await session) ? forPeople : forStrangers).add(key, fresh)
  return fresh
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
  const caller = [headers.get('authorization'), headers.get('cookie')]
  const key = digestOf([name, method, url.pathname, ...caller].join('\n'))
  const earlier = answers.get(key)
  const answered = (async () => (await earlier) ?? carryOut(key, request, answer))()
  const kept = answered.then(
    (one) => (one.status < 400 || one === GONE ? one : undefined),
    () => undefined,
  )
  answers.set(key, kept)
  void kept.then(() => setTimeout(forget, KEPT_MS, key).unref())
  const { body, ...rest } = await answered
  return new Response(body, rest)
}
