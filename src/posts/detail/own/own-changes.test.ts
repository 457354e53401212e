/*
 * Checks how changes made on a page meet a post that may have changed in the meantime: whether a
 * change is done or disputed, which caption results, and whether the post would still go out as
 * shown. The cases lay typed values and newer stored ones over one shared post.
 */
import { expect, test } from 'vitest'
import type { Post } from '#posts/post.ts'
import {
  captionWith,
  isDone,
  isDisputed,
  isStillShown,
  type OwnChanges,
  type PostPart,
  type Sends,
  toldOf,
} from './own-changes.ts'

/**
 * Facebook has no section here, so it gets the first one, Instagram's. X already has the post, so
 * it doesn't count when accounts are compared.
 */
const POST = {
  status: 'scheduled',
  processedImage: '/api/media/a.jpg',
  productName: 'Börek',
  caption: 'Instagram\nBörek 150 TL\n\nX\nBörek 150',
  hashtags: '#börek',
  scheduledAt: '2099-05-01T07:00:00.000Z',
  targets: ['facebook', 'x'],
  publishRefs: [{ platform: 'x', url: '', remoteId: '1' }],
} as unknown as Post

// A change is disputed when neither its value nor a known one matches what is stored. "Börek "
// counts as known because blanks are trimmed, and the doubled hashtag is done because it was sent
// and is stored as "#börek". For accounts, "facebook" matches the stored pair once X is taken out.
test.for<[state: 'open' | 'disputed' | 'done', PostPart, value: string, ...known: string[]]>([
  ['open', 'title', 'Su böreği', 'Börek'],
  ['disputed', 'title', 'Su böreği', 'Poğaça'],
  ['open', 'title', 'Su böreği', 'Poğaça', 'Börek '],
  ['done', 'instagram', 'Börek 150 TL', 'Börek 120 TL'],
  ['disputed', 'instagram', 'Börek sıcak', 'Börek 120 TL'],
  ['open', 'x', 'Börek sıcak', 'Börek 150'],
  ['done', 'hashtags', '#börek #Börek', '#açma', '#börek #Börek'],
  ['disputed', 'time', '2099-05-02T10:00', ''],
  ['open', 'accounts', 'facebook instagram', 'facebook'],
  ['disputed', 'accounts', 'instagram', 'instagram facebook'],
])('%s: %s as "%s", over %s', ([state, part, value, ...known]) => {
  const change = { value, known }
  expect({ done: isDone(POST, part, change), disputed: isDisputed(POST, part, change) }).toEqual({
    done: state === 'done',
    disputed: state === 'disputed',
  })
})

// A blank section drops out, and the single one left loses its label. A typed line that is just
// "X" gets a blank after it, so that it isn't read as a label.
test.for([
  [POST.caption, { x: 'Sıcak' }, 'Instagram\nBörek 150 TL\n\nX\nSıcak'],
  [POST.caption, { x: ' ' }, 'Börek 150 TL'],
  ['Tek metin', { caption: 'Yeni\nX' }, 'Yeni\nX '],
  ['Tek metin', { x: 'Sıcak' }, 'Instagram\nTek metin\n\nX\nSıcak'],
  ['Tek metin ', {}, 'Tek metin '],
] as const)('%j with %j is %j', ([caption, typed, joined]) => {
  const own = Object.fromEntries(Object.entries(typed).map(([part, value]) => [part, { value, known: [] }]))
  expect(captionWith({ caption }, own)).toBe(joined)
})

// "150" stands twice in the caption. Typing "Börek 180" for X leaves one, so the warning no longer
// holds for the other; "Börek 150, taze" leaves both.
test.for([
  [{}, true],
  [{ title: 'Su böreği', x: 'Börek 150, taze' }, true],
  [{ x: 'Börek 180' }, false],
] as const)('whoever plans with %j means the old price of the other text: %s', ([typed, isMeant]) => {
  const own = Object.fromEntries(Object.entries(typed).map(([part, value]) => [part, { value, known: [] }]))
  const told = { heldBy: 'oldPrice', heldWords: '150' } as const
  expect(toldOf({ ...POST, ...told }, own)).toEqual(isMeant ? told : {})
})

// A new first section reaches Facebook and counts, unless Facebook has its own with the old text.
// Hashtags, accounts and a planned time that were changed here cover newer stored ones. Once
// published, typed words are no longer sent, so an own caption makes the two differ.
test.for<[isShown: boolean, Sends, now: Partial<Post>, own?: Partial<Record<PostPart, string>>]>([
  [true, 'all', { status: 'published', publishRefs: [], edits: 7, locationWarning: 'Olmadı' }],
  [true, 'all', { caption: 'Instagram\nBörek 15 TL\n\nFacebook\nBörek 150 TL' }],
  [false, 'all', { caption: 'Instagram\nBörek 15 TL\n\nX\nBörek 150' }],
  [false, 'all', { targets: ['facebook', 'x', 'instagram'] }],
  [false, 'all', { scheduledAt: '2099-05-02T07:00:00.000Z' }],
  [true, 'all', { hashtags: '#açma', targets: ['instagram'] }, { hashtags: '#simit', accounts: 'facebook' }],
  [true, 'plan', { scheduledAt: '2099-05-02T07:00:00.000Z' }, { time: '2099-05-03T10:00' }],
  // Somebody else has shared it meanwhile, and the page goes on to a further account.
  [false, ['facebook'], { status: 'published', targets: ['x'] }, { caption: 'Börek 120 TL' }],
  [true, ['facebook'], { status: 'published', targets: ['x'] }],
  [false, 'plan', { status: 'review', scheduledAt: '2099-05-02T07:00:00.000Z' }],
  [true, ['threads'], { targets: ['threads'], scheduledAt: null }],
])('would go out as it is shown: %s, for %s with %j, over own %j', ([isShown, sends, now, own = {}]) => {
  // The known values stay empty because isStillShown reads just the values.
  const changes = Object.entries(own).map(([part, value]) => [part, { value, known: [] }])
  const changed: OwnChanges = Object.fromEntries(changes)
  expect(isStillShown(POST, { ...POST, ...now }, changed, sends)).toBe(isShown)
})
