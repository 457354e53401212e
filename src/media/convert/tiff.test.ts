/*
 * Checks that `readTiffPixels` picks the right page, gets grey and RGB pages packed as JPEG right,
 * and throws for whatever it cannot read rightly. Most files are built by `tiffOf` from tables of
 * tag numbers, so that a case can differ from a readable page in a tag or two.
 */
import { expect, test } from 'vitest'
import { bytesOf, colourDistance, firstHalf, photo, TIFF_DATA_OFFSET, tiffOf } from '#tests/kit/photos.ts'
import { readTiffPixels } from './tiff.ts'

/** An uncompressed grey page whose pixels begin at `start` of the data. */
function page(width: number, height: number, start = 0, tags: Record<number, number> = {}) {
  // In order: width, height, bits, colour model (1 means that 0 is black), place and length of the
  // pixels. `tags` comes last and so replaces any of them.
  return { 256: width, 257: height, 258: 8, 262: 1, 273: TIFF_DATA_OFFSET + start, 279: 4, ...tags }
}
const GREYS = [10, 20, 30, 40, 50, 60]
const jpeg = photo('quarters.jpg')

test('of several pages the largest is read, and of equals the first', () => {
  // The second and third page both have an area of 2, and the second wins. Its pixels start at
  // `GREYS[1]`, hence 20 and 30.
  const { data, width, height } = readTiffPixels(tiffOf([page(1, 1), page(2, 1, 1), page(1, 2, 2)], GREYS))
  expect([width, height, ...data]).toEqual([2, 1, 20, 20, 20, 255, 30, 30, 30, 255])
})

test('pages that lead back to the first do not hold the reader', () => {
  // The last argument closes the circle. A width of 2 shows that the second page was still
  // reached.
  expect(readTiffPixels(tiffOf([page(1, 1), page(2, 2)], GREYS, true)).width).toBe(2)
})

test('a grey scan packed as JPEG keeps its shape', () => {
  const { data } = readTiffPixels(photo('grey-scan.tif'))
  // The JPEG reader gives three values a pixel even for grey. A wrong count would shift the pixels
  // more and more, so the last one is checked.
  expect([...data.subarray(-4)]).toEqual([128, 128, 128, 255])
})

test('what a page calls red, green and blue is not taken for brightness and colour', () => {
  // Compression 7 is JPEG and model 2 is RGB. Tag 258 still holds a single 8, which the reader
  // takes for all three samples.
  const rgb = page(100, 64, 0, { 259: 7, 262: 2, 277: 3, 279: jpeg.length })
  // The fixture's red corner, in the three values that its JPEG really holds.
  expect(colourDistance([[...readTiffPixels(tiffOf([rgb], jpeg)).data]], [[101, 99, 199]])).toBeLessThan(3)
})

test.each([
  ['an empty file', bytesOf()],
  ['a text', bytesOf('MMerhaba, bu bir metin')],
  ['half a file', firstHalf(photo('quarters.tif'))],
  ['pixels that are cut off', tiffOf([page(2, 2, 0, { 279: 4000 })], GREYS)],
  ['a page without a width', tiffOf([{ 274: 1 }])],
  ['30,000 pixels a side', tiffOf([page(30_000, 30_000)], GREYS)],
  ['the data of a sensor', tiffOf([page(2, 2, 0, { 262: 32_803 })], GREYS)],
  ['an unknown packing', tiffOf([page(2, 2, 0, { 259: 50_000 })], GREYS)],
  ['grey of 4 bits', tiffOf([page(2, 2, 0, { 258: 4 })], GREYS)],
  ['grey of 12 bits', tiffOf([page(2, 1, 0, { 258: 12 })], GREYS)],
  ['grey of 16 bits with transparency', tiffOf([page(1, 1, 0, { 258: 16, 277: 2, 338: 2 })], GREYS)],
  ['grey of 32 bits', tiffOf([page(1, 1, 0, { 258: 32, 262: 0 })], GREYS)],
  ['grey with a sign', tiffOf([page(2, 2, 0, { 339: 2 })], GREYS)],
  ['bits in reverse order', tiffOf([page(2, 2, 0, { 266: 2 })], GREYS)],
  ['brightness and colour apart, unpacked', tiffOf([page(1, 1, 0, { 262: 6, 277: 3 })], GREYS)],
  [
    'JPEG of the old style',
    tiffOf(
      [
        page(100, 64, 0, {
          259: 6,
          262: 6,
          277: 3,
          279: jpeg.length,
          513: TIFF_DATA_OFFSET,
          514: jpeg.length,
        }),
      ],
      jpeg,
    ),
  ],
  ['colours in separate planes', tiffOf([page(1, 1, 0, { 262: 2, 277: 3, 284: 2 })], GREYS)],
])('%s is refused, not shown as a black picture', (_, bytes) => {
  // The decoder itself would return something without complaint in such cases, so the checks
  // before it have to throw.
  expect(() => readTiffPixels(bytes)).toThrow('TIFF çözülemedi')
})
