/*
 * Turns a request into finished pictures: the photo is framed on a canvas, adjusted if asked,
 * covered with layout, marks and story text, and encoded. Each step paints on the same canvas, so
 * the order decides what a later reader sees. The plain original is therefore cut out before the
 * adjustment, and the score is taken before the overlays. Logos that could not be read do not stop
 * the work; their addresses are handed back with the picture. The transparent frame takes a path
 * of its own, without adjustment or overlays.
 */
import { changePixels, encodeCanvas, type CanvasContext } from '#media/canvas.ts'
import { DEFAULT_CROP, placePhoto } from '#media/crop.ts'
import { drawCroppedPhoto, drawFramedPhoto } from '#media/draw-photo.ts'
import { loadAndDrawMarks } from '#media/editor/draw-marks.ts'
import { DRAWING_FAILURES } from '#media/failures.ts'
import { encodeUnderSize, MAX_UPLOAD_BYTES, type Crop, type Size } from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { withPicture, type Picture } from '#media/load-image.ts'
import { getPlatformSpec } from '#media/platform-specs.ts'
import { toJpeg, toJpegDataUrl, toJpegDataUrlWithin, withCanvas } from '#media/render.ts'
import type { ImageScore } from '#media/score/image-score.ts'
import { scoreImage, visionFromImage } from '#media/score/score-image.ts'
import { drawStoryText } from '#media/story/draw-story-text.ts'
import { legibleStoryColor } from '#media/story/story-text.ts'
import { makeCanvasColorSampler } from '#media/templates/auto-color.ts'
import { isTemplateLayoutId } from '#media/templates/catalog.ts'
import { drawBrandTemplate, withTemplateLogo } from '#media/templates/draw-brand-template.ts'
import { autoAdjustImage } from './adjust.ts'
import type { PostImageRequest } from './request.ts'
import { drawTemplatePicture } from './template-picture.ts'

const INLINE_MAX_LENGTH = 850_000
const INLINE_QUALITIES = [0.84, 0.76, 0.68, 0.6, 0.52, 0.44]
const THUMBNAIL_WIDTH = 320
/**
 * Stands in where the vision needs a score and none was asked for. The caller still gets null as
 * the score.
 */
const NO_SCORE: ImageScore = { overall: 0, social: 0, product: 0, bands: [], verdict: '' }

function adjustPhoto(ctx: CanvasContext, photo: Picture, { adjust, crop }: PostImageRequest) {
  if (!adjust) return
  try {
    changePixels(ctx, autoAdjustImage)
  } catch {
    // Without access to the pixels, a filter comes close.
    const { width, height } = ctx.canvas
    // A filter acts only on what is drawn after it is set, so the photo is drawn once more over
    // itself. It must be reset, or the layout and the words would be filtered too.
    ctx.filter = 'contrast(1.06) saturate(1.08) brightness(1.02)'
    drawCroppedPhoto(ctx, photo, width, height, crop ?? DEFAULT_CROP)
    ctx.filter = 'none'
  }
}

/**
 * The company's name goes before the request's own, and an empty one falls through to it. A logo
 * that was asked for but did not load comes back as its trimmed address; without a request for
 * one, that is an empty string.
 */
function drawLayout(ctx: CanvasContext, layoutId: number, request: PostImageRequest) {
  const options = {
    businessName: request.companyData?.businessName || request.businessName,
    phone: request.companyData?.phone,
    address: request.companyData?.address,
    lineColor: request.templateLineColor,
    bandColor: request.templateBandColor,
    textColor: request.templateTextColor,
    autoColor: request.templateAutoColor,
  }
  const { width, height } = ctx.canvas
  return withTemplateLogo(request.logoDataUrl, (logo) => ({
    opening: drawBrandTemplate(ctx, width, height, layoutId, options, logo, makeCanvasColorSampler(ctx)),
    unreadLogo: logo ? '' : (request.logoDataUrl?.trim() ?? ''),
  }))
}

/**
 * The layout, and the editor's logo and words in the opening that it leaves. Says where these are, and which logos could
 * not be read.
 */
export async function drawLayoutAndMarks(ctx: CanvasContext, request: PostImageRequest) {
  const { templateLayoutId, templateDataUrl, marks } = request
  const { width, height } = ctx.canvas
  // Without a layout or template picture, the marks have the whole canvas to themselves.
  let [opening, unreadLogo]: [Rect, string] = [{ x: 0, y: 0, width, height }, '']
  if (isTemplateLayoutId(templateLayoutId))
    ({ opening, unreadLogo } = await drawLayout(ctx, templateLayoutId, request))
  else if (templateDataUrl)
    opening = await drawTemplatePicture(ctx, templateDataUrl, request.businessName?.trim() ?? '')
  // The marks come last because they are placed in the opening, which is known only once the
  // layout is drawn.
  const drawn = marks && (await loadAndDrawMarks(ctx, opening, marks))
  // Empty strings mean that nothing is missing, so they are dropped: a lost layout logo beside a
  // good editor's logo leaves one entry.
  const unreadLogos = [unreadLogo, drawn?.unreadLogo ?? ''].filter(Boolean)
  return { opening, places: drawn?.places ?? [], unreadLogos }
}

/** Everything that is laid over the framed photo, from the bottom up. Answers which logos are missing. */
async function drawOverlays(ctx: CanvasContext, request: PostImageRequest): Promise<string[]> {
  const { unreadLogos } = await drawLayoutAndMarks(ctx, request)
  const { storyText, templateLayoutId, templateTextColor } = request
  if (!storyText) return unreadLogos
  // A text colour left in the request counts only while a layout is really drawn.
  const layoutColor = isTemplateLayoutId(templateLayoutId) ? templateTextColor : undefined
  const { width, height } = ctx.canvas
  drawStoryText(ctx, width, height, storyText, { color: legibleStoryColor(storyText.tone, layoutColor) })
  return unreadLogos
}

