/*
 * Checks that the badge, the unreplied filter and the customer list agree on who waits for an
 * answer. Tests write to a fresh inbox, answer some messages, move the clock and compare the three
 * counts. The counts read the clock themselves, so the time must be set before they are taken.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { takeMetaEvents } from '#service/automation/meta-events.ts'
import { comments } from '#service/sandbox/comments.ts'
import { entriesOf, filterEntries } from '#shopdesk/inbox/entries.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { listCustomers } from './customers.ts'
import { countUnanswered, readInbox } from './inbox.ts'
import { markSeen } from './items.ts'
import { sendInboxReply } from './replies.ts'

// A date given to `setSystemTime` outlasts its test, so without this the next one would start at
// that date.
afterEach(() => vi.useRealTimers())

function makeDesk() {
  const inbox = makeInbox()
  const { shop } = inbox
  return {
    ...inbox,
    /** The badge, “Yanıtsız” and “Müşteriler”. */
    counts: () => {
      const { dm, comments } = entriesOf(readInbox(shop).items)
      return [
        countUnanswered(shop.workspaceId),
        filterEntries([...dm, ...comments], 'unreplied').length,
        listCustomers(shop.workspaceId, '').filter(({ unreplied }) => unreplied > 0).length,
      ]
    },
  }
}

const ANSWER = 'Yarın dokuzda hazır.'

// The last column tells whether the customer still waits. After a plain statement, thanks end the
// talk, but "İyi günler" is a greeting alone and waits. After an answer that asks, even "👍" waits.
// The "?" of the last row stands in a link, which is cut out before the answer is searched for a
// question.
test.each<[string, string, boolean]>([
  [ANSWER, 'Teşekkürler 🙏', false],
  [ANSWER, '👍🏻', false],
  [ANSWER, 'Tamam, çok sağ olun', false],
  [ANSWER, 'Allah razı olsun abi', false],
  [ANSWER, 'Harika, teşekkür ederim 👏 iyi günler hocam', false],
  [ANSWER, 'Teşekkürler, yarın da olur mu?', true],
  [ANSWER, 'Teşekkürler, iki tane daha', true],
  [ANSWER, 'Tamam ?', true],
  [ANSWER, 'İyi günler', true],
  [ANSWER, '+', true],
  [ANSWER, 'Merhaba', true],
  ['Yarın dokuza hazırlayalım mı?', '👍', true],
  ['Yarın dokuza hazirlayalim mi', 'Tamam', true],
  ['İsterseniz ayırırız.', '👍', true],
  ['Istersen ayiririm', '👍', true],
  ['Kabul eder misin', 'Tamam', true],
  ['Buradan alabilirsin: https://firin.example/urun?id=3', 'Teşekkürler', false],
])('after “%s”, “%s” waits: %s', (answer, text, waits) => {
  const { shop, write, publish, counts } = makeDesk()
  const to = publish()
  sendInboxReply(shop, { itemId: write('Simit var mı?', { hoursAgo: '1' }), text: answer })
  // A comment is matched with the last answer at or before its own time, so the customer must
  // write after the shop.
  vi.setSystemTime(Date.now() + 1000)
  write(text)
  expect(counts()).toEqual(waits ? [1, 1, 1] : [0, 0, 0])

  // The same exchange under a post, where comments are judged one by one. A second customer adds
  // one to each count.
  sendInboxReply(shop, { itemId: write('Simit var mı?', { name: 'Can', to }), text: answer })
  vi.setSystemTime(Date.now() + 1000)
  write(text, { name: 'Can', to })
  expect(counts(), 'under a post').toEqual(waits ? [2, 2, 2] : [0, 0, 0])
})

test('a comment of hearts or friends’ names needs no answer, nor does a hidden one; a first message does', () => {
  const { shop, write, publish, counts } = makeDesk()
  const to = publish()
  for (const text of ['❤️', '@ayse.k @mert', '😍😍 @ayse']) write(text, { to })
  expect(counts()).toEqual([0, 0, 0])
  const [insult] = Object.entries({ Ali: 'Rezil', Can: '❓', Ece: '@tasfirin fiyat?' }).map(([name, text]) =>
    write(text, { name, to }),
  )
  const itemId = write('👍', { name: 'Naz' })
  expect(counts()).toEqual([4, 4, 4])

  // Hiding one comment and answering the "👍" turns 4 into 2.
  comments.update(shop.workspaceId, insult!, (comment) => ({ ...comment, hidden: true }))
  sendInboxReply(shop, { itemId, text: ANSWER })
  expect(counts()).toEqual([2, 2, 2])
  vi.setSystemTime(Date.now() + 1000)
  // It has no letters, like the "👍🏻" that ends a talk above, but `needsPerson` keeps it from
  // passing as thanks.
  write('😡', { name: 'Naz' })
  expect(counts()).toEqual([3, 3, 3])
})

test('a heart for a Story needs no answer, and a question about it does', () => {
  const { handle, counts } = makeDesk()
  const answerStory = (id: string, text: string) => {
    const message = { mid: `${handle}/${id}/${text}`, text, reply_to: { story: { id: '1' } } }
    takeMetaEvents({ object: 'instagram', entry: [{ id: handle, messaging: [{ sender: { id }, message }] }] })
  }
  answerStory('Elif', '😍')
  answerStory('Can', '👏👏')
  expect(counts()).toEqual([0, 0, 0])
  answerStory('Can', 'Fiyatı?')
  // `isStoryHeart` lets this sign through as well, and only the check for thanks makes it wait.
  answerStory('Ece', '😡')
  expect(counts()).toEqual([2, 2, 2])
})

test('whoever wrote on Saturday evening counts on Monday, until the conversation is pressed', () => {
  vi.setSystemTime('2027-03-06T19:30:00+03:00')
  const { shop, write, publish, counts } = makeDesk()
  const order = write('Salı günü için 12 kişilik pasta sipariş etmek istiyorum')
  write('Fiyat?', { name: 'Can', to: publish() })
  write('Kek var mı?', { name: 'Ece' })
  vi.setSystemTime('2027-03-08T09:00:00+03:00')
  expect(counts()).toEqual([3, 3, 3])
  // The messaging window has closed by now, so once read the order stops waiting and 3 becomes 2.
  markSeen(shop.workspaceId, order)
  expect(counts()).toEqual([2, 2, 2])

  write('Hâlâ bekliyorum')
  expect(counts()).toEqual([3, 3, 3])
  // Eight days after the last message, past the seven of `COUNTED_MS`.
  vi.setSystemTime('2027-03-16T09:00:00+03:00')
  expect(counts(), 'whoever wrote long ago stands under “Yanıtsız”, and makes no noise').toEqual([0, 3, 3])
})
