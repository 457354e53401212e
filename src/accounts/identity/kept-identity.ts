import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { parseSignupIdentity, type SignupIdentity } from './identity.ts'

/** What a sign-up asked for waits in the tab until its account has saved it. Other accounts leave it alone. */
export const SIGNUP_IDENTITY_STORAGE_KEY = 'pelora-signup-identity'

export function keepIdentity(email: string, identity: SignupIdentity, phone = ''): void {
  tabStorage.write(SIGNUP_IDENTITY_STORAGE_KEY, JSON.stringify({ ...identity, email, phone }))
}

function keptFor(email: string | null): Record<string, unknown> | undefined {
  const kept = tabStorage.readJson(SIGNUP_IDENTITY_STORAGE_KEY)
  const isTheirs =
    isRecord(kept) && typeof kept.email === 'string' && kept.email.toLowerCase() === email?.toLowerCase()
  return isTheirs ? kept : undefined
}

export function keptIdentityOf(email: string | null): SignupIdentity | undefined {
  return parseSignupIdentity(keptFor(email))
}

/** Empty when none was typed. */
export function keptPhoneOf(email: string | null): string {
  const phone = keptFor(email)?.phone
  return typeof phone === 'string' ? phone.trim() : ''
}

export function forgetKeptIdentity(email: string | null): void {
  if (keptIdentityOf(email)) tabStorage.remove(SIGNUP_IDENTITY_STORAGE_KEY)
}
