/*
 * Checks how raw inbox items become entries, and how `nextSelection` keeps a typed text with the
 * customer it was meant for. Items built by `item` use their id as text, so expectations can name
 * them by id. The reply cases fold a list of events over `FIRST_SELECTION` and look at the text
 * held at the end.
 */
import { describe, expect, test } from 'vitest'
import { entriesOf, isAnswered } from './entries.ts'
import type { InboxItem } from './inbox.ts'
import { FIRST_SELECTION, nextSelection, type SelectionEvent } from './selection.ts'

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
  // Ali's two items have no sender id, so their name groups them, while the namesake has an id and
  // stays apart. Both are from 11:00, and the later one in the list stands for the conversation.
  // `soon` is no date and counts as time 0, hence last.
  expect(dm.map((entry) => entry.item.id)).toEqual(['tie', 'second', 'namesake', 'unreadable'])
  // Negative through `first` alone, and replied because 10:05 comes after both messages.
  expect(dm[1]).toMatchObject({ unreplied: false, negative: true })
  expect(dm[1]?.bubbles.map(({ id }) => id)).toEqual(['first', 'second', 'answer'])
  // The answer belongs to a direct message, so the same sender's comment still waits.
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
  // The answer at 10:05 covers 10:00 and 10:04 but not 10:06. Each comment needs an answer of its
  // own, and an id that is in no entry counts as unanswered.
  const ids = ['early', 'again', 'late', 'comment', 'answered comment', 'gone']
  expect(ids.filter((id) => isAnswered(id, entries))).toEqual(['early', 'again', 'answered comment'])
})

describe('the typed reply', () => {
  const { dm } = entriesOf([item('e', 'elif', at('11:00')), item('a', 'ali', at('10:00'))])
  const [elif, ali] = [dm[0]!, dm[1]!]
  const pick = (entry = elif): SelectionEvent => ({ type: 'picked', entry })
  const type = (text: string, { key } = elif): SelectionEvent => ({ type: 'typed', key, text })
  // Asked for while the field was empty, so it fills the field only if that is still empty.
  const suggested: SelectionEvent = { type: 'suggested', entry: elif, text: 'Öneri', over: '' }
  const sent = (text: string): SelectionEvent => ({ type: 'sent', entry: elif, text })

  test.each<[string, SelectionEvent[], string]>([
    ['does not follow to another customer', [type('Var'), pick(ali)], ''],
    ['stays when its own conversation is opened again', [type('Var'), pick()], 'Var'],
    ['is filled by a suggestion', [suggested], 'Öneri'],
    ['is not filled by somebody else’s suggestion', [pick(ali), suggested], ''],
    ['is not overwritten by a late suggestion', [type('Var'), suggested], 'Var'],
    ['takes the suggestion that waited for it', [pick(ali), suggested, pick()], 'Öneri'],
    ['is not filled again by a suggestion that was sent', [suggested, sent('Öneri'), pick(ali), pick()], ''],
    ['stays when it was changed during the send', [type('Var'), type('Varmış'), sent('Var')], 'Varmış'],
    ['stays when the same words went to somebody else', [pick(ali), type('Var', ali), sent('Var')], 'Var'],
  ])('%s', (_name, events, text) => {
    // Each case starts with elif picked. For the late suggestion, `Var` is held and `over` is
    // empty; they differ, so `Var` stays and the suggestion is merely stored.
    expect([pick(), ...events].reduce(nextSelection, FIRST_SELECTION).held?.text).toBe(text)
  })
})
