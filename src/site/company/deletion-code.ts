import { redirect } from '@tanstack/react-router'
import { currentUrl } from '#core/browser/current-request.ts'
import type { Locale } from '#core/config/locale.ts'
import { legalPageUrl } from '#locale/legal-urls.ts'

export const DELETION_CODE_LENGTH = 80

/** From the address's own text: the router would read a code of digits as a number. */
export function readDeletionCode(): string {
  return (new URL(currentUrl()).searchParams.get('code') ?? '').slice(0, DELETION_CODE_LENGTH)
}

/** With a code the address shows the state of that request for deletion; without one it means the legal text. */
export function requireDeletionCode(lang: Locale): void {
  if (!readDeletionCode()) throw redirect({ href: legalPageUrl('veri-silme', lang), statusCode: 301 })
}
