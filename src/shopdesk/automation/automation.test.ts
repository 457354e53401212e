/*
 * Pins down how sample events are recognized and how automations are divided and ordered.
 */
import { expect, test } from 'vitest'
import { divideAutomations, isSampleWebhookEvent } from './automation.ts'

// The phrase is enough by itself, in capitals too. Without it, id and name must both fit: "0"
// fails with "Tester", and "test" fails with "7".
test.each([
  ['7', 'Elif', 'THIS IS AN EXAMPLE', true],
  ['0', 'Test', null, true],
  ['0', 'Tester', null, false],
  ['7', 'test', 'Fiyat?', false],
])('an event from %s (%s) that says %s is a sample: %s', (senderId, senderName, summary, isSample) => {
  const event = { id: '1', eventType: 'comments', objectType: 'page', receivedAt: null }
  expect(isSampleWebhookEvent({ ...event, senderId, senderName, summary })).toBe(isSample)
})

test('what guards the stock comes first, and webhooks stand apart', () => {
  // The guard stands third here, so its first place in the result comes from the sorting; the
  // others keep their order.
  const items = ['xml_feed', 'meta_webhook', 'stock_guard', 'weather_campaign'].map((type) => ({
    type,
    name: type,
    description: '',
    active: true,
    statusLabel: '',
    lastRunAt: null,
    itemsCount: 0,
    lastError: null,
  }))
  const { own, webhooks } = divideAutomations(items)
  expect(own.map(({ type }) => type)).toEqual(['stock_guard', 'xml_feed', 'weather_campaign'])
  expect(webhooks.map(({ type }) => type)).toEqual(['meta_webhook'])
})
