/*
 * Checks which messages a failed page may show as they are.
 */
import { expect, test } from 'vitest'
import { FRIENDLY_ERROR_FALLBACK, friendlyErrorText } from './friendly-error-text.ts'

// "error" alone would mark the second text as English, but its Turkish letters save it.
test('a sentence written for people is shown', () => {
  expect(friendlyErrorText(new Error(' Bu gönderi\n silinmiş. '))).toBe('Bu gönderi silinmiş.')
  expect(friendlyErrorText('Kayıt bulunamadı (error 12)')).toBe('Kayıt bulunamadı (error 12)')
})

test.each([
  new Error('Gönderi undefined döndü'),
  new Error('Invalid hook call'),
  new TypeError('t.map is not a function'),
  '',
  { message: 'Olmadı' },
])('%s is not', (error) => {
  expect(friendlyErrorText(error)).toBe(FRIENDLY_ERROR_FALLBACK)
})
