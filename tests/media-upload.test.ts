/*
 * Runs the upload module in a browser page against a real app and checks both what comes out and
 * which requests it took. The page's server operations are replaced by a bridge: the browser calls
 * a function exposed by the test, which calls the app as the shop. Requests and operations are
 * recorded in one list, and routes drop, refuse or falsify single answers. The app is started once
 * for the file, so what one test stores stays for the next.
 */
import { createHash } from 'node:crypto'
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { startApp } from './kit/app.ts'
import { catchCall, dropCall } from './kit/calls.ts'
import { visitor } from './kit/journey.ts'
import { buildLab, fileIn } from './kit/lab.ts'
import { bytesOf, colourDistance, photo, QUARTERS, turnedWebp } from './kit/photos.ts'

const [lab, app] = await Promise.all([buildLab<typeof import('./labs/upload.ts')>('upload'), startApp()])
afterAll(() => app.stop())

const MB = 1024 * 1024
const HEIC_ROUTE = '/api/media/convert-heic'
/**
 * Builds the source of a small module whose exports pass their data on by name, for example
 * registerMediaUpload calls callOperation with 'registerMediaUpload' and the data.
 */
const OPERATIONS = ['registerMediaUpload', 'convertHeicToServer']
  .map((name) => `export const ${name} = ({ data }) => callOperation('${name}', data)`)
  .join('\n')

/** The lab on the app's own origin, signed in. `calls` lists what went out, without the tokens. */
async function openLab(afterOperation?: () => void) {
  const page = await visitor({ app, as: 'shop' })
  const calls: string[] = []
  // The listener, the exposed function and the route are in place before the lab opens, so nothing
  // it does at the start is missed.
  page.on('request', (request) => {
    const { pathname } = new URL(request.url())
    // Cuts the path down to its telling end: /api/media/upload/abc/1 becomes 1, while
    // /api/media/upload stays upload, as no token follows it.
    if (pathname.startsWith('/api/media/'))
      calls.push(pathname.replace(/^\/api\/media\/(upload\/[\w-]+\/)?/, ''))
  })
  await page.exposeFunction('callOperation', async (name: string, data: unknown) => {
    calls.push(name)
    const result = await app.call('POST', name, { as: 'shop', data })
    // Runs after the app has done its work. If it throws, the page sees a failed call although the
    // operation has taken effect, just as with a lost answer.
    afterOperation?.()
    return result
  })
  await page.route('**/lab/operations.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: OPERATIONS }),
  )
  return { page, calls, media: await lab.open(page, app.url('')) }
}

/** Bytes that differ from part to part. */
const videoIn = (page: Page, size: number) =>
  page.evaluateHandle((size) => new Blob([new Uint8Array(size).map((_, at) => at % 251)]), size)
const digest = (bytes: Uint8Array) => createHash('sha256').update(bytes).digest('hex')

test('a picture is uploaded, read back, kept over a restart and shown to its own shop only', async () => {
  const { page, media, calls } = await openLab()
  const jpeg = photo('quarters.jpg')
  expect(await app.call('GET', 'getUploadConfig', { as: 'shop' })).toEqual({
    blob: true,
    vision: false,
    writes: false,
  })

  const { ref } = await media.evaluate(
    (media, file) => media.uploadImageBlob(file, 'jpg', 'processed'),
    await fileIn(page, 'post.jpg', jpeg),
  )
  // A picture this small goes up as a single part, numbered 0, between the start and the
  // registration.
  expect(calls).toEqual(['upload', '0', 'registerMediaUpload'])
  // The picture is read after a restart, so it cannot come from the app's memory.
  await app.restart()

  const readBack = (image: string) => media.evaluate((media, image) => media.ensureImageDataUrl(image), image)
  expect(await readBack(ref)).toBe(`data:image/jpeg;base64,${Buffer.from(jpeg).toString('base64')}`)
  expect(await readBack(' https://example.com/a.jpg ')).toBe('https://example.com/a.jpg')
  // An id of the usual form that was never stored.
  await expect(readBack(`/api/media/${'x'.repeat(24)}.jpg`)).rejects.toThrow('Görsel alınamadı')

  // A member reads the picture through the other site as well. The answer is marked private, so
  // shared caches may not keep it.
  const { status, headers } = await app.request(ref, { as: 'member', site: 'tarvik' })
  expect([status, headers['cache-control']]).toEqual([200, 'private, max-age=31536000, immutable'])
  const answers = await Promise.all([
    app.request(ref, { as: 'shop', headers: { 'if-none-match': headers.etag ?? '' } }),
    app.request(ref, { as: 'newcomer' }),
    app.request(ref),
    app.request('/api/media/upload', { json: {} }),
    app.request('/api/media/upload/token/0', { method: 'PUT', body: 'x' }),
    app.request(HEIC_ROUTE, { json: {} }),
  ])
  // In order: the shop's own copy is still fresh, another shop is told that nothing exists, and
  // the four requests without a session are turned away.
  expect(answers.map((answer) => answer.status)).toEqual([304, 404, 401, 401, 401, 401])
})

