import { isUnauthorized } from '#core/operations/refusal.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { isChunkLoadError } from './error-kinds.ts'
import { failureText } from './failure-text.ts'
import { leavePage, tellNotLoaded } from './not-loaded.ts'
import { SIGN_IN_AGAIN, signInAgainHref } from './sign-in-again.ts'

/** Long enough to reach the link. */
const SIGN_IN_TOAST_MS = 12_000

export interface FailureWords {
  /** What to say when the failure has no sentence of its own. */
  fallback?: string
  /** What to say whatever the cause; the reason then stands under it. */
  title?: string
  /** Offers again what could not be undone. */
  undo?: () => unknown
}

/** The toast for whatever a call threw, or for the `message` of an answer that says no. */
export function tellFailure(error: unknown, { fallback, title, undo }: FailureWords = {}): void {
  if (isUnauthorized(error)) {
    const signIn = () => leavePage(() => location.assign(signInAgainHref()))
    const action = { label: SIGN_IN_AGAIN[pageLocale()], onClick: signIn }
    toast.error(failureText(error), { action, duration: SIGN_IN_TOAST_MS })
  } else if (isChunkLoadError(error)) {
    void tellNotLoaded()
  } else if (title) {
    toast.error(title, { description: failureText(error, { fallback: '' }), undo })
  } else {
    toast.error(failureText(error, { fallback }), { undo })
  }
}
