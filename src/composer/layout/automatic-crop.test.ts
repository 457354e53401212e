/*
 * Checks which format a photo gets by itself and where the automatic crop then puts the product.
 * Drafts are built from a photo's size and a focus box, and `productIn` runs them through the
 * frame, the layout and the crop to get the product's edges in pixels. Most checks take the
 * smallest distance to an edge, so one number shows whether any side fails. Their slightly
 * negative limits leave room for rounding.
 */
import { expect, test } from 'vitest'
import { EMPTY_DRAFT, type Draft, type PhotoMeta } from '#composer/draft/draft.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { placePhoto } from '#media/crop.ts'
import { INSTAGRAM_FORMAT_KEYS, pickInstagramFormat, type FocusBox } from '#media/formats.ts'
import { BRAND_TEMPLATES } from '#media/templates/catalog.ts'
import { clearOfLayout } from '#media/templates/strips.ts'
import { automaticCropOf } from './automatic-crop.ts'
import { brandLayoutOf } from './brand-layout.ts'

/**
 * Focus boxes are fractions of the photo: the mug takes its middle from 0.3 to 0.7 across and from
 * 0.15 to 0.85 down.
 */
const MUG = { x: 0.3, y: 0.15, w: 0.4, h: 0.7 }
const CAR = { x: 0.05, y: 0.3, w: 0.9, h: 0.4 }
const SHOP = { businessName: 'Taş Fırın', phone: '0216 555 01 23' }
const NO_TEMPLATE = { useBuiltInLayout: false, templateId: '' }

/**
 * The photo is 2000 by 1500, so wide. `changes` come last and can replace even the `photoMeta`
 * made here.
 */
function draftWith(focus: FocusBox, changes: Partial<Draft> = {}): Draft {
  const [width, height] = [2000, 1500]
  const pick = pickInstagramFormat(width, height, focus).format
  const photoMeta: PhotoMeta = { width, height, focus, pick, format: 'jpeg', source: null, hasAlpha: false }
  return { ...EMPTY_DRAFT, photoMeta, ...changes }
}

test.each<[string, FocusBox, Partial<Draft>, string]>([
  ['square for a mug, which a strip would hide', MUG, {}, 'square'],
  ['landscape for a car, which a strip leaves whole', CAR, {}, 'landscape'],
  ['landscape without a template', MUG, NO_TEMPLATE, 'landscape'],
  ['landscape for a finished design', MUG, { picked: { name: 'afiş.png', isDesign: true } }, 'landscape'],
  ['what was chosen', MUG, { formatChoice: 'landscape' }, 'landscape'],
  ['the same before an account is connected', MUG, { platforms: [] }, 'square'],
])('a wide photo’s format is %s', (_, focus, changes, format) => {
  const { igFormat, instagramPhoto } = frameOf(draftWith(focus, changes))
  expect([igFormat, instagramPhoto]).toEqual([format, true])
})

/** Where the product lies in the frame, in pixels. */
function productIn(draft: Draft) {
  const { size } = frameOf(draft)
  // The layout is derived without a shop, so the name and phone are put into its details
  // afterwards. The cut-out test gives the same `SHOP` to `clearOfLayout`, so both reckon with the
  // same texts.
  const { details, ...layout } = brandLayoutOf(draft, undefined, {})
  const { focus, ...photo } = draft.photoMeta!
  const crop = automaticCropOf(draft, { ...layout, details: { ...details, ...SHOP } })
  // `place` is where the whole photo is drawn, and it may reach beyond the frame. The focus
  // fractions are scaled by it: in a photo drawn 1080 wide from x 0, the mug runs from 324 to 756.
  const place = placePhoto(photo, size, crop)
  const left = place.x + focus.x * place.width
  const top = place.y + focus.y * place.height
  return { left, top, right: left + focus.w * place.width, bottom: top + focus.h * place.height, place }
}

/** Before a plain wall, which goes on where the photo ends. */
function onPlainGround(focus: FocusBox): Draft {
  const draft = draftWith(focus)
  return { ...draft, photoMeta: { ...draft.photoMeta!, plainGround: '#f4f1ea' } }
}

const ALL = { x: 0, y: 0, w: 1, h: 1 }

// The last number is the height at which the strip begins. It differs because the mug's frame is
// square and the car's is landscape, as the format test above shows.
test.each([
  ['a mug', draftWith(MUG), 930],
  ['a car', draftWith(CAR), 460],
  ['a plate that fills a plain photo', onPlainGround(ALL), 930],
])('%s is whole and clear of the strip', (_, draft, strip) => {
  const { left, top, right, bottom } = productIn(draft)
  expect(Math.min(left, top, 1080 - right, strip - bottom)).toBeGreaterThanOrEqual(-1)
})

