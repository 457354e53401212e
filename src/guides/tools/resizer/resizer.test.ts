/*
 * Checks that only the last extension goes, and that an emptied name gets the fallback.
 */
import { expect, test } from 'vitest'
import { baseName } from './resizer.ts'

test.for([
  ['IMG_2041.HEIC', 'IMG_2041'],
  ['a.b.c.png', 'a.b.c'],
  ['tarama', 'tarama'],
  ['photo.', 'photo.'],
  ['.jpg', 'pelora'],
] as const)('the file %s gives its download the name %s', ([file, name]) => {
  expect(baseName(file)).toBe(name)
})
