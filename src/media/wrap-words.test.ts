/*
 * Checks that the letters shrink just until the wrapped words fit the height.
 */
import { expect, test } from 'vitest'
import { fitLines, wrapWords } from './wrap-words.ts'

test.each([
  [5, 10, 2],
  [20, 5, 3],
])('%i words stand in letters of %i pixels, the largest in which all have room', (count, fontSize, lines) => {
  // At size 5 a line holds seven words, so twenty take three lines, 18 high; size 6 needs four,
  // 28.8.
  const words = Array.from({ length: count }, () => 'ab')
  const set = fitLines({ height: 24, largestLetters: 10, lineHeight: 1.2 }, (size) =>
    wrapWords(words, 110, (line) => line.length * size),
  )
  expect([set.fontSize, set.lines.length]).toEqual([fontSize, lines])
  expect(set.lines.join(' ')).toBe(words.join(' '))
})
