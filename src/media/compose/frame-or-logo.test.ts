/*
 * Draws simple shapes as opacity maps of the probe's size and checks which of them count as frames
 * rather than logos.
 */
import { expect, test } from 'vitest'
import { isFrame, PROBE_SIDE } from './frame-or-logo.ts'

type Drawing = (x: number, y: number) => boolean

/** The opacity of what is drawn where `drawing` says so; x and y go from 0 to 1. */
const alphaOf = (drawing: Drawing, opacity = 255) =>
  Uint8ClampedArray.from({ length: PROBE_SIDE ** 2 }, (_, at) =>
    drawing((at % PROBE_SIDE) / PROBE_SIDE, Math.floor(at / PROBE_SIDE) / PROBE_SIDE) ? opacity : 0,
  )

const border: Drawing = (x, y) => Math.min(x, y, 1 - x, 1 - y) < 0.04
/**
 * Leaves the upper corners free, as a ring does, but also the upper side, and that makes it a
 * frame.
 */
const strip: Drawing = (_, y) => y > 0.88
const name: Drawing = (x, y) => y > 0.86 && x > 0.05 && x < 0.95
/**
 * Touches all four sides but no corner. A name below fills the lower corners only, so the free
 * upper ones still tell a logo.
 */
const ring: Drawing = (x, y) => Math.abs(Math.hypot(x - 0.5, y - 0.42) - 0.37) < 0.04
const emblem: Drawing = (x, y) => Math.hypot(x - 0.5, y - 0.4) < 0.3

test.each<[string, Drawing, number, boolean]>([
  ['a border', border, 255, true],
  ['a strip along the bottom', strip, 255, true],
  ['a border with a name', (x, y) => border(x, y) || name(x, y), 255, true],
  ['a ring', ring, 255, false],
  ['a ring over a name', (x, y) => ring(x, y) || name(x, y), 255, false],
  ['an emblem over a name', (x, y) => emblem(x, y) || name(x, y), 255, false],
  ['a faint emblem', emblem, 60, false],
  ['an opaque picture', () => true, 255, false],
])('%s', (_, drawing, opacity, expected) => {
  expect(isFrame(alphaOf(drawing, opacity))).toBe(expected)
})

test('a shade that reaches into the middle leaves a frame a frame', () => {
  // The shade ends at 2 * 63 = 126, below the 153 (0.6 * 255) from which a pixel counts as drawn.
  const alpha = alphaOf(strip).map((value, at) => Math.max(value, 2 * Math.floor(at / PROBE_SIDE)))
  expect(isFrame(alpha)).toBe(true)
})
