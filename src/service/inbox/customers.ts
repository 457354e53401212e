import { plainLetters } from '#locale/letters.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { Customer } from '#shopdesk/customers/customer.ts'
import { hasReply, type InboxItem, isCommentChannel } from '#shopdesk/inbox/inbox.ts'
import { buildDmThreads, bySender, senderKey } from '#shopdesk/inbox/threads.ts'
import { listInboxItems } from './shown-items.ts'

/** An answer in a conversation counts for all that was written before it; a comment needs its own. */
function countUnreplied(items: InboxItem[]): number {
  const bubbles = buildDmThreads(items)[0]?.bubbles ?? []
  const sinceLastAnswer = bubbles.slice(bubbles.findLastIndex(({ mine }) => mine) + 1)
  return (
    sinceLastAnswer.length + items.filter((item) => isCommentChannel(item.channel) && !hasReply(item)).length
  )
}

function customerOf(items: [InboxItem, ...InboxItem[]]): Customer {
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

/** Whoever wrote last comes first. */
export function listCustomers(workspaceId: WorkspaceId, search: string): Customer[] {
  const sought = plainLetters(search.trim())
  return bySender(listInboxItems(workspaceId))
    .map(customerOf)
    .filter(({ name }) => plainLetters(name).includes(sought))
}
