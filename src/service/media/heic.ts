/*
 * Takes the photo out of its data URL, checks its size, has a thread decode it and wraps the JPEG
 * as a data URL again. The thread keeps the heavy decoding away from other requests.
 */
import { Refusal } from '#core/operations/refusal.ts'
import { HEIC_SERVER_MAX_BYTES } from '#media/convert/heic-route.ts'
import { adviceForPhotoFailure } from '#media/failures.ts'
import { readInThread } from '#service/in-thread.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const TOO_LARGE = {
  tr: 'Bu fotoğraf çok büyük. JPEG olarak tekrar dene.',
  en: 'This photo is too large. Try again as a JPEG.',
}

/** A HEIC photo as a JPEG, both as data URLs. */
export async function convertHeic(workspaceId: WorkspaceId, dataUrl: string): Promise<string> {
  // The `s` flag lets the base64 run over line breaks, which `Buffer.from` skips.
  const heic = Buffer.from(/^data:[^,]*;base64,(.*)$/s.exec(dataUrl)?.[1] ?? '', 'base64')
  if (heic.length > HEIC_SERVER_MAX_BYTES) throw new Refusal(TOO_LARGE, 413)
  const jpeg = await readInThread<Uint8Array | undefined>(workspaceId, '#service/media/heic-thread.ts', heic)
  // The thread answers undefined when the photo cannot be decoded.
  if (!jpeg) throw new Refusal(adviceForPhotoFailure(undefined), 422)
  return `data:image/jpeg;base64,${Buffer.from(jpeg).toString('base64')}`
}
