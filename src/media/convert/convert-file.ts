import { isPhotoFailure, PHOTO_FAILURES } from '#media/failures.ts'
import { runMediaJob } from '#media/worker/client.ts'
import type { ConvertOptions, MasterImage, OnConvertProgress } from './convert-image.ts'

/** Any picked photo to its master. It fails with one of our own sentences, never with the browser's. */
export async function convertImageFile(
  file: File,
  onProgress?: OnConvertProgress,
  options?: ConvertOptions,
): Promise<MasterImage> {
  try {
    return await runMediaJob('convert', { file, name: file.name, options }, onProgress)
  } catch (error) {
    throw isPhotoFailure(error) ? error : new Error(PHOTO_FAILURES.unreadable, { cause: error })
  }
}
