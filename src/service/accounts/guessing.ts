import type { BetterAuthPlugin, GenericEndpointContext } from 'better-auth'
import { APIError, createAuthMiddleware, isAPIError } from 'better-auth/api'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'
import { isRecent } from './recent.ts'

export const MAX_GUESSES = 10
export const GUESS_WINDOW_MS = 15 * 60_000

const KEPT_ADDRESSES = 10_000

/** Set by a right password. It opens nothing: it only gives the device a count of its own. */
const KNOWN_DEVICE_COOKIE = 'dovrel_known_device'
const KNOWN_DEVICE_SECONDS = 365 * 24 * 60 * 60

interface Guess {
  /** A network address, or "known" for the devices that have signed in before. */
  source: string
  at: string
}

const guesses = collection<Guess[], ServiceId>('password-guesses', { sortBy: (all) => all.at(-1)?.at ?? '' })

const idOf = (email: string) => deriveSecret(`guesses at ${email.toLowerCase()}`)
const deviceMarkOf = (email: string) => deriveSecret(`device of ${email.toLowerCase()}`)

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
  const mark = deviceMarkOf(emailIn(body))
  return headers?.get('cookie')?.includes(`${KNOWN_DEVICE_COOKIE}=${mark}`) ? mark : undefined
}

function attemptOf({ headers, body }: GenericEndpointContext): { email: string; source: string } {
  const source = knownDeviceOf(headers, body) ? 'known' : (headers?.get('x-client-ip') ?? '')
  return { email: emailIn(body), source }
}

/**
 * For each network address, which a whole shop may share with whoever tries passwords there. These use up what is meant
 * for strangers; the rest is for devices that have signed in before.
 */
export async function signInLimit(request: Request): Promise<{ window: number; max: number }> {
  const body: unknown = await request
    .clone()
    .json()
    .catch(() => null)
  return { window: 60, max: knownDeviceOf(request.headers, body) ? 200 : 100 }
}

/** Counted before the password is looked at, so that guesses sent all at once are counted too. */
const countGuess = createAuthMiddleware(async (context) => {
  const { email, source } = attemptOf(context)
  const recent = recentGuesses(email)
  if (recent.filter((guess) => guess.source === source).length >= MAX_GUESSES) {
    throw new APIError('TOO_MANY_REQUESTS', { code: 'TOO_MANY_GUESSES', message: 'Too many attempts.' })
  }
  guesses.put(SERVICE, idOf(email), [...recent, { source, at: new Date().toISOString() }])
  guesses.keepLatest(SERVICE, KEPT_ADDRESSES)
})

const forgiveOwner = createAuthMiddleware(async (context) => {
  if (isAPIError(context.context.returned)) return
  const { email, source } = attemptOf(context)
  const others = recentGuesses(email).filter((guess) => guess.source !== source)
  guesses.put(SERVICE, idOf(email), others)
  context.setCookie(KNOWN_DEVICE_COOKIE, deviceMarkOf(email), {
    httpOnly: true,
    sameSite: 'lax',
    secure: context.context.authCookies.sessionToken.attributes.secure,
    path: '/api/auth/sign-in',
    maxAge: KNOWN_DEVICE_SECONDS,
  })
})

const matcher = ({ path }: { path?: string }) => path === '/sign-in/email'

/**
 * Wrong passwords are counted for each address and each place they come from, whether the account exists or
 * not. So a stranger's guesses stop the stranger, and neither the owner's network nor the owner's device.
 */
export const guessingLimit = {
  id: 'guessing-limit',
  hooks: { before: [{ matcher, handler: countGuess }], after: [{ matcher, handler: forgiveOwner }] },
} satisfies BetterAuthPlugin
