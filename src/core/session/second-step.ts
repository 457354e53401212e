import { SHARED_SIGN_IN_ORIGIN } from '#core/config/hosts.ts'
import { isRecord } from '#core/config/is-record.ts'
import type { Locale } from '#core/config/locale.ts'
import { callLocale } from '#locale/call-locale.ts'

export const SECOND_STEP_PATH = '/two-step'
export const SECOND_STEP_URL = SHARED_SIGN_IN_ORIGIN + SECOND_STEP_PATH

/** The shared sign-in's page that asks for the second step, and then leads on to this whole address. */
export function secondStepUrl(next: string, locale: Locale): string {
  return `${SECOND_STEP_URL}?next=${encodeURIComponent(next)}&lang=${locale}`
}

/** With two-step verification on, a sign-in answers this in place of a session. */
export function needsSecondStep(answer: unknown): boolean {
  return isRecord(answer) && answer.needsSecondStep === true
}

/** Never settles: the form stays at work until the next page is there. */
export function leaveForSecondStep(target: string): Promise<never> {
  location.replace(secondStepUrl(new URL(target, location.origin).href, callLocale()))
  return new Promise(() => {})
}
