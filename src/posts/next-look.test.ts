/*
 * Checks the wait that `nextLookIn` gives for posts due before and after a fixed `NOW`.
 */
import { expect, test } from 'vitest'
import { newPost } from '#service/posts/new-post.ts'
import { nextLookIn } from './next-look.ts'
import type { PostStatus } from './post.ts'

const NOW = Date.parse('2027-03-01T09:00:00Z')
/**
 * A negative `dueInSec` makes a post that is overdue.
 */
const post = (dueInSec: number, status: PostStatus = 'scheduled') =>
  newPost({
    id: 'a',
    createdAt: '',
    processedImage: '',
    status,
    scheduledAt: new Date(NOW + dueInSec * 1000).toISOString(),
  })

// One second overdue is a distance of 1000 ms, raised to the floor of 5000. A day overdue is
// 86,400,000 ms, cut to the ceiling of 600,000.
test.for([
  ['never for a time that is only wished', [post(30, 'review')], false],
  ['at the nearest plan', [post(300), post(90)], 90_000],
  ['soon when one is due', [post(300), post(-1)], 5000],
  ['rarely for one that is long overdue or far away', [post(-86_400), post(1e9)], 600_000],
] as const)('the page looks again %s', ([, posts, expected]) => {
  expect(nextLookIn(posts, NOW)).toBe(expected)
})
