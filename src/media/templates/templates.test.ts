/*
 * Checks the templates without drawing a real picture. Catalogue and colour functions are called
 * with plain values, and the painter gets a fake context that records what is written. Layouts are
 * judged by the geometry of their marks, in layout units, so a changed layout can fail here
 * although nothing is rendered.
 */
import { describe, expect, test } from 'vitest'
import { contrastRatio, hexToRgba, parseHexColor, type Rgb } from '#media/color.ts'
import {
  compositeOverBackdrop,
  meanColorOfPixels,
  templateLineColorFor,
  templateTextColorFor,
} from './auto-color.ts'
import {
  BRAND_TEMPLATES,
  isTemplateAutoColor,
  normalizeTemplateLayoutId,
  templateInitials,
} from './catalog.ts'
import { sans } from './fonts.ts'
import { layoutFor, marksFor } from './layouts.ts'
import { layoutScale, M, text, type Brand, type Mark } from './marks.ts'
import { openingBetween } from './opening.ts'
import { fitText, paintMark } from './painters.ts'
import { clearOfStrips } from './strips.ts'

test('any value becomes a layout of the catalogue', () => {
  // Rounding comes before the range check: 20.4 is still layout 20, while 0.4 becomes 0 and falls
  // back to 1.
  expect(['7', 2.6, 20.4].map(normalizeTemplateLayoutId)).toEqual([7, 3, 20])
  expect([0, 0.4, 21, -4, undefined, 'x'].map(normalizeTemplateLayoutId)).toEqual([1, 1, 1, 1, 1, 1])
  expect(layoutFor(25)).toBe(layoutFor(1))
})

// An explicit `autoColor: false` wins over 'auto'. The three colours of the third row count as
// automatic together, whatever their case or outer spaces; with another band colour, as in the
// fourth row, they are a choice.
test.each([
  [{ lineColor: 'auto' }, true],
  [{ lineColor: 'auto', autoColor: false }, false],
  [{ lineColor: ' #D97706', bandColor: '#1E293B', textColor: '#FFFFFF' }, true],
  [{ lineColor: '#d97706', bandColor: '#000000', textColor: '#ffffff' }, false],
  [{}, false],
])('automatic colours for %j: %s', (options, automatic) => {
  expect(isTemplateAutoColor(options)).toBe(automatic)
})

test('initials are Turkish capitals, and texts are cut between whole characters, a phone number never', () => {
  expect(['ince ılık çay', ' Fırın ', ''].map(templateInitials)).toEqual(['İI', 'F', ''])
  // Ten for each UTF-16 unit, so a croissant measures 20: two with the ellipsis make 50, too wide
  // for 40, and one makes 30. The room of 0 is raised to 20 by `fitText`, just enough for one
  // letter and the ellipsis.
  const fit = (text: string, width: number) => fitText(text, width, (part) => part.length * 10)
  expect([fit('Fırın', 50), fit('Taş Fırın', 60), fit('🥐🥐🥐', 40), fit('Fırın', 0)]).toEqual([
    'Fırın',
    'Taş F…',
    '🥐…',
    'F…',
  ])
  // Ellipsis, gap and phone take 1 + 7 + 14 characters, or 220 of the 300, which leaves 80 for
  // eight characters of the address.
  expect(fit('Sanayi Caddesi   ·   0224 111 22 33', 300)).toBe('Sanayi C…   ·   0224 111 22 33')
})

/** Of an easel whose letters are as wide as high: each text as it was written. */
function makeEasel() {
  const written: { text: string; size: number; ink: string }[] = []
  // Read from the font at each call, so text gets narrower as `setFont` lowers the size; with a
  // fixed width its loop would run down to the smallest size.
  const size = () => Number(/\d+(?=px)/.exec(ctx.font))
  const ctx = {
    font: '',
    fillStyle: '',
    save() {},
    restore() {},
    translate() {},
    measureText: (text: string) => ({ width: text.length * size() }),
    fillText: (text: string) => written.push({ text, size: size(), ink: ctx.fillStyle }),
  }
  const plain = {
    scale: 1,
    W: 1080,
    logo: null,
    initials: '',
    lineColor: '',
    textColor: '',
    autoColor: false,
  }
  return { written, easel: { ...plain, ctx: ctx as never, sampler: null } }
}

