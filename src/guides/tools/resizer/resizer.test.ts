import { expect, test } from 'vitest'
import { baseName, sizeText } from './resizer.ts'

test.for([
  ['IMG_2041.HEIC', 'IMG_2041'],
  ['a.b.c.png', 'a.b.c'],
  ['tarama', 'tarama'],
  ['photo.', 'photo.'],
  ['.jpg', 'pelora'],
] as const)('the file %s gives its download the name %s', ([file, name]) => {
  expect(baseName(file)).toBe(name)
})

test.for([
  [300, '1 KB'],
  [1_048_575, '1024 KB'],
  [1_048_576, '1.0 MB'],
] as const)('%i bytes read as %s', ([bytes, text]) => {
  expect(sizeText(bytes)).toBe(text)
})
