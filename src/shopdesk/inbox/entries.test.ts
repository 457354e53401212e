/*
 * Checks how messages and comments become entries, what then counts as answered or needing a look,
 * and how typed replies survive sends and suggestions. The fixtures use an item's id as its text
 * and the sender's id as the name, so expected lists can be read directly as ids.
 */
import { expect, test } from 'vitest'
import { entriesOf, isAnswered, openTextOf, writtenAfter } from './entries.ts'
import type { InboxItem } from './inbox.ts'
import { textFor, withoutSent, withReply } from './replies.ts'

const at = (time: string) => `2026-03-01T${time}:00Z`

const item = (id: string, senderId: string, timestamp: string, more: Partial<InboxItem> = {}): InboxItem => ({
  id,
  channel: 'instagram_dm',
  senderId,
  senderName: senderId,
  text: id,
  timestamp,
  negative: false,
  postTitle: '',
  permalink: '',
  ...more,
})

test('messages become one conversation for each sender, newest first', () => {
  const answer = { id: 'answer', text: '', timestamp: at('10:05'), from: '' }
  const { dm, comments } = entriesOf([
    item('unreadable', 'can', 'soon'),
    item('second', 'elif', at('10:01'), { replies: [answer] }),
    item('first', 'elif', at('10:00'), { negative: true }),
    item('early', '', at('11:00'), { senderName: 'Ali' }),
    item('tie', '', at('11:00'), { senderName: 'Ali' }),
    item('namesake', 'other', at('09:00'), { senderName: 'Ali' }),
    item('comment', 'elif', at('12:00'), { channel: 'instagram_comment' }),
  ])
  // The two messages without a sender id are joined by name, yet stay apart from the namesake who
  // has an id. Of their equal times, the later one in the input counts as newest. The time that
  // cannot be parsed sorts last.
  expect(dm.map((entry) => entry.item.id)).toEqual(['tie', 'second', 'namesake', 'unreadable'])
  // The row carries `second` as its item, but the negative mark comes from `first`, so one
  // negative message marks the conversation.
  expect(dm[1]).toMatchObject({ unreplied: false, negative: true })
  expect(dm[1]?.bubbles.map(({ id }) => id)).toEqual(['first', 'second', 'answer'])
  // Nothing follows the answer to `second`, so its open text falls back to the item's own text.
  expect(dm.slice(0, 2).map(openTextOf), 'what a suggestion answers').toEqual(['early\ntie', 'second'])
  expect(comments).toMatchObject([{ unreplied: true }])
})

test('a message counts as answered once the shop has written after it, also to a later one', () => {
  const answer = { id: 'answer', text: '', timestamp: at('10:05'), from: '' }
  const entries = entriesOf([
    item('early', 'elif', at('10:00')),
    item('again', 'elif', at('10:04'), { replies: [answer] }),
    item('late', 'elif', at('10:06')),
    item('comment', 'elif', at('10:00'), { channel: 'instagram_comment' }),
    item('answered comment', 'elif', at('10:00'), { channel: 'instagram_comment', replies: [answer] }),
  ])
  const ids = ['early', 'again', 'late', 'comment', 'answered comment', 'gone']
  // The answer of 10:05 covers `early` and `again`, but not `late` at 10:06. An id in no entry,
  // `gone`, has no bubbles and so counts as unanswered.
  expect(ids.filter((id) => isAnswered(id, entries))).toEqual(['early', 'again', 'answered comment'])
  const after = ids.map((id) => writtenAfter(id, entries).map(({ text }) => text))
  expect(after, 'and what it calls off').toEqual([['again', 'late'], ['late'], [], [], [], []])
})

test('an automatic reply waits for a look, also when the customer has thanked for it', () => {
  const replies = [{ id: 'answer', text: '', timestamp: at('10:01'), from: '', automatic: true }]
  // The automatic reply at 10:01 stands on the order, while the newest message is the thanks at
  // 10:02. The mark must therefore look past the newest message.
  const needsLook = (order: Partial<InboxItem>, thanks: Partial<InboxItem>) =>
    entriesOf([
      item('thanks', 'elif', at('10:02'), { waits: false, ...thanks }),
      item('order', 'elif', at('10:00'), { waits: false, replies, ...order }),
    ]).dm[0]?.needsLook
  expect(needsLook({}, {})).toBe(true)
  expect(needsLook({}, { waits: true })).toBe(false)
  // Opening either of the two messages is enough to clear the mark.
  expect([needsLook({ isSeen: true }, {}), needsLook({}, { isSeen: true })]).toEqual([false, false])
})

const elif = { key: 'elif', name: 'Elif' }
const ali = { key: 'ali', name: 'Ali' }
const typed = withReply({}, elif, 'Var')
// The fourth argument of `withReply` is the text expected to be there: with '' the suggestion
// fills an empty reply but leaves "Var" alone. `withoutSent` takes off only what was sent, so
// "Var. Gelin" less "Var. " leaves "Gelin". Sending "Va" must not cut "Var" down to "r".
test.each([
  ['stays while another customer gets theirs', withReply(typed, ali, 'Yok'), 'Var'],
  ['is filled by a suggestion', withReply({}, elif, 'Öneri', ''), 'Öneri'],
  ['is not overwritten by a late suggestion', withReply(typed, elif, 'Öneri', ''), 'Var'],
  ['goes when it was sent', withoutSent(typed, elif, 'Var'), ''],
  [
    'keeps what was added during the send',
    withoutSent(withReply({}, elif, 'Var. Gelin'), elif, 'Var. '),
    'Gelin',
  ],
  ['stays when its word was changed during the send', withoutSent(typed, elif, 'Va'), 'Var'],
  ['stays when the same words went to somebody else', withoutSent(typed, ali, 'Var'), 'Var'],
])('a reply %s', (_name, replies, text) => expect(textFor('elif', replies)).toBe(text))
