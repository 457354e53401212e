/*
 * Checks that the comments of an Instagram post stay consistent wherever they are shown: on the
 * post's page, in the inbox, in the comment count and in the waiting drafts. The tests also cover
 * who may change comments, which connections block them, and paging while comments disappear. Most
 * start from makeCommentedPost, which gives a fresh shop with one published post and one customer
 * comment.
 */
import { expect, test } from 'vitest'
import { sendInboxReply } from '#service/inbox/replies.ts'
import { listReplyDrafts } from '#service/inbox/reply-drafts.ts'
import { listInboxItems } from '#service/inbox/shown-items.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { writeAsCustomer } from '#service/sandbox/customer.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { addComment, makePublished } from '#tests/kit/make-published.ts'
import { link } from '#tests/kit/make-shop.ts'
import {
  deleteComment,
  listInstagramComments,
  replyToComment,
  setCommentHidden,
  setCommentsEnabled,
} from './instagram-comments.ts'
import { postMetricsOf } from './post-metrics.ts'

function makeCommentedPost() {
  const shop = makeActor()
  const { id: postId, publishRefs } = makePublished(shop, { instagram: {} })
  const copyId = publishRefs[0]!.remoteId
  const comment = { postId, commentId: addComment(shop, copyId, 'Kaçta açıyorsunuz?') }
  // Reads anew on each call, so a test sees the state after its latest change.
  const page = (after?: string) => listInstagramComments(shop, { postId, after })
  return { shop, postId, copyId, comment, page }
}

test('the post’s page, the inbox and the count hold the same comment', () => {
  const { shop, postId, comment, page } = makeCommentedPost()
  const count = () => postMetricsOf(shop.workspaceId, postId).metrics.comments

  // The repeated 'Yedide.' is stored once, which leaves two replies: one to hide and one to
  // delete.
  for (const message of ['Yedide.', 'Yedide.', 'Bekleriz.']) replyToComment(shop, { ...comment, message })
  const [first, second] = page().comments[0]!.replies.map(({ id }) => ({ postId, commentId: id }))
  setCommentHidden(shop, { ...first!, hide: true })
  deleteComment(shop, second!)

  expect(page().comments).toMatchObject([{ hidden: false, replies: [{ text: 'Yedide.', hidden: true }] }])
  expect(listInboxItems(shop.workspaceId)).toMatchObject([{ replies: [{ text: 'Yedide.' }] }])
  // Hiding does not remove: the comment still counts, while its remaining reply never adds to the
  // count.
  setCommentHidden(shop, { ...comment, hide: true })
  expect(count()).toBe(1)

  expect(deleteComment(shop, comment).ok).toBe(true)
  // Deleting the comment empties the count and the inbox together, since they show the same stored
  // comment.
  expect([count(), listInboxItems(shop.workspaceId)]).toEqual([0, []])
  expect(replyToComment(shop, { ...comment, message: 'Geç kaldık.' })).toMatchObject({
    ok: false,
    message: 'Bu yorum artık yok.',
  })
})

test('what somebody else has answered since the page was read holds a reply back', () => {
  const { shop, comment, page } = makeCommentedPost()
  replyToComment(makeMember(shop, 'approver'), { ...comment, message: 'Yedide.' })
  // An empty lastAnswerAt says that the page showed no answer yet. The approver has answered
  // since, so the reply is refused and not added.
  expect(replyToComment(shop, { ...comment, message: 'Sekizde.', lastAnswerAt: '' })).toMatchObject({
    ok: false,
    message: expect.stringContaining('Bu arada'),
  })
  expect(page().comments).toMatchObject([{ replies: [{ text: 'Yedide.' }] }])
})

test('a reply that waits for approval goes with its comment, also from the bell', () => {
  const { shop, comment } = makeCommentedPost()
  // A plain member's reply becomes a draft for approval, which makes one draft and one
  // notification.
  sendInboxReply(makeMember(shop), { itemId: comment.commentId, text: 'Yedide.' })
  const waiting = () =>
    [listReplyDrafts(shop.workspaceId), listNotifications(shop).items].map((all) => all.length)
  expect(waiting()).toEqual([1, 1])
  deleteComment(shop, comment)
  expect(waiting()).toEqual([0, 0])
})

test('a page has twenty comments, and the next one misses none when one is deleted meanwhile', () => {
  const { shop, copyId, comment, page } = makeCommentedPost()
  // Together with the first comment there are 22. The first page takes that one and days 21 down
  // to 3, which leaves days 2 and 1.
  for (let day = 1; day <= 21; day++)
    addComment(shop, copyId, String(day), new Date(Date.UTC(2021, 2, day)).toISOString())

  const { comments, next } = page()
  // The deleted comment was on the page already read. Paging by a count of 20 would now skip day
  // 2, so the cursor must point at a place in the list.
  deleteComment(shop, comment)

  expect(comments).toHaveLength(20)
  expect(page(next)).toMatchObject({ comments: [{ text: '2' }, { text: '1' }], next: undefined })
})

test('a closed post takes no new comment', () => {
  const { shop, postId, copyId, page } = makeCommentedPost()
  expect(setCommentsEnabled(shop, { postId, enabled: false })).toMatchObject({ commentsEnabled: false })
  // Written from the customer's side, to show that the switch also reaches the sandbox and not
  // only the page.
  expect(() => writeAsCustomer({ to: copyId, name: 'Mert', text: 'Merhaba' })).toThrow('yoruma kapalı')

  setCommentsEnabled(shop, { postId, enabled: true })
  expect(page().commentsEnabled).toBe(true)
})

// In turn: a connection without the comment permission, one that has expired, and one to a
// different account than the copy's.
test.each([
  [{ publishScopes: [] }, 'yorum izni yok'],
  [{ needsReconnect: true }, 'süresi doldu'],
  [{ handle: 'another' }, 'hesabını bağla'],
])('a connection with %j neither reads nor changes comments', (connection, words) => {
  const { shop, postId, page } = makeCommentedPost()
  link(shop, 'instagram', connection)
  const message = expect.stringContaining(words)

  expect(page()).toEqual({ state: 'scope', message, comments: [] })
  // A blocked change also reports reconnect, so the caller can tell it from other refusals.
  expect(setCommentsEnabled(shop, { postId, enabled: false })).toEqual({
    ok: false,
    message,
    reconnect: true,
  })
})

test('a preparer only reads, and another shop reaches nothing', () => {
  const { shop, comment, page } = makeCommentedPost()
  const preparer = makeMember(shop, 'preparer')
  const other = makeCommentedPost()

  expect(listInstagramComments(preparer, comment).comments).toHaveLength(1)
  expect(deleteComment(preparer, comment)).toMatchObject({
    ok: false,
    message: expect.stringContaining('taslak'),
  })
  // Someone else's post id throws, whereas the next line names the shop's own post with a foreign
  // comment and gets an ordinary refusal.
  expect(() => listInstagramComments(other.shop, comment)).toThrow('bulunamadı')
  expect(deleteComment(other.shop, { ...comment, postId: other.postId }).ok).toBe(false)
  expect(page().comments).toHaveLength(1)
  expect(deleteComment(makeMember(shop, 'approver'), comment).ok).toBe(true)
})
