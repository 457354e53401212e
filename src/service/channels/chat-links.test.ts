/*
 * Checks the linking of chats to users from both ends: a code is requested, sent in as a chat
 * message, and the link state is read back. It covers using a code twice, a chat changing hands,
 * and what makes a WhatsApp code lapse. No chat service is involved, as hearChat is called
 * directly.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import {
  createTelegramLink,
  hearChat,
  readTelegramLink,
  readWhatsAppLink,
  requestWhatsAppCode,
} from './chat-links.ts'

const PHONE = '905321112233'

// The row about 15 minutes moves the clock with setSystemTime, which would otherwise stay moved
// for the tests after it.
afterEach(() => vi.useRealTimers())

test('a start link ties one chat, once, and a chat belongs to one person', () => {
  const [first, second] = [makeActor(), makeActor()]
  const start = (person = first) =>
    `/start ${new URL(createTelegramLink(person).url).searchParams.get('start')}`
  // Kept in a variable because every start() issues a new code and ends the one before, and the
  // same message has to be sent twice.
  const message = start()
  expect(hearChat('telegram', 'a', 'merhaba').answer).toContain('Bağlamak için')
  expect(hearChat('telegram', 'a', message).owner).toBe(first.userId)
  expect(hearChat('telegram', 'b', message)).toMatchObject({
    owner: undefined,
    answer: expect.stringContaining('geçerli değil'),
  })

  // The second person's code arrives from chat "a", which takes that chat away from the first.
  hearChat('telegram', 'a', start(second))
  expect([first, second].map(({ userId }) => readTelegramLink(userId).linked)).toEqual([false, true])
})

// Each row acts between asking for the code and sending it. "000000" is a safe miss, because
// issued codes begin at 100000.
test.each<[string, boolean, (ask: () => string) => unknown, string?]>([
  [
    'after four wrong ones',
    true,
    () => Array.from({ length: 4 }, () => hearChat('whatsapp', PHONE, '000000')),
  ],
  [
    'after five wrong ones',
    false,
    () => Array.from({ length: 5 }, () => hearChat('whatsapp', PHONE, '000000')),
  ],
  ['after 15 minutes', false, () => vi.setSystemTime(Date.now() + 15 * 60_000 + 1)],
  ['after a newer one', false, (ask) => ask()],
  ['from another number', false, () => {}, '905329998877'],
])('a WhatsApp code sent %s links: %s', (_case, linked, meanwhile, sender = PHONE) => {
  const { userId } = makeActor()
  const ask = () => requestWhatsAppCode(userId, '0532 111 22 33').code
  const code = ask()
  meanwhile(ask)
  hearChat('whatsapp', sender, `Kod: ${code}`)
  expect(readWhatsAppLink(userId)).toMatchObject({ linked, phone: linked ? `+${PHONE}` : '' })
})

test('a number with a digit too many gets no code', () => {
  expect(() => requestWhatsAppCode(makeActor().userId, '0532 111 22 334')).toThrow('05XX')
})
