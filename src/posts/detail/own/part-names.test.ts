/*
 * Checks which parts are named as news when a post changes from BEFORE to a later state, leaving
 * out those changed on the page itself.
 */
import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import type { OwnChanges } from './own-changes.ts'
import { partsWithNews } from './part-names.ts'

const BEFORE = {
  caption: 'Börek 150 TL',
  hashtags: '#börek',
  targets: ['facebook'],
  place: null,
  locationOff: false,
  alsoStory: false,
} as unknown as Post

// Turning the location off is no news here, as there was no place before: both sides come to
// false. An undefined value counts as not told.
test.for<[news: string[], now: Partial<Post>, own?: OwnChanges]>([
  [[], { locationOff: true, edits: 2 }],
  [['place', 'story'], { place: { id: '1', name: 'Moda' }, alsoStory: true }],
  [['time', 'accounts'], { scheduledAt: '2099-05-01T07:00:00.000Z', targets: ['x'] }],
  [['hashtags'], { caption: 'Börek 15 TL', hashtags: '#açma' }, { caption: { value: 'Açma', known: [] } }],
  [[], { place: undefined, locationOff: undefined, alsoStory: undefined }],
])('names %j for %j', ([news, now, own = {}]) => {
  expect(partsWithNews(BEFORE, { ...BEFORE, ...now }, own)).toEqual(news)
})
