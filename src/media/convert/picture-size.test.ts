/*
 * Checks that `pictureSize` reads the same size from real JPEG, PNG and WebP photos, copes with
 * sides of 12,000 pixels in hand-made heads, and gives no size for a JPEG whose marks could hide a
 * second one.
 */
import { expect, test } from 'vitest'
import { photo } from '#tests/kit/photos.ts'
import { pictureSize } from './picture-size.ts'

test.each(['quarters.jpg', 'quarters.png', 'quarters.webp'] as const)('%s tells its size', (name) => {
  expect(pictureSize(photo(name))).toEqual({ width: 100, height: 64 })
})

/**
 * Builds only the head: the chunk's name lies at byte 12, its zeroed length at 16, and `bytes`
 * begin at 20.
 */
const webp = (chunk: string, ...bytes: number[]) =>
  Buffer.concat([Buffer.from(`RIFF\0\0\0\0WEBP${chunk}\0\0\0\0`, 'latin1'), Buffer.from(bytes)])
/** 12,000 × 12,000 and 1 × 1. */
const [HUGE, SMALL] = [
  [0xff, 0xc2, 0, 11, 8, 0x2e, 0xe0, 0x2e, 0xe0, 1, 1, 0x11, 0],
  [0xff, 0xc0, 0, 11, 8, 0, 1, 0, 1, 1, 1, 0x11, 0],
]
const jpeg = (...bytes: number[]) => Uint8Array.of(0xff, 0xd8, ...bytes, 0xff, 0xda, 0, 0)

// Both WebP kinds store a side less one, so 0x2edf, which is 11,999, means 12,000. The JPEG frame
// holds 0x2ee0, the side itself.
test.each([
  ['a WebP with transparency', webp('VP8X', 0x10, 0, 0, 0, 0xdf, 0x2e, 0, 0xdf, 0x2e, 0)],
  ['a lossless WebP', webp('VP8L', 0x2f, 0xdf, 0xee, 0xb7, 0x0b)],
  ['a progressive JPEG behind a comment', jpeg(0xff, 0xfe, 0, 4, 0, 0, ...HUGE)],
])('%s is 12,000 pixels wide and high', (_kind, file) => {
  expect(pictureSize(file)).toEqual({ width: 12_000, height: 12_000 })
})

// A reader that took the odd mark for an ordinary segment could jump past `HUGE` and report the 1
// × 1 of `SMALL`. No size at all is the wanted answer.
test.each([
  ['a mark without a length', [0xff, 0x01, ...HUGE, ...SMALL]],
  ['a mark that is filled up', [0xff, ...HUGE, ...SMALL]],
  ['nothing but its beginning', []],
])('behind %s, a JPEG hides no other size', (_what, bytes) => {
  expect(pictureSize(jpeg(...bytes))).toBeUndefined()
})