// At 300 wide, 7 letters fit at 40 and 10 letters at 30. Twenty letters would still need 560 at
// the smallest size, 28, so nine stay beside the ellipsis. The room of 1200 is capped at 1040: 28
// letters take 1036 at size 37, but 1064 at 38.
test('a long name is written smaller, and loses letters only when that is not enough', () => {
  const { written, easel } = makeEasel()
  const paint = (name: string, room: number) =>
    paintMark(easel, text(name, [0, 0], room, sans(700, 40), '#fff'))
  for (const name of ['Çiçekçi', 'Çiçekçilik', 'Çiçekçilik ve Peyzaj']) paint(name, 300)
  // On a wide picture.
  paint('Kadıköy Çiçekçilik ve Peyzaj', 1200)
  expect(written.map(({ text, size }) => [text, size])).toEqual([
    ['Çiçekçi', 40],
    ['Çiçekçilik', 30],
    ['Çiçekçili…', 28],
    ['Kadıköy Çiçekçilik ve Peyzaj', 37],
  ])
})

// The shadow marks a text that stands on the photo itself. White on white has a contrast of 1,
// below the 2 that is needed, and is replaced; on brown it stays. Without a shadow the colour is
// kept whatever the sampler reports.
test('a chosen colour gives way on a photo where it would be gone, but not on the layout’s own strip', () => {
  const { written, easel } = makeEasel()
  const paint = (beneath: Rgb, shadow?: number) =>
    paintMark(
      { ...easel, sampler: () => beneath },
      text('0533', [0, 0], 300, sans(700, 40), '#ffffff', { shadow }),
    )
  paint([255, 255, 255], 0.45)
  paint([90, 60, 30], 0.45)
  paint([255, 255, 255])
  expect(written.map(({ ink }) => ink)).toEqual([templateTextColorFor([255, 255, 255]), '#ffffff', '#ffffff'])
})

