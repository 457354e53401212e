/*
 * Feeds whole, damaged and odd photos to the converter inside a real browser page and checks the
 * picture, the progress or the error that comes out. The bytes are prepared in Node, `fileIn`
 * turns them into a file in the page, the lab's module converts it there, and measurements come
 * back. `tryOn` binds these steps to one page. Tests that merely convert share a page through
 * `sharedLab`; those that watch requests, replace the worker or move the clock take a fresh one
 * from `openLab`.
 */
import { setTimeout as delay } from 'node:timers/promises'
import { crc32, deflateSync } from 'node:zlib'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { keptTab, visitor } from './kit/journey.ts'
import { buildLab, fileIn } from './kit/lab.ts'
import {
  bytesOf,
  colourDistance,
  firstHalf,
  photo,
  QUARTERS,
  rawOf,
  TIFF_DATA_OFFSET,
  tiffOf,
  turnedWebp,
  withOrientation,
} from './kit/photos.ts'

/**
 * Built once while the module loads. The type argument is what gives the callbacks of `evaluate`
 * the types of the lab's functions, though they run in the page.
 */
const lab = await buildLab<typeof import('./labs/intake.ts')>('intake')

const WORKER = /photo-worker/
const DECODERS = /heif|tiff|\.wasm/
/** What two rounds of lossy packing may change. */
const TOLERANCE = 6

const jpeg = photo('quarters.jpg')

/** A page of its own, for what counts its requests or changes it. */
async function openLab(prepare?: (page: Page) => Promise<unknown>) {
  const page = await visitor()
  const requested: string[] = []
  // Listening starts before the lab opens, so `loaded` also knows of what was fetched while the
  // page was loading.
  page.context().on('request', (request) => requested.push(request.url()))
  const media = await lab.open(page)
  // Runs with the lab open but before any photo is converted. A route for the worker has to be set
  // by then, or the real worker would already be there.
  await prepare?.(page)
  return { ...tryOn(page, media), loaded: (file: RegExp) => requested.some((url) => file.test(url)) }
}

const tab = keptTab()
let shared: ReturnType<typeof lab.open> | undefined

/** The page of all tests that only convert photos. */
async function sharedLab() {
  const page = await tab()
  // The promise is stored, not its result, so the lab is opened once even if two callers come
  // together. An opening that failed would be kept as well and fail each later caller.
  return tryOn(page, await (shared ??= lab.open(page)))
}

function tryOn(page: Page, media: Awaited<ReturnType<typeof lab.open>>) {
  async function convert(name: string, bytes: Uint8Array = photo(name)) {
    return media.evaluate(
      async (media, file) => {
        const progress: string[] = []
        // The master is split off because it stays in the page; the rest of the result travels
        // back as it is. Each progress report is joined into one string, such as 'decode 20'.
        const { master, ...image } = await media.convertImageFile(file, (...step) =>
          progress.push(step.join(' ')),
        )
        return { ...image, progress, seen: await media.look(master) }
      },
      await fileIn(page, name, bytes),
    )
  }

  async function failureOf(name: string, bytes: Uint8Array) {
    // A conversion that succeeds gives undefined, so a bad file that is accepted shows up in the
    // comparison. The error is taken apart inside the page, where `adviceForPhotoFailure` can
    // still be given the very error that was thrown.
    return media.evaluate(
      (media, file) =>
        media.convertImageFile(file).then(
          () => undefined,
          (error: Error) => ({ message: error.message, advice: media.adviceForPhotoFailure(error).en }),
        ),
      await fileIn(page, name, bytes),
    )
  }

  return { page, media, convert, failureOf }
}

