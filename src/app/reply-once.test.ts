/*
 * Checks that a reply goes out a single time, though the answer to its first press was lost and it
 * is pressed again. The mocked operations act as `writer`, and while `isLineBroken` is set
 * `throughLine` drops their answer. `press` and `pressInVain` send through the inbox screen's
 * mutation, and the tests then count the stored answers. A test may hand `writer` to another
 * member of the same shop midway.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { commentsIn, type InstagramComment } from '#posts/comments/comments.ts'
import { changeCommentMutation } from '#posts/comments/queries.ts'
import { listInstagramComments, replyToComment } from '#service/figures/instagram-comments.ts'
import { readInbox } from '#service/inbox/inbox.ts'
import { decideInboxDraft, sendInboxReply } from '#service/inbox/replies.ts'
import { entriesOf } from '#shopdesk/inbox/entries.ts'
import { decideDraftMutation, sendReplyMutation } from '#shopdesk/inbox/queries.ts'
import { carryOut, type Data } from '#tests/kit/carry-out.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { addComment, makePublished } from '#tests/kit/make-published.ts'

let inbox: ReturnType<typeof makeInbox>
let writer: typeof inbox.shop
/** What is asked arrives, and no answer comes back. */
let isLineBroken = false

/**
 * The argument is worked out before this body runs, so the service has already done its work when
 * the error is thrown. That makes it a lost answer and not a lost request.
 */
function throughLine<Answer>(answer: Answer): Answer {
  if (isLineBroken) throw lostAnswer()
  return answer
}

vi.mock('#locale/page-locale.ts', () => ({ pageLocale: () => 'tr' }))
vi.mock('#posts/comments/operations.ts', () => ({
  listInstagramComments: async ({ data }: { data: Data<typeof listInstagramComments> }) =>
    throughLine(listInstagramComments(writer, data)),
  replyToInstagramComment: async ({ data }: { data: Data<typeof replyToComment> }) =>
    throughLine(replyToComment(writer, data)),
}))
vi.mock('#shopdesk/inbox/operations.ts', () => ({
  getInbox: async () => throughLine(readInbox(writer)),
  sendInboxReply: async ({ data }: { data: Data<typeof sendInboxReply> }) =>
    throughLine(sendInboxReply(writer, data)),
  decideInboxDraft: async ({ data }: { data: Data<typeof decideInboxDraft> }) =>
    throughLine(decideInboxDraft(writer, data)),
}))

beforeEach(() => {
  inbox = makeInbox()
  writer = inbox.shop
})
// A test that fails inside `pressInVain` leaves the line broken, so it is mended here too.
// `useRealTimers` also takes back the date set by `setSystemTime`.
afterEach(() => {
  isLineBroken = false
  vi.useRealTimers()
})

/**
 * Messages come before comments. At least one entry must be there, since an empty inbox gives
 * undefined in spite of the `!`.
 */
function firstEntry() {
  const { dm, comments } = entriesOf(readInbox(writer).items)
  return [...dm, ...comments][0]!
}

/**
 * The default entry is read anew at each press. A test about an outdated page has to pass the
 * entry it read earlier.
 */
function press(text: string, entry = firstEntry()) {
  return carryOut(sendReplyMutation(), { entry, text, forApproval: false })
}

async function pressInVain(text: string) {
  isLineBroken = true
  await expect(press(text)).rejects.toBeInstanceOf(Error)
  isLineBroken = false
}

test.each(['a message', 'a comment'])(
  'a reply to %s whose answer was lost goes once, however late',
  async (to) => {
    const itemId = inbox.write('Hazır mı?', to === 'a comment' ? { to: inbox.publish() } : {})
    await pressInVain('Siparişiniz hazır')
    // Two hours later, so a guard that remembers a press only for minutes would not be enough.
    vi.setSystemTime(Date.now() + 2 * 3_600_000)
    expect(await press('Siparişiniz hazır')).toMatchObject({ ok: true })
    expect(inbox.answersTo(itemId)).toEqual(['Siparişiniz hazır'])

    await press('Siparişiniz hazır')
    expect(inbox.answersTo(itemId), 'once that is answered, the same words are a new reply').toHaveLength(2)
  },
)

test('a preparer’s reply that was approved before its second press asks for no second approval', async () => {
  const itemId = inbox.write('Hazır mı?')
  // This member's reply does not go out but waits as a draft, which the shop approves below before
  // the second press.
  writer = makeMember(inbox.shop)
  await pressInVain('Hazır')
  const [draft] = readInbox(inbox.shop).drafts
  expect(decideInboxDraft(inbox.shop, { draftId: draft!.id, approve: true }).ok).toBe(true)
  vi.setSystemTime(Date.now() + 120_000)
  expect(await press('Hazır')).toMatchObject({ ok: true })
  expect(readInbox(inbox.shop).drafts).toEqual([])
  expect(inbox.answersTo(itemId)).toEqual(['Hazır'])
})

test('neither a reply nor an approved one goes out where a colleague has answered meanwhile', async () => {
  const itemId = inbox.write('Kaçta açıksınız?')
  // Kept from before the colleague's answer, as a page left open would show it.
  const shown = firstEntry()
  sendInboxReply(makeMember(inbox.shop), { itemId, text: 'Yedide' })
  const [draft] = readInbox(inbox.shop).drafts
  sendInboxReply(inbox.shop, { itemId, text: 'Sekizde' })
  writer = makeMember(inbox.shop, 'approver')

  // The refusal comes back as an answer with a message; it is not thrown.
  const refused = { ok: false, message: expect.stringContaining('Bu arada') }
  expect(await press('Dokuzda', shown)).toMatchObject(refused)
  expect(await carryOut(decideDraftMutation(), { draft: draft!, approve: true })).toMatchObject(refused)
  expect(inbox.answersTo(itemId)).toEqual(['Sekizde'])
})

test('a reply on the post’s page whose answer was lost goes once too', async () => {
  const { id: postId, publishRefs } = makePublished(writer, { instagram: {} })
  addComment(writer, publishRefs[0]!.remoteId, 'Hazır mı?')
  const shown = () => commentsIn([listInstagramComments(writer, { postId })])[0]!
  const reply = (comment: InstagramComment) =>
    carryOut(changeCommentMutation(postId), { kind: 'reply', comment, message: 'Hazır' })
  // Both presses use this comment, which shows no reply yet, and so they count as one. The last
  // press takes a comment that already shows the reply, and the same words are then a second one.
  const unanswered = shown()

  isLineBroken = true
  await expect(reply(unanswered)).rejects.toBeInstanceOf(Error)
  isLineBroken = false
  vi.setSystemTime(Date.now() + 120_000)
  expect(await reply(unanswered)).toMatchObject({ ok: true })
  expect(shown().replies).toHaveLength(1)
  await reply(shown())
  expect(shown().replies).toHaveLength(2)
})
