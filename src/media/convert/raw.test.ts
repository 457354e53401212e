/*
 * Checks which JPEG inside a camera file is taken as its preview, and where the orientation is
 * read from. The files are put together from small parts, so the expected ranges can be added up
 * from the lengths of the parts.
 */
import { expect, test } from 'vitest'
import { bytesOf, photo, tiffOf, withOrientation, withSegment } from '#tests/kit/photos.ts'
import { findEmbeddedJpeg } from './embedded-jpeg.ts'
import { orientationLeftToApply } from './raw.ts'

/**
 * Exactly `length` bytes: 10 of head, `length` - 12 zeros and 2 of end mark. `frame` is the kind
 * of JPEG; 0xc3 is the lossless one, as used for sensor data.
 */
function stream(length: number, frame = 0xc0) {
  return bytesOf([0xff, 0xd8, 0xff, frame, 0, 2, 0xff, 0xda, 0, 2], new Uint8Array(length - 12), [0xff, 0xd9])
}

// A range is its start and the byte behind its end: 33,000 + 40,000 gives 73,000. The limit lies
// between 32,767, which is refused, and 32,768, which is taken. The thumbnail adds its 96 bytes
// and 4 of segment head to 40,000.
test.each([
  [
    'the longest, and of equals the first',
    [stream(33_000), stream(40_000), stream(40_000)],
    [33_000, 73_000],
  ],
  ['none that is too small', [stream(32_767)], undefined],
  ['not the data of the sensor', [stream(90_000, 0xc3), stream(32_768)], [90_000, 122_768]],
  ['one behind a false start', [[0xff, 0xd8, 0xff, 0xe0, 0, 2, 1, 1], stream(40_000)], [8, 40_008]],
  ['one whose end is missing', [stream(40_000).subarray(0, 35_000)], [0, 35_000]],
  ['one that holds a thumbnail', [withSegment(stream(40_000), 0xe1, stream(96))], [0, 40_100]],
])('the preview is %s', (_, parts, range) => {
  expect(findEmbeddedJpeg(bytesOf(...parts))).toEqual(range && { start: range[0], end: range[1] })
})

const jpeg = photo('quarters.jpg')
/**
 * Tag 274 is the orientation.
 */
const upright = tiffOf([{ 274: 6 }])

// A TIFF with one entry takes at least 8 + 2 + 12 + 4 = 26 bytes, so 14 cannot hold a whole
// directory, and no orientation is better than a guessed one.
test.each([
  ['the first directory', upright, jpeg, 6],
  ['the directory inside a CR3', bytesOf('\0\0\0\x18ftypcrx \0\0\0\0CMT1', upright), jpeg, 6],
  ['nowhere, when the preview knows it', upright, withOrientation(jpeg, 8), undefined],
  ['nowhere, when the directory is cut off', upright.subarray(0, 14), jpeg, undefined],
])('how the camera was held is read from %s', (_, file, preview, orientation) => {
  expect(orientationLeftToApply(file, preview)).toBe(orientation)
})
