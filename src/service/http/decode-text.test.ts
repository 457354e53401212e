import { toJSON } from 'seroval'
import { expect, test } from 'vitest'
import { decodeText } from './decode-text.ts'

test.each([
  'Merhaba',
  '<ürün>\r\n\t"Açma" \\ 5 ₺\b\f</ürün> 🥐',
  'a\u2028b\u2029c',
  String.raw`\n \x3C \u2028 \\ C:\temp`,
  '\u0001\u000B<\ud800\n',
  '\\',
])('%j arrives as it was sent', (text) => {
  const { t: node } = toJSON(text)
  expect(decodeText((node as { s: string }).s)).toBe(text)
})

test('a hand-made text may hold what is no escape', () => {
  expect(decodeText(String.raw`\q\x3D\u2030\n` + '\\')).toBe(String.raw`\q\x3D\u2030` + '\n\\')
})
