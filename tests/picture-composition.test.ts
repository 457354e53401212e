/*
 * Runs the picture composer inside a browser page and judges the result by colours sampled at
 * relative positions, so `at(0.5, 0.1)` is the middle of the width and a tenth of the way down.
 * The callbacks given to `media.evaluate` work in the page: what they need from the test comes in
 * as an argument, and sizes, colour names and numbers come back to be compared here. Tests that
 * only draw share one page, while those that replace a global or block requests open their own, so
 * that their changes cannot reach the others.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { PostImageRequest } from '#media/compose/request.ts'
import { NO_EDIT } from '#media/editor/photo-edit.ts'
import { sharedApp, keptTab, visitor } from './kit/journey.ts'
import { buildLab } from './kit/lab.ts'

/**
 * Built once, before the tests are registered. The type argument is what gives the callbacks of
 * `evaluate` their typed functions.
 */
const lab = await buildLab<typeof import('./labs/drawing.ts')>('drawing')

// Pictures that are missing on purpose are reported in the console.
const OPTIONS = { allowErrors: true }
const open = (page: Page) => lab.open(page, sharedApp.url(''))

/** A page of its own, for what changes it. */
async function openLab() {
  const page = await visitor(OPTIONS)
  return { page, media: await open(page) }
}

const tab = keptTab(OPTIONS)
/**
 * Holds the promise and not its result, so callers that come while the page is still opening wait
 * for the same lab. A failed opening is kept too, and fails every later test that shares it.
 */
let shared: ReturnType<typeof open> | undefined

/** The page of all tests that only draw. */
async function sharedLab() {
  const page = await tab()
  return { media: await (shared ??= open(page)) }
}

/**
 * The base of several tests, which override single fields by spreading it. Changing a field here
 * changes what they compare.
 */
const EVERYTHING: PostImageRequest = {
  platform: 'instagram',
  size: { width: 540, height: 960 },
  photoDataUrl: '/samples/borek.jpg',
  crop: { x: 0.05, y: 0, scale: 1.2 },
  adjust: true,
  score: true,
  templateLayoutId: 16,
  templateAutoColor: true,
  companyData: { businessName: 'Taş Fırın', phone: '0216 555 01 23' },
  storyText: { text: 'Bugün fırından taze', x: 0.5, y: 0.3, tone: 'dark' },
}

test('the photo is framed as its crop says, in the size of the platform', async () => {
  const { media } = await sharedLab()
  const seen = await media.evaluate(
    async ({ processPostImage, renderTransparentFrame, stripes, inspect }) => {
      // Red is the left half, blue the right. An x of 9 lies far outside the photo, yet the sample
      // at 0.95 must be red: the photo moves right, but only as far as it still covers the
      // picture.
      const photoDataUrl = stripes(400, 400, 'red', 'blue')
      const moved = await processPostImage({
        platform: 'facebook',
        photoDataUrl,
        crop: { x: 9, y: 0, scale: 2 },
      })
      // In 1200×675 the square photo is drawn 675 wide, from about x = 262 to 937. The sample at
      // 0.05 (x = 60) lies beside it and must still be red, so the sides are filled from the
      // photo; 0.6 (x = 720) falls in its blue half.
      const wide = await processPostImage({ platform: 'x', photoDataUrl })
      const [movedPicture, widePicture] = [await inspect(moved.processed), await inspect(wide.processed)]
      // The same geometry without a filled ground: in 800×400 the photo covers x = 200 to 600, so
      // 0.1 (x = 80) stays clear and 0.4 (x = 320) is red.
      const frame = await inspect(await renderTransparentFrame(photoDataUrl, { width: 800, height: 400 }))
      // Eight stripes of 50 px put red at x = 150 to 250, with a white edge all the way down both
      // sides. In 400×800 the photo leaves room above it, and the sample there must be white
      // although the photo is red in that column.
      const onWhite = stripes(400, 400, 'white', 'white', 'white', 'red', 'red', 'white', 'white', 'white')
      const tall = { platform: 'x', photoDataUrl: onWhite, size: { width: 400, height: 800 } }
      const plain = await inspect((await processPostImage(tall)).processed)
      return {
        moved: [movedPicture.size, movedPicture.at(0.95, 0.5), moved.score, 'processedBlob' in moved],
        wide: [widePicture.size, widePicture.at(0.05, 0.5), widePicture.at(0.6, 0.5)],
        thumbnail: (await inspect(wide.thumbnail)).size,
        alone: (await inspect(wide.original)).size,
        frame: [frame.at(0.1, 0.5), frame.at(0.4, 0.5)],
        plainGround: [plain.at(0.5, 0.1), plain.at(0.5, 0.5)],
      }
    },
  )
  // This request asked for neither a score nor an upload, so the score is null and the result has
  // no `processedBlob` key at all.
  expect(seen).toEqual({
    moved: ['1080×1350', 'red', null, false],
    wide: ['1200×675', 'red', 'blue'],
    thumbnail: '320×180',
    alone: '675×675',
    frame: ['clear', 'red'],
    plainGround: ['white', 'red'],
  })
})

