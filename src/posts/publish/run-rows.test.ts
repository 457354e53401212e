/*
 * Checks which part of a success message newsOf keeps as worth saying beside a live copy:
 * Instagram's extra notes and the video platforms' messages, but nothing for a post that was live
 * before.
 */
import { expect, test } from 'vitest'
import { INSTAGRAM_NOTES, INSTAGRAM_SUCCESS } from './instagram-outcome.ts'
import { newsOf, type RunRow } from './run-rows.ts'

test.each<[Partial<RunRow>, string]>([
  [{ platform: 'instagram', message: INSTAGRAM_SUCCESS }, ''],
  [
    { platform: 'instagram', message: `${INSTAGRAM_SUCCESS}. ${INSTAGRAM_NOTES.alsoStory}` },
    INSTAGRAM_NOTES.alsoStory,
  ],
  [{ platform: 'x', message: 'Yayınlandı.' }, ''],
  [{ platform: 'youtube', message: 'Video gizli yüklendi.' }, 'Video gizli yüklendi.'],
  [{ platform: 'youtube', message: 'Bu paylaşım zaten yayında.', wasLive: true }, ''],
])('beside a live copy, %j only adds "%s"', (row, news) => {
  // The case is spread last, so it overrides the defaults.
  expect(newsOf({ platform: 'x', ok: true, message: '', ...row })).toBe(news)
})
