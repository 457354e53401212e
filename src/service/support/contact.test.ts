/*
 * Sends contact messages at chosen times and reads the mailbox to see which went out. The mailbox
 * is not emptied between tests, so each uses its own network addresses and counts mails by its own
 * text.
 */
import { expect, test } from 'vitest'
import { listMails } from '#service/mail/mailbox.ts'
import { keepContactMessage } from './contact.ts'

const CONTACT = { name: 'Nermin Usta', email: 'n@e.c', message: '8 harfli' }

/**
 * Minutes above 59 roll into the next hour: 100 is 10:40 UTC.
 */
const minute = (count: number) => new Date(Date.UTC(2026, 9, 7, 9, count))
const mailsWith = (text: string) => listMails().filter((mail) => mail.text.includes(text))

test('a message is mailed with its sender, and the same one again only after ten minutes', () => {
  for (const at of [0, 9]) keepContactMessage('10.0.0.1', CONTACT, minute(at))
  expect(mailsWith(CONTACT.message)).toMatchObject([{ text: expect.stringContaining('Nermin Usta, n@e.c') }])
  keepContactMessage('10.0.0.1', CONTACT, minute(11))
  expect(mailsWith(CONTACT.message)).toHaveLength(2)
})

test.each([
  [{ name: 'N', email: '', message: '' }, 'Ad yaz.'],
  [{ name: 'n'.repeat(101) }, '100'],
  [{ email: 'nermin@example' }, 'E-posta geçersiz.'],
  [{ email: `${'n'.repeat(251)}@e.c` }, 'E-posta geçersiz.'],
  [{ message: '7 harfl' }, 'Mesaj çok kısa.'],
  [{ message: 'x'.repeat(5001) }, '5.000'],
])('refusal %# has its sentence, with a Turkish letter for the page to show it', (wrong, sentence) => {
  // The first row leaves all three fields wrong, which shows that the name is reported first.
  const send = () => keepContactMessage('10.0.0.2', { ...CONTACT, ...wrong })
  expect(send).toThrow(sentence)
  expect(send).toThrow(/[çğıöşü]/)
})

test('one network address sends twenty an hour, and holds nobody else back', () => {
  const send = (source: string, number: number, at: number) =>
    keepContactMessage(source, { ...CONTACT, message: `Sıradaki ${number}` }, minute(at))
  // All twenty go at minute 100. Minute 159 is 59 minutes later and still counts them; minute 161
  // is past the hour.
  for (let number = 1; number <= 20; number++) send('10.0.0.3', number, 100)
  expect(() => send('10.0.0.3', 21, 159)).toThrow('çok fazla')
  send('10.0.0.4', 22, 159)
  send('10.0.0.3', 23, 161)
  expect(mailsWith('Sıradaki')).toHaveLength(22)
})
