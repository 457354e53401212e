import { originOf } from '#core/config/hosts.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { ByteRange } from '#posts/publish/video-upload.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { copies, newRemoteId, type Submission, removePictures } from './copies.ts'
import { requireWithinLimits } from './limits.ts'
import { prepareCopy, requireAccess } from './platform.ts'

/** A video on its way from a device. Its bytes are counted, not kept; the last one publishes it. */
export interface Upload {
  id: string
  submission: Submission
  size: number
  received: number
  copyId?: string
}

const CHUNK_BYTES = 10_000_000

const NO_SUCH_UPLOAD = { tr: 'Bu yükleme artık açık değil.', en: 'This upload is no longer open.' }
const WRONG_RANGE = { tr: 'Bu parça bu yüklemeye uymuyor.', en: 'This part does not fit the upload.' }
const WRONG_LENGTH = { tr: 'Parça eksik ya da fazla geldi.', en: 'The part came too short or too long.' }

const uploads = collection<Upload>('sandbox-upload', { keyBy: (upload) => upload.id, secret: true })

/** Knowing this address is the right to upload. */
export const uploadUrl = (id: string) => `${originOf('sandbox')}/uploads/${id}`

/** As TikTok wants them: of equal size, the last one with the remainder on top. */
export function chunksOf(size: number): ByteRange[] {
  const count = Math.max(1, Math.floor(size / CHUNK_BYTES))
  return Array.from({ length: count }, (_, index) => ({
    start: index * CHUNK_BYTES,
    end: index === count - 1 ? size - 1 : (index + 1) * CHUNK_BYTES - 1,
  }))
}

export function openUpload(workspaceId: WorkspaceId, submission: Submission): string {
  requireAccess(workspaceId, submission.platform)
  requireWithinLimits(submission)
  const id = newRemoteId()
  uploads.put(workspaceId, id, { id, submission, size: submission.video?.bytes ?? 0, received: 0 })
  return id
}

/** From now on it publishes nothing, whatever is still on the wire. */
export function closeUpload(workspaceId: WorkspaceId, id: string): void {
  uploads.remove(workspaceId, id)
}

function requireUpload(id: string) {
  const found = uploads.findByKey(id)
  if (!found) throw new Refusal(NO_SUCH_UPLOAD, 404)
  return found
}

type Bytes = AsyncIterable<Uint8Array> | Iterable<Uint8Array>

async function hasLength(bytes: Bytes, length: number): Promise<boolean> {
  let count = 0
  try {
    for await (const piece of bytes) {
      count += piece.length
      if (count > length) break
    }
  } catch {
    return false
  }
  return count === length
}

/** A part may come again, but leave no gap. Without a range it is the whole file. */
export async function receivePart(
  id: string,
  range: (ByteRange & { size?: number }) | undefined,
  bytes: Bytes,
): Promise<Upload> {
  const { owner, value: upload } = requireUpload(id)
  const { start, end, size = upload.size } = range ?? { start: 0, end: upload.size - 1 }
  const fits = size === upload.size && start <= upload.received && start <= end && end < size
  if (!fits) throw new Refusal(WRONG_RANGE, 416)
  if (!(await hasLength(bytes, end - start + 1))) throw new Refusal(WRONG_LENGTH)
  if (end === size - 1) return completeUpload(id)

  const now = requireUpload(id).value
  return uploads.put(owner, id, { ...now, received: Math.max(now.received, end + 1) })
}

async function completeUpload(id: string): Promise<Upload> {
  const { owner, value: upload } = requireUpload(id)
  const copy = await prepareCopy(owner, upload.submission)
  // Meanwhile it may have been closed, or completed by the same part sent twice.
  const now = uploads.get(owner, id)
  if (!now || now.copyId) {
    await removePictures(owner, copy)
    return now ?? requireUpload(id).value
  }
  return transaction(() => {
    copies.put(owner, copy.id, copy)
    return uploads.put(owner, id, { ...now, received: now.size, copyId: copy.id })
  })
}
