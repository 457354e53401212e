import { expect, test } from 'vitest'
import { readNotifications, relativeTimeShort } from './notification.ts'

test.each([
  [-300, 'şimdi', 'now'],
  [29, 'şimdi', 'now'],
  [30, '1 dk', '1m'],
  [59 * 60 + 40, '1 sa', '1h'],
  [(23 * 60 + 40) * 60, '1 g', '1d'],
])('%i seconds ago reads %s', (seconds, turkish, english) => {
  const then = '2026-12-26T09:00:00Z'
  const now = Date.parse(then) + seconds * 1000
  expect([relativeTimeShort(then, now, false), relativeTimeShort(then, now, true)]).toEqual([
    turkish,
    english,
  ])
})

test('an item never links to a script, and one without a title is left out', () => {
  const items = [
    null,
    { id: '1' },
    { id: '2', title: 'Yeni', product: 'toString', url: 'javascript:alert(1)' },
  ]
  expect(readNotifications({ items })).toMatchObject([{ id: '2', product: 'studio', url: '', readAt: null }])
})
