/*
 * Guards the staff console with a code that is derived when needed and opens one session for a
 * limited time. An attempt is first counted for the person, then compared; success clears the
 * count and stores the session's end time. Later checks read only that end time, so a console
 * closes by itself without any cleanup.
 */
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { isSameSecret } from '#service/secrets.ts'
import type { UserId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'
import { CONSOLE_LOCKED } from '#staff/console.ts'

const CODE_DIGITS = 8
const OPEN_FOR_MS = 30 * 60_000
const MAX_WRONG_CODES = 5
const GUESS_WINDOW_MS = 15 * 60_000
const KEPT_SESSIONS = 20

const WRONG_CODE = 'Şifre yanlış.'
const tooManyGuesses = (minutes: number) => `Çok fazla yanlış deneme. ${minutes} dakika sonra yeniden dene.`

/** Until when the console is open, by session. */
const unlocks = collection<string, UserId>('console-unlock', { sortBy: (until) => until, secret: true })
/** When a person tried a code, from whichever session. */
const guesses = collection<number[], UserId>('console-guesses', { secret: true })

/** This installation's own. It is stored nowhere. */
export function consoleCode(): string {
  // The derived hex is read as one large number and its last eight decimal digits are taken as
  // text, which keeps leading zeros.
  return BigInt(`0x${deriveSecret('staff console code')}`)
    .toString()
    .slice(-CODE_DIGITS)
}

export function isUnlocked({ userId, sessionId }: Actor): boolean {
  const until = sessionId && unlocks.get(userId, sessionId)
  return Boolean(until && Date.parse(until) > Date.now())
}

export function requireUnlocked(actor: Actor): void {
  if (!isUnlocked(actor)) throw new Refusal(CONSOLE_LOCKED, 403)
}

function countGuess(userId: UserId, now: number): void {
  const recent = (guesses.get(userId, 'own') ?? []).filter((at) => at > now - GUESS_WINDOW_MS)
  if (recent.length >= MAX_WRONG_CODES) {
    // The block ends when the oldest counted attempt leaves the window. After five attempts at
    // minute 0, minute 14 gives 15 - 14 = 1 minute to wait.
    const waitMs = Math.min(...recent) + GUESS_WINDOW_MS - now
    throw new Refusal(tooManyGuesses(Math.ceil(waitMs / 60_000)), 429)
  }
  guesses.put(userId, 'own', [...recent, now])
}

export function unlockConsole({ userId, sessionId }: Actor, typed: string): { ok: true } {
  const now = Date.now()
  // Counting comes before comparing, so a blocked person is refused even with the right code.
  countGuess(userId, now)
  if (!sessionId || !isSameSecret(typed.trim(), consoleCode())) throw new Refusal(WRONG_CODE, 403)

  guesses.remove(userId, 'own')
  unlocks.put(userId, sessionId, new Date(now + OPEN_FOR_MS).toISOString())
  unlocks.keepLatest(userId, KEPT_SESSIONS)
  return { ok: true }
}
