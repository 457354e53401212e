import { isUnauthorized } from '#core/operations/refusal.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { isChunkLoadError } from './error-kinds.ts'
import { failureText } from './failure-text.ts'
import { NOT_LOADED, reloadPage } from './not-loaded.ts'
import { SIGN_IN_AGAIN, signInAgainHref } from './sign-in-again.ts'

interface FailureLineProps {
  /** Whatever the call threw; nothing is shown while there is none. */
  error: unknown
  /** What to say when the failure has no sentence of its own. */
  fallback?: string
  /** What did not happen, before the reason. */
  title?: string
  id?: string
  isTold?: boolean
}

/** Says what went wrong with a call, beside what the person typed. */
export function FailureLine({ error, fallback, title, id, isTold }: FailureLineProps) {
  const { locale } = useLocale()
  if (!error) return null
  return (
    <FieldError id={id} isTold={isTold}>
      {title && <b>{title}</b>} {failureText(error, { fallback, locale })}{' '}
      {isUnauthorized(error) && (
        <a className="ui-link" href={signInAgainHref()}>
          {SIGN_IN_AGAIN[locale]}
        </a>
      )}
      {isChunkLoadError(error) && (
        <button type="button" className="ui-link" onClick={reloadPage}>
          {NOT_LOADED[locale].reload}
        </button>
      )}
    </FieldError>
  )
}
