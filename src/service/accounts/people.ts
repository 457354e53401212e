import type { Account } from './account.ts'

export interface SeededPerson {
  email: string
  /** For the list that the start prints. */
  role: string
  /** How old the account is at the installation. Without it, it begins then. */
  ageDays?: number
  account: Partial<Account> & { fullName: string }
}

/** The people every installation begins with. */
export const PEOPLE = {
  newcomer: {
    email: 'elif@example.com',
    role: 'a new shopkeeper',
    account: { fullName: 'Elif Demir', nickname: 'elifseramik', businessName: 'Elif Seramik' },
  },
  shop: {
    email: 'nermin@example.com',
    role: 'an established shop',
    ageDays: 400,
    account: {
      fullName: 'Nermin Aksoy',
      nickname: 'tasfirin',
      businessName: 'Taş Fırın',
      location: 'Kadıköy, İstanbul',
      // No telephone has this number.
      phone: '0500 000 00 00',
      onboarded: true,
    },
  },
  member: {
    email: 'can@example.com',
    role: 'a member of that shop’s team',
    account: { fullName: 'Can Aksoy', nickname: 'can', businessName: 'Taş Fırın', onboarded: true },
  },
  staff: {
    email: 'deniz@example.com',
    role: 'staff',
    account: {
      fullName: 'Deniz Kaya',
      nickname: 'deniz',
      businessName: 'Deniz Atölye',
      staffRole: 'mod',
      onboarded: true,
    },
  },
  owner: {
    email: 'selin@example.com',
    role: 'staff, the service’s owner',
    account: {
      fullName: 'Selin Yurt',
      nickname: 'selin',
      businessName: 'Selin Çiçek',
      staffRole: 'owner',
      onboarded: true,
    },
  },
} satisfies Record<string, SeededPerson>

export type PersonName = keyof typeof PEOPLE

export const PERSON_NAMES = Object.keys(PEOPLE) as PersonName[]