test('a video survives a broken connection: only what got no answer goes again', async () => {
  let registrations = 0
  const { page, media, calls } = await openLab(() => {
    // The first registration reaches the app and only its answer is lost, so the second one
    // repeats work already done and must still succeed.
    if (++registrations === 1) throw new TypeError('Failed to fetch')
  })
  // The start of the upload and the second part each fail once, and later tries pass.
  await dropCall(page, '/api/media/upload', { times: 1 })
  await page.route('**/api/media/upload/*/1', (route) => route.abort(), { times: 1 })

  const size = MB
  const { ref, progress } = await media.evaluate(
    async (media, video) => {
      const progress: number[] = []
      const registered = await media.uploadImageBlob(video, 'mov', 'video', (step) => progress.push(step))
      return { ...registered, progress }
    },
    await videoIn(page, size),
  )

  // Sorted on both sides, because the order in which parts go out is not fixed. The start, part 1
  // and the registration appear twice, and the parts that got through appear once.
  expect(calls.toSorted()).toEqual(
    ['upload', 'upload', '0', '1', '1', '2', '3', 'registerMediaUpload', 'registerMediaUpload'].toSorted(),
  )
  // Progress must never step back, even when a part is repeated, and has to end at 100.
  expect([progress, progress.at(-1)]).toEqual([progress.toSorted((a, b) => a - b), 100])
  const stored = await app.request(ref, { as: 'shop' })
  expect(stored.headers['content-type']).toBe('video/quicktime')
  // The remainders of 251 do not repeat in step with a part size that is a power of two, so
  // swapped parts would change the digest.
  expect(digest(stored.bytes)).toBe(digest(new Uint8Array(size).map((_, at) => at % 251)))
  // Both ends of a range are included, so this asks for three bytes. Position 251 starts the
  // pattern anew: 251, 252 and 253 give 0, 1 and 2.
  const range = await app.request(ref, { as: 'shop', headers: { range: 'bytes=251-253' } })
  expect([range.status, ...range.bytes]).toEqual([206, 0, 1, 2])
})

test('an upload that is refused half-way says why, is not repeated and registers nothing', async () => {
  const { page, media, calls } = await openLab()
  await page.route('**/api/media/upload/*/1', (route) =>
    route.fulfill({ status: 507, json: { error: 'Yer kalmadı.' } }),
  )
  const upload = async (size: number) =>
    media.evaluate((media, video) => media.uploadImageBlob(video, 'mp4', 'video'), await videoIn(page, size))

  // Half a megabyte is enough to need a second part, which is the one refused.
  await expect(upload(MB / 2)).rejects.toThrow('Yer kalmadı.')
  await expect(upload(0)).rejects.toThrow('Bu dosya boş. Başka bir dosya seç.')
  // Part 1 appears once, so the refusal was taken as final, and no registration follows.
  expect(calls).toEqual(['upload', '0', '1', 'upload'])
})

test('a HEIC photo of any size is converted on the device, and else by the server in either way', async () => {
  const { page, media, calls } = await openLab()
  const convert = async (name: string, bytes: Uint8Array = photo(name)) =>
    media.evaluate(
      async (media, file) => media.look(await media.convertPhotoToJpegDataUrl(file)),
      await fileIn(page, name, bytes),
    )
  async function check(name: string, expectedCalls: string[]) {
    // Splicing empties the list while reading it, so each check sees the calls of its own photo
    // only.
    const { type, quarters } = await convert(name)
    expect([type, calls.splice(0)], name).toEqual(['image/jpeg', expectedCalls])
    expect(colourDistance(quarters, QUARTERS), name).toBeLessThanOrEqual(6)
  }

  // With the WebAssembly files blocked, a HEIC photo cannot be decoded on the device and has to go
  // to the server. The WebP photo needs neither.
  await page.context().route(/\.wasm|robots/, (route) => route.abort())
  await check('quarters.webp', [])
  // A half turn puts the last quarter first, so the colours are compared with the list reversed.
  expect(
    colourDistance((await convert('turned.webp', turnedWebp(3))).quarters, QUARTERS.toReversed()),
  ).toBeLessThanOrEqual(6)
  await check('wide-gamut.heic', ['convert-heic'])
  // An answer that claims success but carries no picture must be refused, and the second way to
  // the server tried.
  await catchCall(
    page,
    HEIC_ROUTE,
    (route) => route.fulfill({ json: { ok: true, dataUrl: 'data:text/html,' } }),
    { times: 1 },
  )
  await check('quarters.heic', ['convert-heic', 'convertHeicToServer'])

  // A box without a meaning makes the file heavier than the server takes.
  const heavy = bytesOf(photo('quarters.heic'), [0, 0x30, 0, 8], 'free', new Uint8Array(3 * MB))
  await expect(convert('heavy.heic', heavy)).rejects.toThrow('internet gerekiyor')
  await page.context().unroute(/\.wasm|robots/)
  // The same file works once the decoder can be loaded, so its weight was the obstacle for the
  // server only.
  expect(colourDistance((await convert('heavy.heic', heavy)).quarters, QUARTERS)).toBeLessThanOrEqual(6)
  await expect(convert('large.heic', new Uint8Array(3 * MB + 1))).rejects.toThrow('Bu fotoğraf okunamadı.')
  // Neither file was sent: the heavy one and the one a byte above 3 MB are both stopped on the
  // device.
  expect(calls).toEqual([])
  await expect(convert('text.heic', bytesOf('Merhaba'))).rejects.toThrow('Bu fotoğraf okunamadı.')
  // A small file that is no photo is within the limit, so both ways to the server are tried before
  // it is given up.
  expect(calls).toEqual(['convert-heic', 'convertHeicToServer'])
})
