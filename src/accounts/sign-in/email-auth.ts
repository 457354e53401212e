import { cleanIdentity, isSignupIdentityComplete } from '#accounts/identity/identity.ts'
import { forgetKeptIdentity, keepIdentity } from '#accounts/identity/kept-identity.ts'
import { trackEvent } from '#analytics/track-event.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isShopDeskHost } from '#core/config/desk.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { authClient } from '#core/session/auth-client.ts'
import { AUTH_PENDING_STORAGE_KEY } from '#core/session/auth-pending.ts'
import { restoreNativeAppSession } from '#core/session/native-session.ts'
import { getAccountIdentity, savePhone, saveProfile, submitSignupLead } from '#core/session/operations.ts'
import { leaveForSecondStep, needsSecondStep } from '#core/session/second-step.ts'
import { refreshSession } from '#core/session/session.ts'
import { signOutBeforeSignIn } from '#core/session/sign-out.ts'
import {
  type AuthError,
  authErrorMessage,
  EMAIL_VERIFY_ERROR_CODES,
  hasTurkishLetter,
  refusalOf,
} from './auth-errors.ts'
import { checkEmail, checkNewPassword, checkSignIn, checkSignUp } from './input-checks.ts'
import { type Credentials, type LoginFields, type LoginOutcome, refuse } from './login-form.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

// What the forms of the sign-in screen do when they are sent. Each step may throw when the network fails.

const RESEND_WAIT_SECONDS = { afterSignUp: 30, afterSending: 60, afterFailure: 15 }

/** What a step knows of the screen. */
export interface Visit {
  locale: Locale
  /** Where the person goes once signed in. */
  target: string
}

const isUnverified = (error: AuthError) => EMAIL_VERIFY_ERROR_CODES.includes(error.code ?? '')

/** The server has made a session; this makes it the page's. Its token has come with the answer's headers. */
async function adoptSession(locale: Locale): Promise<void> {
  // A sign-in with a provider that was given up must not be counted for this one.
  deviceStorage.remove(AUTH_PENDING_STORAGE_KEY)
  await restoreNativeAppSession()
  const { user } = await refreshSession()
  if (!user) throw new Error(LOGIN_TEXTS[locale].errGeneric)
}

/** The second step has a page of its own, so the shell counts this sign-in once the person is back. */
function goOnToSecondStep(target: string): Promise<LoginOutcome> {
  deviceStorage.write(AUTH_PENDING_STORAGE_KEY, 'email')
  return leaveForSecondStep(target)
}

export async function signIn(fields: Credentials, { locale, target }: Visit): Promise<LoginOutcome> {
  const refusal = checkSignIn(fields, locale)
  if (refusal) return refusal

  const email = fields.email.trim()
  const { data, error } = await authClient.signIn.email({ email, password: fields.password })
  if (error && isUnverified(error)) {
    return { ...refuse(LOGIN_TEXTS[locale].errVerify), resend: { email, waitSeconds: 0 } }
  }
  if (error) return refusalOf({ ...error, message: error.message || LOGIN_TEXTS[locale].signinFail }, locale)
  if (needsSecondStep(data)) return goOnToSecondStep(target)
  await adoptSession(locale)
  trackEvent('login', { method: 'email' })
  return {}
}

