/*
 * Holds the messages for a creation that did not succeed and picks the right one for an error.
 * Code that finds a fault in the form throws `FormFault`; whatever reaches the caller in the end
 * goes through `creationFailureText`.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { isChunkLoadError, isNetworkError } from '#core/errors/error-kinds.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { describeError } from '#posts/describe-error.ts'

/** Something in the form that only the person can put right. Its message is shown as it is. */
export class FormFault extends Error {}

/**
 * Keyed by what `missingFrom` returns, so a new kind of missing field needs a text here in both
 * languages.
 */
export const MISSING = defineTexts({
  tr: { photo: 'Önce bir fotoğraf seç.', video: 'Önce bir video seç.', name: 'Ürün adını yaz' },
  en: { photo: 'Pick a photo first.', video: 'Pick a video first.', name: 'Type the product name' },
})

const TEXTS = defineTexts({
  tr: {
    connectionLost: 'Bağlantı koptu. Yazdıkların duruyor; yeniden dene.',
    general: 'Sorun oluştu, tekrar dene.',
  },
  en: {
    connectionLost: 'The connection was lost. Everything you typed is still here; try again.',
    general: 'Something went wrong. Try again.',
  },
})

/**
 * The order counts: the form's own words come first, then errors with a shared text, then a lost
 * line, and `describeError` takes whatever is left.
 */
export function creationFailureText(error: unknown, staff: boolean, locale: Locale): string {
  if (error instanceof FormFault) return error.message
  if (isUnauthorized(error) || isChunkLoadError(error)) return failureText(error, { locale })
  if (isNetworkError(error)) return TEXTS[locale].connectionLost
  return describeError(error, staff, TEXTS[locale].general)
}