test('every kind of photo keeps its colours, and a decoder loads only for the kind that needs it', async () => {
  const { convert, loaded } = await openLab()
  async function check(name: string, format: string, bytes?: Uint8Array) {
    const image = await convert(name, bytes)
    expect(image, name).toMatchObject({
      format,
      hasAlpha: false,
      seen: { type: 'image/jpeg', width: 100, height: 64 },
    })
    expect(colourDistance(image.seen.quarters, QUARTERS), name).toBeLessThanOrEqual(TOLERANCE)
    expect(image.progress).toEqual(['read 5', 'decode 20', 'resize 60', 'encode 85', 'encode 100'])
  }

  // The order of these checks matters: `loaded` looks at all requests so far, so the kinds that
  // need no decoder come before TIFF, and TIFF comes before HEIC.
  await check('quarters.jpg', 'jpeg')
  await check('quarters.png', 'png')
  await check('quarters.webp', 'webp')
  await check('animation.gif', 'gif')
  // A PNG under the name of a HEIC: the bytes decide the format, not the ending, and no decoder
  // may load for it.
  await check('wrong-ending.heic', 'png', photo('quarters.png'))
  // The JPEG inside the camera's file is what gets converted, so this kind needs no decoder
  // either.
  await check('camera.nef', 'raw', rawOf(jpeg, 1))
  expect([loaded(WORKER), loaded(/jobs/), loaded(DECODERS)]).toEqual([true, false, false])

  await check('quarters.tif', 'tiff')
  await check('wide-gamut.tif', 'tiff')
  expect(loaded(/heif/)).toBe(false)
  await check('quarters.heic', 'heic')
  await check('wide-gamut.heic', 'heic')

  const { quarters } = (await convert('print-colours.tif')).seen
  const grey = quarters[3]!.slice(0, 3)
  // In a neutral grey the three channels are equal, so the gap between the largest and the
  // smallest measures the tint. It is held to the strict tolerance, while the colours as a whole
  // may stray up to 30.
  expect(Math.max(...grey) - Math.min(...grey), 'the tint of a printed grey').toBeLessThanOrEqual(TOLERANCE)
  expect(colourDistance(quarters, QUARTERS)).toBeLessThanOrEqual(30)
})

test('a large HEIC is scaled while it is decoded, and still tells its own size', async () => {
  const { convert } = await sharedLab()
  // The longer side comes down to 2560. The factor is 2560 / 4032, about 0.635, which turns 3024
  // into 1920.
  expect(await convert('turned-tiles.heic')).toMatchObject({
    srcWidth: 3024,
    srcHeight: 4032,
    seen: { width: 1920, height: 2560 },
  })
})

test('a camera’s file without a JPEG is read from its page, unless that is a thumbnail', async () => {
  const { convert, failureOf } = await sharedLab()
  // The keys are TIFF tags: 256 and 257 are width and height, 258 the bits per sample, 262 the
  // meaning of the values, 273 where the pixels begin. At one byte a pixel and eight rows, a width
  // of 1024 needs 8192 bytes and a width of 96 needs 768.
  const withPage = (width: number) =>
    tiffOf([{ 256: width, 257: 8, 258: 8, 262: 1, 273: TIFF_DATA_OFFSET }], new Uint8Array(width * 8))
  expect(await convert('camera.dng', withPage(1024))).toMatchObject({ format: 'raw', width: 1024 })
  expect((await failureOf('camera.dng', withPage(96)))?.message).toContain('Bu RAW dosyası okunamadı.')
})

test('a photo stands upright however the camera was held', async () => {
  const { convert } = await sharedLab()
  // For the orientations 1 to 8: which stored quarter comes to lie where.
  const orders = ['0123', '1032', '3210', '2301', '0213', '2031', '3120', '1302']
  for (const [index, order] of orders.entries()) {
    const orientation = index + 1
    // Orientation 6 has the order '2031': the upper left shows stored quarter 2, the upper right
    // 0, the lower left 3 and the lower right 1.
    const expected = Array.from(order, (quarter) => QUARTERS[Number(quarter)]!)
    // In the last file both the container and the JPEG within it name the orientation, which must
    // still be applied once. Applied twice, orientation 6 would turn the photo by 180 degrees
    // instead of 90.
    const files = {
      'phone.jpg': withOrientation(jpeg, orientation),
      'phone.webp': turnedWebp(orientation),
      'camera.arw': rawOf(jpeg, orientation),
      'says-it-twice.raf': rawOf(withOrientation(jpeg, orientation), orientation),
    }
    for (const [name, bytes] of Object.entries(files)) {
      const { seen, srcWidth } = await convert(name, bytes)
      // Orientations 5 to 8 swap the sides, so a photo stored as 100 × 64 reports a width of 64.
      expect(srcWidth, `${name} ${orientation}`).toBe(orientation < 5 ? 100 : 64)
      expect(colourDistance(seen.quarters, expected), `${name} ${orientation}`).toBeLessThanOrEqual(TOLERANCE)
    }
  }

  // The order of orientation 6 from the table above, a quarter turn clockwise.
  const toTheRight = Array.from('2031', (quarter) => QUARTERS[Number(quarter)]!)
  for (const name of ['turned.tif', 'turned-by-exif.heic'])
    expect(colourDistance((await convert(name)).seen.quarters, toTheRight), name).toBeLessThanOrEqual(
      TOLERANCE,
    )
})

