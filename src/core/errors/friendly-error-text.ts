import { errorMessage, isTechnicalError } from './error-kinds.ts'

export const FRIENDLY_ERROR_FALLBACK =
  'Sayfa yüklenirken beklenmeyen bir sorun oluştu. Lütfen yeniden deneyin.'

const CODE_WORDS = /\b(?:undefined|null|exception|stack|token|json|syntaxerror|typeerror)\b/i
const ENGLISH_WORDS = /\b(?:the|failed|cannot|invalid|unexpected|error)\b/i
const TURKISH_LETTERS = /[çğıöşüÇĞİÖŞÜ]/

/** What a failed page says: a Turkish sentence that was written for people, else the general one. */
export function friendlyErrorText(value: unknown): string {
  const text = errorMessage(value).replace(/\s+/g, ' ').trim()
  const isEnglish = ENGLISH_WORDS.test(text) && !TURKISH_LETTERS.test(text)
  return !text || isTechnicalError(value) || CODE_WORDS.test(text) || isEnglish
    ? FRIENDLY_ERROR_FALLBACK
    : text
}
