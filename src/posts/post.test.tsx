/*
 * Tests several helpers for posts together: the wished time, the status shown, the platforms
 * named, the checks on a picked video and the wording of errors. The cases lean on Turkey's time,
 * three hours ahead of UTC, and on server messages that are written in Turkish and translated for
 * an English page.
 */
import { expect, test } from 'vitest'
import { OTHER_SHOP } from '#core/operations/other-shop.ts'
import { NO_ROOM } from '#core/operations/refusal.ts'
import { loadEnglishMessages } from '#locale/server-messages.ts'
import { describeError, GENERAL_ERROR } from './describe-error.ts'
import { defaultScheduleValue, handOverSchedule, takePendingSchedule } from './pending-schedule.ts'
import { MAX_VIDEO_BYTES, normalizeVideoMime, videoFault, videoSizeError } from './picked-video.ts'
import { postStatusPresentation } from './post-status.ts'
import { platformsOf, type Post, type PostStatus } from './post.ts'

// Must be done before the tests, since the one on an English page expects the Turkish size message
// in translation.
await loadEnglishMessages()

test('a wished time is taken once, and only by its own post', () => {
  // This is 15:40:30 in Turkey. Cut to 15:00 and moved two hours on, it gives the default of
  // 17:00.
  const now = Date.parse('2026-05-01T12:40:30Z')
  handOverSchedule({ id: 'a', when: '2026-05-03T10:00' })
  // The order matters: `b` finds the entry of `a` and leaves it, the first `a` takes it, and the
  // second finds nothing.
  const values = ['b', 'a', 'a'].map((id) => takePendingSchedule(id) ?? defaultScheduleValue(now))
  expect(values).toEqual(['2026-05-01T17:00', '2026-05-03T10:00', '2026-05-01T17:00'])
})

// Two hours are added to the hour begun: 20:59 gives 22:00, but 21:00 gives 23:00, which is night,
// and so 10:00 the next day. 23:30 gives 01:00, already on the next day, so no further day is
// added.
test.each([
  ['20:59', '2026-05-01T22:00'],
  ['21:00', '2026-05-02T10:00'],
  ['23:30', '2026-05-02T10:00'],
  ['03:30', '2026-05-01T10:00'],
  // A baker's day has begun.
  ['04:30', '2026-05-01T06:00'],
])('who plans at %s without naming a time is offered %s', (time, offered) => {
  expect(defaultScheduleValue(Date.parse(`2026-05-01T${time}+03:00`))).toBe(offered)
})

test('a post is called shared only with evidence', () => {
  const copy = { platform: 'x', url: '', remoteId: '7' } as const
  // Neither a time nor a copy, so the status alone does not count.
  expect(postStatusPresentation('published', null, []).en).toBe('Pending')
  expect(postStatusPresentation('published', null, [copy]).en).toBe('Shared')
  const hidden = { ...copy, platform: 'youtube', hidden: true } as const
  expect(postStatusPresentation('published', null, [hidden]).en).toBe('Uploaded as private')
  // One visible copy is enough, whatever else is hidden.
  expect(postStatusPresentation('published', null, [hidden, copy]).en).toBe('Shared')
  expect(postStatusPresentation('published_without_location', '2026-05-01T07:00:00Z').tone).toBe('warning')
  // The cast stands for a status unknown to the page, which falls back to the words for `review`.
  expect(postStatusPresentation('archived' as PostStatus).en).toBe('Draft')
})

test('a post that is not out names its targets, not what it was written for', () => {
  const post = { status: 'failed', platforms: ['instagram'], targets: ['linkedin'], publishRefs: [] }
  expect(platformsOf(post as unknown as Post)).toEqual(['linkedin'])
})

// The type is lower-cased and cut at the semicolon first. A known type wins over the name, so
// `video/x-m4v` stays MP4 even as `clip.mov`; the ending decides only when the type says nothing
// usable.
test.each([
  ['Video/WebM; codecs=vp9', 'clip', 'video/webm'],
  ['video/x-m4v', 'clip.mov', 'video/mp4'],
  ['', 'CLIP.MOV', 'video/quicktime'],
  ['video/x-msvideo', 'clip.avi', undefined],
])('a video of type "%s" named %s is %s', (type, name, mime) => {
  expect(normalizeVideoMime(type, name)).toBe(mime)
})

// The limit itself is still allowed, and a size that is not a finite number counts as empty.
test('a video is neither empty nor over 512 MiB', () => {
  expect(videoSizeError(MAX_VIDEO_BYTES)).toBeUndefined()
  expect(videoSizeError(MAX_VIDEO_BYTES + 1)).toMatch('çok büyük')
  expect(videoSizeError(Number.NaN)).toMatch('boş')
})

test('on an English page a file that cannot be the video is told in English', () => {
  document.documentElement.lang = 'en'
  // These files have no type, so their names decide. The type is checked before the size: the
  // first passes by its ending and then fails as empty, while the second fails by its ending.
  const faults = [new File([], 'clip.mp4'), new File(['a'], 'clip.avi'), new File(['a'], 'clip.mp4')].map(
    videoFault,
  )
  expect(faults).toEqual([
    'This video is empty. Pick another one.',
    "This video couldn't be opened. Pick another one.",
    undefined,
  ])
})

test('only staff read what went wrong, and everybody what is for all', () => {
  // Without staff rights the reader gets the general text, not the fallback passed as the third
  // argument.
  expect(describeError(new Error('token abc'), false, 'Try again.')).toBe(GENERAL_ERROR)
  for (const { en } of [NO_ROOM, OTHER_SHOP]) expect(describeError(new Error(en))).toBe(en)
  // Text is trimmed, a code goes in front of its message, and values without a message give the
  // fallback.
  const errors = [new Error('Down'), ' Down ', { code: 190, message: 'Expired' }, {}, null]
  expect(errors.map((error) => describeError(error, true, '?'))).toEqual([
    'Down',
    'Down',
    '[190] Expired',
    '?',
    '?',
  ])
})