function withFramedPhoto<T>(
  request: PostImageRequest,
  work: (ctx: CanvasContext, photo: Picture) => Promise<T>,
) {
  // A size of null, like a missing one, falls back to the platform's frame.
  const { width, height } = request.size ?? getPlatformSpec(request.platform)
  return withPicture(request.photoDataUrl, (photo) =>
    withCanvas({ width, height, willReadFrequently: true }, (ctx) => {
      drawFramedPhoto(ctx, photo, width, height, request.crop ?? DEFAULT_CROP, request.ground)
      return work(ctx, photo)
    }),
  )
}

/**
 * Only the quality changes between attempts, so the canvas must already be finished.
 */
async function toJpegUnder(ctx: CanvasContext, maxBytes: number): Promise<Blob> {
  return (await encodeUnderSize((quality) => toJpeg(ctx, quality), maxBytes)).blob
}

/**
 * The framed photo alone, for product cards and for whoever looks for it later. What is empty beside it was meant to lie
 * behind the layout.
 */
function toOriginal(ctx: CanvasContext, photo: Picture, { crop = DEFAULT_CROP }: PostImageRequest) {
  const { canvas } = ctx
  const place = placePhoto(photo, canvas, crop)
  // Clips one axis of the photo's place to the frame, as first pixel and length. In a frame of
  // 1080, a start of -100 and a length of 1280 give 0 and 1080; 135 and 810 stay as they are. Both
  // ends are rounded, not the length, so 10.4 and 20.4 cover pixels 10 to 31, a length of 21.
  const seen = (start: number, length: number, frame: number) => {
    const first = Math.max(0, Math.round(start))
    return [first, Math.min(frame, Math.round(start + length)) - first] as const
  }
  const [left, width] = seen(place.x, place.width, canvas.width)
  const [top, height] = seen(place.y, place.height, canvas.height)
  // The negative offset moves the first visible pixel to the corner of the smaller canvas, which
  // crops the rest away.
  return withCanvas({ width, height }, (cut) => {
    cut.drawImage(canvas, -left, -top)
    return toJpegDataUrl(cut, 0.78)
  })
}

function toThumbnail({ canvas }: CanvasContext): Promise<string> {
  // Keeps the proportions: 1080 by 1350 becomes 320 by 400.
  const height = Math.round((canvas.height / canvas.width) * THUMBNAIL_WIDTH)
  return withCanvas({ width: THUMBNAIL_WIDTH, height }, (small) => {
    small.drawImage(canvas, 0, 0, THUMBNAIL_WIDTH, height)
    return toJpegDataUrl(small, 0.72)
  })
}

/**
 * For a cut-out, the photo is drawn again with the same crop, as a stencil on a separate canvas.
 * With `source-in`, the framed picture then shows only where the product is opaque, so its
 * adjusted colours are scored without the ground. The main canvas stays untouched for the
 * overlays.
 */
function scoreFrame(ctx: CanvasContext, photo: Picture, { hasAlpha, crop = DEFAULT_CROP }: PostImageRequest) {
  if (!hasAlpha) return scoreImage(ctx.canvas)
  const { width, height } = ctx.canvas
  return withCanvas({ width, height }, (product) => {
    drawCroppedPhoto(product, photo, width, height, crop)
    product.globalCompositeOperation = 'source-in'
    product.drawImage(ctx.canvas, 0, 0)
    return scoreImage(product.canvas)
  })
}

export function composePicture(request: PostImageRequest) {
  return withFramedPhoto(request, async (ctx, photo) => {
    // Must come before the adjustment, which changes this canvas in place.
    const original = await toOriginal(ctx, photo, request)
    adjustPhoto(ctx, photo, request)
    // The advice is about the photo: a layout's white mat is not an empty frame, nor its dark band contrast.
    const score = request.score ? await scoreFrame(ctx, photo, request) : null
    // Also read before the overlays, so that it describes the photo and not the layout.
    const vision = visionFromImage(ctx.canvas, score ?? NO_SCORE)
    const unreadLogos = await drawOverlays(ctx, request)
    // A blob for `upload`, a data URL otherwise, also when no output is named.
    const picture =
      request.output === 'upload'
        ? await toJpegUnder(ctx, MAX_UPLOAD_BYTES)
        : await toJpegDataUrlWithin(ctx, INLINE_MAX_LENGTH, INLINE_QUALITIES)
    // The thumbnail is made from the finished canvas and so shows the overlays, unlike the
    // original.
    return { original, picture, thumbnail: await toThumbnail(ctx), score, vision, unreadLogos }
  })
}

/**
 * The same picture as a blob within the caller's own limit. The request's `output` and `score`
 * have no effect here.
 */
export function composeJpegUnder({ request, maxBytes }: { request: PostImageRequest; maxBytes: number }) {
  return withFramedPhoto(request, async (ctx, photo) => {
    adjustPhoto(ctx, photo, request)
    await drawOverlays(ctx, request)
    return toJpegUnder(ctx, maxBytes)
  })
}

export function composeTransparentFrame({
  address,
  size,
  crop,
}: {
  address: string
  size: Size
  crop: Crop
}) {
  // Nothing is painted behind the photo, and PNG keeps the transparency that JPEG would lose.
  return withPicture(address, (photo) =>
    withCanvas({ ...size, failure: DRAWING_FAILURES.noFrameCanvas }, (ctx) => {
      drawCroppedPhoto(ctx, photo, size.width, size.height, crop)
      return encodeCanvas(ctx.canvas, 'image/png')
    }),
  )
}