test('the score is the photo’s, whatever is laid over it', async () => {
  const { media } = await sharedLab()
  const [dressed, plain] = await media.evaluate(async ({ processPostImage }, request) => {
    const requests = [request, { ...request, templateLayoutId: null, storyText: null }]
    return Promise.all(requests.map(async (each) => (await processPostImage(each)).score))
  }, EVERYTHING)
  expect(dressed).toEqual(plain)
})

test('the worker does the work, and the page would draw the same picture', async () => {
  const { page, media } = await openLab()
  const compose = () =>
    media.evaluate(async ({ processPostImage }, request) => {
      const { processed, score, vision } = await processPostImage(request)
      return { processed, score, vision }
    }, EVERYTHING)
  // A class cannot be returned from the page as data, so a handle keeps the real one until it is
  // put back.
  const canvasOnPage = await page.evaluateHandle(() => OffscreenCanvas)

  // A worker has globals of its own and still finds a working canvas. Drawing on the page would
  // meet this empty class, so a picture that succeeds here was made in the worker.
  await page.evaluate(() => Object.assign(window, { OffscreenCanvas: class {} }))
  const inWorker = await compose()
  // Now the other way round: the canvas is back and there is no `Worker`, which leaves only the
  // page to draw. The order matters, as the first composition needs the worker.
  await page.evaluate(
    (OffscreenCanvas) => Object.assign(window, { OffscreenCanvas, Worker: undefined }),
    canvasOnPage,
  )
  const onPage = await compose()

  // Without this check, two missing scores would also count as equal.
  expect(inWorker.score?.bands).toHaveLength(5)
  expect(onPage.score).toEqual(inWorker.score)
  // Compared as a boolean, so that a failure prints the short message and not two whole pictures.
  expect(onPage.processed === inWorker.processed, 'the same bytes').toBe(true)
})

test('an upload is a blob that can be made smaller; a photo that is gone says so', async () => {
  const { media } = await sharedLab()
  const { best, roomy, tight, failure } = await media.evaluate(async ({ processPostImage }, request) => {
    const { processedBlob, encodeUnder } = await processPostImage({ ...request, output: 'upload' })
    // Without a blob this would be 0, and the two bounds on `tight` below could not both hold.
    const best = processedBlob?.size ?? 0
    return {
      best,
      roomy: (await encodeUnder(best)).size,
      tight: (await encodeUnder(best / 2)).size,
      failure: await processPostImage({ ...request, photoDataUrl: '/samples/gone.jpg' }).catch(String),
    }
  }, EVERYTHING)
  // A limit equal to the present size is already met, so nothing is lost. For half the size the
  // result must fit, but stay above a quarter: it may not be shrunk far more than was asked.
  expect(roomy).toBe(best)
  expect(tight).toBeLessThanOrEqual(best / 2)
  expect(tight).toBeGreaterThan(best / 4)
  expect(failure).toBe('Error: Görsel yüklenemedi')
})

test('a logo that cannot be read is left out, of the layout or of the editor, and the picture says so', async () => {
  const { media } = await sharedLab()
  const gone = '/samples/gone.png'
  // The first request is the control with no logo. The other two name the same missing file, once
  // for the layout and once for the editor's marks; each must still give a picture, since one
  // rejection would fail `Promise.all`.
  const requests = [
    EVERYTHING,
    { ...EVERYTHING, logoDataUrl: gone },
    { ...EVERYTHING, marks: { ...NO_EDIT, logo: gone } },
  ]
  const lacking = await media.evaluate(
    ({ processPostImage }, asked) =>
      Promise.all(asked.map(async (request) => (await processPostImage(request)).unreadLogos)),
    requests,
  )
  expect(lacking).toEqual([[], [gone], [gone]])
})

