/*
 * Renders the score card to check the ring's arc and colour at the borders between colours, and
 * what the compact form omits.
 */
import { expect, test } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { FAILED_SCORE, type ImageScore } from './image-score.ts'
import { ImageScoreCard } from './ImageScoreCard.tsx'

const score: ImageScore = {
  ...FAILED_SCORE,
  bands: [{ id: 'light', label: 'Işık', value: 50, hint: 'Işığı dengele' }],
}

// The degrees are rounded: 74 percent of 360 is 266.4, which gives 266. The pairs 75 and 74, 55
// and 54 lie on either side of a change of colour.
test.each([
  [75, 270, 'stroke-ok'],
  [74, 266, 'stroke-primary'],
  [55, 198, 'stroke-primary'],
  [54, 194, 'stroke-bad'],
])('a score of %i fills %i degrees of the ring with %s', async (overall, degrees, color) => {
  const page = await render(<ImageScoreCard score={{ ...score, overall }} />)
  const arc = page.querySelector(`[aria-label="Genel skor ${overall}"] .${color}`)
  expect(arc?.getAttribute('stroke-dasharray')).toBe(`${degrees} 360`)
})

test('the compact card keeps the meters and leaves out the bands', async () => {
  const full = await render(<ImageScoreCard score={score} />, 'en')
  const compact = await render(<ImageScoreCard score={score} compact />, 'en')
  // The hint stays Turkish on an English page, because it comes with the score.
  expect(full.textContent).toContain('Işığı dengele')
  expect(compact.textContent).toContain('Social media 50')
  expect(compact.textContent).not.toContain('Işığı dengele')
})
