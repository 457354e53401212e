import { tabStorage } from '#core/browser/storage.ts'
import { registerMediaUpload } from './operations.ts'
import { MULTIPART_THRESHOLD_BYTES, uploadContentType } from './upload.ts'
import type { RegisteredMedia, UploadKind } from './upload.ts'

const newUploadId = () => crypto.randomUUID()

/** Where each file has begun to go. Sent again, it goes on from there. */
const paths = new WeakMap<Blob, string>()

/** A page loaded anew has another object for the same file, and it may be picked once more. */
const keyOf = (blob: Blob) =>
  blob instanceof File ? `pelora-upload/${blob.name}/${blob.size}/${blob.lastModified}` : ''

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
  const key = keyOf(blob)
  const path = paths.get(blob) ?? tabStorage.read(key) ?? `uploads/${newUploadId()}.${extension}`
  paths.set(blob, path)
  if (key) tabStorage.write(key, path)
  const { url, pathname = path } = await uploadBlob(path, blob, {
    contentType: uploadContentType(kind, extension, blob.type),
    multipart: blob.size > MULTIPART_THRESHOLD_BYTES,
    clientPayload: JSON.stringify({ kind, size: blob.size }),
    onProgress,
    signal,
  })
  // The server registers a path once, however often it is asked.
  const registered = await untilAnswered(
    () => registerMediaUpload({ data: { url, pathname, kind }, signal }),
    signal,
  )
  tabStorage.remove(key)
  return registered
}
