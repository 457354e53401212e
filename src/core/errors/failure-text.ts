import { defineTexts, type Locale } from '#core/config/locale.ts'
import { isUnauthorized, refusedWith } from '#core/operations/refusal.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { translateServerMessage } from '#locale/server-messages.ts'
import { NO_CONNECTION } from './connection.ts'
import { errorMessage, isChunkLoadError, isTechnicalError, isNetworkError } from './error-kinds.ts'
import { NOT_LOADED } from './not-loaded.ts'

const TEXTS = defineTexts({
  tr: {
    sessionEnded: 'Oturumun kapanmış.',
    general: 'Bir şeyler ters gitti. Yeniden dene.',
  },
  en: {
    sessionEnded: 'Your session has ended.',
    general: 'Something went wrong. Try again.',
  },
})

/** A proxy's error page, a list of schema issues, a status line, the framework's own alarm. */
const MACHINE_TEXT =
  /^[<[{]|^(?:\d{3} )?(?:Internal Server Error|Bad Gateway|Service Unavailable|Gateway Time|Forbidden$|Invariant failed)/i

/** The server itself said nothing, so the call may or may not have been carried out. */
export function isUnanswered(error: unknown): boolean {
  const status = refusedWith(error)
  if (status) return status >= 500
  const message = errorMessage(error).trim()
  return !message || isNetworkError(error) || isTechnicalError(error) || MACHINE_TEXT.test(message)
}

interface FailureTextOptions {
  /** What to say when the failure has no sentence of its own, such as "Gönderi kaydedilemedi." */
  fallback?: string
  /** Needed only while rendering; handlers get the page's language. */
  locale?: Locale
}

/** The sentence for the reader, from whatever a call threw, or from the `message` of its answer. */
export function failureText(
  error: unknown,
  { fallback, locale = pageLocale() }: FailureTextOptions = {},
): string {
  const texts = TEXTS[locale]
  if (isUnauthorized(error)) return texts.sessionEnded
  if (isNetworkError(error)) return NO_CONNECTION[locale]
  if (isChunkLoadError(error)) return NOT_LOADED[locale].message

  const message = errorMessage(error).trim()
  if (!message || isTechnicalError(error) || MACHINE_TEXT.test(message)) return fallback ?? texts.general
  return translateServerMessage(message, locale === 'en')
}
