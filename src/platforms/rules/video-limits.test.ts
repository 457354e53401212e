/*
 * Compares the English sentence that `videoLimitNote` builds, word for word, for several choices
 * of platforms and videos. An empty string means that every chosen platform takes the video.
 */
import { expect, test } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import { MB, type VideoFacts, videoLimitNote } from './video-limits.ts'

// Exactly 140 seconds passes on X, while 140.2 is rounded up to 141 and refused. The row without
// `seconds` shows that an unknown length is not held against the video.
test.for<[PlatformId[], VideoFacts, string]>([
  [['instagram', 'x', 'youtube'], { bytes: 50 * MB, seconds: 140 }, ''],
  [
    ['x', 'instagram'],
    { bytes: MB, seconds: 140.2 },
    'X takes up to 140 seconds; this one has 141 seconds. Pick a shorter video. The other accounts get it.',
  ],
  [['youtube', 'tiktok'], { bytes: 500 * MB }, ''],
  [
    ['instagram'],
    { bytes: 120 * MB },
    'Instagram takes a video of up to 100 MB; this one has 120. Pick a shorter one, or one in a lower resolution.',
  ],
  [
    ['instagram'],
    { bytes: MB, seconds: 61, isStory: true },
    'Instagram takes up to 60 seconds; this one has 61 seconds. Pick a shorter video.',
  ],
])('%j are asked about %j', ([platforms, video, note]) => {
  expect(videoLimitNote(platforms, video, 'en')).toBe(note)
})