describe('the layouts', () => {
  const tint = (alpha = 1) => hexToRgba('#123', alpha)
  const FULL = { name: 'N', address: 'A', phone: '5', contact: 'A 5', hasLogo: true, hasBadge: true }
  // Turns pixels into layout units. A height of 566 gives a scale of 0.7075, hence a picture about
  // 1526 wide and 800 high; from 800 upwards the scale is 1.
  function brandIn(height: number, details: Partial<Brand>): Brand {
    const scale = layoutScale({ width: 1080, height })
    const W = 1080 / scale
    return {
      W,
      H: height / scale,
      inner: W - 2 * M,
      name: '',
      address: '',
      phone: '',
      contact: '',
      hasLogo: false,
      hasBadge: false,
      // Wider than any picture tested here, so layouts that measure the name meet the long case.
      nameWidth: () => 2000,
      line: tint,
      band: tint,
      ink: tint,
      ...details,
    }
  }

  test.each([566, 1350, 1920])('show name, address and phone inside a picture %i high', (height) => {
    const brand = brandIn(height, FULL)
    const { W, H } = brand
    for (const { id } of BRAND_TEMPLATES) {
      const texts = marksFor(id, brand).filter((mark) => mark.kind === 'text')
      // Address and phone may be two marks or the one contact line; joined, both read the same.
      expect(texts.map(({ value }) => value).join(' '), `layout ${id}`).toBe('N A 5')
      for (const { x = W / 2, y, maxWidth, align = 'left', upwards } of texts) {
        const start = (upwards ? y : x) - maxWidth * { left: 0, center: 0.5, right: 1 }[align]
        // Room before and after the text along its own direction, then above and below its anchor.
        // It counts `maxWidth`, not the short sample, so longer texts are covered too.
        const room = [start, (upwards ? H : W) - start - maxWidth, y, H - y]
        expect(Math.min(...room), `layout ${id}`).toBeGreaterThan(30)
      }
    }
  })

  test.each([566, 1080, 1350, 1920])(
    'leave about half of a picture %i high to the photo, or more',
    (height) => {
      const brand = brandIn(height, FULL)
      for (const { id } of BRAND_TEMPLATES) {
        const opening = openingBetween(marksFor(id, brand), brand)
        // Both areas are in layout units, so the scale cancels out. Fades and upright texts take
        // no room in this sum.
        expect((opening.width * opening.height) / (brand.W * brand.H), `layout ${id}`).toBeGreaterThan(0.48)
      }
    },
  )

  test('hide the photo only under strips from edge to edge', () => {
    const free = BRAND_TEMPLATES.flatMap(({ id }) => {
      // At 1080 square a unit is a pixel. Each row below is the id, then x, y, width and height in
      // the order in which `inPixels` builds them. Layout 4, for instance, loses the top 118 and
      // keeps 962. Layouts without a strip return undefined and are left out.
      const rest = clearOfStrips(id, { businessName: 'N', phone: '5' }, false, { width: 1080, height: 1080 })
      return rest ? [[id, ...Object.values(rest).map(Math.round)]] : []
    })
    expect(free).toEqual([
      [1, 0, 0, 1080, 930],
      [4, 0, 118, 1080, 962],
      [8, 116, 0, 964, 1080],
      [12, 34, 34, 1012, 870],
      [15, 0, 0, 1080, 1004],
      [19, 0, 0, 1080, 830],
    ])
  })

  test.each([1, 3, 6, 12, 17, 18])(
    '%i has a name without address and phone in the middle of its box',
    (id) => {
      const marks = marksFor(id, brandIn(1350, { name: 'N', hasBadge: true }))
      const [name] = marks.filter((mark) => mark.kind === 'text' && mark.value === 'N')
      const isBox = (mark: Mark) =>
        mark.kind === 'rect' && mark.fill && mark.height > 100 && mark.height < 300
      const [box] = marks.filter(isBox)
      // Narrows both types, and makes a layout without such a box fail instead of passing
      // unchecked.
      if (name?.kind !== 'text' || box?.kind !== 'rect') throw new Error('The layout has changed')
      expect(Math.abs(name.y - box.y - box.height / 2)).toBeLessThan(10)
    },
  )

  test('that are only a label draw nothing for a business without details', () => {
    // Kinds are enough to tell: an empty text, or a badge with neither logo nor initials, paints
    // nothing, whereas a shape would still show.
    const bare = BRAND_TEMPLATES.filter(({ id }) =>
      marksFor(id, brandIn(1350, {})).every(({ kind }) => ['text', 'badge', 'logo'].includes(kind)),
    )
    expect(bare.map(({ id }) => id)).toEqual([2, 5, 10, 12, 14, 17, 18, 19])
  })
})

describe('automatic colours', () => {
  test('can be read on every background', () => {
    // Makes 343 backgrounds. Middle greys are the hardest: by the WCAG formula, white on 119
    // reaches about 4.48 and black about 4.69.
    const steps = [0, 51, 102, 119, 153, 204, 255]
    const backgrounds = steps.flatMap((red) =>
      steps.flatMap((green) => steps.map((blue): Rgb => [red, green, blue])),
    )
    const worst = (colorFor: (background: Rgb) => string) =>
      Math.min(
        ...backgrounds.map((background) => contrastRatio(parseHexColor(colorFor(background))!, background)),
      )
    expect(worst(templateTextColorFor)).toBeGreaterThanOrEqual(4.5)
    expect(worst(templateLineColorFor)).toBeGreaterThanOrEqual(3)
  })

  test('take the opposite hue, and grey on grey', () => {
    expect(templateLineColorFor([0, 0, 80])).toBe('#efef6c')
    expect(templateTextColorFor([250, 250, 250])).toBe('#242424')
  })

  test('are judged by what shows through an overlay', () => {
    // One red pixel at a fifth of full opacity, and one fully transparent, whose colour must not
    // count.
    const overlay = Uint8ClampedArray.of(200, 0, 0, 51, 9, 9, 9, 0)
    expect(meanColorOfPixels(overlay)).toEqual([200, 0, 0])
    expect(meanColorOfPixels(overlay.slice(4))).toBeNull()
    // Writes into `overlay` itself, so the checks of the bare overlay have to come first. The red
    // pixel becomes 40, 0, 80 and the transparent one 0, 0, 100; their mean is 20, 0, 90.
    compositeOverBackdrop(overlay, Uint8ClampedArray.of(0, 0, 100, 255, 0, 0, 100, 255))
    expect(meanColorOfPixels(overlay)).toEqual([20, 0, 90])
  })
})
