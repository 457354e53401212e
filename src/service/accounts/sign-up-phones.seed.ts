import { normalizeTrPhone } from '#core/session/phone.ts'
import type { Seed } from '#service/feature.ts'
import { readAccount, updateAccount } from './account.ts'
import { findUserByEmail } from './auth.ts'
import { leads } from './profile.ts'

/** Earlier releases showed customers the number of the sign-up. It comes off, and stays with the account. */
export const seed: Seed = () => {
  for (const { value: lead } of leads.everyone()) {
    const userId = findUserByEmail(lead.email)
    if (!userId || !lead.phone || normalizeTrPhone(readAccount(userId).phone) !== lead.phone) continue
    updateAccount(userId, { phone: '', signUpPhone: lead.phone, wasSignUpPhoneShown: true })
  }
}
