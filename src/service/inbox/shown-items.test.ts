/*
 * Fills a sandbox shop beyond what its inbox may list, then checks who is still in it and which of
 * their messages. `write` brings in single messages, while bulk remarks are put straight into the
 * stores, dated now and so newer than anything written with `hoursAgo`. `shown` reads the list
 * anew and groups it into entries, so a test can look, send a reply and look again. The last tests
 * check that suggestions, replies and the customer list do not depend on what that list leaves
 * out.
 */
import { randomUUID } from 'node:crypto'
import { afterEach, expect, test, vi } from 'vitest'
import { saveCards } from '#service/products/cards.ts'
import { comments } from '#service/sandbox/comments.ts'
import { directMessages } from '#service/sandbox/direct-messages.ts'
import { transaction } from '#service/store/store.ts'
import { entriesOf } from '#shopdesk/inbox/entries.ts'
import { inquiryOf } from '#shopdesk/inbox/inbox.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { listCustomers } from './customers.ts'
import { readCustomer, readInbox } from './inbox.ts'
import { putKeywordRule } from './keyword-rules.ts'
import { sendInboxReply } from './replies.ts'
import { findSavedReply, suggestionJob } from './suggestions.ts'

// One test moves the clock forward. Without this the next would count its `hoursAgo` from there.
afterEach(() => vi.useRealTimers())

/** A shop on a day on which everybody writes. */
function makeBusyShop() {
  const inbox = makeInbox()
  const { workspaceId } = inbox.shop
  const at = new Date().toISOString()
  // Each remark is its own sender, so `count` remarks make as many conversations, not one long
  // one.
  const remarks = (count: number) =>
    Array.from({ length: count }, () => {
      const id = randomUUID()
      return { id, author: id, senderId: id, text: 'Ben de varım', at, replies: [] }
    })
  return {
    ...inbox,
    workspaceId,
    // A function, since every reply changes the list. The entries are grouped as on the page, with
    // messages of one sender together.
    shown: () => entriesOf(readInbox(inbox.shop).items),
    /** Answers the id of the post. */
    giveAway: (count: number): string => {
      const copyId = inbox.publish()
      transaction(() => {
        for (const remark of remarks(count)) comments.put(workspaceId, remark.id, { ...remark, copyId })
      })
      return copyId
    },
    answerOthers: (count: number) =>
      transaction(() => {
        // With an answer in `replies` nobody waits here, so these conversations rank last although
        // they are the newest.
        const to = { platform: 'instagram', handle: inbox.handle, kind: 'words' } as const
        const replies = [{ id: 'answer', author: 'firin', text: 'Var', at }]
        for (const remark of remarks(count))
          directMessages.put(workspaceId, remark.id, { ...remark, ...to, replies })
      }),
  }
}

// There are 522 conversations for 500 places. The two that wait are taken first and 498 answered
// ones fill the rest. Sorting by time then puts the two, 3 and 30 hours old, at the very end.
test('neither a giveaway nor hundreds of answered customers hide who waits', () => {
  const { shop, write, publish, giveAway, answerOthers, shown } = makeBusyShop()
  const order = write('Yarın dokuza yirmi simit', { hoursAgo: '3' })
  // `publish` runs once for each name, so the two comments stand under different posts, and
  // neither shares the giveaway's limit.
  const [asked, answered] = ['Elif', 'Ali'].map((name) =>
    write('Kaçta açıyorsunuz?', { name, to: publish(), hoursAgo: '2' }),
  )
  const drafted = write('Kek var mı?', { name: 'Can', hoursAgo: '30' })
  const to = giveAway(520)
  const early = write('Nasıl katılıyoruz?', { name: 'Ece', to, hoursAgo: '1' })
  sendInboxReply(shop, { itemId: answered!, text: 'Yedide' })
  answerOthers(520)

  const { dm, comments: commented } = shown()
  expect(dm).toHaveLength(500)
  expect(dm.slice(-2).map(({ item }) => item.id)).toEqual([order, drafted])
  // The giveaway has 521 comments, of which 100 are kept, and the two other posts add one each:
  // 102.
  expect(commented).toHaveLength(102)
  expect(commented.slice(-2).map(({ item }) => item.id)).toEqual([answered, asked])
  // Ece's comment is an hour older than the other 520 under that post and ranks no higher, so it
  // is cut.
  expect(commented.some(({ item }) => item.id === early)).toBe(false)
})

