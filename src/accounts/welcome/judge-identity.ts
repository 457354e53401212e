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

/** The names to save, with the business name for a user name that was left empty, or what is wrong with them. */
export function judgeIdentity(
  typed: SignupIdentity,
  locale: Locale,
): { names: SignupIdentity; problem?: IdentityProblem } {
  const texts = WELCOME_TEXTS[locale]
  const own = cleanIdentity(typed)
  const names = { ...own, nickname: own.nickname || own.businessName }

  // From the end, because the form shows the fields in the opposite order.
  const missing = missingIdentityFields(names).at(-1)
  if (missing)
    return {
      names,
      problem: { field: missing, text: missing === 'nickname' ? texts.shortNickname : texts.missing },
    }

  const reserved = reservedIdentityFields(names).at(-1)
  if (!reserved) return { names }
  const isBorrowed = reserved === 'nickname' && !own.nickname
  return {
    names,
    problem: { field: reserved, text: isBorrowed ? texts.noNickname : RESERVED_NAME_MESSAGE[locale] },
  }
}
