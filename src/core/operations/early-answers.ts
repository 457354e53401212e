/** Asks for what a signed-in page will want, see `app/early-script.ts`. */
export const EARLY_SCRIPT = '/early.js'

type Address = RequestInfo | URL
type Call = RequestInit & { headers: Headers }

interface EarlyAnswer {
  /** Undefined when it was lost. */
  answer: Promise<Response | undefined>
  askedAt: number
}

declare global {
  interface Window {
    __peloraEarly?: Map<string, EarlyAnswer>
  }
}

/** By the whole call: its headers tell person and language. On the window, since the script that asks is no module. */
const page: typeof globalThis & Pick<Window, '__peloraEarly'> = globalThis
/** On a poor line the script that asks early may come last, when the page's own have asked. */
export const isEarly = !page.__peloraEarly
const answers = (page.__peloraEarly ??= new Map<string, EarlyAnswer>())

/** As long as the cache takes a reading for fresh. */
const LIFETIME_MS = 20_000

const keyOf = (address: Address, { headers }: Call) => JSON.stringify([address, ...headers])

export function keepEarlyAnswer(address: Address, call: Call, answer: Promise<Response>): void {
  answers.set(keyOf(address, call), { answer: answer.catch(() => undefined), askedAt: Date.now() })
}

/** Undefined where nobody has asked early, or the answer was lost. Each serves one call. */
export function takeEarlyAnswer(address: Address, call: Call): Promise<Response | undefined> | undefined {
  // What was read before a change is old, and before a sign-out somebody else's.
  if ((call.method ?? 'GET') !== 'GET') forgetEarlyAnswers()
  const key = keyOf(address, call)
  const early = answers.get(key)
  answers.delete(key)
  return early && Date.now() - early.askedAt < LIFETIME_MS ? early.answer : undefined
}

/** They stay in their place, where a journey looks for what no screen has taken. */
export function forgetEarlyAnswers(): void {
  for (const early of answers.values()) early.askedAt = 0
}
