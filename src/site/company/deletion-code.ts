import { redirect } from '@tanstack/react-router'
import type { Locale } from '#core/config/locale.ts'
import { legalPageUrl } from '#locale/legal-urls.ts'

/** With a code the address shows the state of that request for deletion; without one it means the legal text. */
export function requireDeletionCode({ code }: { code?: unknown }, lang: Locale): void {
  if (code == null || code === '') throw redirect({ href: legalPageUrl('veri-silme', lang), statusCode: 301 })
}