test('huge, tiny and transparent photos, converted at the same time, each get their own master', async () => {
  const { media, convert } = await sharedLab()
  // The sizes probe the limit of 2560: 6000 × 1500 becomes 2560 × 640, and 2 × 9000 would be 0.57
  // wide but keeps one pixel. The last two differ only in the third argument, 20 against 21, and
  // fall on either side of the border between a JPEG and a PNG master.
  const masters = await media.evaluate((media) => {
    const pictures = [
      media.redPng(6000, 1500),
      media.redPng(1, 1),
      media.redPng(2, 9000),
      media.redPng(64, 64, 20),
      media.redPng(64, 64, 21),
    ]
    // All five conversions are under way together. Most results differ in size or type, so a
    // master handed to the wrong caller would show.
    return Promise.all(
      pictures.map(async (picture) => {
        const { master, pick } = await media.convertImageFile(await picture)
        const { type, width, height, quarters } = await media.look(master)
        return [type, width, height, pick.format, quarters[3]![0]! > 250]
      }),
    )
  })
  expect(masters).toEqual([
    ['image/jpeg', 2560, 640, 'landscape', true],
    ['image/jpeg', 1, 1, 'square', true],
    ['image/jpeg', 1, 2560, 'story', true],
    ['image/jpeg', 64, 64, 'square', true],
    ['image/png', 64, 64, 'square', true],
  ])
  // The fourth value of a colour is its alpha: only the last quarter is see-through, and the
  // master must keep it so.
  expect((await convert('transparent.avif')).seen.quarters.map((colour) => colour[3])).toEqual([
    255, 255, 255, 0,
  ])
})

/** A whole and valid PNG of 30,000 black pixels a side. */
function enormousPng() {
  // PNG stores numbers as four bytes, highest first. `>>>` is used for the top byte because `>>`
  // would make it negative once the highest bit is set, as it is in many checksums.
  const long = (value: number) => [value >>> 24, (value >> 16) & 255, (value >> 8) & 255, value & 255]
  // `body` begins with the four letters of the chunk's type. The length leaves them out, hence the
  // minus 4, while the checksum covers them.
  const chunk = (body: Uint8Array) => bytesOf(long(body.length - 4), body, long(crc32(body)))
  const header = bytesOf('IHDR', long(30_000), long(30_000), [1, 0, 0, 0, 0])
  // At one bit a pixel, a row is a filter byte and 30,000 / 8 = 3750 bytes. 30,000 rows make
  // 112,530,000 zero bytes, which pack down to a small file.
  const rows = deflateSync(new Uint8Array(30_000 * (1 + 30_000 / 8)), { level: 1 })
  return bytesOf('\x89PNG\r\n\x1a\n', chunk(header), chunk(bytesOf('IDAT', rows)), chunk(bytesOf('IEND')))
}

test('a cut-out gets a canvas of its own with room around it, and tells where its photo had cut it off', async () => {
  const { media } = await sharedLab()
  const seen = await media.evaluate(async ({ convertImageFile }) => {
    async function convert(...[x, y, width, height]: [x: number, y: number, width: number, height: number]) {
      const context = new OffscreenCanvas(400, 800).getContext('2d')!
      context.fillRect(x, y, width, height)
      const file = new File([await context.canvas.convertToBlob()], 'cut.png', { type: 'image/png' })
      const cut = await convertImageFile(file, undefined, { centreCutOut: true })
      const { focus, cutAt } = cut
      // `focus` is measured in shares of the canvas, so its middle can be compared between
      // canvases of different shapes.
      const middle = [focus.x + focus.w / 2, focus.y + focus.h / 2].map((at) => at.toFixed(2)).join(' ')
      return { format: cut.pick.format, middle, longest: Math.max(focus.w, focus.h).toFixed(2), cutAt }
    }
    // The first block ends at 350 and 750, inside the photo of 400 × 800, so it was cut off
    // nowhere. The second ends at 400 and 800, on the right and lower edges, which gives 1 and 1.
    // The third touches left, right and top but ends at 760, and is expected to name no edge at
    // all.
    return {
      low: await convert(50, 600, 300, 150),
      atEdge: await convert(200, 100, 200, 700),
      trimmed: await convert(0, 0, 400, 800 - 40),
    }
  })
  const centred = { middle: '0.50 0.48', longest: '0.42' }
  expect(seen).toMatchObject({
    low: { ...centred, format: 'square', cutAt: { x: 0, y: 0 } },
    atEdge: { ...centred, format: 'portrait', cutAt: { x: 1, y: 1 } },
    trimmed: { cutAt: undefined },
  })
})

