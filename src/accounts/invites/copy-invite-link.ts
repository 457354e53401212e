import { copyText } from '#core/browser/clipboard.ts'
import type { Locale } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { INVITE_CARD_TEXTS } from './invite-texts.ts'

export async function copyInviteLink(link: string, locale: Locale): Promise<void> {
  if (await copyText(link)) toast.success(INVITE_CARD_TEXTS[locale].copied)
}
