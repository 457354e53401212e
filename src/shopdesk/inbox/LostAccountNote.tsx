/*
 * Shows the warning it is given with a link to connect the account again. The cause is worded by
 * the caller; only the link's label is set here.
 */
import { ConnectLink } from '#connections/ConnectLink.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'

const RECONNECT = defineTexts({ tr: 'Yeniden bağla', en: 'Reconnect' })

/** What is listed below had come before. */
export function LostAccountNote({ note }: { note: string }) {
  const reconnect = useTexts(RECONNECT)
  const action = (
    <ConnectLink size="sm" variant="outline">
      {reconnect}
    </ConnectLink>
  )
  return <Notice tone="warning" title={note} action={action} />
}
