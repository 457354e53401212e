import { setTimeout as delay } from 'node:timers/promises'
import { buildLab, fileIn } from '../../tests/kit/lab.ts'
import { median, watchMemory } from '../../tests/kit/measuring.ts'
import { photo } from '../../tests/kit/photos.ts'
import type { Measure } from '../bench.ts'

const TURNS = 5
const PHOTOS_IN_A_ROW = 10
const REST_SECONDS = 20

/** Photo to master against the bare work, and the memory that ten photos take and give back. */
export const measure: Measure = async ({ app, browser }) => {
  const lab = await buildLab<typeof import('../../tests/labs/intake-bench.ts')>('intake-bench')

  /** Each measurement has a page, and so a process, of its own. */
  async function openWith(name: string, bytes: Uint8Array) {
    const page = await browser.newPage()
    const media = await lab.open(page, app.url(''))
    return { page, media, file: await fileIn(page, name, bytes) }
  }

  async function cameraPhoto(width: number, height: number) {
    const { page, media } = await openWith('', new Uint8Array())
    const base64 = await media.evaluate((media, [width, height]) => media.cameraPhoto(width, height), [
      width,
      height,
    ] as const)
    await page.close()
    return Buffer.from(base64, 'base64')
  }

  async function speed(name: string, bytes: Uint8Array, limit: number) {
    const { page, media, file } = await openWith(name, bytes)
    const time = (work: 'convertImageFile' | 'doBareWork') =>
      media.evaluate(
        async (media, { work, file }) => {
          const start = performance.now()
          await media[work](file)
          return performance.now() - start
        },
        { work, file },
      )
    // In turns, so that a busy machine slows both alike. The first turn loads the code and does not count.
    const turns = []
    for (let turn = 0; turn <= TURNS; turn++)
      turns.push({ ours: await time('convertImageFile'), bare: await time('doBareWork') })
    await page.close()
    const ours = median(turns.slice(1).map((turn) => turn.ours))
    const bare = median(turns.slice(1).map((turn) => turn.bare))
    const measured = `${Math.round(ours)} ms / ${Math.round(bare)} ms = ${(ours / bare).toFixed(2)}`
    return { what: `${name} to master, against the bare work`, measured, limit: String(limit) }
  }

  async function memory(name: string, bytes: Uint8Array) {
    const { page, media, file } = await openWith(name, bytes)
    const { now, peak } = await watchMemory(browser)
    for (let count = 0; count < PHOTOS_IN_A_ROW; count++) {
      await media.evaluate((media, file) => media.convertImageFile(file), file)
    }
    await delay(REST_SECONDS * 1000)
    const rows = [
      { what: `ten of ${name}, highest memory`, measured: `${peak()} MB`, limit: '900 MB' },
      { what: `ten of ${name}, ${REST_SECONDS} s later`, measured: `${now()} MB`, limit: '300 MB' },
    ]
    await page.close()
    return rows
  }

  const jpeg = await cameraPhoto(4032, 3024)
  // In tiles and turned, as a phone writes it. The tiles share their data: a small file, but a real photo's work.
  const heic = photo('turned-tiles.heic')
  return [
    await speed('12 MP.jpg', jpeg, 1.3),
    await speed('48 MP.jpg', await cameraPhoto(8064, 6048), 1.3),
    await speed('12 MP.heic', heic, 1.2),
    ...(process.platform === 'linux'
      ? [...(await memory('12 MP.jpg', jpeg)), ...(await memory('12 MP.heic', heic))]
      : []),
  ]
}
