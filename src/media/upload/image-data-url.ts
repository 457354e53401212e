import { bearerHeaders } from '#core/session/bearer-token.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { parseMediaRef } from './media-ref.ts'

/** One of our stored pictures as a data URL, to be saved or shared. Any other text comes back as it is. */
export async function ensureImageDataUrl(image: string): Promise<string> {
  const address = image.trim()
  if (!parseMediaRef(address)) return address
  // Anybody's host can have a path like ours; the session goes to our own only.
  const isOwn = new URL(address, location.href).origin === location.origin
  const response = await fetch(address, { headers: isOwn ? bearerHeaders() : {} })
  if (!response.ok) throw new Error('Görsel alınamadı')
  const type = response.headers.get('content-type')?.split(';')[0]?.trim() || 'image/jpeg'
  return readBlobAsDataUrl(new Blob([await response.arrayBuffer()], { type }))
}
