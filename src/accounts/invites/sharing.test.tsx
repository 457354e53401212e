import { afterEach, expect, test, vi } from 'vitest'
import { whatsappShareUrl } from '#core/config/whatsapp-link.ts'
import { press, renderWithData, see } from '#core/testing/render.tsx'
import { pickPhoneContact } from './device.ts'
import { InviteCard } from './InviteCard.tsx'
import { smsShareUrl } from './share-links.ts'

vi.mock('./operations.ts', () => ({
  getReferral: async () => ({ code: 'ABC23', link: 'https://example.com/davet/ABC23', invited: 2 }),
}))

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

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

test.each(['', 'no json', '{"name":"Ayşe"}', undefined])(
  'the app’s answer %j picks nobody',
  async (answer) => {
    vi.useFakeTimers()
    vi.stubGlobal('PeloraNative', {
      pickContact: () => answer !== undefined && window.__peloraContact?.(answer),
    })
    const picked = pickPhoneContact()
    await vi.runAllTimersAsync()
    expect(await picked).toBeUndefined()
  },
)

test('in the app, sharing goes to WhatsApp past the share sheet, and a contact gets an SMS', async () => {
  const [share, openInBrowser, openExternal] = [vi.fn(), vi.fn(), vi.fn()]
  const pickContact = () => window.__peloraContact?.('{"phone":"0532 123 45 67"}')
  vi.stubGlobal('navigator', { share })
  vi.stubGlobal('PeloraNative', { openInBrowser, openExternal, pickContact })
  await renderWithData(<InviteCard />)
  await see('2 kişi kodunla katıldı')

  await press('Paylaş')
  await press('Rehberden seç')
  await see('Kişi için gönder')
  await press('SMS')
  expect(share).not.toHaveBeenCalled()
  expect(openInBrowser.mock.calls).toEqual([[expect.stringMatching(/^https:\/\/wa\.me\/\?text=.*ABC23/)]])
  expect(openExternal.mock.calls).toEqual([[expect.stringMatching(/^sms:05321234567\?body=.*ABC23/)]])
})
