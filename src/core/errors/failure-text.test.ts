/*
 * Checks which failures reach the reader in their own words and which give way to a general
 * sentence.
 */
import { expect, test } from 'vitest'
import { loadEnglishMessages } from '#locale/server-messages.ts'
import { failureText } from './failure-text.ts'

// `failureText` cannot wait, so the translations must be there before the first case runs.
await loadEnglishMessages()

test.each([
  [new Error('Paylaşım bulunamadı.'), 'Post not found.'],
  ['Paylaşım bulunamadı.', 'Post not found.'],
  [new Error('The caption cannot be empty.'), 'The caption cannot be empty.'],
  [new Error('Unauthorized'), 'Your session has ended.'],
  [new TypeError('Failed to fetch'), "Couldn't connect. Check your internet and try again."],
  [new TypeError('Load failed'), "Couldn't connect. Check your internet and try again."],
])('%s reads "%s"', (error, sentence) => {
  expect(failureText(error, { locale: 'en', fallback: 'Not saved.' })).toBe(sentence)
})

// The first two fall for their class, the next four for how their text begins, and the blank one,
// the object and `undefined` for having no message.
test.each([
  new TypeError("Cannot read properties of undefined (reading 'id')"),
  new (class LibraryError extends Error {})('Library LIB001 (parse): https://library.example/errors/LIB001'),
  new Error('<html><title>502 Bad Gateway</title></html>'),
  new Error('Internal Server Error'),
  new Error('Invariant failed'),
  new Error('[{"code":"invalid_type"}]'),
  new Error(' '),
  { status: 500 },
  undefined,
])('%s is not shown to anybody', (error) => {
  expect(failureText(error, { fallback: 'Kaydedilemedi.' })).toBe('Kaydedilemedi.')
  expect(failureText(error)).toBe('Bir şeyler ters gitti. Yeniden dene.')
})
