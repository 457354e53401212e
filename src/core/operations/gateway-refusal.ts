import type { Bilingual, Locale } from '#core/config/locale.ts'
import { callLocale } from '#locale/call-locale.ts'
import { hasType, lostAnswer } from './fetch-json.ts'
import { TOO_LARGE, TOO_MANY, UNAUTHORIZED } from './refusal.ts'

/** What a status says by itself. With one of these, or 401, even a page is a gateway's, and no Wi-Fi portal's. */
const TOLD: Partial<Record<number, Bilingual>> = { 413: TOO_LARGE, 429: TOO_MANY }

/** Request Timeout, which a slow line gets, and the one that is a portal's by its name. */
const LOST = [408, 511]

const ENGLISH =
  /\b(?:the|to|too|this|your?|please|requests?|found|bad|denied|exceeded|forbidden|invalid|failed|error)\b/i

/** "Conflict" and "Too Many Requests": each word begins with a capital. */
const STATUS_NAME = /^[A-Z][\w'-]*(?: [A-Z][\w'-]*)*$/

/**
 * A sentence that the server has written, and no status by its name. Gateways write sentences too, in English: "Too many
 * requests, please try again later."
 */
export function isForReader(text: string, locale: Locale = callLocale()): boolean {
  if (/[çğıöşüÇĞİÖŞÜ]/.test(text)) return !text.startsWith('<')
  return /^[A-Z]/.test(text) && !STATUS_NAME.test(text) && (locale === 'en' || !ENGLISH.test(text))
}

function saidIn(text: string): string {
  try {
    const { error, message } = JSON.parse(text)
    return [error, message].find((said) => typeof said === 'string') ?? ''
  } catch {
    return text
  }
}

/** What to throw for a refused call, also an upload. Its status tells whether anything may have changed. */
export function refusalFor(status: number, said: string, fallback?: string): Error {
  if (status === 401 || said === UNAUTHORIZED) return new Error(UNAUTHORIZED)
  const locale = callLocale()
  const message = isForReader(said, locale) ? said : (TOLD[status]?.[locale] ?? fallback)
  return new Error(message, { cause: status })
}

/** The same for an answer that is not the operation's. */
export async function gatewayRefusal(response: Response): Promise<Error> {
  const { status } = response
  const text = (await response.text()).trim()
  const isPage = hasType(response, 'text/html') || text.startsWith('<')
  const isPortals = isPage && status !== 401 && !TOLD[status]
  return response.ok || LOST.includes(status) || isPortals ? lostAnswer() : refusalFor(status, saidIn(text))
}
