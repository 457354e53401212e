import { useLocation } from '@tanstack/react-router'
import { JOIN_PATH } from '#accounts/team/team.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { NotificationItem } from './notification.ts'
import { markReadMutation } from './queries.ts'

const TEXTS = defineTexts({ tr: { goOn: 'Devam' }, en: { goOn: 'Continue' } })

/**
 * What stands on the screen is no longer so. It goes on, on this site, with a new document that keeps nothing of it.
 * An invitation comes first, for its key would be gone with its page.
 */
export function UrgentMessage({ item }: { item: NotificationItem }) {
  const texts = useTexts(TEXTS)
  const isInvited = useLocation({ select: ({ pathname }) => pathname === JOIN_PATH })
  const { send, isPending } = useChange(markReadMutation(), {
    onDone: () => location.assign(new URL(item.url, location.href).pathname),
  })
  if (isInvited) return null
  return (
    <Dialog
      placement="center"
      title={item.title}
      description={item.body}
      foot={
        <WorkingButton working={isPending} onClick={() => send([item.id])}>
          {texts.goOn}
        </WorkingButton>
      }
    />
  )
}
