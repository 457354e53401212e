import { expect, test } from 'vitest'
import { templateVideoOptions } from './ai-video.ts'
import { captionPattern, fillSlideCaption, slideAt, wrapCanvasText } from './slideshow.ts'

const item = (name: string, priceTl: number | null) => ({ id: '1', name, photo: '', priceTl })

test.each([
  [item('Kupa', 1250), 'Kupa 1.250 ₺'],
  [item('Kupa', 12.5), 'Kupa 12,5 ₺'],
  [item(' Mavi\nkupa ', 0), 'Mavi kupa'],
  [item('$& {fiyat}', null), '$& {fiyat}'],
])('the price style writes %o as "%s"', (slide, caption) => {
  expect(fillSlideCaption(captionPattern({ style: 'price', seconds: 6 }), slide)).toBe(caption)
})

test('slides share the length evenly, and a caption breaks between words', () => {
  expect([0, 0.375, 1].map((share) => slideAt(share, 4))).toEqual([
    { index: 0, progress: 0 },
    { index: 1, progress: 0.5 },
    { index: 3, progress: 1 },
  ])
  const letters = { measureText: (text: string) => ({ width: text.length }) }
  expect(wrapCanvasText(letters, ' el  işi peştamallık bez', 6)).toEqual(['el işi', 'peştamallık', 'bez'])
})

test.each([
  ['slide', '', ' ', 1, 4, '{urun}'],
  ['price', '', '', 3, 6, '{urun} {fiyat}'],
  ['price', 'Yeni', 'Bize yaz', 5, 10, 'Yeni · Bize yaz'],
])('a template video: %s, "%s", "%s", %i slides', (style, title, lines, slides, seconds, pattern) => {
  const options = templateVideoOptions(style, { title, lines }, slides)
  expect([options.seconds, captionPattern(options)]).toEqual([seconds, pattern])
})
