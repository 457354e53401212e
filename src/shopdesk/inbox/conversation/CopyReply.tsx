/*
 * Copies a reply and confirms it in the same words wherever a reply can be copied.
 */
import { defineTexts } from '#core/config/locale.ts'
import { CopyButton } from '#core/ui/CopyButton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const COPIED = defineTexts({ tr: 'Yanıt panoya kopyalandı!', en: 'Reply copied to the clipboard.' })

export function CopyReply({ text }: { text: string }) {
  return <CopyButton text={text} told={useTexts(COPIED)} />
}
