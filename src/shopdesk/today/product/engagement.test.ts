/*
 * Pins the thresholds behind the badges and the ad suggestion, mostly at their exact edges,
 * together with the inputs that must give no result.
 */
import { expect, test } from 'vitest'
import { postWorthAnAd, versusAverage } from './engagement.ts'

// 16 / 20 is exactly 0.8 and still counts as usual, while 15 / 20 falls below. 40.4 / 20 is 2.02,
// which is printed without a decimal.
test.each([
  [30, 20, false, { text: 'Ortalamanın 1,5 katı', tone: 'ok' }],
  [40.4, 20, true, { text: '2× your average', tone: 'ok' }],
  [16, 20, false, { text: 'Ortalama', tone: '' }],
  [15, 20, false, { text: 'Ortalamanın altında', tone: '' }],
  [5, 0, false, null],
  [Number.NaN, 20, false, null],
  [null, 20, false, null],
])('%s against an average of %s', (value, average, en, label) => {
  expect(versusAverage(value, average, en)).toEqual(label)
})

// 149, 75 and 76 average 100, so the lift is 1.49 and just misses. Posts without figures must not
// pull that average down.
test.each<[string, (number | undefined)[], string | undefined]>([
  ['exactly one and a half times the average', [150, 75, 75], 'post-0'],
  ['a little less', [149, 75, 76], undefined],
  ['too few posts', [100, 0], undefined],
  ['no engagement at all', [0, 0, 0], undefined],
  ['a tie', [0, 90, 90, 0], 'post-1'],
  ['a little less, and posts without figures yet', [149, 75, 76, undefined, undefined], undefined],
])('an ad is suggested or not: %s', (_case, likes, postId) => {
  const posts = likes.map((count, index) => ({
    id: `post-${index}`,
    mediaId: `${index}`,
    metrics: { likes: count, comments: 0 },
  }))
  expect(postWorthAnAd(posts, {})?.postId).toBe(postId)
})

// The lift is 3 in both calls, so the igToPost entry alone decides.
test("one of Instagram's own posts becomes an ad only through the post behind it", () => {
  const posts = [9, 0, 0].map((saves, index) => ({
    id: `ig_${index}`,
    mediaId: `${index}`,
    metrics: { saves },
  }))
  expect(postWorthAnAd(posts, {})).toBeUndefined()
  expect(postWorthAnAd(posts, { 0: 'simit' })?.postId).toBe('simit')
})
