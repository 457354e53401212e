import type { PostImageRequest } from './compose/request.ts'
import { DEFAULT_CROP } from './crop.ts'
import { MAX_UPLOAD_BYTES, type Crop, type Size } from './formats.ts'
import type { ImageScore } from './score/image-score.ts'
import type { ProductVision } from './score/product-vision.ts'
import { runMediaJob } from './worker/client.ts'

export interface ProcessedPostImage {
  /** The framed photo without adjustment, template and text, as a data URL. */
  original: string
  /** The final picture: a data URL, or for `upload` an object URL that the caller revokes. */
  processed: string
  /** Only for `upload`. */
  processedBlob?: Blob
  thumbnail: string
  score: ImageScore | null
  vision: ProductVision
  /** The addresses of logos, the layout's or the editor's, that could not be read and were left out. */
  unreadLogos: string[]
  /** The final picture at the best quality that stays under the limit. The photo's address must still be alive. */
  encodeUnder: (maxBytes: number) => Promise<Blob>
}

/** From the master photo to the picture that is published. The work is done in the worker. */
export async function processPostImage(request: PostImageRequest): Promise<ProcessedPostImage> {
  const { picture, ...facts } = await runMediaJob('composePicture', request)
  // Composing again in the rare case that it is needed beats keeping megabytes of pixels with every result.
  const composeUnder = (maxBytes: number) => runMediaJob('composeJpegUnder', { request, maxBytes })
  if (typeof picture === 'string') return { ...facts, processed: picture, encodeUnder: composeUnder }
  return {
    ...facts,
    processed: URL.createObjectURL(picture),
    processedBlob: picture,
    encodeUnder: async (maxBytes) =>
      picture.size <= maxBytes && maxBytes <= MAX_UPLOAD_BYTES ? picture : composeUnder(maxBytes),
  }
}

/** The photo alone in its frame, as a PNG that is transparent wherever the photo is or leaves room. */
export function renderTransparentFrame(
  address: string,
  size: Size,
  crop: Crop = DEFAULT_CROP,
): Promise<Blob> {
  return runMediaJob('composeTransparentFrame', { address, size, crop })
}
