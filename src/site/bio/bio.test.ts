import { expect, test } from 'vitest'
import { normalizeRefCode, readAttributionParams, refCodeIn } from './attribution.ts'
import { normalizeBioSlug } from './bio-settings.ts'
import { telLink, whatsappOrderLink } from './contact-links.ts'

test.each([
  ['0532 111 22 33', '905321112233'],
  ['532 111 22 33', '905321112233'],
  ['+90 (532) 111 22 33', '905321112233'],
  ['0090 532 111 22 33', '905321112233'],
  ['0216 333 44 55', '902163334455'],
  ['0049 151 2345 6789', '4915123456789'],
  ['532 111 22 3', ''],
  ['0532 111 22 3', ''],
  ['+90 532 111 22 333', ''],
  ['', ''],
])('WhatsApp reaches "%s" as "%s"', (typed, digits) => {
  expect(whatsappOrderLink(typed)).toBe(digits && `https://wa.me/${digits}`)
})

test('an order text arrives whole, but for half an emoji', () => {
  const link = new URL(whatsappOrderLink('5321112233', 'Çay & simit #1 🥯\ud83d'))
  expect(link.searchParams.get('text')).toBe('Çay & simit #1 🥯')
})

test('a number is dialled from seven signs on', () => {
  expect(['+90 (216) 333-44', '444 0 33'].map(telLink)).toEqual(['tel:+9021633344', ''])
})

test.each([
  ['@Çiçek Dükkanı', 'cicekdukkani'],
  ['İSTANBUL ISPARTA', 'istanbulisparta'],
  [' ..my_shop.-. ', 'my_shop'],
  ['a'.repeat(40), 'a'.repeat(30)],
  ['https://pelora.example/@tasfirin?utm_source=instagram', 'tasfirin'],
  ['pelora.example/@tasfirin/', 'tasfirin'],
])('the name "%s" becomes "%s"', (typed, slug) => {
  expect(normalizeBioSlug(typed)).toBe(slug)
})

test.each([
  ['?utm_medium=cpc&utm_term=simit', null],
  ['?utm_source=fırın', null],
  ['?utm_campaign=<b>&gclid=a-1', expect.objectContaining({ utmCampaign: '', gclid: 'a-1' })],
  [`?utm_source=+${'a'.repeat(100)}ş`, expect.objectContaining({ utmSource: 'a'.repeat(100) })],
])('the tags of %s', (search, tags) => {
  expect(readAttributionParams(search)).toEqual(tags)
})

test('a code is six signs that cannot be misread', () => {
  expect([' k7m2qa ', 'K7M2Q0', 'K7M2Q', 234567].map(normalizeRefCode)).toEqual(['K7M2QA', null, null, null])
})

test.each(['k7m2qa', ' K7M2QA)', '(Ref: K7M2QA)', 'Merhaba, sipariş vermek istiyorum. (Ref: K7M2QA)\n'])(
  'the code is found in "%s"',
  (pasted) => expect(refCodeIn(pasted)).toBe('K7M2QA'),
)
