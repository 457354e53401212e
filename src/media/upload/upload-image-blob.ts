import { registerMediaUpload } from './operations.ts'
import { MULTIPART_THRESHOLD_BYTES, uploadContentType } from './upload.ts'
import type { RegisteredMedia, UploadKind } from './upload.ts'

const newUploadId = () => crypto.randomUUID()

/** Uploads a picture or a video and registers it. Nothing is registered for a transfer that failed. */
export async function uploadImageBlob(
  blob: Blob,
  extension: string,
  kind: UploadKind,
  onProgress?: (percentage: number) => void,
): Promise<RegisteredMedia> {
  const { untilAnswered, uploadBlob } = await import('./upload-client.ts')
  const path = `uploads/${newUploadId()}.${extension}`
  const { url, pathname = path } = await uploadBlob(path, blob, {
    contentType: uploadContentType(kind, extension, blob.type),
    multipart: blob.size > MULTIPART_THRESHOLD_BYTES,
    clientPayload: JSON.stringify({ kind, size: blob.size }),
    onProgress,
  })
  // The server registers a path once, however often it is asked.
  return untilAnswered(() => registerMediaUpload({ data: { url, pathname, kind } }))
}
