import { Refusal } from '#core/operations/refusal.ts'
import { sniffImageFormat } from '#media/convert/sniff.ts'
import type { ImageFormatKind } from '#media/formats.ts'
import { fetchOutside } from '#service/http/fetch-outside.ts'
import { NO_SUCH_FILE } from '#service/media/serve-asset.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { cards } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'

/** For one shop. A video asks for five and Velko for seven; hundreds would take the memory that all shops need. */
const MOST_AT_ONCE = 12
const TOO_MANY = {
  tr: 'Çok fazla fotoğraf birden istendi. Biraz sonra yeniden dene.',
  en: 'Too many photos were asked for at once. Try again in a moment.',
}

const LIMITS = { maxBytes: 20 * 1024 * 1024, timeoutMs: 20_000 }

/** What its bytes say counts. A page or a drawing is no photo, whatever it is called. */
const TYPES: Partial<Record<ImageFormatKind, string>> = {
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  avif: 'image/avif',
}

const underWay = new Set<{ workspaceId: WorkspaceId }>()

/** A photo that lies on the shop's own site. Only what stands on one of the shop's cards is asked for. */
export async function readOutsidePhoto(workspaceId: WorkspaceId, address: string, ask = fetchOutside) {
  const isOnCard = isHttpsAddress(address) && cards.count(workspaceId, { where: { photo: address } }) > 0
  if (!isOnCard) throw new Refusal(NO_SUCH_FILE, 404)
  const reading = { workspaceId }
  underWay.add(reading)
  try {
    if ([...underWay].filter((other) => other.workspaceId === workspaceId).length > MOST_AT_ONCE)
      throw new Refusal(TOO_MANY, 429)
    const answer = await ask(address, LIMITS)
    const bytes = Buffer.from(await answer.arrayBuffer())
    const type = answer.ok && TYPES[sniffImageFormat(bytes)]
    if (!type) throw new Refusal(NO_SUCH_FILE, 404)
    return { bytes, type }
  } finally {
    underWay.delete(reading)
  }
}