test('a bad file ends in a sentence that says what to do, and the next photo works', async () => {
  const { convert, failureOf } = await sharedLab()
  const heic = photo('quarters.heic')
  const { damaged } = PHOTO_FAILURES
  // Name, bytes and expected sentence. The cut JPEG comes once with and once without an ending and
  // must be judged alike. In the last case a whole JPEG bears the name of a RAW file and is
  // refused with the sentence for RAW.
  const cases: [string, Uint8Array, string][] = [
    ['empty.jpg', bytesOf(), damaged],
    ['half.jpg', jpeg.slice(0, -60), damaged],
    ['half', jpeg.slice(0, -60), damaged],
    ['half.png', firstHalf(photo('quarters.png')), 'Fotoğraf okunamadı'],
    ['text.jpg', bytesOf('Merhaba'), damaged],
    ['enormous.png', enormousPng(), 'Fotoğraf okunamadı'],
    ['empty.heic', bytesOf(), 'HEIC çözülemedi'],
    ['half.heic', heic.slice(0, -60), damaged],
    ['half.tif', firstHalf(photo('quarters.tif')), 'TIFF çözülemedi'],
    ['small.nef', jpeg, 'Bu RAW dosyası okunamadı. JPEG olarak dışa aktarıp tekrar dene.'],
  ]
  for (const [name, bytes, message] of cases) {
    expect(await failureOf(name, bytes), name).toEqual({
      message,
      advice: expect.stringContaining(message === damaged ? 'pick another photo' : 'as a JPEG'),
    })
  }
  // The uncut version of a photo that has just failed, on the same page: the failures must leave
  // the converter usable.
  expect((await convert('quarters.heic')).width).toBe(100)
})

test('a file that holds the worker for ever is refused in the end, and the photo picked after it is not', async () => {
  // The page's timers now stand under the test's control, which has to happen before a conversion
  // sets one.
  const { page, media, loaded } = await openLab((page) => page.clock.install())
  // Tag 259 with the value 5 announces LZW packing. The test relies on the decoder never coming to
  // an end with these bytes.
  const endless = tiffOf(
    [{ 256: 8, 257: 8, 258: 8, 259: 5, 262: 1, 273: 8, 277: 1, 278: 8, 279: 4 }],
    [0x80, 0x40, 0xa0, 0x40],
  )
  // A handle leaves the pending promise and the function in the page, since neither could be sent
  // back to Node.
  const picks = await media.evaluateHandle(
    async (media, [bad, good]) => {
      // Settles at the first report of 'decode', so the test goes on only when work on the bad
      // file has reached that stage.
      const { promise: isDecoding, resolve } = Promise.withResolvers<void>()
      const first = media.convertImageFile(bad!, (stage) => stage === 'decode' && resolve())
      await isDecoding
      // Wrapped in an object, `first` is not awaited on return. Its `catch` is attached here
      // already, so the later refusal does not count as unhandled.
      return {
        first: first.catch((error: Error) => error.message),
        pickNext: () => media.convertImageFile(good!),
      }
    },
    [await fileIn(page, 'damaged.tif', endless), await fileIn(page, 'good.jpg', jpeg)],
  )
  // A worker that is going round in circles answers nothing, not even this.
  const [worker] = page.workers()
  await expect
    .poll(() => Promise.race([worker!.evaluate('"awake"').catch(() => {}), delay(300, 'silent')]))
    .toBe('silent')

  // Not awaited yet, because the worker is still stuck and the outcomes need the clock to move.
  // The good photo is thus picked while the bad one holds the worker.
  const outcomes = picks.evaluate(async ({ first, pickNext }) => [(await pickNext()).format, await first])
  await page.clock.fastForward(60_000)
  expect(await outcomes).toEqual(['jpeg', 'Fotoğraf okunamadı'])
  expect(loaded(/jobs/), 'the page’s own converter').toBe(false)
})

/** Gives the first worker another script; the second one is the real one. */
const firstWorkerIs =
  (body: string, status = 200) =>
  (page: Page) =>
    page
      .context()
      .route(WORKER, (route) => route.fulfill({ status, contentType: 'text/javascript', body }), { times: 1 })
/**
 * Repeats the id of the message it received, so the page can tell which photo the error belongs
 * to.
 */
