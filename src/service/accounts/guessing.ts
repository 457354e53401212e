import type { BetterAuthPlugin, GenericEndpointContext } from 'better-auth'
import { APIError, createAuthMiddleware, getIP, isAPIError } from 'better-auth/api'
import { parseCookies } from 'better-auth/cookies'
import { newToken } from '#service/secrets.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'
import { isRecent } from './recent.ts'

export const MAX_GUESSES = 10
export const GUESS_WINDOW_MS = 15 * 60_000
/** From one place within that time, with right passwords too: each takes the processor a while. */
export const MAX_SIGN_INS = 100

const KEPT_ADDRESSES = 10_000

/**
 * The device's id, and a mark of it for each account whose right password it has sent. It opens nothing: it only gives
 * the device counts of its own.
 */
const KNOWN_DEVICE_COOKIE = 'dovrel_device'
const KNOWN_DEVICE_SECONDS = 365 * 24 * 60 * 60
/** A shop's tablet has its owner and helpers by turns. */
const MARKS_KEPT = 5

interface Guess {
  /** A network address, or the mark of a device that has signed in to this account before. */
  source: string
  at: string
  wasRight?: boolean
}

const guesses = collection<Guess[], ServiceId>('password-guesses', { sortBy: (all) => all.at(-1)?.at ?? '' })

const idOf = (email: string) => deriveSecret(`guesses at ${email.toLowerCase()}`)
const markOf = (device: string, email: string) =>
  deriveSecret(`device ${device} of ${email.toLowerCase()}`).slice(0, 32)

function readDevice(headers: Headers | undefined): { id: string; marks: string[] } {
  const cookie = parseCookies(headers?.get('cookie') ?? '').get(KNOWN_DEVICE_COOKIE)
  const [id = '', ...marks] = cookie?.split('.') ?? []
  return { id, marks }
}

function emailIn(body: unknown): string {
  const isNamed = typeof body === 'object' && body !== null && 'email' in body
  return isNamed && typeof body.email === 'string' ? body.email : ''
}

function recentGuesses(email: string): Guess[] {
  return (guesses.get(SERVICE, idOf(email)) ?? []).filter(({ at }) => isRecent(at, GUESS_WINDOW_MS))
}

/** Whoever has set a new password may try it at once, from anywhere. */
export function forgetGuesses(email: string): void {
  guesses.remove(SERVICE, idOf(email))
}

/** The mark of a device that has signed in to this account before. */
export function knownDeviceOf(headers: Headers | undefined, body: unknown): string | undefined {
  const { id, marks } = readDevice(headers)
  const mark = markOf(id, emailIn(body))
  return marks.includes(mark) ? mark : undefined
}

function attemptOf({ headers, body, context }: GenericEndpointContext): { email: string; source: string } {
  // One line has more IPv6 addresses than anybody could count, so all of its block are one place.
  const place = headers && getIP(headers, context.options)
  return { email: emailIn(body), source: knownDeviceOf(headers, body) ?? place ?? '' }
}

/**
 * So many a minute from each network address, which a shop may share with any guest on its Wi-Fi. What a known device
 * asks for its own account counts there only, so neither uses up the other's.
 */
export const networkLimit = (max: number) => async (request: Request) => {
  const body: unknown = await request
    .clone()
    .json()
    .catch(() => null)
  return knownDeviceOf(request.headers, body) ? (false as const) : { window: 60, max }
}

/** Counted before the password is looked at, so that guesses sent all at once are counted too. */
const countGuess = createAuthMiddleware(async (context) => {
  const { email, source } = attemptOf(context)
  const recent = recentGuesses(email)
  const own = recent.filter((guess) => guess.source === source)
  if (own.length >= MAX_SIGN_INS || own.filter(({ wasRight }) => !wasRight).length >= MAX_GUESSES) {
    throw new APIError('TOO_MANY_REQUESTS', { code: 'TOO_MANY_GUESSES', message: 'Too many attempts.' })
  }
  guesses.put(SERVICE, idOf(email), [...recent, { source, at: new Date().toISOString() }])
  guesses.keepLatest(SERVICE, KEPT_ADDRESSES)
})

const forgiveOwner = createAuthMiddleware(async (context) => {
  if (isAPIError(context.context.returned)) return
  const { email, source } = attemptOf(context)
  const forgiven = recentGuesses(email).map((guess) =>
    guess.source === source ? { ...guess, wasRight: true } : guess,
  )
  guesses.put(SERVICE, idOf(email), forgiven)
  const device = readDevice(context.headers)
  const id = device.id || newToken()
  const marks = [...new Set([markOf(id, email), ...device.marks])].slice(0, MARKS_KEPT)
  context.setCookie(KNOWN_DEVICE_COOKIE, [id, ...marks].join('.'), {
    httpOnly: true,
    sameSite: 'lax',
    secure: context.context.authCookies.sessionToken.attributes.secure,
    path: '/api/auth',
    maxAge: KNOWN_DEVICE_SECONDS,
  })
})

const matcher = ({ path }: { path?: string }) => path === '/sign-in/email'

/**
 * Wrong passwords are counted for each address and each place they come from, whether the account exists or
 * not. So a stranger's guesses stop the stranger, and neither the owner's network nor any device of the owner's.
 */
export const guessingLimit = {
  id: 'guessing-limit',
  hooks: { before: [{ matcher, handler: countGuess }], after: [{ matcher, handler: forgiveOwner }] },
} satisfies BetterAuthPlugin
