import { collection } from '#service/store/store.ts'

export type StaffRole = 'owner' | 'admin' | 'mod'

/** What the service knows of a person beside the sign-in. */
export interface Account {
  nickname: string
  fullName: string
  businessName: string
  avatarData: string
  phone: string
  location: string
  onboarded: boolean
  staffRole: StaffRole | null
  /** The owner whose shop this person works in; null for whoever has their own. */
  memberOf: string | null
}

const NEW_ACCOUNT: Account = {
  nickname: '',
  fullName: '',
  businessName: '',
  avatarData: '',
  phone: '',
  location: '',
  onboarded: false,
  staffRole: null,
  memberOf: null,
}

const accounts = collection<Partial<Account>>('account')

export function readAccount(userId: string): Account {
  return { ...NEW_ACCOUNT, ...accounts.get(userId, 'own') }
}

/** Fields that are missing or undefined stay as they are. */
export function updateAccount(userId: string, changes: Partial<Account>): void {
  const given = Object.entries(changes).filter(([, value]) => value !== undefined)
  accounts.put(userId, 'own', { ...readAccount(userId), ...Object.fromEntries(given) })
}

/** The ids of those who work in this owner's shop. */
export function membersOf(ownerId: string): string[] {
  return accounts
    .everyone()
    .filter(({ value }) => value.memberOf === ownerId)
    .map(({ owner }) => owner)
}
