import type { Bilingual, Locale } from '#core/config/locale.ts'
import { callLocale } from '#locale/call-locale.ts'
import { hasType, lostAnswer } from './fetch-json.ts'
import { TOO_LARGE, TOO_MANY, UNAUTHORIZED } from './refusal.ts'

/** What a status says by itself. With one of these even a page is a gateway's, and no Wi-Fi portal's. */
const TOLD: Partial<Record<number, Bilingual>> = { 413: TOO_LARGE, 429: TOO_MANY }

export const toldBy = (status: number) => TOLD[status]?.[callLocale()]

/** Request Timeout, which a slow line gets, and the one that is a portal's by its name. */
const LOST = [408, 511]

const ENGLISH =
  /\b(?:the|to|too|this|your?|please|requests?|found|bad|denied|exceeded|forbidden|invalid|failed|error)\b/i

/**
 * A sentence that the server has written, and no "Conflict". Gateways write whole sentences too, in English: "Too many
 * requests, please try again later."
 */
export function isForReader(text: string, locale: Locale = callLocale()): boolean {
  if (/[çğıöşüÇĞİÖŞÜ]/.test(text)) return !text.startsWith('<')
  return /^[^<].*[.!?]$/s.test(text) && (locale === 'en' || !ENGLISH.test(text))
}

function saidIn(text: string): string {
  try {
    const { error, message } = JSON.parse(text)
    return [error, message].find((said) => typeof said === 'string') ?? ''
  } catch {
    return text
  }
}

/** What to throw for an answer that is not the operation's. Its status tells whether anything may have changed. */
export async function gatewayRefusal(response: Response): Promise<Error> {
  const { status } = response
  const text = (await response.text()).trim()
  const isPage = hasType(response, 'text/html') || text.startsWith('<')
  const told = toldBy(status)
  if (response.ok || LOST.includes(status) || (isPage && !told)) return lostAnswer()

  const said = saidIn(text)
  if (status === 401 || said === UNAUTHORIZED) return new Error(UNAUTHORIZED)
  return new Error(isForReader(said) ? said : told, { cause: status })
}
