/*
 * Puts the reason of a failed reading into a `LoadError` and chooses the way on by the kind of
 * failure: a link to sign in when the session is no longer accepted, a retry for everything else.
 */
import { isUnauthorized } from '#core/operations/refusal.ts'
import { Button } from '#core/ui/Button.tsx'
import { LoadError } from '#core/ui/status/LoadError.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { failureText } from './failure-text.ts'
import { SIGN_IN_AGAIN, signInAgainHref } from './sign-in-again.ts'

interface LoadFailureProps {
  message: string
  error: unknown
  onRetry: () => unknown
}

/** A reading that failed, with its reason and the way on. Screens get it from `Loaded`. */
export function LoadFailure({ error, onRetry, ...told }: LoadFailureProps) {
  const { locale } = useLocale()
  const reason = failureText(error, { fallback: '', locale })
  // `onRetry` goes along only here, since repeating the call without a new sign-in would be
  // refused again.
  if (!isUnauthorized(error)) return <LoadError {...told} reason={reason} onRetry={onRetry} />
  return (
    <LoadError {...told} reason={reason}>
      <Button asChild variant="outline" size="sm" className="mt-3">
        <a href={signInAgainHref()}>{SIGN_IN_AGAIN[locale]}</a>
      </Button>
    </LoadError>
  )
}
