/*
 * Runs `findFocusBox` on grey pictures made by formula, so each fraction can be worked out by
 * hand.
 */
import { expect, test } from 'vitest'
import { DEFAULT_FOCUS_BOX } from '#media/formats.ts'
import { findFocusBox } from './focus-box.ts'

const focusOf = (width: number, height: number, greyAt: (x: number, y: number) => number) =>
  findFocusBox(
    Array.from({ length: width * height }, (_, at) => greyAt(at % width, Math.floor(at / width))),
    width,
    height,
  )

test('the box closes around a product off the centre', () => {
  const focus = focusOf(100, 50, (x, y) => (x >= 60 && x < 90 && y >= 5 && y < 25 ? 0 : 255))
  // Column 90 sees the edge too but falls just under the cut, leaving columns 59 to 89: 31 of 100.
  expect(focus).toEqual({ x: 0.59, y: 0.08, w: 0.31, h: 0.44 })
})

test('a thin line still gets a box of a twentieth', () => {
  // Only columns 29 and 31 differ across the line; their span of 0.03 is raised to the minimum.
  expect(focusOf(100, 50, (x) => (x === 30 ? 0 : 255))).toMatchObject({ x: 0.29, w: 0.05 })
})

test('without anything to find, the middle is taken', () => {
  expect(focusOf(96, 64, (x) => Math.floor(x / 4))).toBe(DEFAULT_FOCUS_BOX)
  expect(focusOf(2, 50, (_, y) => y * 5)).toBe(DEFAULT_FOCUS_BOX)
  expect(findFocusBox([0, 255], 10, 10)).toBe(DEFAULT_FOCUS_BOX)
})
