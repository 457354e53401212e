import { randomUUID } from 'node:crypto'
import type { BroadcastAnswer } from '#connections/channels/broadcast/broadcast.ts'
import { shortened } from '#locale/letters.ts'
import { notifyOnce, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { contactName, leaveList } from './contacts.ts'
import { refusesMessages } from './refusals.ts'

const TAG = 'broadcast-answers'
const KEPT = 500
const TOLD_LENGTH = 120

const titleFor = (count: number) => ({
  tr: `WhatsApp yayınına ${count === 1 ? '' : `${count} `}yanıt geldi`,
  en: `Your WhatsApp broadcast got ${count === 1 ? 'an answer' : `${count} answers`}`,
})

/** With the name that the number had on the list, from which it may be taken since. */
const answers = collection<BroadcastAnswer>('broadcast-answer', { sortBy: ({ at }) => at })

/** When somebody of the shop last read them. */
const looks = collection<{ at: string }>('broadcast-look')

/** Newest first. The bell has told of them until somebody reads them here. */
export function openAnswers(workspaceId: WorkspaceId): BroadcastAnswer[] {
  looks.put(workspaceId, 'own', { at: new Date().toISOString() })
  withdraw(ownerOf(workspaceId), TAG)
  return answers.list(workspaceId)
}

/** A customer has written to the shop's number. */
export function hearCustomer(workspaceId: WorkspaceId, phone: string, text: string): void {
  const name = contactName(workspaceId, phone)
  const line = shortened(`${name || `+${phone}`}: ${text}`, TOLD_LENGTH)
  const id = randomUUID()
  transaction(() => {
    if (refusesMessages(text)) leaveList(workspaceId, phone)
    answers.put(workspaceId, id, { id, phone, name, text, at: new Date().toISOString() })
    answers.keepLatest(workspaceId, KEPT)
    const unread = answers.count(workspaceId, { from: looks.get(workspaceId, 'own')?.at })
    notifyOnce(
      ownerOf(workspaceId),
      {
        product: 'pelora',
        title: titleFor(unread),
        body: { tr: line, en: line },
        path: '/settings#kanallar',
        isOpen: true,
        tag: TAG,
      },
      true,
    )
  })
}
