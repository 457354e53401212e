import { isPhotoFailure, PHOTO_FAILURES } from '#media/failures.ts'
import { runMediaJob } from '#media/worker/client.ts'
import { readBytes } from './bytes.ts'
import type { ConvertOptions, MasterImage, OnConvertProgress } from './convert-image.ts'
import { SNIFF_LENGTH, sniffImageFormat } from './sniff.ts'

/** Another attempt "as a JPEG" would be of no use. */
async function isBrokenJpeg(file: File, failure: unknown): Promise<boolean> {
  if (!(failure instanceof Error) || failure.message !== PHOTO_FAILURES.unreadable) return false
  if (file.type === 'image/jpeg' || /\.jpe?g$/i.test(file.name)) return true
  const head = await readBytes(file.slice(0, SNIFF_LENGTH)).catch(() => new Uint8Array())
  return sniffImageFormat(head, file.name) === 'jpeg'
}

/** Any picked photo to its master. It fails with one of our own sentences, never with the browser's. */
export async function convertImageFile(
  file: File,
  onProgress?: OnConvertProgress,
  options?: ConvertOptions,
): Promise<MasterImage> {
  try {
    return await runMediaJob('convert', { file, name: file.name, options }, onProgress)
  } catch (error) {
    const failure = isPhotoFailure(error) ? error : new Error(PHOTO_FAILURES.unreadable, { cause: error })
    throw (await isBrokenJpeg(file, failure)) ? new Error(PHOTO_FAILURES.damaged, { cause: error }) : failure
  }
}
