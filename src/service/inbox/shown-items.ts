import type { WorkspaceId } from '#service/store/owner.ts'
import {
  hasReply,
  type InboxItem,
  isCommentChannel,
  isDmChannel,
  isReplyableChannel,
} from '#shopdesk/inbox/inbox.ts'
import { bubblesOf, bySender, conversationOf } from '#shopdesk/inbox/threads.ts'
import { isComplaint } from './complaints.ts'
import { judged, listWritten, newestFirst, type WrittenItem } from './items.ts'
import { listReplyDrafts } from './reply-drafts.ts'
import { isOfThisWeek } from './waiting.ts'

/** Of conversations, of their messages together, and of comments. */
const MOST_SHOWN = 500
/** One giveaway would hide the comments of all other posts. The post's own page has every one. */
const MOST_OF_ONE_POST = 100

type Conversation = [WrittenItem, ...WrittenItem[]]

const countBubbles = (items: WrittenItem[]) => items.flatMap(bubblesOf).length

/**
 * From the shop's last answer on, or from an older message whose reply waits for approval. What was answered on
 * Facebook is not known here, so there it is the last week. Of many messages it is the newest, with the answer and the
 * complaints. Whoever approves a reply sees all that came after its question.
 */
function openPartOf(items: Conversation, drafted: Set<string>, most: number): WrittenItem[] {
  const lastAnswer = conversationOf(items).findLast(({ mine }) => mine)
  const holdsStart = ({ id, replies = [] }: WrittenItem) =>
    drafted.has(id) || replies.some((reply) => reply.id === lastAnswer?.id)
  const isHere = isReplyableChannel(items[0].channel)
  const start = items.findLastIndex((item) => (isHere ? holdsStart(item) : isOfThisWeek(item)))
  const open = isHere && start < 0 ? items : items.slice(0, Math.max(start, 0) + 1)
  const latest = open.find(({ kind }) => kind !== 'takenBack')
  const isDrafted = open.some(({ id }) => drafted.has(id))
  const shown = open.filter(
    (item, place) => isDrafted || place < most || item === latest || hasReply(item) || isComplaint(item.text),
  )
  const earlier = countBubbles(items) - countBubbles(shown)
  return shown.map((item) => (item === shown.at(-1) && earlier > 0 ? { ...item, earlier } : item))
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
  const shown = foremost(conversations, MOST_SHOWN)
  const comments = written
    .filter(({ channel }) => isCommentChannel(channel))
    .map((comment): Conversation => [comment])
  const byPost = Map.groupBy(comments, ([{ permalink }]) => permalink)
  const ofEachPost = [...byPost.values()]
    .flatMap((ofOne) => foremost(ofOne, MOST_OF_ONE_POST))
    .sort(([a], [b]) => newestFirst(a, b))
  return [
    ...shown.flatMap((items) => openPartOf(items, drafted, Math.floor(MOST_SHOWN / shown.length))),
    ...foremost(ofEachPost, MOST_SHOWN).flat(),
  ]
    .sort(newestFirst)
    .map(judged)
}
