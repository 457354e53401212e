/*
 * Times a 12-megapixel photo from the pick to its finished preview, sets that against the bare
 * media pipeline, and then counts frames while the crop is dragged. The bare pipeline runs in a
 * lab page and the composer in a visitor's page, both with the same photo. The drag comes last,
 * because it works on the photo that the timed turns left in the composer.
 */
import type { Page } from 'playwright-core'
import { fileField } from '../../tests/kit/composer.ts'
import { buildLab, fileIn } from '../../tests/kit/lab.ts'
import { atRest, median } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const TURNS = 7
const DRAG_FRAMES = 120
const FRAME_MS = 1000 / 60

/** From the pick until the finished picture, layout and all, has loaded in the preview. */
async function timePreview(page: Page, buffer: Buffer): Promise<number> {
  // The listeners must be in place before the file is set. The promise is wrapped in an object
  // because a bare one would be awaited here, before anything has been picked, and the call would
  // not return.
  const watch = await page.evaluateHandle(() => {
    let pickedAt = 0
    const { promise, resolve } = Promise.withResolvers<number>()
    const noteLoad = ({ target }: Event) => {
      const isFinished = target instanceof Element && target.matches('.preview-frame img[src^="data:"]')
      // While pickedAt is 0 nothing has been picked, so a picture that loads late from an earlier
      // turn is not taken for the new one.
      if (pickedAt && isFinished) resolve(performance.now() - pickedAt)
    }
    document.addEventListener('change', () => (pickedAt = performance.now()), { once: true, capture: true })
    // Load events do not bubble, so the document hears them only in the capture phase.
    document.addEventListener('load', noteLoad, { capture: true })
    return { took: promise }
  })
  await fileField(page).setInputFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer })
  return watch.evaluate(({ took }) => took)
}

/** Moves the held photo in every frame; answers the share of frames that came in time. */
async function framesKeptInDrag(page: Page): Promise<number> {
  await page.getByRole('button', { name: 'Yakınlaştır' }).click({ clickCount: 3 })
  const surface = page.getByRole('button', { name: 'Fotoğrafı ok tuşlarıyla taşı' })
  await surface.hover()
  await atRest(page)
  await page.mouse.down()
  // The moves are made inside the page, one for each frame, so that the traffic between test and
  // browser does not set the pace.
  const took = await surface.evaluate(async (element, frames) => {
    const box = element.getBoundingClientRect()
    const placing = () => element.previousElementSibling?.getAttribute('style')
    const before = placing()
    const start = await new Promise<number>(requestAnimationFrame)
    let now = start
    for (let frame = 0; frame < frames; frame++) {
      // Sways up to 40 pixels to either side of the middle. The last frame, 119, stands about 25
      // pixels to the left, so the placing compared afterwards differs from the one at the start.
      const clientX = box.x + box.width / 2 + 40 * Math.sin(frame / 10)
      const clientY = box.y + box.height / 2
      element.dispatchEvent(
        new PointerEvent('pointermove', { bubbles: true, pointerId: 1, clientX, clientY }),
      )
      now = await new Promise<number>(requestAnimationFrame)
    }
    // A photo that stays put would cost little to draw and give a good but meaningless share.
    if (placing() === before) throw new Error('The photo did not follow the pointer.')
    return now - start
  }, DRAG_FRAMES)
  await page.mouse.up()
  // 120 frames should take 2,000 ms; if they took 2,500 ms, the share is 0.8.
  return (DRAG_FRAMES * FRAME_MS) / took
}

/** What the composer adds to the media pipeline, and whether the crop follows the finger. */
export const measure: Measure = async ({ app, browser }) => {
  const lab = await buildLab<typeof import('../../tests/labs/composer-bench.ts')>('composer-bench')
  const barePage = await browser.newPage()
  const media = await lab.open(barePage, app.url(''))
  // Sent as base64, since the result of evaluate has to be serialised on its way out of the page.
  const photo = Buffer.from(await media.evaluate((media) => media.cameraPhoto(3024, 4032)), 'base64')
  const file = await fileIn(barePage, 'photo.jpg', photo)
  const page = await newVisitor(browser, app, { as: 'shop', viewport: PHONE })
  await open(page, '/create')

  // In turns, so that a busy machine slows both alike. The first turn loads the code and does not count.
  const turns = []
  // Runs eight turns, 0 to 7; slice(1) drops turn 0 below, which leaves seven for the medians.
  for (let turn = 0; turn <= TURNS; turn++) {
    const bare = await media.evaluate((media, file) => media.timePipeline(file), file)
    turns.push({ bare, ours: await timePreview(page, photo) })
    await atRest(page)
  }
  const ours = median(turns.slice(1).map((turn) => turn.ours))
  const bare = median(turns.slice(1).map((turn) => turn.bare))
  const rows = [
    {
      what: '12 MP photo to finished preview, against the pipeline alone',
      measured: `${Math.round(ours)} ms / ${Math.round(bare)} ms = ${(ours / bare).toFixed(2)}`,
      aim: '1.2',
    },
  ]

  await page.getByRole('button', { name: 'Kadrajı ayarla' }).click()
  const session = await page.context().newCDPSession(page)
  // Rate 1 is the processor at full speed. The crop stays open between the two drags.
  for (const rate of [1, 4]) {
    await session.send('Emulation.setCPUThrottlingRate', { rate })
    const measured = `${Math.round(100 * (await framesKeptInDrag(page)))} %`
    rows.push({
      what: `frames kept while dragging the crop, processor slowed ${rate} times`,
      measured,
      aim: '95 %',
    })
  }
  return rows
}
