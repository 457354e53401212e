/*
 * Checks the arithmetic of an edit without a canvas: the crop rectangle, the reduced size, a
 * product's box within the crop, and the placing of the marks. The last test runs each wish for
 * the marks through four picture heights and compares the boxes with the opening and with one
 * another.
 */
import { expect, test } from 'vitest'
import { boxInCrop, cropRect, NO_EDIT, type PhotoMarks } from './photo-edit.ts'
import { placeMarks } from './place-marks.ts'
import { editedSize } from './render-edited-photo.ts'

// The zoomed portrait starts as 2400 by 3000, and a zoom of 2 halves both sides. Its left edge is
// (4000 - 1200) / 2 = 1400. In the last case the zoom of 9 is held at 4 and the shifts at 1 and
// -1.
test.for([
  ['a square', [1], { x: 500, y: 0, w: 3000, h: 3000 }],
  ['a zoomed portrait', [4 / 5, 2], { x: 1400, y: 750, w: 1200, h: 1500 }],
  ['a wide crop at the bottom', [1.91, 1, 0, 1], { x: 0, y: 906, w: 4000, h: 2094 }],
  ['the whole photo, which cannot be shifted', [0, 1, 1, -1], { x: 0, y: 0, w: 4000, h: 3000 }],
  ['values out of range', [0, 9, 5, -5], { x: 3000, y: 0, w: 1000, h: 750 }],
] as const)('crops 4000 by 3000 to %s', ([, [ratio, zoom, ox, oy], rect]) => {
  expect(cropRect(4000, 3000, ratio, zoom, ox, oy)).toEqual(rect)
})

test('a crop is reduced to the longest edge, and never enlarged', () => {
  const edit = { ...NO_EDIT, crop: 'square' } as const
  expect(editedSize({ width: 4000, height: 3000 }, edit, 2160)).toEqual({ width: 2160, height: 2160 })
  // The square is cut to 600 first, which is below 2160 and therefore stays.
  expect(editedSize({ width: 800, height: 600 }, edit, 2160)).toEqual({ width: 600, height: 600 })
})

test('a product is found again in what the crop keeps', () => {
  const photo = { width: 4000, height: 3000 }
  const focus = { x: 0.5, y: 0.25, w: 0.25, h: 0.5 }
  const square = { ...NO_EDIT, crop: 'square' } as const
  // The box spans 2000 to 3000 across, and the square keeps 500 to 3500. So it starts at 1500 /
  // 3000 and is 1000 / 3000 wide, a fraction that needs the tolerance.
  expect(boxInCrop(focus, photo, square)).toEqual({ x: 0.5, y: 0.25, w: expect.closeTo(1 / 3), h: 0.5 })
})

const MARKS = { ...NO_EDIT, text: 'Bu hafta bütün seramiklerde %20 indirim', mark: 'Elif Seramik' }
/**
 * At 114 characters it stays below `EDITOR_TEXT_MAX`, so the check for left-out words tests the
 * wrapping and not the cut at the limit.
 */
const LONG_TEXT =
  'Bu hafta bütün seramiklerde yüzde yirmi indirim var, cumartesi günü de öğleden sonra çay ve simit bizden, bekleriz'
const PLACES: Partial<PhotoMarks>[] = [
  {},
  { text: LONG_TEXT },
  { textPos: 'top', logoCorner: 'tl' },
  { textPos: 'center', logoCorner: 'tr', logoSize: 0.35 },
  { mark: 'Elif Seramik Atölyesi, Çarşı Caddesi 12', logoCorner: 'bl', logoSize: 0.35 },
]

test.each([566, 1080, 1350, 1920])(
  'in a picture %i high, logo, watermark and text keep to the opening and off one another',
  (height) => {
    // Leaves 40 free at each side, 130 above and 200 below. In the lowest picture the opening is
    // just 236 high, which forces the marks to give way.
    const opening = { x: 40, y: 130, width: 1000, height: height - 330 }
    for (const place of PLACES) {
      const placed = placeMarks(
        { width: 1080, height },
        opening,
        { width: 200, height: 260 },
        { ...MARKS, ...place },
        (text, size) => text.length * size * 0.55,
      )
      // A mark without a place has no key, so three values mean that none is missing.
      const boxes = Object.values(placed)
      expect(boxes).toHaveLength(3)
      expect(placed.text?.lines.join(' '), 'no word is left out').toBe({ ...MARKS, ...place }.text)
      for (const box of boxes) {
        const room = [box.x - opening.x, box.y - opening.y]
        const beyond = [1040 - box.x - box.width, height - 200 - box.y - box.height]
        // The smallest of the four distances is above zero, so the box lies wholly inside the
        // opening.
        expect(Math.min(...room, ...beyond), JSON.stringify(place)).toBeGreaterThan(0)
        // Boxes that merely share a border do not count as touching.
        const touching = boxes.filter(
          (other) =>
            other !== box &&
            other.x < box.x + box.width &&
            box.x < other.x + other.width &&
            other.y < box.y + box.height &&
            box.y < other.y + other.height,
        )
        expect(touching, JSON.stringify(place)).toEqual([])
      }
    }
  },
)