test('a layout goes first, then a frame of this shape, a corner logo or the name alone', async () => {
  const { media } = await sharedLab()
  const seen = await media.evaluate(async ({ processPostImage, stripes, inspect }) => {
    const size = { width: 400, height: 500 }
    // Eight stripes of 50 px, red only in the first and the last, so the frame is see-through in
    // the middle and has exactly the shape of `size`.
    const overlay = stripes(400, 500, 'red', ...Array(6).fill('transparent'), 'red')
    const post = { platform: 'x', size, photoDataUrl: stripes(40, 50, 'white'), templateBandColor: 'blue' }
    async function corners(request: Partial<PostImageRequest>) {
      // In 400×500 the first sample is at (40, 50), inside the red stripe of the frame. The
      // second, at (8, 497), is at the bottom edge, where a layout's blue band or the business
      // name shows.
      const { at } = await inspect((await processPostImage({ ...post, ...request })).processed)
      return `${at(0.1, 0.1)} ${at(0.02, 0.995)}`
    }
    return {
      layout: await corners({
        templateLayoutId: 1,
        templateDataUrl: overlay,
        logoDataUrl: '/samples/gone.png',
      }),
      overlay: await corners({ templateLayoutId: 21, templateDataUrl: overlay }),
      otherFrame: await corners({ templateDataUrl: overlay, size: { width: 500, height: 500 } }),
      opaque: await corners({ templateDataUrl: stripes(400, 500, 'lime') }),
      lost: await corners({ templateDataUrl: '/samples/gone.png', businessName: 'Taş Fırın' }),
      lostAndNameless: await corners({ templateDataUrl: '/samples/gone.png', businessName: ' ' }),
    }
  })
  // Layout 1 wins over the frame, even with an unreadable logo, whereas id 21 lets the frame
  // through. An image without transparency becomes a corner logo although its shape fits: lime
  // above, white below. A name of spaces counts as no name.
  expect(seen).toEqual({
    layout: 'white blue',
    overlay: 'red red',
    otherFrame: 'white white',
    opaque: 'lime white',
    lost: 'white mixed',
    lostAndNameless: 'white white',
  })
})

test('the live layout is transparent, carries the logo and takes its ink from the photo', async () => {
  const { media } = await sharedLab()
  const seen = await media.evaluate(async ({ drawLiveOverlay, renderTemplateOverlay, stripes, inspect }) => {
    async function inks(src: string) {
      // Red is the given colour and appears only when the photo cannot be read; otherwise black or
      // white is chosen against the photo.
      const options = { businessName: 'Taş Fırın', textColor: 'red', autoColor: true }
      const size = { width: 1080, height: 1350 }
      const { overlay } = await drawLiveOverlay({ ...size, layoutId: 10, options, photo: { src } })
      const { span } = await inspect(overlay)
      // `span` is empty when the colour does not occur in that row, here the pixel row 1238 of
      // 1350 where the layout has its text. The filter therefore lists every ink found, and a
      // mixture would fail the test.
      return ['black', 'white', 'red'].filter((ink) => span(ink, 1238 / 1350).length > 0)
    }
    const saved = await inspect(
      await renderTemplateOverlay({ layoutId: 1, logoDataUrl: stripes(9, 9, 'lime') }),
    )
    return {
      onWhite: await inks(stripes(40, 50, 'white')),
      onBlack: await inks(stripes(40, 50, 'black')),
      withoutPhoto: await inks('/samples/gone.jpg'),
      saved: [saved.size, saved.at(0.5, 0.5), saved.at(102 / 1080, 1275 / 1350)],
    }
  })
  expect(seen.onWhite).toEqual(['black'])
  expect(seen.onBlack).toEqual(['white'])
  expect(seen.withoutPhoto).toEqual(['red'])
  expect(seen.saved).toEqual(['1080×1350', 'clear', 'lime'])
})

