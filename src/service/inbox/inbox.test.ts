/*
 * Checks the inbox from a customer's message to the answer that reaches them, with a new shop for
 * each case. The helpers write messages and publish posts as customers and shop would, and the
 * expectations read the list, the badge, the customers and the stored events that result. Replies
 * are checked by their returned outcome and by what has arrived at the customer, so that a refusal
 * which still sent something would fail. Some tests move the clock to pass a time limit.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { updateAccount } from '#service/accounts/account.ts'
import { listWebhookEvents, takeMetaEvents } from '#service/automation/meta-events.ts'
import { disconnect, INSTAGRAM_SCOPES, linkAccount } from '#service/connections/connections.ts'
import { saveCards } from '#service/products/cards.ts'
import { comments, commentsOf } from '#service/sandbox/comments.ts'
import { entriesOf } from '#shopdesk/inbox/entries.ts'
import { quoted } from '#shopdesk/inbox/inbox.ts'
import { orderLinkText } from '#shopdesk/inbox/order-link.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { link } from '#tests/kit/make-shop.ts'
import { listCustomers } from './customers.ts'
import { countUnanswered, readInbox } from './inbox.ts'
import { markSeen } from './items.ts'
import { putKeywordRule } from './keyword-rules.ts'
import { listOrderLinks } from './order-links.ts'
import { decideInboxDraft, sendInboxReply } from './replies.ts'
import { findSavedReply } from './suggestions.ts'

// Some tests set the clock ahead, by up to 25 hours. Without this reset the shift would carry over
// into the tests that follow.
afterEach(() => vi.useRealTimers())

test('what a customer writes is in the inbox, the customers, the badge and the events, once', () => {
  const { shop, handle, write, publish } = makeInbox()
  const post = publish()
  // The second round repeats the same ids, as when an event is delivered again. Six writes must
  // leave four items and four events.
  for (const _twice of [1, 2]) {
    write('Börek var mı?', { id: `${handle}-1`, name: 'İrem Işık', hoursAgo: '2' })
    write('Bayat geldi', { id: `${handle}-2`, name: 'İrem Işık', hoursAgo: '1', to: post })
  }
  write('Merhaba', { name: 'İrem Işık', to: `facebook:${handle}` })
  write('Dünden', { name: 'Okan', hoursAgo: '25' })

  // Newest first: the Facebook message has just come, the comment is one hour old, the direct
  // message two and Okan's 25.
  expect(readInbox(shop).items).toMatchObject([
    { channel: 'facebook_message' },
    { channel: 'instagram_comment', postTitle: 'Simit', negative: true },
    { channel: 'instagram_dm', negative: false },
    { senderName: 'Okan' },
  ])
  expect(commentsOf(shop.workspaceId, post)).toHaveLength(1)
  expect(listWebhookEvents(shop.workspaceId)).toHaveLength(4)
  // Four items make three on the badge. The Facebook message is left out, as it is in its
  // customer's unreplied count below, while Okan's counts although it is older than a day.
  expect(countUnanswered(shop.workspaceId)).toBe(3)
  // The search finds "İrem Işık" without Turkish letters and in any case. Her comment and direct
  // message make one customer, but the same name on Facebook stays a separate one.
  expect(listCustomers(shop.workspaceId, 'IREM isik')).toMatchObject([
    { channels: ['facebook_message'], unreplied: 0 },
    { channels: ['instagram_comment', 'instagram_dm'], unreplied: 2, lastText: 'Bayat geldi' },
  ])
  // Another shop sees none of this.
  expect(readInbox(makeInbox().shop).items).toEqual([])
})

test('a photo waits for a person, and what the customer took back is gone', () => {
  const { shop, handle, write } = makeInbox()
  // Taking back arrives as an event of its own, which carries only the message's id and no text.
  const takeBack = (mid: string) =>
    takeMetaEvents({
      object: 'instagram',
      entry: [
        { id: handle, messaging: [{ sender: { id: 'instagram:Elif' }, message: { mid, is_deleted: true } }] },
      ],
    })
  // Gives whether the first conversation waits for an answer, the number on the badge, and every
  // item as the page quotes it, newest first.
  const shown = () => {
    const { items } = readInbox(shop)
    const [entry] = entriesOf(items).dm
    return [
      entry?.unreplied,
      countUnanswered(shop.workspaceId),
      items.map((item) => quoted(item, item.channel, 'tr')),
    ]
  }

  write('Bakar mısınız?', { id: 'early', hoursAgo: '1' })
  write('', { id: 'cake', photo: 'yes' })
  // Two messages of one customer count once on the badge, since they are one conversation. A photo
  // has no text, so the quote tells where to look at it.
  expect(shown()).toEqual([true, 1, ["Fotoğraf, ses ya da paylaşım: Instagram'da bak", '"Bakar mısınız?"']])
  expect(listCustomers(shop.workspaceId, '')[0]?.lastText).toContain('Fotoğraf')

  const gone = 'Müşteri bu mesajı geri aldı'
  takeBack('cake')
  // The question before the photo still stands, so the conversation goes on waiting.
  expect(shown()).toEqual([true, 1, [gone, '"Bakar mısınız?"']])
  takeBack('early')
  expect(shown()).toEqual([false, 0, [gone, gone]])
  // The words must go from the stored events too, not just from the list.
  expect(JSON.stringify(listWebhookEvents(shop.workspaceId))).not.toContain('Bakar')
  // Here the taking back comes before the message itself. The id has to be remembered, or the text
  // would show once it arrives.
  takeBack('late')
  write('Sonra geldi', { id: 'late' })
  expect(shown()).toEqual([false, 0, [gone, gone, gone]])

  // Both are older than a day. With the later one taken back, the order before it must still
  // count, or nobody would notice it.
  write('Yarın dokuza yirmi simit', { id: 'order', hoursAgo: '30' })
  write('Ay pardon', { id: 'slip', hoursAgo: '29' })
  takeBack('slip')
  expect(countUnanswered(shop.workspaceId)).toBe(1)
  markSeen(shop.workspaceId, entriesOf(readInbox(shop).items).dm[0]!.item.id)
  expect(countUnanswered(shop.workspaceId), 'too late to answer here, and pressed').toBe(0)
})

test('Instagram’s messages show only with the permission, and only those of the connected account', () => {
  const { shop, handle, write, publish } = makeInbox()
  write('Mesaj')
  write('Yorum', { to: publish() })
  const shown = () => readInbox(shop).items.map(({ text }) => text)

  // A connection made with the handle alone lacks the message permission, so only the comment
  // shows and a note says why.
  link(shop, 'instagram', { handle })
  expect(readInbox(shop)).toMatchObject({
    metaPending: true,
    syncNote: expect.stringContaining('mesaj izni'),
  })
  expect(shown()).toEqual(['Yorum'])
  linkAccount(shop.workspaceId, 'instagram', handle)
  expect(shown()).toHaveLength(2)
  // The items stay stored under the earlier handle, but none of them shows once another account is
  // connected.
  linkAccount(shop.workspaceId, 'instagram', 'another')
  expect(shown()).toEqual([])
})

test.each([{ publishScopes: [] }, { professional: false }])(
  'the badge leaves out what cannot be answered with a connection of %o',
  (connection) => {
    const { shop, handle, write, publish } = makeInbox()
    write('Mesaj')
    write('Yorum', { to: publish() })
    // Two before the connection changes, so that the zero below can come from nothing else.
    expect(countUnanswered(shop.workspaceId)).toBe(2)

    // The row is spread last to override what stands before it: the first row empties the scopes,
    // while the second keeps them all, so that only the kind of account decides.
    link(shop, 'instagram', { handle, publishScopes: INSTAGRAM_SCOPES, ...connection })
    expect(countUnanswered(shop.workspaceId)).toBe(0)
  },
)

describe('a reply', () => {
  test('reaches its customer as typed, and goes once within a minute', () => {
    const { shop, write, answersTo } = makeInbox()
    updateAccount(shop.userId, { fullName: 'Nermin' })
    write('Orada mısınız?', { hoursAgo: '1' })
    const reply = { itemId: write('Börek var mı?'), text: ' Var ' }

    // A double press: both calls report success, but one answer arrives.
    expect([sendInboxReply(shop, reply).ok, sendInboxReply(shop, reply).ok]).toEqual([true, true])
    expect(answersTo(reply.itemId)).toEqual([' Var '])
    expect(readInbox(shop).items[0]?.replies).toMatchObject([{ from: 'Nermin' }])
    expect(listCustomers(shop.workspaceId, '')).toMatchObject([{ unreplied: 0 }])
    expect(countUnanswered(shop.workspaceId)).toBe(0)

    // One second past the minute in which a repeated reply is held back.
    vi.setSystemTime(Date.now() + 61_000)
    // From their other device, whose page does not show it yet.
    expect(sendInboxReply(shop, { ...reply, lastAnswerAt: '', idempotencyKey: 'other' }).ok).toBe(true)
    // That page knew of no answer, and the one there already has the same words from the same
    // person. So it counts as done instead of going out again or being refused.
    expect(answersTo(reply.itemId)).toHaveLength(1)
    // Without lastAnswerAt, and with the minute over, the same words are a new reply.
    sendInboxReply(shop, reply)
    expect(answersTo(reply.itemId)).toHaveLength(2)
  })

  test('goes to an earlier message too, as long as the customer has written within a day', () => {
    const { shop, write, answersTo } = makeInbox()
    // Alone, a message 30 hours old would be refused. The customer's new "Alo?" opens the time
    // again, and the answer still belongs to the earlier message.
    const itemId = write('Börek var mı?', { hoursAgo: '30' })
    write('Alo?')
    sendInboxReply(shop, { itemId, text: 'Var' })
    expect(answersTo(itemId)).toEqual(['Var'])
  })

  test('waits for a second look when somebody else has answered meanwhile', () => {
    const { shop, write, publish, answersTo } = makeInbox()
    const colleague = makeMember(shop, 'approver')
    // Two people may have one name.
    for (const { userId } of [shop, colleague]) updateAccount(userId, { fullName: 'Nermin' })
    // One direct message and one comment, as the rule holds for both.
    const ids = [write('Kaçta sıcak olur?'), write('Paket olur mu?', { to: publish() })]
    for (const itemId of ids) {
      // An empty lastAnswerAt says that the page showed no answer yet. That was right for the
      // colleague, but no longer is for the second sender.
      const asSeen = { itemId, lastAnswerAt: '' }
      sendInboxReply(colleague, { ...asSeen, text: 'Dokuzda' })
      expect(sendInboxReply(shop, { ...asSeen, text: 'Onda' })).toMatchObject({
        ok: false,
        message: expect.stringContaining('Bu arada'),
      })
      expect(answersTo(itemId)).toEqual(['Dokuzda'])

      // The time of the colleague's answer, as the page would have it after loading again.
      const lastAnswerAt = readInbox(shop).items.find(({ id }) => id === itemId)!.replies![0]!.timestamp
      // Both go with the same lastAnswerAt: the sender's own "Onda" is newer than it, but only
      // somebody else's answer holds a reply back.
      for (const text of ['Onda', 'On buçukta'])
        expect(sendInboxReply(shop, { itemId, text, lastAnswerAt }).ok).toBe(true)
    }
    const replies = readInbox(shop).items.map((item) => item.replies?.map(({ byOther }) => byOther))
    expect(replies).toEqual([
      [true, false, false],
      [true, false, false],
    ])
  })

  test('of an earlier release knows its sender by name', () => {
    const { shop, write, publish } = makeInbox()
    updateAccount(shop.userId, { fullName: 'Nermin' })
    const id = write('Kaçta sıcak olur?', { to: publish() })
    // These replies hold a name and no user id, so the name is all there is to tell one's own
    // answer from another's.
    comments.update(shop.workspaceId, id, (comment) => ({
      ...comment,
      replies: ['Nermin', 'Ayşe'].map((sentBy) => ({
        id: sentBy,
        author: 'firin',
        text: '9',
        at: '',
        sentBy,
      })),
    }))
    expect(readInbox(shop).items[0]?.replies).toMatchObject([{ byOther: false }, { byOther: true }])
  })

  type Inbox = ReturnType<typeof makeInbox>
  // For refusals whose cause comes after the question: it writes a comment under a new post,
  // applies the change and hands on the comment's id.
  const after = (change: (inbox: Inbox, id: string) => unknown) => (inbox: Inbox) => {
    const id = inbox.write('Soru', { to: inbox.publish() })
    change(inbox, id)
    return id
  }

  // A row has words from the refusal, a setup that returns the item's id, and a text where the
  // usual one won't do. Two rows stand right at a limit: 1001 characters is one too many, and
  // exactly 24 hours is already too old.
  test.each<[string, (inbox: Inbox) => string, string?]>([
    ['boş olamaz', ({ write }) => write('Soru'), ' \n'],
    ['1.000 karakter', ({ write }) => write('Soru'), 'a'.repeat(1001)],
    ['24 saatten eski', ({ write }) => write('Soru', { hoursAgo: '24' })],
    ['Facebook', ({ write, handle }) => write('Soru', { to: `facebook:${handle}` })],
    ['artık yok', () => makeInbox().write('Başka dükkâna')],
    ['artık yok', after(({ shop }, id) => comments.remove(shop.workspaceId, id))],
    ['artık yok', after(({ shop }) => linkAccount(shop.workspaceId, 'instagram', 'another'))],
    ['süresi doldu', after(({ shop, handle }) => link(shop, 'instagram', { handle, needsReconnect: true }))],
    [
      'mesaj izni',
      ({ shop, handle, write }) => {
        // The message must come in before the connection loses its scopes. With the same empty
        // scopes a comment's refusal names another permission.
        const id = write('Soru')
        link(shop, 'instagram', { handle, publishScopes: [] })
        return id
      },
    ],
    ['yorum izni', after(({ shop, handle }) => link(shop, 'instagram', { handle, publishScopes: [] }))],
    ['bağlı değil', after(({ shop }) => disconnect(shop, 'instagram'))],
  ])('is refused with "%s"', (words, arrange, text = 'Yanıt') => {
    const inbox = makeInbox()
    const itemId = arrange(inbox)
    expect(sendInboxReply(inbox.shop, { itemId, text })).toEqual({
      ok: false,
      message: expect.stringContaining(words),
    })
    // A refusal must also have sent nothing.
    expect(inbox.answersTo(itemId)).toEqual([])
  })
})

describe('a preparer’s reply', () => {
  function makeDraft() {
    const inbox = makeInbox()
    const preparer = makeMember(inbox.shop)
    const itemId = inbox.write('Börek var mı?')
    // The same text sent twice leaves one draft, so approvers don't have to decide on it twice.
    for (const _twice of [1, 2])
      expect(sendInboxReply(preparer, { itemId, text: 'Var' }).message).toContain('taslak')
    const { drafts } = readInbox(inbox.shop)
    expect(drafts).toHaveLength(1)
    return { ...inbox, preparer, itemId, approval: { draftId: drafts[0]!.id, approve: true } }
  }

  test('goes once, and only on the word of the shop’s owner or approver', () => {
    const { shop, preparer, itemId, approval, answersTo } = makeDraft()
    expect(readInbox(preparer).canApprove).toBe(false)
    // Neither the preparer nor the owner of another shop may decide, even with the right draft id.
    expect(decideInboxDraft(preparer, approval).ok).toBe(false)
    expect(decideInboxDraft(makeInbox().shop, approval).ok).toBe(false)
    expect(answersTo(itemId)).toEqual([])

    expect(decideInboxDraft(makeMember(shop, 'approver'), approval).ok).toBe(true)
    // The first approval used up the draft, so a second one can't send it again.
    expect(decideInboxDraft(shop, approval).ok).toBe(false)
    expect(answersTo(itemId)).toEqual(['Var'])
  })

  test('is not approved from a page that lacks what somebody else has answered since', () => {
    const { shop, itemId, approval, answersTo } = makeDraft()
    sendInboxReply(makeMember(shop, 'approver'), { itemId, text: 'Tükendi' })
    expect(decideInboxDraft(shop, { ...approval, lastAnswerAt: '' }).message).toContain('Bu arada')
    expect(answersTo(itemId)).toEqual(['Tükendi'])
  })

  test('waits as their page said, though they may send by now', () => {
    const { shop, write, answersTo } = makeInbox()
    const itemId = write('Açma var mı?')
    // An approver's reply would otherwise go straight out. The flag alone turns it into a draft.
    sendInboxReply(makeMember(shop, 'approver'), { itemId, text: 'Var', forApproval: true })
    expect([readInbox(shop).drafts.length, answersTo(itemId)]).toEqual([1, []])
  })

  test('stays when it cannot go out, until it is rejected', () => {
    const { shop, itemId, approval, answersTo } = makeDraft()
    // After 25 hours the question is too old to be answered. The failed approval must keep the
    // draft, or the prepared text would be lost.
    vi.setSystemTime(Date.now() + 25 * 3_600_000)
    expect(decideInboxDraft(shop, approval).ok).toBe(false)
    expect(readInbox(shop).drafts).toHaveLength(1)
    decideInboxDraft(shop, { ...approval, approve: false })
    expect([readInbox(shop).drafts, answersTo(itemId)]).toEqual([[], []])
  })
})

test('an order link is offered for what can be ordered somewhere', () => {
  const { workspaceId } = makeInbox().shop
  // "Tabak" has sold out and "Vazo" has no link, so neither gets an offer. "Bardak" shows what is
  // paid: 100 less 10% is 90. The two "Kâse" have no price and are told apart by colour.
  saveCards(workspaceId, [
    { name: 'Kupa', priceTl: 1250.5, storeUrl: 'https://shop.example/kupa' },
    { name: 'Tabak', stockCount: 0, storeUrl: 'https://shop.example/tabak' },
    { name: 'Vazo' },
    { name: 'Bardak', priceTl: 100, discountPercent: 10, storeUrl: 'https://shop.example/bardak' },
    ...['beyaz', 'mavi'].map((color) => ({ name: 'Kâse', color, storeUrl: `https://shop.example/${color}` })),
  ])
  expect(listOrderLinks(workspaceId).map(orderLinkText), 'by name').toEqual([
    'Bardak (90 ₺) için sipariş bağlantın: https://shop.example/bardak',
    'Kâse (beyaz) için sipariş bağlantın: https://shop.example/beyaz',
    'Kâse (mavi) için sipariş bağlantın: https://shop.example/mavi',
    'Kupa (1.250,50 ₺) için sipariş bağlantın: https://shop.example/kupa',
  ])
})

test('a saved reply is offered for all that was asked, but no “var” for what has sold out', () => {
  const { shop, write, publish } = makeInbox()
  // Two cards share a name and differ in colour and stock, so the answer depends on which one the
  // customer means.
  saveCards(shop.workspaceId, [
    { name: 'Okul çantası', color: 'pembe', stockCount: 4 },
    { name: 'Okul çantası', color: 'lacivert', stockCount: 0 },
  ])
  putKeywordRule(shop.workspaceId, { keywords: 'var mı', reply: 'Merhaba, var!', autoSend: false })
  putKeywordRule(shop.workspaceId, { keywords: 'adres', reply: 'Çarşı Sokak 8.', autoSend: false })
  const offeredFor = (id: string) => findSavedReply(shop.workspaceId, id)?.reply

  expect(offeredFor(write('Pembe çanta var mı?'))).toBe('Merhaba, var!')
  // The product is named one message earlier, so "Var mı?" has to be read together with it. It
  // means the navy bag, of which none is left.
  write('Merhaba, lacivert çanta', { name: 'Ece' })
  expect(offeredFor(write('Var mı?', { name: 'Ece' }))).toBeUndefined()

  // Here only the post's title says which bag is meant. The address is still offered under it, as
  // that reply promises no stock.
  const to = publish({ title: 'Lacivert okul çantası' })
  expect(offeredFor(write('Var mı?', { to }))).toBeUndefined()
  expect(offeredFor(write('Adresiniz nerede?', { to }))).toBe('Çarşı Sokak 8.')
})
