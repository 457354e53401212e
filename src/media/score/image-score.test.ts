/*
 * Pins the image score and the product guess to exact numbers and Turkish sentences, using small
 * generated pictures instead of photo files. Flat colours, stripes and a bright middle each bring
 * out one side of the score. The results are regression values: a changed weight or threshold in
 * the scoring fails here and has to be a deliberate choice.
 */
import { describe, expect, test } from 'vitest'
import type { Rgb } from '#media/color.ts'
import {
  FAILED_SCORE,
  scoreFromAiAnalysis,
  scoreImageData,
  verdictFor,
  type ImageScore,
} from './image-score.ts'
import { describeVision, guessProductVision } from './product-vision.ts'

/**
 * An opaque picture of 160 by 160 pixels with four bytes each, coloured by position.
 */
function picture(colorAt: (x: number, y: number) => Rgb) {
  const data = new Uint8ClampedArray(160 * 160 * 4)
  for (let at = 0; at < 160 * 160; at++) data.set([...colorAt(at % 160, Math.floor(at / 160)), 255], at * 4)
  return { data, width: 160, height: 160 }
}

const grey = (value: number): Rgb => [value, value, value]
const flat = (color: Rgb) => picture(() => color)
/**
 * Keyed by id, so that a test can name a band without relying on the order.
 */
const bandsOf = ({ bands }: ImageScore) => Object.fromEntries(bands.map(({ id, value }) => [id, value]))

describe('the score', () => {
  test('of flat grey names the first of its weakest sides', () => {
    const score = scoreImageData(flat(grey(128)))
    // Contrast, colour and sharpness tie at 0, and the verdict below speaks of contrast, the first
    // of them.
    expect(bandsOf(score)).toEqual({ light: 97, contrast: 0, color: 0, sharp: 0, frame: 55 })
    expect(score).toMatchObject({ social: 26, product: 48, overall: 37 })
    expect(score.verdict).toBe('Zayıf tanıtım karesi. Daha net gölge-ışık. Daha yakın, daha aydınlık çek.')
  })

  test('of black counts the lost shadows', () => {
    const score = scoreImageData(flat(grey(0)))
    // Overall fits the mean of the two main values: 0 and 11 give 5.5, rounded to 6.
    expect(score).toMatchObject({ social: 0, product: 11, overall: 6 })
    expect(score.bands[0]?.hint).toBe('Çok karanlık veya yanmış')
  })

  test('likes a bright middle, colour and detail, but not neon or harsh edges', () => {
    // A block of 64 by 72 pixels in the middle is 30 levels brighter than the rest.
    const lit = picture((x, y) => grey(x >= 48 && x < 112 && y >= 44 && y < 116 ? 130 : 100))
    // Columns in pairs, two dark and two lighter. A step of 20 counts as detail, one of 60 as too
    // harsh.
    const stripes = (depth: number) => picture((x) => grey(x % 4 < 2 ? 100 : 100 + depth))
    expect(bandsOf(scoreImageData(lit)).frame).toBe(88)
    expect(bandsOf(scoreImageData(flat([200, 120, 60]))).color).toBe(100)
    expect(bandsOf(scoreImageData(flat([255, 0, 0]))).color).toBe(20)
    expect(bandsOf(scoreImageData(stripes(20))).sharp).toBe(44)
    expect(bandsOf(scoreImageData(stripes(60))).sharp).toBe(0)
  })

  test('of a cut-out is that of its product, whatever lies around it', () => {
    const product = picture((x, y) => [90 + (x % 8) * 9, 60 + (y % 8) * 9, 40])
    const isDrawn = (at: number) => Math.hypot((at % 160) - 80, Math.floor(at / 160) - 80) < 48
    // Outside a circle of radius 48 all four channels become 0, alpha included. The index counts
    // bytes, so shifting it by two gives the pixel.
    const cutOut = { ...product, data: product.data.map((value, at) => (isDrawn(at >> 2) ? value : 0)) }
    const [whole, alone] = [bandsOf(scoreImageData(product)), bandsOf(scoreImageData(cutOut))]
    // Framing is left out of the comparison, since cutting the product out changes what surrounds
    // it; it gets its own check below.
    for (const band of ['light', 'contrast', 'color', 'sharp'])
      expect(Math.abs(alone[band]! - whole[band]!), band).toBeLessThan(5)
    expect(alone.frame).toBeGreaterThan(80)
  })

  // The two high scores need no advice. 55 and 54 lie on either side of a border: both pass on the
  // band's hint, but only 55 names the band as the weakest side.
  test.each([
    [85, 'Akışta durdurur.'],
    [72, 'Paylaşıma uygun.'],
    [55, 'Orta. En zayıf yan: ışık. Işığı dengele.'],
    [54, 'Zayıf tanıtım karesi. Işığı dengele.'],
  ])('of %i reads "%s"', (overall, start) => {
    expect(verdictFor(overall, { id: 'light', label: 'Işık', value: 50, hint: 'Işığı dengele' })).toContain(
      start,
    )
  })

  test("from the server's analysis stays between 0 and 100 and has a verdict", () => {
    const hints = { light: 'l', contrast: 'k', color: 'r', sharpness: 'n', framing: 'f' }
    // An overall of 104 and a contrast of -3 lie outside the range and must come back as 100 and
    // 0. The empty verdict is replaced by a fixed sentence.
    const score = scoreFromAiAnalysis({
      overall: 104,
      light: 60,
      contrast: -3,
      color: 93,
      sharpness: 70,
      framing: 80,
      hints,
      verdict: '',
    })
    expect(score).toMatchObject({
      overall: 100,
      social: 50,
      product: 70,
      verdict: 'Puan yapay zekâ analiziyle hesaplandı.',
    })
    // Joining hint and value shows that each hint stays with its own band, although the analysis
    // says sharpness and framing where the bands say sharp and frame.
    expect(score.bands.map(({ value, hint }) => `${hint}${value}`)).toEqual([
      'l60',
      'k0',
      'r93',
      'n70',
      'f80',
    ])
  })
})

describe('the product guess', () => {
  // One flat colour stands for each case. Fashion appears twice, as a greyish blue and a strong
  // one with different confidence, and plain white ends in the general category.
  test.each<[Rgb, string, number]>([
    [[180, 120, 50], 'firin', 78],
    [[220, 60, 50], 'yemek', 78],
    [[170, 90, 200], 'kozmetik', 70],
    [[100, 110, 140], 'moda', 68],
    [[140, 115, 90], 'elisi', 66],
    [[220, 220, 218], 'ev', 62],
    [[40, 90, 220], 'moda', 64],
    [[255, 255, 255], 'genel', 54],
  ])('takes the colour %j for %s', (color, category, confidence) => {
    expect(guessProductVision(flat(color))).toMatchObject({ category, confidence })
  })

  test('tells the writer what the score found', () => {
    const pixels = flat(grey(128))
    // The weak side comes last and is contrast, the same one that the verdict picks for this grey.
    expect(describeVision(guessProductVision(pixels, scoreImageData(pixels))).split(' · ')).toEqual([
      'Görselden tanıma: Vitrin ürünü (Vitrin ürünü, net ve duru)',
      'Vitrin ürünü görünümü, net ve duru',
      'Ürünü biraz daha yakın ve aydınlık çek',
      'Zayıf yan: kontrast — Daha net gölge-ışık',
    ])
    // With the failed score the guess must carry exactly two selling points.
    expect(guessProductVision(pixels, FAILED_SCORE).sellingPoints).toHaveLength(2)
  })
})
