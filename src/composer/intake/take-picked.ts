import { normalizeVideoMime } from '#posts/picked-video.ts'
import { handlePhotoFile } from './take-photo.ts'
import { handleVideoFile } from './take-video.ts'

/** Takes a video as one, also where a photo was asked for. */
export async function handlePickedFile(file: File): Promise<void> {
  await (normalizeVideoMime(file.type, file.name) ? handleVideoFile(file) : handlePhotoFile(file))
}
