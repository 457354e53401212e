import { useLocation } from '@tanstack/react-router'
import { useState } from 'react'
import { JOIN_PATH } from '#accounts/team/team.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { NotificationItem } from './notification.ts'
import { markReadMutation } from './queries.ts'

const TEXTS = defineTexts({ tr: { goOn: 'Devam' }, en: { goOn: 'Continue' } })

const SEEN_STORAGE_KEY = 'pelora-urgent-seen'

/**
 * What stands on the screen is no longer so. It goes on, on this site, with a new document that keeps nothing of it.
 * An invitation comes first, for its key would be gone with its page.
 * The way on is open also while the message cannot be marked as read.
 */
export function UrgentMessage({ item }: { item: NotificationItem }) {
  const texts = useTexts(TEXTS)
  const isInvited = useLocation({ select: ({ pathname }) => pathname === JOIN_PATH })
  const [wasSeen] = useState(() => tabStorage.read(SEEN_STORAGE_KEY) === item.id)
  const { send, isPending } = useChange(markReadMutation(), { quiet: true })
  if (isInvited || wasSeen) return null

  function leave() {
    tabStorage.write(SEEN_STORAGE_KEY, item.id)
    location.assign(new URL(item.url, location.href).pathname)
  }

  async function goOn() {
    if (await send([item.id])) leave()
    else await leavePage(leave)
  }

  return (
    <Dialog
      placement="center"
      title={item.title}
      description={item.body}
      foot={
        <WorkingButton working={isPending} onClick={goOn}>
          {texts.goOn}
        </WorkingButton>
      }
    />
  )
}
