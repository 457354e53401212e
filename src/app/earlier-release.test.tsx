/*
 * Checks that drafts left in a tab in older shapes end up under the keys and in the form that the
 * present screens read. Each test writes old entries to session storage, runs the move once and
 * compares all that is stored afterwards, so an old key left behind fails it too. Keeping files is
 * mocked, and the browser's cache is stubbed where a photo is needed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { keepFile } from '#core/typed/kept-files.ts'
import { takeUpEarlierRelease } from './earlier-release.ts'

vi.mock('#core/typed/kept-files.ts', () => ({ keepFile: vi.fn(), dropLeftFiles: vi.fn() }))

beforeEach(() => sessionStorage.clear())

const keep = (key: string, value: object) => sessionStorage.setItem(key, JSON.stringify(value))
const kept = () => Object.entries(sessionStorage).map(([key, text]) => [key, JSON.parse(text)])

// In the last case each platform's section is compared by itself: Instagram went from Eski to Yeni
// and is kept with both, while X is Kısa on both sides and is dropped.
test.each([
  ['order', { typed: { title: 'Börek', qty: '2' } }, 'order', { title: 'Börek', qty: '2' }],
  [
    'reply',
    { typed: { tab: 'dm', held: { key: 'dm/1', name: 'Elif', text: 'Yarın' }, orphan: null } },
    'inbox',
    { replies: { 'dm/1': { key: 'dm/1', name: 'Elif', text: 'Yarın' } } },
  ],
  [
    'p1-caption',
    { text: 'Yeni', stored: 'Eski' },
    'post-p1',
    { caption: { value: 'Yeni', known: ['Eski'] } },
  ],
  [
    'p1-caption',
    { text: 'Instagram\nYeni\n\nX\nKısa', stored: 'Instagram\nEski\n\nX\nKısa' },
    'post-p1',
    { instagram: { value: 'Yeni', known: ['Eski'] } },
  ],
])('what stood in "%s" stands in its new place', async (before, left, after, fields) => {
  // `writer` has to come first, since an old form is recognized by text that starts with
  // `{"writer":`.
  keep(`pelora-typed-${before}`, { writer: 'ayla', ...left })
  await takeUpEarlierRelease()
  expect(kept()).toEqual([[`pelora-typed-ayla-${after}`, fields]])
})

test('lists that were half changed go on as the changes that they held', async () => {
  const queue = { name: 'Sabah', everyDays: '3', hour: '9', active: true }
  keep('pelora-typed-ayla-repost-queue', { ...queue, id: '', postIds: ['p1', 'p2'] })
  keep('pelora-typed-ayla-settings', { phone: '0532', pinnedHashtags: ['vazo', ''] })
  await takeUpEarlierRelease()
  // `active` is not among the fields that the move carries over.
  const { active: _, ...fields } = queue
  expect(Object.fromEntries(kept())).toEqual({
    'pelora-typed-ayla-repost-queue-': {
      ...fields,
      ticks: [
        ['p1', true],
        ['p2', true],
      ],
    },
    'pelora-typed-ayla-repost-queue-edited': { '': '' },
    'pelora-typed-ayla-settings': { phone: '0532', tag0: 'vazo', tag1: '' },
  })
})

test('a half-made post is taken up with its photo', async () => {
  // The `etag` equals the draft's `fileKey`. With another value the photo would count as another
  // tab's, and `waiting` would be null.
  const photo = new Response('photo', { headers: { 'content-type': 'image/jpeg', etag: '7' } })
  vi.stubGlobal('caches', { open: async () => ({ matchAll: async () => [photo] }), delete: vi.fn() })
  keep('pelora-parked-draft', {
    ownerId: 'ayla',
    fields: { productName: 'Kek' },
    fileKey: '7',
    fileName: 'a.jpg',
  })
  await takeUpEarlierRelease()
  // The id is random, so it is taken from the mocked call and then looked for in the stored post.
  const [id, file] = vi.mocked(keepFile).mock.calls[0]!
  expect(file).toMatchObject({ name: 'a.jpg', type: 'image/jpeg' })
  expect(kept()).toEqual([
    [
      'pelora-typed-ayla-post',
      { productName: 'Kek', waiting: { name: 'a.jpg', file: { keptFile: id } }, crop: null },
    ],
  ])
})
