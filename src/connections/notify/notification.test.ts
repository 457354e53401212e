/*
 * One mixed answer goes through `readNotifications`: bad entries vanish, and bad fields fall back.
 */
import { expect, test } from 'vitest'
import { readNotifications } from './notification.ts'

test('an item never links to a script, and one without a title is left out', () => {
  const items = [
    null,
    { id: '1' },
    { id: '2', title: 'Yeni', product: 'toString', url: 'javascript:alert(1)' },
  ]
  // Every object inherits `toString`, so only a check of own keys turns that product into
  // `studio`.
  expect(readNotifications({ items })).toMatchObject([{ id: '2', product: 'studio', url: '', readAt: null }])
})
