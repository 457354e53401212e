import {
  cleanIdentity,
  type IdentityField,
  missingIdentityFields,
  type SignupIdentity,
} from '#accounts/identity/identity.ts'
import { RESERVED_NAME_MESSAGE, reservedIdentityFields } from '#accounts/identity/reserved-names.ts'
import type { Locale } from '#core/config/locale.ts'
import { WELCOME_TEXTS } from './welcome-texts.ts'

export interface IdentityProblem {
  field: IdentityField
  text: string
}

/** The names to save, or what is wrong with them. The business name stands in for a user name that was left empty. */
export function judgeIdentity(
  typed: SignupIdentity,
  locale: Locale,
): { names: SignupIdentity; problem?: IdentityProblem } {
  const texts = WELCOME_TEXTS[locale]
  const names = cleanIdentity(typed)
  const judged = { ...names, nickname: names.nickname || names.businessName }

  // From the end, because the form shows the fields in the opposite order.
  const missing = missingIdentityFields(judged).at(-1)
  if (missing)
    return {
      names,
      problem: { field: missing, text: missing === 'nickname' ? texts.shortNickname : texts.missing },
    }

  const reserved = reservedIdentityFields(judged).at(-1)
  if (!reserved) return { names }
  const isBorrowed = reserved === 'nickname' && !names.nickname
  return {
    names,
    problem: { field: reserved, text: isBorrowed ? texts.noNickname : RESERVED_NAME_MESSAGE[locale] },
  }
}
