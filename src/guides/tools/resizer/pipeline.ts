// Loaded with the first file: the page stays light for those who only read it.
import { convertImageFile } from '#media/convert/convert-file.ts'
import { INSTAGRAM_FORMATS, type InstagramFormatKey, placeFocusCrop } from '#media/formats.ts'
import { processPostImage } from '#media/process.ts'
import { baseName, type ResizerPhoto, type ResizerPreview } from './resizer.ts'

/** The caller revokes the `url`. */
export async function openPhoto(file: File, onPercent: (percent: number) => void): Promise<ResizerPhoto> {
  // Only the percentage is passed on, without its stage. A conversion that fails rejects here,
  // before an object URL exists.
  const { master, width, height, focus, pick } = await convertImageFile(file, (_stage, percent) =>
    onPercent(percent),
  )
  return {
    url: URL.createObjectURL(master),
    width,
    height,
    focus,
    pick: pick.format,
    name: baseName(file.name),
  }
}

/** The caller revokes the `url`. */
export async function drawPreview(photo: ResizerPhoto, format: InstagramFormatKey): Promise<ResizerPreview> {
  const { width, height } = INSTAGRAM_FORMATS[format]
  // The crop is worked out from the photo's own size, the target size and the focus, so each
  // format gets its own cut of the same master.
  const { processed, processedBlob } = await processPostImage({
    photoDataUrl: photo.url,
    platform: 'instagram',
    size: { width, height },
    crop: placeFocusCrop(photo.width, photo.height, width, height, photo.focus),
    output: 'upload',
  })
  // A preview must carry its blob, because the hand-over to the composer reads that and not the
  // URL.
  if (!processedBlob) throw new Error('The picture came back without its file')
  return { url: processed, jpeg: processedBlob, photo, width, height }
}
