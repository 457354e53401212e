import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { parseSignupIdentity, type SignupIdentity } from './identity.ts'

/** What a sign-up asked for waits in the tab until its account has saved it. Other accounts leave it alone. */
export const SIGNUP_IDENTITY_STORAGE_KEY = 'pelora-signup-identity'

export function keepIdentity(email: string, identity: SignupIdentity): void {
  tabStorage.write(SIGNUP_IDENTITY_STORAGE_KEY, JSON.stringify({ ...identity, email }))
}

export function keptIdentityOf(email: string | null): SignupIdentity | undefined {
  const kept = tabStorage.readJson(SIGNUP_IDENTITY_STORAGE_KEY)
  const keptFor = isRecord(kept) && typeof kept.email === 'string' ? kept.email : undefined
  return keptFor && keptFor.toLowerCase() === email?.toLowerCase() ? parseSignupIdentity(kept) : undefined
}

export function forgetKeptIdentity(email: string | null): void {
  if (keptIdentityOf(email)) tabStorage.remove(SIGNUP_IDENTITY_STORAGE_KEY)
}
