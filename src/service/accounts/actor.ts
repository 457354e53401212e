import { type Locale, readLanguageCookie } from '#core/config/locale.ts'
import { Refusal, UNAUTHORIZED } from '#core/operations/refusal.ts'
import { readAccount, type StaffRole } from './account.ts'
import { auth } from './auth.ts'

/** Who is asking. */
export interface Actor {
  /** Owns what is personal: name, notifications, requests for support. */
  userId: string
  /** Owns what belongs to the shop: posts, pictures, linked accounts. A team member's is the owner's. */
  workspaceId: string
  isMember: boolean
  staffRole: StaffRole | null
  email: string
  memberSince: string
  /** The language of this request. */
  locale: Locale
}

export function actorOf(user: { id: string; email: string; createdAt: Date }, locale: Locale = 'tr'): Actor {
  const { memberOf, staffRole } = readAccount(user.id)
  return {
    userId: user.id,
    workspaceId: memberOf ?? user.id,
    isMember: memberOf !== null,
    staffRole,
    email: user.email,
    memberSince: user.createdAt.toISOString(),
    locale,
  }
}

/** Only the session's own address may prolong it: from here the new cookie would not reach the browser. */
export const findSession = (headers: Headers) =>
  auth.api.getSession({ headers, query: { disableRefresh: true } })

export async function findActor(headers: Headers): Promise<Actor | undefined> {
  const session = await findSession(headers)
  return session ? actorOf(session.user, readLanguageCookie(headers.get('cookie'))) : undefined
}

export async function requireActor(headers: Headers): Promise<Actor> {
  const actor = await findActor(headers)
  if (!actor) throw new Refusal(UNAUTHORIZED, 401)
  return actor
}
