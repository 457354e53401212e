/*
 * Times the making of a video from five large photos on a slowed page, from the press until the
 * download link shows. The page's template call is answered with the real templates but with
 * products made here, so each product carries the same enlarged photo. The finished video is then
 * read back for its frame count.
 */
import { answerCall } from '../../tests/kit/calls.ts'
import { button } from '../../tests/kit/controls.ts'
import { enlargedSample } from '../../tests/kit/measuring.ts'
import { downloadLink, readOfferedVideo } from '../../tests/kit/videos.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const SLIDES = 5
const SECONDS = 10

/** How long a slow phone works on an upright video of five 12-megapixel photos. */
export const measure: Measure = async ({ app, browser }) => {
  const page = await newVisitor(browser, app, { as: 'shop', viewport: PHONE })
  await open(page, '/settings')
  const photo = await enlargedSample(page)
  const { templates } = await app.call<{ templates: object[] }>('GET', 'getVideoTemplates', { as: 'shop' })
  const products = Array.from({ length: SLIDES }, (_, id) => ({ id: `${id}`, name: `Ürün ${id}`, photo }))
  // Has to stand before the templates are opened, or the page could ask for them too early.
  await answerCall(page, 'getVideoTemplates', { templates, products })

  await button(page, 'Video şablonları').click()
  await button(page, `Vitrin (dikey) · ${SECONDS} sn`).click()
  for (const { name } of products) await page.getByRole('checkbox', { name }).check()
  const session = await page.context().newCDPSession(page)
  // Set after the choices are made, so that only the making is slowed.
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  const start = performance.now()
  await button(page, 'Video oluştur').click()
  await downloadLink(page).waitFor({ timeout: 180_000 })
  const took = (performance.now() - start) / 1000
  // Lifted again so that reading the video back runs at full speed.
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })

  const { frames } = await readOfferedVideo(page)
  await page.context().close()

  return [
    {
      what: `an upright video of ${SECONDS} s at 4× slowdown`,
      measured: `${took.toFixed(1)} s`,
      aim: '30 s',
    },
    { what: 'its frames', measured: frames ?? 0, aim: 30 * SECONDS },
  ]
}
