/*
 * Reads and changes what an account says about itself, and gathers what the pages need to know
 * about the person and the shop they work in. Personal fields are looked up by actor.userId, while
 * connections, usage and post counts go by actor.workspaceId, which for a team member is somebody
 * else's shop. Changes pass their checks first and reach updateAccount last, so a refusal stores
 * nothing. Phone numbers from the sign-up go two ways: onto the account, and into a capped
 * collection of leads under SERVICE.
 */
import { isSignupIdentityComplete, type SignupIdentity } from '#accounts/identity/identity.ts'
import { RESERVED_NAME_MESSAGE, reservedIdentityFields } from '#accounts/identity/reserved-names.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { AccountHome, AccountIdentity, Entitlement } from '#core/session/account.ts'
import { BAD_PHONE_MESSAGE, normalizeTrPhone } from '#core/session/phone.ts'
import { adFieldsOf } from '#service/ads/ads.ts'
import { listConnections } from '#service/connections/connections.ts'
import { logFailure } from '#service/failure.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { countPosts } from '#service/posts/posts.ts'
import { usageOf } from '#service/posts/usage.ts'
import { ownerOf, SERVICE, type ServiceId, type UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { rightsOf } from '#service/team/rights.ts'
import { type Account, personName, readAccount, shopName, updateAccount } from './account.ts'
import type { Actor } from './actor.ts'
import { auth } from './auth.ts'
import { noteUse } from './shop-use.ts'

const KEPT_LEADS = 5000

/**
 * These belong to SERVICE and not to a person, so a removal has to delete them by email through
 * forgetSignupLead. The times in `at` are ISO strings in UTC, which sort as text in the order of
 * time.
 */
export const leads = collection<{ email: string; phone: string; at: string }, ServiceId>('signup-lead', {
  sortBy: (lead) => lead.at,
})

/** Every page asks for it first. */
export function openShop(actor: Actor): Entitlement {
  try {
    noteUse(actor.workspaceId)
  } catch (error) {
    // A full disk closes no page.
    logFailure(error)
  }
  return entitlementOf(actor)
}

/**
 * accountHomeOf calls it directly, and that way notes no use of the shop.
 */
export function entitlementOf(actor: Actor): Entitlement {
  // Two kinds of role meet here: staffRole is about the service's staff, teamRole about the shop.
  // Somebody with staffRole 'mod' gets isStaff and isMod but not isAdmin, and is still teamRole
  // 'owner' in a shop of their own.
  const { staffRole } = actor
  return {
    isOwner: staffRole === 'owner',
    isStaff: staffRole !== null,
    isAdmin: staffRole === 'owner' || staffRole === 'admin',
    isMod: staffRole === 'mod',
    reviewer: false,
    teamRole: actor.isMember ? 'member' : 'owner',
    shopId: actor.workspaceId,
    rights: rightsOf(actor),
    email: actor.email,
    connected: listConnections(actor.workspaceId)
      .filter((connection) => connection.oauth)
      .map((connection) => connection.platform),
    connectOpen: true,
    onboarded: readAccount(actor.userId).onboarded,
    ...adFieldsOf(actor),
    accountStartedAt: actor.memberSince,
    ...usageOf(actor.workspaceId, new Date()),
  }
}

function ownIdentityOf({ userId }: Actor): AccountIdentity {
  const { nickname, fullName, businessName, avatarData } = readAccount(userId)
  return { nickname, fullName, businessName, avatarData, photo: avatarData }
}

/** The shell shows it, and names the shop that somebody works in. While own names are missing, it is asked for them. */
export function identityOf(actor: Actor): AccountIdentity {
  const own = ownIdentityOf(actor)
  // The check runs on the member's own names, before the shop's name replaces businessName. The
  // other way round, the shop's name could hide that their own is missing.
  const worksInAnother = actor.isMember && isSignupIdentityComplete(own)
  return worksInAnother ? { ...own, businessName: shopName(actor.workspaceId) } : own
}

export async function accountHomeOf(actor: Actor): Promise<AccountHome> {
  // signUpPhone only fills in while phone is empty.
  const { phone, signUpPhone, location } = readAccount(actor.userId)
  const { internalAdapter } = await auth.$context
  // A shop's id is the user id of its owner, so it finds the owner's sign-in record. For somebody
  // in their own shop there is no lookup, and both owner fields stay empty.
  const owner = actor.isMember ? await internalAdapter.findUserById(actor.workspaceId) : null
  return {
    ...ownIdentityOf(actor),
    userEmail: actor.email,
    isMember: actor.isMember,
    workspaceOwnerName: owner ? personName(ownerOf(actor.workspaceId)) || owner.name : '',
    workspaceOwnerEmail: owner?.email ?? '',
    entitlement: entitlementOf(actor),
    location,
    phone: phone || signUpPhone,
    memberSince: actor.memberSince,
    connections: listConnections(actor.workspaceId),
    stats: countPosts(actor.workspaceId),
  }
}

type ProfileChanges = Pick<Account, 'nickname' | 'avatarData'> &
  Partial<Pick<Account, 'fullName' | 'businessName'>>

/** A name that the account has already stays usable, also when it was reserved later. */
export function requireFreeNames(userId: UserId, names: Partial<SignupIdentity>): void {
  const stored = readAccount(userId)
  // Only a reserved name that differs from the stored one counts. The comparison is exact, so
  // changing just the case of a stored name makes it a new one, refused if it is reserved.
  if (reservedIdentityFields(names).some((field) => names[field] !== stored[field])) {
    throw new Refusal(RESERVED_NAME_MESSAGE)
  }
}

export function saveProfile(actor: Actor, changes: ProfileChanges): { ok: true } {
  requireFreeNames(actor.userId, changes)
  // Every visitor of the shop's public page loads it.
  if (changes.avatarData) checkPicture(actor.workspaceId, changes.avatarData, 'variant')
  // Both checks throw, so nothing is stored unless they pass. An empty avatarData skips the
  // picture check.
  updateAccount(actor.userId, changes)
  return { ok: true }
}

/**
 * Blank input is allowed, as a phone is optional here; text that normalizes to nothing is refused.
 */
function mobileNumber(typed: string): string {
  const phone = normalizeTrPhone(typed)
  if (!phone && typed.trim()) throw new Refusal(BAD_PHONE_MESSAGE)
  return phone
}

/** Only the sign-up sends it, which promises that nobody else gets it. */
export function savePhone(actor: Actor, typed: string): { ok: true } {
  // It has a field of its own, so it never overwrites the phone that the account shows.
  updateAccount(actor.userId, { signUpPhone: mobileNumber(typed) })
  return { ok: true }
}

export function keepSignupLead(lead: { email: string; phone: string }): { ok: true } {
  const email = lead.email.toLowerCase()
  // A bad phone throws before the put, so no lead is kept for it.
  leads.put(SERVICE, email, { email, phone: mobileNumber(lead.phone), at: new Date().toISOString() })
  leads.keepLatest(SERVICE, KEPT_LEADS)
  return { ok: true }
}

export function markOnboarded(actor: Actor): { ok: true } {
  updateAccount(actor.userId, { onboarded: true })
  return { ok: true }
}

export function forgetSignupLead(email: string): void {
  leads.remove(SERVICE, email.toLowerCase())
}
