import { expect, test } from 'vitest'
import { isSampleWebhookEvent } from './automation.ts'

test.each([
  ['7', 'Elif', 'THIS IS AN EXAMPLE', true],
  ['0', 'Test', null, true],
  ['0', 'Tester', null, false],
  ['7', 'test', 'Fiyat?', false],
])('an event from %s (%s) that says %s is a sample: %s', (senderId, senderName, summary, isSample) => {
  const event = { id: '1', eventType: 'comments', objectType: 'page', receivedAt: null }
  expect(isSampleWebhookEvent({ ...event, senderId, senderName, summary })).toBe(isSample)
})
