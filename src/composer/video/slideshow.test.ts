/*
 * Tests the pure helpers behind template videos: captions, the suggested subject, slide timing,
 * line breaks and the options made from typed words. No canvas or encoder is needed, since
 * measuring text is replaced by counting letters.
 */
import { expect, test } from 'vitest'
import { onlySubject, templateVideoOptions } from './ai-video.ts'
import { captionPattern, fillSlideCaption, slideAt, wrapCanvasText } from './slideshow.ts'

const item = (name: string, priceTl: number | null) => ({ id: '1', name, photo: '', priceTl })

// Rows with two entries leave `text` undefined and get the style's own pattern. A price of 0 is
// left out like null, and a name such as `$& {fiyat}` must come through literally, neither read as
// a replacement pattern nor filled again.
test.each([
  [item('Kupa', 1250), 'Kupa 1.250 ₺'],
  [item('Kupa', 12.5), 'Kupa 12,5 ₺'],
  [item(' Mavi\nkupa ', 0), 'Mavi kupa'],
  [item('$& {fiyat}', null), '$& {fiyat}'],
  [item('Kupa', 90), 'Yeni sezon · 90 ₺', 'Yeni sezon'],
  [item('Kupa', null), 'Yeni sezon', 'Yeni sezon'],
  [item('Kupa', 90), '90 ₺ · Kupa', '{fiyat} · {urun}'],
  [item('', null), 'Bize yaz', '{urun} · {fiyat} · Bize yaz'],
])('the price style writes %o as "%s"', (slide, caption, text?: string) => {
  expect(fillSlideCaption(captionPattern({ style: 'price', seconds: 6, text }), slide)).toBe(caption)
})

test('a suggestion names a product only where the video shows no other', () => {
  const [cup, plate, ownPhoto] = [item('Kupa', 90), item('Tabak', null), item('', null)]
  const subjects = [[cup], [cup, plate], [cup, ownPhoto], [ownPhoto], []].map((slides) =>
    onlySubject(slides, 'Yeni'),
  )
  expect(subjects).toEqual(['Kupa', '', '', 'Yeni', 'Yeni'])
})

test('slides share the length evenly, and a caption breaks between words', () => {
  // With four slides, 0.375 × 4 = 1.5: the second slide, half done. A share of 1 would give index
  // 4, so it is held at 3 with progress 1.
  expect([0, 0.375, 1].map((share) => slideAt(share, 4))).toEqual([
    { index: 0, progress: 0 },
    { index: 1, progress: 0.5 },
    { index: 3, progress: 1 },
  ])
  // Each letter is one unit wide, so a line holds six. `peştamallık` has eleven and stands alone
  // uncut, and `90 ₺` stays together.
  const letters = { measureText: (text: string) => ({ width: text.length }) }
  expect(wrapCanvasText(letters, ' el  işi peştamallık bez 90 ₺', 6)).toEqual([
    'el işi',
    'peştamallık',
    'bez',
    '90 ₺',
  ])
})

test.each([
  ['slide', '', ' ', 1, 4, '{urun}'],
  ['price', '', '', 3, 6, '{urun} {fiyat}'],
  ['price', 'Yeni', 'Bize yaz', 5, 10, 'Yeni · Bize yaz · {fiyat}'],
])('a template video: %s, "%s", "%s", %i slides', (style, title, lines, slides, seconds, pattern) => {
  const options = templateVideoOptions(style, { title, lines }, slides)
  expect([options.seconds, captionPattern(options)]).toEqual([seconds, pattern])
})
