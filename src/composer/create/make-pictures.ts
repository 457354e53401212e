import { draftTargets } from '#composer/channels/selection.ts'
import { frameOf, storyLineOf } from '#composer/draft/frame.ts'
import { pictureRequest } from '#composer/draft/picture-request.ts'
import { automaticCrop } from '#composer/layout/automatic-crop.ts'
import { savesData } from '#core/browser/network.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import {
  INSTAGRAM_FORMATS,
  MAX_UPLOAD_BYTES,
  X_IMAGE_MAX_BYTES,
  type ImageFormatKind,
} from '#media/formats.ts'
import { processPostImage, renderTransparentFrame, type ProcessedPostImage } from '#media/process.ts'
import { describeVision } from '#media/score/product-vision.ts'
import { uploadImageBlob } from '#media/upload/upload-image-blob.ts'
import { SOURCE_ASSET_MAX_BYTES } from '#media/upload/upload.ts'
import type { PictureVariants } from './generation-input.ts'
import type { PostPictures, Wish } from './wish.ts'

const PNG_VARIANT_PLATFORMS: readonly string[] = ['facebook', 'linkedin']
export const FEED_SIZE = INSTAGRAM_FORMATS.portrait
/** Of the progress shown; the rest is the source file's. */
const PICTURE_SHARE = 0.7
const SOURCE_LIMIT_MS = 5000
/** A picture is small, so it tells too little of a quick line. */
const SOURCE_GUESS_MS = 3 * SOURCE_LIMIT_MS

export type ReportProgress = (percentage: number | null) => void

const ODD_EXTENSIONS: Partial<Record<ImageFormatKind, string>> = { jpeg: 'jpg', tiff: 'tif', unknown: 'raw' }
const sourceExtension = (format: ImageFormatKind) => ODD_EXTENSIONS[format] ?? format

/** The picture that the preview showed, now with the Story line drawn into it. */
function finalRequest({ draft, crop, layout }: Wish, photo: string): PostImageRequest {
  return { ...pictureRequest(photo, draft, crop, layout), storyText: storyLineOf(draft) }
}

type DrawnPicture = ProcessedPostImage & { blob: Blob }

async function renderForUpload(request: PostImageRequest): Promise<DrawnPicture> {
  const picture = await processPostImage({ ...request, output: 'upload' })
  URL.revokeObjectURL(picture.processed)
  return { ...picture, blob: picture.processedBlob ?? (await picture.encodeUnder(MAX_UPLOAD_BYTES)) }
}

/** Of an attempt that may fail. The next one sends only what is missing of the same file. */
let drawn: { request: string; picture: DrawnPicture } | undefined

async function renderOnce(asked: PostImageRequest): Promise<DrawnPicture> {
  const request = JSON.stringify(asked)
  if (drawn?.request !== request) drawn = { request, picture: await renderForUpload(asked) }
  return drawn.picture
}

/** Once its post is there. */
export const dropDrawn = () => void (drawn = undefined)

const uploadVariant = async (blob: Blob, extension: string) =>
  (await uploadImageBlob(blob, extension, 'variant')).ref

async function uploadTransparentFrame({ photoDataUrl, size, crop }: PostImageRequest) {
  const png = await renderTransparentFrame(photoDataUrl, size ?? FEED_SIZE, crop)
  return png.size <= MAX_UPLOAD_BYTES ? uploadVariant(png, 'png') : undefined
}

/** What other platforms get in place of the picture. Only the transparent one can be done without. */
async function uploadVariants(
  { draft, feedLayout }: Wish,
  request: PostImageRequest,
  picture: DrawnPicture,
): Promise<PictureVariants | null> {
  const { ruleTargets } = draftTargets(draft)
  const { storyMode } = frameOf(draft)
  const feedCrop = automaticCrop(draft, FEED_SIZE, feedLayout)
  const feedRequest = storyMode
    ? { ...pictureRequest(request.photoDataUrl, draft, feedCrop, feedLayout), size: FEED_SIZE, score: false }
    : request
  const variants: PictureVariants = {}

  if (storyMode && ruleTargets.some((id) => id !== 'instagram'))
    variants.feed = await uploadVariant((await renderForUpload(feedRequest)).blob, 'jpg')
  // The transparent frame is the photo alone: words that somebody put on it would be missing.
  if (
    draft.photoMeta?.hasAlpha &&
    !request.marks &&
    ruleTargets.some((id) => PNG_VARIANT_PLATFORMS.includes(id))
  ) {
    const png = await uploadTransparentFrame(feedRequest).catch(() => undefined)
    if (png) variants.png = png
  }
  if (ruleTargets.includes('x') && picture.blob.size > X_IMAGE_MAX_BYTES)
    variants.x = await uploadVariant(await picture.encodeUnder(X_IMAGE_MAX_BYTES), 'jpg')

  return Object.keys(variants).length > 0 ? variants : null
}

/** Files that stayed away once. They are not sent by a second attempt either. */
const leftOut = new WeakSet<File>()

/**
 * The file as it was picked, for the record. Nobody reads it, so it goes along on a good line only, and the post waits a
 * few seconds for it at most.
 */
async function uploadSource(
  { draft: { photoMeta } }: Wish,
  msPerByte: number,
  report: (percentage: number) => void,
) {
  const { source, format = 'unknown' } = photoMeta ?? {}
  if (!source || source.size > SOURCE_ASSET_MAX_BYTES || leftOut.has(source)) return null
  leftOut.add(source)
  if (savesData() || source.size * msPerByte > SOURCE_GUESS_MS) return null

  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), SOURCE_LIMIT_MS)
  const began = Date.now()
  function follow(percentage: number): void {
    report(percentage)
    const elapsed = Date.now() - began
    if (elapsed > 1000 && (elapsed / percentage) * 100 > SOURCE_LIMIT_MS) limit.abort()
  }
  return uploadImageBlob(source, sourceExtension(format), 'source', follow, limit.signal)
    .then(
      ({ assetId }) => {
        leftOut.delete(source)
        return assetId
      },
      () => null,
    )
    .finally(() => clearTimeout(timer))
}

function factsOf({ original, thumbnail, score, vision }: ProcessedPostImage) {
  return { originalImage: original, thumbnail, visualScore: score, visionNotes: describeVision(vision) }
}

/** For a server that takes no uploads: the picture travels inside the call. */
export async function inlinePictures(wish: Wish, photo: string): Promise<PostPictures> {
  const picture = await processPostImage(finalRequest(wish, photo))
  return { ...factsOf(picture), processedImage: picture.processed, variants: null, sourceAssetId: null }
}

export async function uploadPictures(
  wish: Wish,
  photo: string,
  report: ReportProgress,
): Promise<PostPictures> {
  const request = finalRequest(wish, photo)
  const picture = await renderOnce(request)
  report(0)
  const began = Date.now()
  const { ref } = await uploadImageBlob(picture.blob, 'jpg', 'processed', (done) =>
    report(Math.round(done * PICTURE_SHARE)),
  )
  const msPerByte = (Date.now() - began) / picture.blob.size
  const variants = await uploadVariants(wish, request, picture)
  const sourceAssetId = await uploadSource(wish, msPerByte, (done) =>
    report(Math.round(100 * PICTURE_SHARE + done * (1 - PICTURE_SHARE))),
  )
  report(null)
  return { ...factsOf(picture), processedImage: ref, variants, sourceAssetId }
}
