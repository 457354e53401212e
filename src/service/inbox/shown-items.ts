import type { WorkspaceId } from '#service/store/owner.ts'
import { type InboxItem, isCommentChannel, isDmChannel, isReplyableChannel } from '#shopdesk/inbox/inbox.ts'
import { bubblesOf, bySender, conversationOf } from '#shopdesk/inbox/threads.ts'
import { judged, listWritten, newestFirst, type WrittenItem } from './items.ts'
import { listReplyDrafts } from './reply-drafts.ts'
import { isOfThisWeek } from './waiting.ts'

/** Of conversations, and of comments. */
const MOST_SHOWN = 500
/** One giveaway would hide the comments of all other posts. The post's own page has every one. */
const MOST_OF_ONE_POST = 100

type Conversation = [WrittenItem, ...WrittenItem[]]

/**
 * From the shop's last answer on, or from an older message whose reply waits for approval. What was answered on
 * Facebook is not known here, so there it is the last week.
 */
function openPartOf(items: Conversation, drafted: Set<string>): WrittenItem[] {
  const lastAnswer = conversationOf(items).findLast(({ mine }) => mine)
  const holdsStart = ({ id, replies = [] }: WrittenItem) =>
    drafted.has(id) || replies.some((reply) => reply.id === lastAnswer?.id)
  const start = isReplyableChannel(items[0].channel)
    ? items.findLastIndex(holdsStart)
    : Math.max(
        0,
        items.findLastIndex((item) => isOfThisWeek(item)),
      )
  if (start < 0) return items
  const earlier = items.slice(start + 1).flatMap(bubblesOf).length
  return items
    .slice(0, start + 1)
    .map((item, place) => (place === start && earlier > 0 ? { ...item, earlier } : item))
}

/** What the inbox shows, newest first. Where there is more, whoever waits is the last to be left out. */
export function listInboxItems(workspaceId: WorkspaceId): InboxItem[] {
  const drafted = new Set(listReplyDrafts(workspaceId).map(({ itemId }) => itemId))
  function rankOf(items: WrittenItem[]): number {
    if (items.some(({ id }) => drafted.has(id))) return 2
    return items.some((item) => item.waits && isOfThisWeek(item)) ? 1 : 0
  }
  function foremost(entries: Conversation[], most: number): Conversation[] {
    if (entries.length <= most) return entries
    const byRank = Map.groupBy(entries, rankOf)
    return [2, 1, 0].flatMap((rank) => byRank.get(rank) ?? []).slice(0, most)
  }

  const written = listWritten(workspaceId)
  const conversations = bySender(written.filter(({ channel }) => isDmChannel(channel)))
  const comments = written
    .filter(({ channel }) => isCommentChannel(channel))
    .map((comment): Conversation => [comment])
  const byPost = Map.groupBy(comments, ([{ permalink }]) => permalink)
  const ofEachPost = [...byPost.values()].flatMap((ofOne) => foremost(ofOne, MOST_OF_ONE_POST))
  return [
    ...foremost(conversations, MOST_SHOWN).flatMap((items) => openPartOf(items, drafted)),
    ...foremost(
      ofEachPost.sort(([a], [b]) => newestFirst(a, b)),
      MOST_SHOWN,
    ).flat(),
  ]
    .sort(newestFirst)
    .map(judged)
}
