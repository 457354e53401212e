import { callerLocale, type Locale } from '#core/config/locale.ts'
import { Refusal, UNAUTHORIZED } from '#core/operations/refusal.ts'
import { noteWork } from '#service/current-work.ts'
import { asUserId, shopOwnedBy, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { readAccount, type StaffRole } from './account.ts'
import { auth } from './auth.ts'

/** Who is asking. */
export interface Actor {
  userId: UserId
  /** The shop that they work in: their own, or their team's. */
  workspaceId: WorkspaceId
  isMember: boolean
  staffRole: StaffRole | null
  email: string
  memberSince: string
  /** The language of this request. */
  locale: Locale
  /** The session that this request came with. Work that no request started has none. */
  sessionId?: string
}

export function actorOf(user: { id: string; email: string; createdAt: Date }, locale: Locale = 'tr'): Actor {
  const userId = asUserId(user.id)
  const { memberOf, staffRole } = readAccount(userId)
  return {
    userId,
    workspaceId: memberOf ?? shopOwnedBy(userId),
    isMember: memberOf !== null,
    staffRole,
    email: user.email,
    memberSince: user.createdAt.toISOString(),
    locale,
  }
}

/** For an address that a ticket opens, where nobody is signed in. Undefined once the account is gone. */
export async function actorById(userId: UserId, locale: Locale): Promise<Actor | undefined> {
  const user = await (await auth.$context).internalAdapter.findUserById(userId)
  return user ? actorOf(user, locale) : undefined
}

/** Only the session's own address may prolong it: from here the new cookie would not reach the browser. */
export const findSession = (headers: Headers) =>
  auth.api.getSession({ headers, query: { disableRefresh: true } })

export async function findActor(headers: Headers): Promise<Actor | undefined> {
  const session = await findSession(headers)
  if (!session) return undefined
  return { ...actorOf(session.user, callerLocale(headers)), sessionId: session.session.id }
}

export async function requireActor(headers: Headers): Promise<Actor> {
  const actor = await findActor(headers)
  if (!actor) throw new Refusal(UNAUTHORIZED, 401)
  noteWork({ shop: actor.workspaceId })
  return actor
}