test('the Story line keeps clear of faces and of the editor’s words, and stays readable and whole at the edge', async () => {
  const { media } = await openLab()
  const { spot, besideFace, besideWords, ink } = await media.evaluate(
    async ({ analyzeStoryFrame, processPostImage, stripes, inspect }) => {
      const story = {
        platform: 'instagram',
        photoDataUrl: stripes(90, 160, 'white'),
        size: { width: 1080, height: 1920 },
        crop: { x: 0, y: 0, scale: 1 },
      }
      // Keeps the lowest 30% of the picture occupied. Photo and Story are both 9:16, so fractions
      // of one are fractions of the other.
      const focus = { x: 0, y: 0.7, w: 1, h: 0.3 }
      const find = () => analyzeStoryFrame({ request: story, focus })
      const spot = await find()
      const marks = { text: 'Yeni hasat geldi, stoklar sınırlı', textPos: 'top', textDark: false } as const
      const noLogo = { logo: '', logoCorner: 'br', logoSize: 0.18, mark: '' } as const
      const under = { companyData: { businessName: 'Taş Fırın' }, templateLayoutId: 10 }
      const besideWords = await analyzeStoryFrame({
        request: { ...story, ...under, marks: { ...marks, ...noLogo } },
        focus,
      })
      // The box covers 16 to 64 of 160 px, that is 0.1 to 0.4 of the height. The spot found
      // before, 0.27, lies inside it, so the next search must move down to 0.48. `spot` has to be
      // found before this class is set.
      class FaceDetector {
        detect = async () => [{ boundingBox: { x: 0, y: 16, width: 90, height: 48 } }]
      }
      Object.assign(window, { FaceDetector })
      // The layout's text is white, so black in this row is the Story line. At x = 0.8 it would
      // run over the edge; its right end must stop between 0.9 and 0.93.
      const { processed } = await processPostImage({
        ...story,
        templateLayoutId: 1,
        templateTextColor: '#ffffff',
        storyText: { text: 'Bugün fırından taze', ...spot, x: 0.8 },
      })
      return {
        spot,
        besideWords,
        besideFace: await find(),
        ink: (await inspect(processed)).span('black', spot.y),
      }
    },
  )
  expect(spot).toEqual({ x: 0.5, y: 0.27, tone: 'dark' })
  expect(besideFace.y).toBe(0.48)
  expect(besideWords.y).toBeGreaterThan(0.3)
  expect(ink[1]).toBeGreaterThan(0.9)
  expect(ink[1]).toBeLessThan(0.93)
})

test('pictures are made smaller, never larger, and transparency does not turn black', async () => {
  const { media } = await sharedLab()
  const seen = await media.evaluate(async (media) => {
    const { stripes, inspect } = media
    // Stripes of 100 px, of which the middle square keeps x = 150 to 250: half transparent, which
    // must become white, and half blue.
    const avatar = await inspect(
      await media.compressAvatar(stripes(400, 100, 'red', 'transparent', 'blue', 'red')),
    )
    // Red fills x = 150 to 250, so a middle square would be red throughout. White at the top and
    // the side shows that this picture is fitted in whole.
    const wide = stripes(400, 100, ...Array(3).fill('white'), 'red', 'red', ...Array(3).fill('white'))
    const logo = await inspect(await media.compressAvatar(wide))
    // A pale mark would vanish on white, so it is expected on a dark ground. `at` names the
    // nearest plain colour, hence white for the mark itself.
    const pale = await inspect(
      await media.compressAvatar(stripes(400, 100, 'transparent', '#f4e9cd', 'transparent')),
    )
    const overlays = await media.makeSampleOverlays({ businessName: 'Taş Fırın', seed: 1, ink: 'blue' })
    const overlay = await inspect(overlays[3]!.imageData)
    const sample = await media.loadSamplePhoto()
    return {
      avatar: [avatar.size, avatar.at(0.1, 0.5), avatar.at(0.9, 0.5)],
      wholeLogo: [logo.at(0.5, 0.1), logo.at(0.5, 0.5), logo.at(0.05, 0.5)],
      paleLogo: [pale.at(0.5, 0.5), pale.at(0.05, 0.5)],
      chat: (await inspect(await media.compressChatPhoto(stripes(2000, 1500, 'red')))).size,
      small: (await inspect(await media.compressPngOverlay(stripes(500, 500, 'red')))).size,
      overlay: [overlay.at(0.9, 0.05), overlay.at(0.5, 0.9)],
      sample: (await inspect(sample)).size,
      scored: [
        (await media.scoreImageUrl(sample))?.bands.length,
        await media.scoreImageUrl('/samples/gone.jpg'),
      ],
    }
  })
  expect(seen).toEqual({
    avatar: ['256×256', 'white', 'blue'],
    wholeLogo: ['white', 'red', 'white'],
    paleLogo: ['white', 'black'],
    chat: '1024×768',
    small: '500×500',
    overlay: ['blue', 'clear'],
    sample: '1120×1400',
    scored: [5, null],
  })

  // The lab is opened before its samples are blocked. The size tells which picture came: 1120×1400
  // is the loaded sample, 900×1120 the one used when it cannot be fetched.
  const offline = await openLab()
  await offline.page.route('**/samples/*', (route) => route.abort())
  expect(
    await offline.media.evaluate(
      async ({ inspect, loadSamplePhoto }) => (await inspect(await loadSamplePhoto())).size,
    ),
  ).toBe('900×1120')
})
