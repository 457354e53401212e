/*
 * Checks that server messages are translated on an English page only, and that unknown ones pass
 * through unchanged.
 */
import { expect, test } from 'vitest'
import { loadEnglishMessages, localizeServerMessage } from './server-messages.ts'

// The table is empty until this resolves, and lookups don't wait for it.
await loadEnglishMessages()

// "constructor" exists on every plain object, so it proves that only own keys count.
test.each([
  ['en', 'Yorumlar kapatıldı.', 'Comments turned off.'],
  ['tr', 'Yorumlar kapatıldı.', 'Yorumlar kapatıldı.'],
  ['en', ' Video üretilemedi\n', "The video couldn't be generated"],
  ['en', 'Video üretilemedi.', "The video couldn't be generated."],
  ['en', 'Medya türü desteklenmiyor', 'Medya türü desteklenmiyor'],
  ['en', 'constructor', 'constructor'],
])('on a page in %s, "%s" reads "%s"', (lang, message, shown) => {
  document.documentElement.lang = lang
  expect(localizeServerMessage(message)).toBe(shown)
})
