/*
 * Fetches legal documents and seller details as JSON through one shared reader. A network error, a
 * timeout, a bad status and an unexpected shape all come back as 'failed'.
 */
import { timeLimit } from '#core/browser/time-limit.ts'
import { type LegalDocRef, legalJsonUrl } from '#locale/legal-urls.ts'
import { isLegalDocument, isSellerDetailsAnswer } from './legal-document.ts'

const TIME_LIMIT_MS = 15_000

async function read<T>(
  address: string,
  credentials: RequestCredentials,
  isExpected: (answer: unknown) => answer is T,
): Promise<T | 'failed'> {
  try {
    const response = await fetch(address, {
      credentials,
      headers: { accept: 'application/json' },
      signal: timeLimit(TIME_LIMIT_MS),
    })
    // Parsed before the status is checked: an error page that isn't JSON throws here and ends as
    // 'failed' too.
    const answer: unknown = await response.json()
    return response.ok && isExpected(answer) ? answer : 'failed'
  } catch {
    return 'failed'
  }
}

export function readLegalDocument({ id, lang }: LegalDocRef) {
  return read(legalJsonUrl(id, lang), 'omit', isLegalDocument)
}

/**
 * Sends cookies even to another origin, which `readLegalDocument` never does.
 */
export function readSellerDetails(endpoint: string) {
  return read(endpoint, 'include', isSellerDetailsAnswer)
}
