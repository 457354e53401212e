import { setTimeout as delay } from 'node:timers/promises'
import { betterAuth, type BetterAuthOptions } from 'better-auth'
import { makeSignature } from 'better-auth/crypto'
import { getMigrations } from 'better-auth/db/migration'
import { bearer } from 'better-auth/plugins/bearer'
import { MAX_PASSWORD_LENGTH, MIN_PASSWORD_LENGTH } from '#accounts/sign-in/password-length.ts'
import { MAKER_DOMAIN, originOf, PREVIEW_HOST_SUFFIX, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { features } from '#service/features.ts'
import { openDatabase, wipe } from '#service/store/data-dir.ts'
import { asUserId, type UserId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { forgetGuesses, guessingLimit, networkLimit } from './guessing.ts'
import { hashingTurns, verifyInTurn } from './hashing.ts'
import { mailLimit } from './mail-limit.ts'
import { LINK_MINUTES, mailAccountExists, mailConfirmation, mailPasswordReset } from './mails.ts'
import { standInProviders } from './providers/stand-in.ts'
import { signUpCheck } from './sign-up-check.ts'
import { endChallengesOf } from './two-step/challenges.ts'
import { forgetSetup, forgetTwoStep } from './two-step/factors.ts'
import { twoStepGate } from './two-step/gate.ts'

const { protocol, host: makerHost, port } = new URL(originOf('maker'))

// A file of its own: the library's transactions wait between their steps, and would take in what others write.
const database = openDatabase('accounts.sqlite')

/** Checking takes a while. A password that was replaced meanwhile must not open a session after all have ended. */
async function isCurrentPassword(attempt: { hash: string; password: string }): Promise<boolean> {
  if (!(await verifyInTurn(attempt))) return false
  return database.prepare('SELECT 1 FROM account WHERE password = ?').get(attempt.hash) !== undefined
}

/** Whoever set up an unconfirmed account may be a stranger; whoever has reset its password reads its mail. */
function handOverToMailbox(userId: UserId): void {
  database.prepare('DELETE FROM session WHERE userId = ?').run(userId)
  forgetTwoStep(userId)
  for (const { takeOver } of features) takeOver?.(userId)
  database.prepare('UPDATE user SET emailVerified = 1 WHERE id = ?').run(userId)
}

const options = {
  database,
  secret: deriveSecret('sessions'),
  baseURL: {
    allowedHosts: [
      ...(['pelora', 'tarvik', 'maker'] as const).map((site) => new URL(originOf(site)).host),
      `*${PREVIEW_HOST_SUFFIX}${port && `:${port}`}`,
    ],
    protocol: PRODUCT_ORIGIN.startsWith('https:') ? 'https' : 'http',
    fallback: PRODUCT_ORIGIN,
  },
  // A sign-in may lead on to any site of the family. Which of them may call is the front door's to say.
  trustedOrigins: [`${protocol}//*.${makerHost}`],
  // What is no answer of the library's own goes on to whoever called, which can say more than that it failed.
  onAPIError: { errorURL: `${PRODUCT_ORIGIN}/login`, throw: true },
  emailAndPassword: {
    enabled: true,
    minPasswordLength: MIN_PASSWORD_LENGTH,
    maxPasswordLength: MAX_PASSWORD_LENGTH,
    password: { verify: isCurrentPassword },
    // Without a session in it, the answer is the same for new and known addresses.
    autoSignIn: false,
    onExistingUserSignUp: mailAccountExists,
    sendResetPassword: mailPasswordReset,
    resetPasswordTokenExpiresIn: LINK_MINUTES * 60,
    revokeSessionsOnPasswordReset: true,
    async onPasswordReset({ user }) {
      forgetGuesses(user.email)
      endChallengesOf(asUserId(user.id))
      forgetSetup(asUserId(user.id))
      // The links of earlier mails end with the old password.
      database.prepare('DELETE FROM verification WHERE value = ?').run(user.id)
      if (!user.emailVerified) handOverToMailbox(asUserId(user.id))
    },
  },
  emailVerification: {
    sendOnSignUp: true,
    sendVerificationEmail: mailConfirmation,
    expiresIn: LINK_MINUTES * 60,
  },
  // As with the sessions, a copy of the data file holds nothing that opens an account.
  verification: { storeIdentifier: 'hashed' },
  // No screen uses these, and each would be a way around a rule above or below.
  disabledPaths: ['/change-password', '/verify-password', '/update-user', '/verify-email'],
  // Guesses at one account and mails to it have limits of their own. What does neither has none: one person could use it
  // up for all who share their network address.
  rateLimit: {
    customRules: {
      '/sign-in/email': networkLimit(100),
      '/sign-up/email': networkLimit(20),
      '/request-password-reset': networkLimit(5),
      '/send-verification-email': networkLimit(5),
      '/**': false,
    },
  },
  advanced: {
    crossSubDomainCookies: { enabled: true, domain: `.${MAKER_DOMAIN}` },
    ipAddress: { ipAddressHeaders: ['x-client-ip'] },
  },
  logger: { level: 'error' },
  telemetry: { enabled: false },
  plugins: [
    guessingLimit,
    mailLimit,
    signUpCheck,
    hashingTurns,
    standInProviders,
    twoStepGate,
    bearer({ requireSignature: true }),
  ],
} satisfies BetterAuthOptions

await (await getMigrations(options)).runMigrations()

export const auth = betterAuth(options)

/** What a page or the phone app sends in the cookie's place. Without its signature a stored token opens nothing. */
export async function signedToken({ token }: { token: string }): Promise<string> {
  return `${token}.${await makeSignature(token, (await auth.$context).secret)}`
}

/** In lower case, as it is stored; empty for an account that is gone. */
export function emailOf(userId: UserId): string {
  return String(database.prepare('SELECT email FROM user WHERE id = ?').get(userId)?.email ?? '')
}

export function hasConfirmedEmail(userId: UserId): boolean {
  return database.prepare('SELECT 1 FROM user WHERE id = ? AND emailVerified = 1').get(userId) !== undefined
}

export function hasPassword(userId: UserId): boolean {
  return (
    database.prepare('SELECT 1 FROM account WHERE userId = ? AND password IS NOT NULL').get(userId) !==
    undefined
  )
}

/** As a provider gave it, or as it was typed at the sign-up. */
export function nameAtSignUp(userId: UserId): string {
  return String(database.prepare('SELECT name FROM user WHERE id = ?').get(userId)?.name ?? '')
}

export function findUserByEmail(email: string): UserId | undefined {
  const row = database.prepare('SELECT id FROM user WHERE email = ?').get(email.trim().toLowerCase())
  return row && asUserId(String(row.id))
}

/** One that merely lapsed counts as open until its browser comes back: only then is it known whose hands it is in. */
export function isSessionOpen(sessionId: string): boolean {
  return database.prepare('SELECT 1 FROM session WHERE id = ?').get(sessionId) !== undefined
}

export async function wipeAccounts(part: 'log' | 'file'): Promise<void> {
  while (database.isTransaction) await delay(50)
  wipe(database, part)
}

export function closeAuth(): void {
  database.close()
}