/** Sending it again is safe: an account that stands already is signed in to, and completed. */
export async function signUp(
  fields: LoginFields,
  hasConsent: boolean,
  { locale, target }: Visit,
): Promise<LoginOutcome> {
  const refusal = checkSignUp(fields, hasConsent, locale)
  if (refusal) return refusal

  const texts = LOGIN_TEXTS[locale]
  const email = fields.email.trim()
  const credentials = { email, password: fields.password }
  const identity = cleanIdentity(fields)
  await submitSignupLead({ data: { email, phone: fields.phone, disclosureAccepted: true } })
  keepIdentity(email, identity, fields.phone)

  const { error } = await authClient.signUp.email({ ...credentials, name: identity.fullName })
  if (error?.code === 'VERIFICATION_EMAIL_FAILED') {
    const text = (locale === 'tr' && error.message) || texts.resendFail
    return { view: 'signin', ...refuse(text), resend: { email, waitSeconds: 0 } }
  }
  if (error) return refusalOf({ ...error, message: error.message || texts.signupFail }, locale)

  // The answer is the same for a new address and a known one. The password decides whether the account opens.
  const entry = await authClient.signIn.email(credentials)
  if (entry.error && isUnverified(entry.error)) {
    const resend = { email, waitSeconds: RESEND_WAIT_SECONDS.afterSignUp }
    return { view: 'signin', info: texts.signupDone, resend }
  }
  if (entry.error?.status === 401) return { view: 'signin', info: texts.signupMailed }
  // The account stands, and another press of the same button goes on from here.
  if (entry.error) return refusalOf(entry.error, locale)
  if (needsSecondStep(entry.data)) return goOnToSecondStep(target)

  await adoptSession(locale)
  return saveSignUpDetails(fields).then(
    () => ({}),
    (failure: unknown) => ({ view: 'unsaved', ...refuse(failureText(failure, { fallback: texts.fail })) }),
  )
}

async function saveSignUpDetails(fields: LoginFields): Promise<void> {
  // Whoever signs up to an account that they already have keeps its names and its photo.
  const stored = await resendIfLost(() => getAccountIdentity())
  const isNew = !isSignupIdentityComplete(stored)
  const profile = { ...cleanIdentity(fields), avatarData: stored.avatarData }
  // The names come last: once they stand, another try takes the account for an older one.
  if (isNew && fields.phone.trim()) await resendIfLost(() => savePhone({ data: { phone: fields.phone } }))
  if (isNew) await resendIfLost(() => saveProfile({ data: profile }))
  trackEvent(isNew ? 'sign_up' : 'login', { method: 'email' })
  forgetKeptIdentity(fields.email.trim())
}

export async function requestPasswordReset(email: string, { locale }: Visit): Promise<LoginOutcome> {
  const refusal = checkEmail(email, locale)
  if (refusal) return refusal

  // The shop desk has no sign-in of its own, and hands none of the link's token on.
  const origin = isShopDeskHost(location.host) ? PRODUCT_ORIGIN : location.origin
  // The mail may be opened in another browser, which knows nothing of this page's language.
  const redirectTo = `${origin}/login?reset=1&lang=${locale}`
  const { error } = await authClient.requestPasswordReset({ email: email.trim(), redirectTo })
  return error ? refusalOf(error, locale) : { info: LOGIN_TEXTS[locale].resetSent }
}

/** The links with which a new password was sent and no answer came: it may stand already. */
const unansweredLinks = new Set<string>()

export async function setNewPassword(
  fields: LoginFields,
  token: string,
  { locale }: Visit,
): Promise<LoginOutcome> {
  const refusal = checkNewPassword(fields, locale)
  if (refusal) return refusal

  const texts = LOGIN_TEXTS[locale]
  const { error } = await authClient
    .resetPassword({ newPassword: fields.newPassword, token })
    .catch((failure: unknown) => {
      unansweredLinks.add(token)
      throw failure
    })
  const isSpent = error?.code === 'INVALID_TOKEN'
  if (isSpent && !unansweredLinks.has(token)) return { view: 'reset', ...refuse(texts.expired) }
  if (error && !isSpent) return refusalOf(error, locale, 'newPassword')

  // This device may be signed in, also as somebody else; the new password is tried from the start.
  await signOutBeforeSignIn()
  await refreshSession()
  return { view: 'signin', info: isSpent ? texts.pwMaybeChanged : texts.pwChanged }
}

export async function resendVerification(email: string, { locale, target }: Visit): Promise<LoginOutcome> {
  const texts = LOGIN_TEXTS[locale]
  const { error } = await authClient
    .sendVerificationEmail({ email, callbackURL: target })
    .catch(() => ({ error: { message: '' } }))
  if (!error) return { info: texts.resent, resend: { email, waitSeconds: RESEND_WAIT_SECONDS.afterSending } }

  const { message = '' } = error
  const text = locale === 'tr' && hasTurkishLetter(message) ? message : authErrorMessage(message, texts)
  return {
    ...refuse(text === texts.errGeneric ? texts.resendFail : text),
    resend: { email, waitSeconds: RESEND_WAIT_SECONDS.afterFailure },
  }
}
