/*
 * Checks how invitations leave the device: the phone formats in WhatsApp and SMS addresses, the
 * contact picker when the app gives no usable answer, and the whole card inside the phone app.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { whatsappShareUrl } from '#core/config/whatsapp-link.ts'
import { press, renderWithData, see } from '#core/testing/render.tsx'
import { enterPhoneApp, type PhoneApp } from '#tests/kit/phone-app.ts'
import { pickPhoneContact } from './device.ts'
import { InviteCard } from './InviteCard.tsx'
import { smsShareUrl } from './share-links.ts'

// Replaces the operations, so the card gets a fixed referral without a server; its count of 2 is
// the one the card test looks for.
vi.mock('./operations.ts', () => ({
  getReferral: async () => ({ code: 'ABC23', link: 'https://example.com/davet/ABC23', invited: 2 }),
}))

afterEach(() => void vi.useRealTimers())

test.each([
  ['0532 123 45 67', '905321234567'],
  ['532 123 45 67', '905321234567'],
  ['+90 (532) 123-45-67', '905321234567'],
  ['0049 170 1234567', '491701234567'],
])('WhatsApp reaches %s as %s', (phone, number) => {
  expect(whatsappShareUrl(phone, 'a&b')).toBe(`https://wa.me/${number}?text=a%26b`)
})

test('an SMS keeps the plus sign only', () => {
  expect(smsShareUrl('+90 (532) 123-45', 'a b')).toBe('sms:+9053212345?body=a%20b')
})

test.each(['silent', 'refusing', ...['', 'no json', '{"name":"Ayşe"}'].map((text) => ({ saying: [text] }))])(
  'an app that is %j picks nobody',
  async (pickContact) => {
    // Must come before the pick, whose five-minute timer would otherwise be a real one. Running
    // all timers then ends the wait for an app that never answers.
    vi.useFakeTimers()
    enterPhoneApp({ pickContact } as PhoneApp)
    const picked = pickPhoneContact()
    await vi.runAllTimersAsync()
    expect(await picked).toBeUndefined()
  },
)

// A working navigator.share is put in place to prove that the app's bridge still takes precedence.
// The https address goes to openInBrowser and the sms one to openExternal.
test('in the app, sharing goes to WhatsApp past the share sheet, and a contact gets an SMS', async () => {
  const share = vi.fn()
  Object.assign(navigator, { share })
  const calls = enterPhoneApp()
  await renderWithData(<InviteCard />)
  await see('2 kişi kodunla katıldı')

  await press('Paylaş')
  await press('Rehberden seç')
  await see('Ayşe için gönder')
  await press('SMS')
  expect(share).not.toHaveBeenCalled()
  expect(calls).toEqual([
    ['openInBrowser', expect.stringMatching(/^https:\/\/wa\.me\/\?text=.*ABC23/)],
    ['pickContact'],
    ['openExternal', expect.stringMatching(/^sms:05320000000\?body=.*ABC23/)],
  ])
})
