/*
 * Pins how one line of text gets onto a Story: it is cleaned, wrapped and sized, its plate is held
 * in the safe band, and a calm place is sought for it. Expected numbers follow from the word,
 * length and band limits in `story-text.ts`, so changing one of those breaks cases here. The spot
 * tests paint small grey pictures in memory through `spotIn`.
 */
import { describe, expect, test } from 'vitest'
import { usesStoryTextOverlay } from './bare-story.ts'
import { findStoryTextSpot } from './story-spot.ts'
import {
  cleanStoryText,
  legibleStoryColor,
  placeStoryPlate,
  storyTextFontSize,
  wrapStoryTextLines,
} from './story-text.ts'

// Fifty a's, a space and twenty b's would be cut inside the b's, so that word goes; with nine b's
// the 61st character is a space and both words stay. The 🥐 takes two code units, 60 and 61, so its
// first half is removed as well. A hyphen is stripped only in front.
test.each([
  ['Metin: Bugün taze çıktı! #börek', 'Bugün taze çıktı!'],
  ['BAŞLIK : Yeni sezon', 'Yeni sezon'],
  ['\n  “Sıcak   simit” #şimdi_2\nikinci satır', 'Sıcak simit'],
  ['- Son gün -', 'Son gün -'],
  ['HTTPS://ornek.test/a#b #yalnız', ''],
  ['1 2 3 4 5 6 7 8 9', '1 2 3 4 5 6 7 8'],
  [`${'a'.repeat(50)} ${'b'.repeat(20)}`, 'a'.repeat(50)],
  [`${'a'.repeat(50)} ${'b'.repeat(9)} c`, `${'a'.repeat(50)} ${'b'.repeat(9)}`],
  ['a'.repeat(70), 'a'.repeat(60)],
  [`${'a'.repeat(59)}🥐`, 'a'.repeat(59)],
  [undefined, ''],
])('cleaning %j', (raw, line) => {
  expect(cleanStoryText(raw)).toBe(line)
})

test('lines break between words, three at most, and long texts are set smaller', () => {
  // Width is counted in characters here: `aa bb` is exactly 5 and fits, and `ee` would be a fourth
  // line.
  const lines = wrapStoryTextLines('aa bb toolongforaline cc dd ee', 5, (text) => text.length)
  expect(lines).toEqual(['aa bb', 'toolongforaline', 'cc dd'])
  expect([36, 37].map((length) => storyTextFontSize(1080, 'a'.repeat(length)))).toEqual([73, 62])
})

test.each([
  [0, 1, 0.06, 0.2, 0.76],
  [1, 1, 0.1, 0.8, 0.75],
  [0.5, 0, 0.1, 0.5, 0.19],
  [NaN, NaN, 0, 0.5, 0.3],
  [0.5, 0.5, 0.8, 0.5, 0.4],
])('a plate wished at %f, %f and %f high stands at %f, %f', (x, y, height, heldX, heldY) => {
  expect(placeStoryPlate(x, y, height)).toEqual({ x: heldX, y: expect.closeTo(heldY) })
})

test("the layout's colour is used only where it can be read on the plate", () => {
  expect(legibleStoryColor('dark', '#ffffff')).toBeUndefined()
  expect(legibleStoryColor('dark', '#1e293b')).toBe('#1e293b')
  expect(legibleStoryColor(undefined, '#fc0')).toBe('#fc0')
  expect(legibleStoryColor('light', '#1e293b')).toBeUndefined()
  expect(legibleStoryColor('light', 'navy')).toBeUndefined()
})

test('only a Story to Instagram alone goes without a caption', () => {
  expect(usesStoryTextOverlay('story', ['instagram'])).toBe(true)
  expect(usesStoryTextOverlay('story', ['instagram'], true)).toBe(false)
  expect(usesStoryTextOverlay('story', ['instagram', 'facebook'])).toBe(false)
  expect(usesStoryTextOverlay('story', [])).toBe(false)
  expect(usesStoryTextOverlay('square', ['instagram'])).toBe(false)
})

describe('the spot for the line', () => {
  const spotIn = (
    greyAt: (x: number, y: number) => number,
    ...avoid: Parameters<typeof findStoryTextSpot>[3]
  ) =>
    findStoryTextSpot(
      Uint8Array.from({ length: 54 * 96 }, (_, at) => greyAt(at % 54, Math.floor(at / 54))),
      54,
      96,
      avoid,
    )
  const stripes = (x: number) => (x % 2) * 255

  test('is high up on a calm picture, in the tone that stands out', () => {
    expect(spotIn(() => 255)).toEqual({ x: 0.5, y: 0.27, tone: 'dark' })
    expect(spotIn(() => 150).tone).toBe('light')
    expect(findStoryTextSpot([], 0, 0, [])).toEqual({ x: 0.5, y: 0.27, tone: 'light' })
  })

  test('leaves busy parts and the product alone', () => {
    expect(spotIn((x, y) => (y < 62 ? stripes(x) : 200))).toEqual({ x: 0.5, y: 0.72, tone: 'dark' })
    expect(spotIn((x) => (x < 18 ? stripes(x) : 0)).x).toBe(0.64)
    expect(spotIn(() => 0, { x: 0, y: 0.1, w: 1, h: 0.4 }).y).toBe(0.57)
  })

  test('is at the emptier end of a full picture, and rather at the feet than at the head', () => {
    // A box over the whole frame leaves no free place, so only the stripes tell one end from the
    // other.
    const all = { x: 0, y: 0, w: 1, h: 1 }
    const busyIn = (isBusy: (y: number) => boolean) => (x: number, y: number) => (isBusy(y) ? stripes(x) : 0)
    expect(
      spotIn(
        busyIn((y) => y > 30),
        all,
      ).y,
    ).toBe(0.18)
    expect(
      spotIn(
        busyIn((y) => y < 60),
        all,
      ).y,
    ).toBe(0.76)
    expect(spotIn(stripes, all)).toMatchObject({ x: 0.5, y: 0.76 })
  })

  test('rather covers the product than other words', () => {
    // The product reaches from 0.25 to the foot and the words from 0.13 to 0.23, so no height in
    // the band is free of both.
    const product = { x: 0, y: 0.25, w: 1, h: 0.75 }
    const words = { x: 0.2, y: 0.13, w: 0.6, h: 0.1 }
    expect(findStoryTextSpot([], 0, 0, [product], [words]).y).toBe(0.3)
  })
})