const answering = (message: string) =>
  `onmessage = ({ data }) => postMessage({ id: data.id, type: 'error', message: '${message}' })`

test.each([
  ['does not load', firstWorkerIs('', 404)],
  ['dies at work', firstWorkerIs('onmessage = () => { throw new Error("out of memory") }')],
  ['gets no canvas', firstWorkerIs(answering('Bu cihaz fotoğrafı hazırlayamadı.'))],
  ['cannot draw off the screen', (page: Page) => page.evaluate('delete window.OffscreenCanvas')],
])('when the worker %s, the page converts the photos', async (_, prepare) => {
  const { page, media, loaded } = await openLab(prepare)
  // Two photos are waiting when the worker fails, and neither may be lost. The HEIC shows that the
  // page's own converter can manage a decoder too.
  const files = [await fileIn(page, 'a.jpg', jpeg), await fileIn(page, 'b.heic', photo('quarters.heic'))]
  const formats = await media.evaluate(
    (media, files) => Promise.all(files.map(async (file) => (await media.convertImageFile(file)).format)),
    files,
  )
  expect([formats, loaded(/jobs/)]).toEqual([['jpeg', 'heic'], true])
})

test('a dead worker is replaced, and what it could not read is not tried again', async () => {
  // The route answers a single time, so the first photo uses up the broken worker and the second
  // one starts the real one.
  const replaced = await openLab(firstWorkerIs('', 404))
  await replaced.convert('quarters.jpg')
  await replaced.convert('quarters.jpg')
  expect(replaced.page.workers()).toHaveLength(1)

  // The JPEG is sound and a second attempt would succeed. That the worker's sentence still comes
  // through shows that an unreadable file, unlike a missing canvas, leads to no further attempt.
  const { failureOf } = await openLab(firstWorkerIs(answering('HEIC çözülemedi')))
  expect((await failureOf('good.jpg', jpeg))?.message).toBe('HEIC çözülemedi')
})

test('a decoder that cannot be fetched blames the connection, and is fetched again next time', async () => {
  const { page, convert, failureOf } = await openLab()
  await page.context().route(/\.wasm/, (route) => route.abort())
  expect((await failureOf('a.heic', photo('quarters.heic')))?.advice).toContain('Check your connection')
  await page.context().unroute(/\.wasm/)
  // On the same page as before: the failed fetch must not be remembered as the state of the
  // decoder.
  expect((await convert('quarters.heic')).format).toBe('heic')
})

test('a photo for a form is made small, and keeps its transparency only on request', async () => {
  const { page, media } = await sharedLab()
  const prepare = async (name: string, type: string, options = {}, bytes: Uint8Array = photo(name)) =>
    media.evaluate(
      async (media, { file, options }) => media.look(await media.prepareImageFile(file, options)),
      {
        file: await fileIn(page, name, bytes, type),
        options,
      },
    )

  // 100 × 64 is halved to fit an edge of 50. Asking for transparency does not make a PNG of a
  // photo that has none.
  expect(await prepare('quarters.tif', '', { maxEdge: 50, keepAlpha: true })).toMatchObject({
    type: 'image/jpeg',
    width: 50,
    height: 32,
  })
  expect(await prepare('transparent.avif', 'image/avif', { keepAlpha: true })).toMatchObject({
    type: 'image/png',
    width: 100,
  })
  // Without the request, the see-through quarter is filled with white, because a JPEG has no
  // alpha.
  const onWhite = await prepare('transparent.avif', 'image/avif')
  expect([onWhite.type, onWhite.quarters[3]]).toEqual(['image/jpeg', [255, 255, 255, 255]])

  const logo = bytesOf(
    '<svg xmlns="http://www.w3.org/2000/svg" width="2000" height="1000"><circle r="9"/></svg>',
  )
  // The logo is 2000 wide and no edge is asked for, so 1280 is the limit that applies by itself.
  expect(await prepare('logo.svg', 'image/svg+xml', { keepAlpha: true }, logo)).toMatchObject({
    type: 'image/png',
    width: 1280,
  })
  // The bytes are a good JPEG here, so it is the declared type that gets the file refused; in the
  // next case it is the content.
  await expect(prepare('notes.txt', 'text/plain', {}, jpeg)).rejects.toThrow('Bu fotoğraf okunamadı.')
  await expect(prepare('text.jpg', 'image/jpeg', {}, bytesOf('Merhaba'))).rejects.toThrow(
    'Bu fotoğraf okunamadı.',
  )
})