// Four messages and two answers make six bubbles. The last answer belongs to "Simit?", so three
// are shown and three counted as earlier. "Bayat geldi" is among those although it complains,
// since complaints are kept only from the start of the open part on.
test('a conversation begins with the last answer, or with what a draft answers, and is whole when opened', () => {
  const { shop, write, shown } = makeBusyShop()
  const preparer = makeMember(shop)
  const drafted = write('Kek var mı?', { hoursAgo: '6' })
  const texts = () => shown().dm[0]!.bubbles.map(({ text }) => text)
  for (const [hoursAgo, text] of [
    ['5', 'Bayat geldi'],
    ['4', 'Simit?'],
  ] as const) {
    sendInboxReply(shop, { itemId: write(text, { hoursAgo }), text: `${text} Bakıyoruz` })
    // Both answers are sent now, whatever the age of their questions. A second between them
    // settles which is the last.
    vi.setSystemTime(Date.now() + 1000)
  }
  write('Bekliyorum')
  expect(texts()).toEqual(['Simit?', 'Simit? Bakıyoruz', 'Bekliyorum'])
  expect(shown().dm).toMatchObject([{ earlier: 3, unreplied: true }])

  // A preparer's reply waits for approval, so the open part now reaches back to the oldest message
  // and all six bubbles show. `readCustomer` still counts four, the messages without the answers.
  sendInboxReply(preparer, { itemId: drafted, text: 'Var' })
  expect(texts()).toHaveLength(6)
  expect(readCustomer(shop, shown().dm[0]!.item.senderId)).toHaveLength(4)
})

// With 500 conversations each has room for 500 / 500 = 1 message. That is "Alo?", the newest, and
// the complaint comes on top, which leaves two as earlier.
test('of many messages in many conversations the list holds the newest and the complaints', () => {
  const { shop, write, answerOthers, shown } = makeBusyShop()
  answerOthers(499)
  const [asked] = ['Kek var mı?', 'Ekmek bayat geldi', 'Merhaba', 'Alo?'].map((text) => write(text))
  const written = () => shown().dm.find(({ name }) => name === 'Elif')!
  expect(written()).toMatchObject({
    bubbles: [{ text: 'Ekmek bayat geldi' }, { text: 'Alo?' }],
    earlier: 2,
    unreplied: true,
    negative: true,
  })
  expect(readCustomer(shop, written().item.senderId)).toHaveLength(4)

  // The draft answers the oldest message. Whoever approves it has to see all that came after, so
  // the limit of one no longer holds.
  sendInboxReply(makeMember(shop), { itemId: asked!, text: 'Var' })
  expect(written()).toMatchObject({ bubbles: { length: 4 }, earlier: 0 })
})

// "Alo?" names no product. The price can only come from the message before it, which the job has
// to look up by the id it is given.
test('a suggestion answers all that waits, also where the page knows the newest message alone', async () => {
  const { shop, workspaceId, write } = makeBusyShop()
  saveCards(workspaceId, [{ name: 'Kek', priceTl: 90 }])
  write('Kek ne kadar?')
  write('Alo?')
  const [newest] = readInbox(shop).items
  const suggestion = await suggestionJob.run(makeJob(workspaceId, inquiryOf(newest!)))
  expect(suggestion).toEqual({ suggestedReply: 'Merhaba Elif! Kek 90 TL.' })
})

// Two hundred hours are more than the 168 of a week, so "Merhaba" counts as earlier. Keys that are
// whole numbers are walked upwards, so the newest message is written first here.
test('a complaint on Facebook stays in sight for a week, whatever its writer adds', () => {
  const { handle, write, shown } = makeBusyShop()
  for (const [hoursAgo, text] of Object.entries({ 2: 'Alo?', 30: 'Ekmek bayat geldi', 200: 'Merhaba' }))
    write(text, { to: `facebook:${handle}`, hoursAgo })
  expect(shown().dm).toMatchObject([{ negative: true, earlier: 1, bubbles: [{}, { text: 'Alo?' }] }])
})

// The 520 newer conversations fill all 500 places, and this one is answered and gets none. The
// lookups below must find it all the same.
test('whatever else came, a reply is checked against all that its customer wrote and was answered', () => {
  const { shop, workspaceId, write, answerOthers, answersTo } = makeBusyShop()
  putKeywordRule(workspaceId, { keywords: 'adres', reply: 'Çarşı Sokak 8.', autoSend: false })
  const itemId = write('Adres?', { hoursAgo: '1' })
  expect(sendInboxReply(makeMember(shop, 'approver'), { itemId, text: 'Moda' }).ok).toBe(true)
  answerOthers(520)
  // An empty `lastAnswerAt` stands for a page that has seen no answer. "Moda" went out meanwhile,
  // so the reply is refused and nothing is added.
  expect(sendInboxReply(shop, { itemId, text: 'Kadıköy', lastAnswerAt: '' }).ok).toBe(false)
  expect(answersTo(itemId)).toEqual(['Moda'])
  expect(findSavedReply(workspaceId, itemId)?.reply).toBe('Çarşı Sokak 8.')
  expect(listCustomers(workspaceId, 'elif')).toMatchObject([{ lastText: 'Adres?' }])
})
