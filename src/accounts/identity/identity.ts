import { isRecord } from '#core/config/is-record.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { cutText } from '#locale/letters.ts'

/** Who a shop is: captions, the profile and the shell use these three names. */
export interface SignupIdentity {
  nickname: string
  fullName: string
  businessName: string
}

export type IdentityField = keyof SignupIdentity

export const IDENTITY_FIELDS: IdentityField[] = ['nickname', 'fullName', 'businessName']

const MIN_NAME_LENGTH = 2

export function cleanIdentityText(text: string | null | undefined, maxLength = MAX_NAME_LENGTH): string {
  return cutText((text ?? '').trim().replace(/\s+/g, ' '), maxLength)
}

/** Empty unless it holds a first and a last name. */
export function cleanFullName(text: string | null | undefined): string {
  const name = cleanIdentityText(text)
  return name.split(' ').filter((word) => word.length >= MIN_NAME_LENGTH).length >= 2 ? name : ''
}

export function cleanIdentity(typed: Partial<SignupIdentity>): SignupIdentity {
  return {
    nickname: cleanIdentityText(typed.nickname),
    fullName: cleanFullName(typed.fullName),
    businessName: cleanIdentityText(typed.businessName),
  }
}

export function missingIdentityFields(typed: Partial<SignupIdentity>): IdentityField[] {
  const identity = cleanIdentity(typed)
  return IDENTITY_FIELDS.filter((field) => identity[field].length < MIN_NAME_LENGTH)
}

export function isSignupIdentityComplete(typed: Partial<SignupIdentity>): boolean {
  return missingIdentityFields(typed).length === 0
}

/** A complete identity from a value of any shape, or nothing. */
export function parseSignupIdentity(stored: unknown): SignupIdentity | undefined {
  if (!isRecord(stored) || IDENTITY_FIELDS.some((field) => typeof stored[field] !== 'string'))
    return undefined
  return isSignupIdentityComplete(stored) ? cleanIdentity(stored) : undefined
}
