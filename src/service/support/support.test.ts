/*
 * Sends support requests and checks what is stored under the sender. Each test makes its own
 * actor, so its counts start at zero.
 */
import { expect, test } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { keepSupportRequest, supportRequests } from './support.ts'

const TEXT = { subject: 'Paylaşım', message: 'Gönderi gitmedi.' }

test('a request is kept with its picture and its sender', () => {
  const sender = makeActor()
  const request = { ...TEXT, screenshot: 'data:image/png;base64,AAAA' }
  keepSupportRequest(sender, request)
  expect(supportRequests.list(sender.userId)).toMatchObject([{ ...request, email: sender.email }])
})

test('a request whose answer was lost is kept once', () => {
  const sender = makeActor()
  const send = (message: string, minute: number) =>
    keepSupportRequest(
      sender,
      { ...TEXT, message, screenshot: '' },
      new Date(Date.UTC(2027, 0, 1, 9, minute)),
    )
  send('Gönderi gitmedi.', 0)
  send('Gönderi gitmedi.', 9)
  expect(supportRequests.count(sender.userId)).toBe(1)
  // Other words are a new request even within the ten minutes; the first words count again at
  // minute 11, which makes three.
  send('Gönderi yine gitmedi.', 9)
  send('Gönderi gitmedi.', 11)
  expect(supportRequests.count(sender.userId)).toBe(3)
})

// 7,200,000 base64 characters decode to 5,400,000 bytes. The first two rows fail by their type or
// form, however small they are.
test.each([
  ['a page', 'data:text/html;base64,AAAA'],
  ['an address', 'https://example.com/a.png'],
  ['too large', `data:image/png;base64,${'A'.repeat(7_200_000)}`],
])('a screenshot that is %s is refused, and nothing is kept', (_, screenshot) => {
  const sender = makeActor()
  expect(() => keepSupportRequest(sender, { ...TEXT, screenshot })).toThrow('5 MB')
  expect(supportRequests.count(sender.userId)).toBe(0)
})