test('a wide product gets room at its sides, unless that opens but a thin band', () => {
  // Centres a product of width `w` and returns how much of the 930 pixels above the strip the
  // photo leaves to the plain ground. At 0.85 the photo is drawn 1080 wide and so 810 high, which
  // leaves 120. At 0.7 and 0.74 it fills the full 930.
  const bandWith = (w: number) =>
    930 - productIn(onPlainGround({ x: (1 - w) / 2, y: 0.1, w, h: 0.8 })).place.height
  expect([0.7, 0.74, 0.85].map(bandWith).map(Math.round)).toEqual([0, 0, 120])
})

test('a photo full of detail fills what every layout leaves, and no blur stands beside it', () => {
  // The focus is the whole photo, so no part of it can be given up as mere background. Each row
  // names a layout and the left, top, right and bottom of the area that the photo must cover;
  // layout 12, for example, leaves 34 to 1046 across and 34 to 904 down.
  const draft = draftWith(ALL)
  for (const [layoutId, left, top, right, bottom] of [
    [1, 0, 0, 1080, 930],
    [4, 0, 118, 1080, 1080],
    [6, 0, 0, 1080, 1080],
    [8, 116, 0, 1080, 1080],
    [12, 34, 34, 1046, 904],
    [15, 0, 0, 1080, 1004],
  ] as const) {
    const { place } = productIn({ ...draft, templateLayoutId: layoutId })
    const [x, y] = [place.x + place.width, place.y + place.height]
    // Each term is how far the photo reaches past one side of that area, so a gap would make it
    // negative.
    expect(Math.min(left - place.x, top - place.y, x - right, y - bottom), `${layoutId}`).toBeGreaterThan(-1)
  }
})

test.each(INSTAGRAM_FORMAT_KEYS)(
  'a cut-out stands whole in the free middle of every layout: %s',
  (format) => {
    // Upright, on a canvas that is mostly room.
    const focus = { x: 0.4, y: 0.27, w: 0.2, h: 0.42 }
    // On this canvas the product is only 320 by 840 pixels, so placing the canvas alone would not
    // show that the product itself fits.
    const photoMeta = { ...draftWith(focus).photoMeta!, width: 1600, height: 2000, hasAlpha: true }
    for (const { id } of BRAND_TEMPLATES) {
      const picked = { name: 'şişe.png', cutAt: { x: 0, y: 0 } }
      const draft: Draft = { ...EMPTY_DRAFT, photoMeta, picked, formatChoice: format, templateLayoutId: id }
      const { left, top, right, bottom } = productIn(draft)
      // The free area depends on the frame's size too, so it is worked out for each layout in each
      // format.
      const free = clearOfLayout(id, SHOP, false, frameOf(draft).size)
      const room = [left - free.x, top - free.y, free.x + free.width - right, free.y + free.height - bottom]
      expect(Math.min(...room), `layout ${id}`).toBeGreaterThan(-2)
    }
  },
)

test('a product that nearly fills a tall photo leaves no sliver beside it', () => {
  const draft = draftWith({ x: 0.1, y: 0.08, w: 0.76, h: 0.68 }, { formatChoice: 'portrait' })
  // Only the size is replaced, and the product is now 855 of 1125 pixels wide. The photo must
  // still be drawn across the full 1080, less one pixel for rounding.
  const photoMeta = { ...draft.photoMeta!, width: 1125, height: 2000 }
  expect(productIn({ ...draft, photoMeta }).place.width).toBeGreaterThanOrEqual(1079)
})

test('a finished design is whole in every frame, also in a Story', () => {
  // The focus covers the whole design, so the product's edges are those of the picture itself.
  const photoMeta = { ...draftWith({ x: 0, y: 0, w: 1, h: 1 }).photoMeta!, ground: '#ffffff' }
  const picked = { name: 'afiş.png', isDesign: true }
  for (const formatChoice of ['auto', 'story', 'portrait', 'square', 'landscape'] as const) {
    const { left, top, right, bottom } = productIn({ ...EMPTY_DRAFT, photoMeta, picked, formatChoice })
    // Each format has its own size, so the right and bottom edges are measured against the frame
    // of that choice.
    const { width, height } = frameOf({ ...EMPTY_DRAFT, photoMeta, picked, formatChoice }).size
    expect(Math.min(left, top, width - right, height - bottom), formatChoice).toBeGreaterThanOrEqual(-1)
  }
})
