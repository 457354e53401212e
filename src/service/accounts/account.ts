import type { TeamDuty } from '#core/session/rights.ts'
import { asPlaceName } from '#locale/letters.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

export type StaffRole = 'owner' | 'admin' | 'mod'

/** What the service knows of a person beside the sign-in. */
export interface Account {
  nickname: string
  fullName: string
  businessName: string
  avatarData: string
  /** Customers see it: the owner has typed it for them. */
  phone: string
  /** Typed at the sign-up, for this account only. */
  signUpPhone: string
  /** Customers saw it until an update, and the owner has not been told yet. */
  wasSignUpPhoneShown: boolean
  location: string
  onboarded: boolean
  staffRole: StaffRole | null
  /** The shop whose team this person is in; null for whoever works in their own. */
  memberOf: WorkspaceId | null
  /** Counts while they are in a team. */
  duty: TeamDuty
}

const NEW_ACCOUNT: Account = {
  nickname: '',
  fullName: '',
  businessName: '',
  avatarData: '',
  phone: '',
  signUpPhone: '',
  wasSignUpPhoneShown: false,
  location: '',
  onboarded: false,
  staffRole: null,
  memberOf: null,
  duty: 'preparer',
}

const accounts = collection<Partial<Account>, UserId>('account')

export function readAccount(userId: UserId): Account {
  const account = { ...NEW_ACCOUNT, ...accounts.get(userId, 'own') }
  return { ...account, location: asPlaceName(account.location) }
}

/** As the people in their team know them; empty when they gave no name. */
export function personName(userId: UserId): string {
  const { fullName, nickname } = readAccount(userId)
  return fullName.trim() || nickname.trim()
}

/** Its owner's own name where it has none. Whoever is not in the team is told it by `introduceShop`. */
export function shopName(workspaceId: WorkspaceId): string {
  const owner = ownerOf(workspaceId)
  return readAccount(owner).businessName.trim() || personName(owner)
}

/** Fields that are missing or undefined stay as they are. */
export function updateAccount(userId: UserId, changes: Partial<Account>): void {
  const given = Object.entries(changes).filter(([, value]) => value !== undefined)
  accounts.put(userId, 'own', { ...readAccount(userId), ...Object.fromEntries(given) })
}

/** All who work in this shop, its owner first. */
export const teamOf = (workspaceId: WorkspaceId): UserId[] => [
  ownerOf(workspaceId),
  ...membersOf(workspaceId),
]

/** Those who work in this shop beside its owner. */
export function membersOf(workspaceId: WorkspaceId): UserId[] {
  return accounts.everyone({ where: { memberOf: workspaceId } }).map(({ owner }) => owner)
}
