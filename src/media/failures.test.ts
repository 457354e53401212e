/*
 * Checks that these failure sentences have an English translation, by asking only that the result
 * differs from the original.
 */
import { expect, test } from 'vitest'
import { loadEnglishMessages, translateServerMessage } from '#locale/server-messages.ts'
import { DRAWING_FAILURES, HEIC_FAIL_MESSAGE, PHOTO_FAILURES } from './failures.ts'

// Awaited at the top level, so the messages are loaded before any test runs.
await loadEnglishMessages()

test.each([
  HEIC_FAIL_MESSAGE,
  PHOTO_FAILURES.damaged,
  PHOTO_FAILURES.offline,
  PHOTO_FAILURES.outdated,
  DRAWING_FAILURES.notLoaded,
  DRAWING_FAILURES.noCanvas,
])('"%s" is told in English too', (sentence) => {
  expect(translateServerMessage(sentence, true)).not.toBe(sentence)
})
