/*
 * Checks the label above the preview for mixed platforms, Facebook alone, and videos.
 */
import { expect, test } from 'vitest'
import { EMPTY_DRAFT, type Draft } from '#composer/draft/draft.ts'
import { frameLine } from './frame-line.ts'

test.for<[Partial<Draft>, string]>([
  [{ platforms: ['x', 'instagram'], formatChoice: 'square' }, 'Instagram preview · 1:1'],
  [{ platforms: ['x'], includeFacebook: true }, 'X preview · 16:9'],
  [{ platforms: [], includeFacebook: true }, 'Facebook preview · 4:5'],
  [{ platforms: [], includeFacebook: true, mediaKind: 'video' }, 'Facebook preview · 9:16'],
  [
    { platforms: ['youtube', 'instagram'], mediaKind: 'video', videoAsStory: true },
    'Instagram preview · Story (9:16)',
  ],
])('the frame of %j is named "%s"', ([draft, line]) => {
  // Each case names just the fields that matter; the empty draft fills in the rest. In the second
  // case X wins because Facebook counts only when no platform is chosen.
  expect(frameLine({ ...EMPTY_DRAFT, ...draft }, 'en')).toBe(line)
})
