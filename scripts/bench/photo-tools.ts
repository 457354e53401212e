/*
 * Measures the photo tools on a phone-sized page: how many frames survive a drag of the editor's
 * zoom, and the longest task while a boost and a background removal run. One page goes through all
 * three in turn, so each step starts from the state the last one left. The editor is closed
 * without applying anything, while the boost is applied and its preview awaited before the
 * background is cut. The slowdown is set once the first preview stands, so it weighs on the tools
 * and not on the upload.
 */
import type { Page } from 'playwright-core'
import { fileField, finishedPreview } from '../../tests/kit/composer.ts'
import { button } from '../../tests/kit/controls.ts'
import { enlargedSample } from '../../tests/kit/measuring.ts'
import { newVisitor, open, PHONE } from '../../tests/kit/visitor.ts'
import type { Measure } from '../bench.ts'

const DRAG_FRAMES = 120
const FRAME_MS = 1000 / 60

/** Moves the slider in every frame; answers the share of frames that came in time. */
async function framesKeptOnSlider(page: Page): Promise<string> {
  // All frames run inside one evaluate call, so no round trip to the browser falls between two of
  // them.
  const took = await page
    .getByRole('slider', { name: 'Yakınlaş' })
    .evaluate(async (slider: HTMLInputElement, frames) => {
      const start = await new Promise<number>(requestAnimationFrame)
      let now = start
      for (let frame = 0; frame < frames; frame++) {
        // Goes from 3 down to 1 and back in 80 steps: frame 0 gives 3, frame 40 gives 1, frame 80
        // gives 3 again.
        slider.valueAsNumber = 1 + Math.abs((frame % 80) - 40) * 0.05
        slider.dispatchEvent(new Event('input', { bubbles: true }))
        now = await new Promise<number>(requestAnimationFrame)
      }
      return now - start
    }, DRAG_FRAMES)
  // 120 frames should last 2,000 ms; if they took 2,500 ms, the answer is 80 %.
  return `${Math.round((100 * DRAG_FRAMES * FRAME_MS) / took)} %`
}

async function longestTask(page: Page, work: () => Promise<unknown>): Promise<string> {
  // The handle points at the live array in the page, which the observer goes on filling while the
  // work runs.
  const tasks = await page.evaluateHandle(() => {
    const lengths: number[] = []
    const observer = new PerformanceObserver((seen) =>
      lengths.push(...seen.getEntries().map((task) => task.duration)),
    )
    observer.observe({ type: 'longtask' })
    return lengths
  })
  const start = performance.now()
  await work()
  // The 0 covers an empty list. Browsers report a long task only from 50 ms up, hence "under 50".
  const longest = Math.round(Math.max(0, ...(await tasks.jsonValue())))
  return `${longest || 'under 50'} ms, of ${Math.round(performance.now() - start)} ms in all`
}

/** Whether the page stays usable under the photo tools, with the processor slowed four times. */
export const measure: Measure = async ({ app, browser }) => {
  const page = await newVisitor(browser, app, { as: 'shop', viewport: PHONE })
  // The slowdown keeps a core busy, so on a loaded machine one step can outlast the usual wait.
  page.setDefaultTimeout(120_000)
  await open(page, '/create')
  const [, photo = ''] = (await enlargedSample(page)).split(',')
  await fileField(page).setInputFiles({
    name: 'photo.jpg',
    mimeType: 'image/jpeg',
    buffer: Buffer.from(photo, 'base64'),
  })
  await finishedPreview(page).waitFor()
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })

  await button(page, 'Düzenle').click()
  await page.locator('.editor-preview').waitFor()
  const frames = await framesKeptOnSlider(page)
  await button(page, 'Vazgeç').click()

  await page.getByRole('button', { name: /^Görsel skor \d+/ }).click()
  // Found beforehand, so that the search for the button is not part of the timed work.
  const boostButton = await button(page, 'Görsel puanını artır').elementHandle()
  const boost = await longestTask(page, async () => {
    await boostButton!.click()
    await page.locator('.boost-pair').waitFor()
  })
  await button(page, 'İyileştirmeyi Uygula').click()
  await finishedPreview(page).waitFor()

  const cutButton = await button(page, 'Arka Planı Kaldır').elementHandle()
  const cutOut = await longestTask(page, async () => {
    await cutButton!.click()
    await page.locator('.ui-toast', { hasText: 'Arka plan kaldırıldı!' }).waitFor()
  })
  return [
    { what: "frames kept while the editor's zoom is dragged", measured: frames, aim: '90 %' },
    { what: 'longest task during a boost', measured: boost, aim: '100 ms' },
    { what: 'longest task during background removal', measured: cutOut, aim: '100 ms' },
  ]
}
