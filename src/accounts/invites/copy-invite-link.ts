/*
 * Copies an invite link and tells the outcome in a toast, which on failure stays open with the
 * link in it for copying by hand.
 */
import { copyText } from '#core/browser/clipboard.ts'
import type { Locale } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { INVITE_CARD_TEXTS } from './invite-texts.ts'

export async function copyInviteLink(link: string, locale: Locale): Promise<void> {
  const texts = INVITE_CARD_TEXTS[locale]
  if (await copyText(link)) toast.success(texts.copied)
  // The link stands nowhere else.
  else toast.error(texts.notCopied, { description: link, stays: true })
}
