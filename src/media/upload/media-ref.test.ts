/*
 * Checks which addresses are read as a stored picture: the id needs 20 characters, and a query is
 * dropped only where the address begins with http or https.
 */
import { expect, test } from 'vitest'
import { parseMediaRef } from './media-ref.ts'

const id = 'Ab3_-Ab3_-Ab3_-Ab3_-'

test.each([
  [` /api/media/${id}.JPEG `, { id, ext: 'jpg' }],
  [`https://example.com/api/media/${id}.webp?size=2`, { id, ext: 'webp' }],
  [`/api/media/${id.slice(1)}.png`, undefined],
  [`/api/media/${id}.png?size=2`, undefined],
  [`/api/media/${id}.mp4`, undefined],
  [`/other/api/media/${id}.png`, undefined],
  ['https://', undefined],
])('%j is read as %j', (text, expected) => {
  expect(parseMediaRef(text)).toEqual(expected)
})
