import { expect, test } from 'vitest'
import { editedSize, wrapEditorText } from './draw-edit.ts'
import { cropRect, NO_EDIT } from './photo-edit.ts'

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
  expect(editedSize({ width: 800, height: 600 }, edit, 2160)).toEqual({ width: 600, height: 600 })
})

test('a text is drawn as its first four lines, with a long word whole', () => {
  const ctx = { measureText: (text: string) => ({ width: text.length }) as TextMetrics }
  expect(wrapEditorText(ctx, ' Bu  hafta\nzeytinyağlılarda yüzde yirmi indirim var', 8)).toEqual([
    'Bu hafta',
    'zeytinyağlılarda',
    'yüzde',
    'yirmi',
  ])
})
