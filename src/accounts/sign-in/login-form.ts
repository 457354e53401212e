import { JOIN_PATH } from '#accounts/team/team.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { isFromResetLink, type LoginSearch } from './login-search.ts'
import type { LoginTexts } from './login-texts.ts'

export interface Credentials {
  email: string
  password: string
}

export const NO_DETAILS = { email: '', nickname: '', fullName: '', businessName: '', phone: '' }
export const NO_PASSWORDS = { password: '', newPassword: '', repeatedPassword: '' }

/** Everything that can be typed. It outlives a change of view, so nothing is asked for twice. */
export type LoginFields = typeof NO_DETAILS & typeof NO_PASSWORDS

export type LoginField = keyof LoginFields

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

/** What waits behind the sign-in, for whoever has come to it from another app or browser. */
export function waitingFor(target: string, texts: LoginTexts): string | undefined {
  const { pathname } = new URL(target, PRODUCT_ORIGIN)
  if (pathname === JOIN_PATH) return texts.inviteWaits
  return pathname.startsWith('/api/connect/') ? texts.connectWaits : undefined
}

/** What the address says. A provider that refused leads back to the form from which it was asked. */
export function outcomeOnArrival(search: LoginSearch, texts: LoginTexts): LoginOutcome & { view: LoginView } {
  if (search.token) return { view: 'new-password' }
  if (isFromResetLink(search)) return { view: 'reset', ...refuse(texts.expired) }
  const view = search.hesap === 'yeni' ? 'signup' : 'signin'
  if (search.error === 'account_not_linked') return { view, ...refuse(texts.providerNotLinked) }
  if (search.error) return { view, ...refuse(texts.providerFail) }
  return { view, info: search.hesap === 'silindi' ? texts.accountDeleted : undefined }
}
