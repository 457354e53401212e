import { registerMediaUpload } from './operations.ts'
import { MULTIPART_THRESHOLD_BYTES, uploadContentType } from './upload.ts'
import type { RegisteredMedia, UploadKind } from './upload.ts'

const newUploadId = () => crypto.randomUUID()

/** Where each file has begun to go. Sent again, it goes on from there. */
const paths = new WeakMap<Blob, string>()

/**
 * Uploads a picture or a video and registers it. Nothing is registered for a transfer that failed. With a `signal`
 * nothing is repeated, and nothing goes out any more once that is given.
 */
export async function uploadImageBlob(
  blob: Blob,
  extension: string,
  kind: UploadKind,
  onProgress?: (percentage: number) => void,
  signal?: AbortSignal,
): Promise<RegisteredMedia> {
  const { untilAnswered, uploadBlob } = await import('./upload-client.ts')
  const path = paths.get(blob) ?? `uploads/${newUploadId()}.${extension}`
  paths.set(blob, path)
  const { url, pathname = path } = await uploadBlob(path, blob, {
    contentType: uploadContentType(kind, extension, blob.type),
    multipart: blob.size > MULTIPART_THRESHOLD_BYTES,
    clientPayload: JSON.stringify({ kind, size: blob.size }),
    onProgress,
    signal,
  })
  // The server registers a path once, however often it is asked.
  return untilAnswered(() => registerMediaUpload({ data: { url, pathname, kind }, signal }), signal)
}
