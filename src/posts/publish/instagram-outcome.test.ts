/*
 * Checks that a stored success line is brought in line with the current state of the comments.
 */
import { expect, test } from 'vitest'
import { INSTAGRAM_SUCCESS, withCommentsState } from './instagram-outcome.ts'

// In the second row the state is unknown, so the note stays "off" and only its language changes.
test.each([
  [' Yorumlar kapatıldı.', true, 'tr', ' Yorumlar açık.'],
  [' Yorumlar kapatıldı.', undefined, 'en', ' Comments are off.'],
  ['', false, 'tr', ' Yorumlar kapatıldı.'],
  ['', true, 'tr', ''],
] as const)('a success line with "%s" follows the comments being on: %s', (said, areOn, locale, shown) => {
  expect(withCommentsState(INSTAGRAM_SUCCESS + said, areOn, locale)).toBe(INSTAGRAM_SUCCESS + shown)
})
