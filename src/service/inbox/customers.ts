import { plainLetters } from '#locale/letters.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { Customer } from '#shopdesk/customers/customer.ts'
import { hasReply, isCommentChannel, isDmChannel } from '#shopdesk/inbox/inbox.ts'
import { bySender, conversationOf, senderKey } from '#shopdesk/inbox/threads.ts'
import { listWritten, type WrittenItem } from './items.ts'

/** An answer in a conversation counts for all that was written before it; a comment needs its own. */
function countUnreplied(items: WrittenItem[]): number {
  const bubbles = conversationOf(items.filter(({ channel }) => isDmChannel(channel)))
  const sinceLastAnswer = bubbles.slice(bubbles.findLastIndex(({ mine }) => mine) + 1)
  return (
    sinceLastAnswer.length + items.filter((item) => isCommentChannel(item.channel) && !hasReply(item)).length
  )
}

function customerOf(items: [WrittenItem, ...WrittenItem[]]): Customer {
  const [latest] = items
  return {
    key: senderKey(latest),
    name: latest.senderName,
    lastText: latest.text,
    channels: [...new Set(items.map(({ channel }) => channel))],
    unreplied: countUnreplied(items),
    lastAt: latest.timestamp,
  }
}

/** All that ever wrote. Whoever wrote last comes first. */
export function listCustomers(workspaceId: WorkspaceId, search: string): Customer[] {
  const sought = plainLetters(search.trim())
  return bySender(listWritten(workspaceId))
    .map(customerOf)
    .filter(({ name }) => plainLetters(name).includes(sought))
}
