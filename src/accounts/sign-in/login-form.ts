import type { SignupIdentity } from '#accounts/identity/identity.ts'
import { isFromResetLink, type LoginSearch } from './login-search.ts'
import type { LoginTexts } from './login-texts.ts'

export const MIN_PASSWORD_LENGTH = 8

export interface Credentials {
  email: string
  password: string
}

/** Everything that can be typed. It outlives a change of view, so nothing is asked for twice. */
export interface LoginFields extends Credentials, SignupIdentity {
  phone: string
  newPassword: string
  repeatedPassword: string
}

export type LoginField = keyof LoginFields

export const EMPTY_LOGIN_FIELDS: LoginFields = {
  email: '',
  password: '',
  nickname: '',
  fullName: '',
  businessName: '',
  phone: '',
  newPassword: '',
  repeatedPassword: '',
}

/** `unsaved`: the account stands and is signed in, but something typed for it could not be saved. */
export type LoginView = 'signin' | 'signup' | 'reset' | 'new-password' | 'unsaved'

/** With a field it stands under that field, without one in the error line. */
export interface Problem {
  text: string
  field?: LoginField
}

/** What came of a step. An empty outcome says nothing and leaves the view as it is. */
export interface LoginOutcome {
  view?: LoginView
  problem?: Problem
  info?: string
  /** Offers to send the confirmation mail again. */
  resend?: { email: string; waitSeconds: number }
}

export function refuse(text: string, field?: LoginField): LoginOutcome {
  return { problem: { text, field } }
}

export function outcomeOnArrival(search: LoginSearch, texts: LoginTexts): LoginOutcome {
  if (search.token) return { view: 'new-password' }
  if (isFromResetLink(search)) return { view: 'reset', ...refuse(texts.expired) }
  if (search.error)
    return refuse(search.error === 'account_not_linked' ? texts.providerNotLinked : texts.providerFail)
  return search.hesap ? { info: texts.accountDeleted } : {}
}
