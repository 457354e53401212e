/*
 * Checks searchGuides against the real catalogue, with no mocks, first for exact slugs and then
 * for result counts. Editing a guide's title or description, or adding a guide, can therefore
 * change the expected values here.
 */
import { expect, test } from 'vitest'
import { searchGuides } from './search-guides.ts'

// The cases cover a number as text, an English word, a doubled space between words, two words that
// no guide satisfies together, and regular expression characters, which must be taken literally:
// ".*" finds nothing.
test.each([
  ['hikaye boyutu', ['instagram-hikaye-boyutu']],
  ['heic', ['heic-fotografi-instagrama-yukleme']],
  ['algoritma', ['instagram-en-iyi-paylasim-saatleri']],
  ['1080', ['instagram-hikaye-boyutu']],
  ['story', ['instagram-gonderi-boyutlari', 'instagram-hikaye-boyutu']],
  ['saat  paylaş', ['instagram-tiktok-youtube-ayni-anda-paylasim', 'instagram-en-iyi-paylasim-saatleri']],
  ['hashtag takvim', []],
  ['.*', []],
])('"%s" finds %j', (query, slugs) => {
  // toEqual compares order as well, so these lists also pin the catalogue order of the results.
  expect(searchGuides(query)).toEqual(slugs)
})

// Blank queries must return guides and not an empty list. "İNSTAGRAM" with the Turkish dotted
// capital has to find the same number as "instagram", which plain lowercasing would put at risk,
// since it turns İ into an i plus a combining dot.
test.each([
  ['', 20],
  ['  ', 20],
  ['ÜRÜN', 7],
  ['instagram', 14],
  ['İNSTAGRAM', 14],
])('"%s" finds %i guides', (query, count) => {
  // Only the count is compared, so a swap of one matching guide for another would still pass.
  expect(searchGuides(query)).toHaveLength(count)
})
