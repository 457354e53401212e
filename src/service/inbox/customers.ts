/*
 * Folds what was written to a shop into one customer for each sender. The items are grouped first
 * and the names searched last, so a search sees a sender's latest name only.
 */
import { searchFor } from '#locale/search.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { Customer } from '#shopdesk/customers/customer.ts'
import { noteOn } from '#shopdesk/inbox/inbox.ts'
import { bySender, senderKey } from '#shopdesk/inbox/threads.ts'
import { listWritten, type WrittenItem } from './items.ts'

function customerOf(items: [WrittenItem, ...WrittenItem[]]): Customer {
  // Counts on the newest item standing first.
  const [latest] = items
  // If all items were taken back, the latest is used, with its note when it has no text.
  const said = items.find(({ kind }) => kind !== 'takenBack') ?? latest
  return {
    key: senderKey(latest),
    name: latest.senderName,
    lastText: said.text || noteOn(said, said.channel)?.tr || '',
    lastItemId: latest.id,
    channels: [...new Set(items.map(({ channel }) => channel))],
    unreplied: items.filter(({ waits }) => waits).length,
    lastAt: latest.timestamp,
  }
}

/** All that ever wrote. Whoever wrote last comes first. */
export function listCustomers(workspaceId: WorkspaceId, search: string): Customer[] {
  const isFound = searchFor(search)
  return bySender(listWritten(workspaceId))
    .map(customerOf)
    .filter(({ name }) => isFound(name))
}
