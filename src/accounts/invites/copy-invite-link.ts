import { copyText } from '#core/browser/clipboard.ts'
import type { Locale } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { INVITE_CARD_TEXTS } from './invite-texts.ts'

/** Long enough to select the link by hand, which stands nowhere else. */
const LINK_SHOWN_MS = 30_000

export async function copyInviteLink(link: string, locale: Locale): Promise<void> {
  const texts = INVITE_CARD_TEXTS[locale]
  if (await copyText(link)) toast.success(texts.copied)
  else toast.error(texts.notCopied, { description: link, duration: LINK_SHOWN_MS })
}
