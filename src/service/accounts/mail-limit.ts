import type { BetterAuthPlugin } from 'better-auth'
import { APIError, createAuthMiddleware } from 'better-auth/api'
import { MINUTE_MS } from '#locale/dates.ts'
import { SERVICE, type ServiceId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection } from '#service/store/store.ts'
import { LINK_MINUTES } from './mails.ts'
import { isRecent } from './recent.ts'

const MAILING_PATHS = ['/sign-up/email', '/send-verification-email', '/request-password-reset']
export const MOST_MAILS = 10
const KEPT_ADDRESSES = 10_000

/** When each kind of mail was lately asked for. */
const asked = collection<string[], ServiceId>('asked-mails', { sortBy: (times) => times.at(-1) ?? '' })

const countMail = createAuthMiddleware(async ({ path, body }) => {
  const email = typeof body?.email === 'string' ? body.email : ''
  const id = deriveSecret(`${path} to ${email.toLowerCase()}`)
  const recent = (asked.get(SERVICE, id) ?? []).filter((at) => isRecent(at, LINK_MINUTES * MINUTE_MS))
  if (recent.length >= MOST_MAILS) throw new APIError('TOO_MANY_REQUESTS', { message: 'Too many mails.' })
  asked.put(SERVICE, id, [...recent, new Date().toISOString()])
  asked.keepLatest(SERVICE, KEPT_ADDRESSES)
})

/**
 * Anybody can have mails sent to anybody, so they are counted for each address, wherever they are asked for and whether
 * it has an account or not. Whoever is refused still has the earlier ones, whose links work.
 */
export const mailLimit = {
  id: 'mail-limit',
  hooks: { before: [{ matcher: ({ path }) => MAILING_PATHS.includes(path ?? ''), handler: countMail }] },
} satisfies BetterAuthPlugin
