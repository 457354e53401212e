/*
 * Shrinks a picked image in two steps until it can travel as text within a tweet's request.
 */
import { prepareImageFile } from '#media/convert/prepare.ts'
import { renderImageToDataUrl } from '#media/convert/render-data-url.ts'
import { IMAGE_TOO_LARGE, IMAGE_UNREADABLE, X_IMAGE_MAX_CHARS } from './x-post.ts'

const MAX_FILE_BYTES = 12_000_000
const LONG_EDGE = 1280
const QUALITY = 0.72

/** A picked file as a JPEG data URL. What it throws can be shown. */
export async function prepareXImage(file: File): Promise<string> {
  // The size is checked before the costly conversion.
  if (file.size > MAX_FILE_BYTES) throw new Error(IMAGE_TOO_LARGE)
  const converted = await prepareImageFile(file, { maxEdge: 2560, quality: 0.92 })
  const image = await renderImageToDataUrl(converted, LONG_EDGE, QUALITY).catch((cause: unknown) => {
    throw new Error(IMAGE_UNREADABLE, { cause })
  })
  // Checked again on the result, in characters, because base64 takes four for every three bytes.
  if (image.length > X_IMAGE_MAX_CHARS) throw new Error(IMAGE_TOO_LARGE)
  return image
}
