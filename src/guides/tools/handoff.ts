import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { fetchBlob } from '#media/data-url.ts'

/** A free tool's result on its way through the sign-in into the composer. */
export interface ToolHandoff {
  hashtags?: string[]
  image?: { dataUrl: string; name: string }
}

export const TOOL_HANDOFF_STORAGE_KEY = 'pelora.tool-handoff'
const MAX_AGE_MS = 30 * 60_000
const MAX_TAGS = 30
const MAX_NAME_LENGTH = 80
const TAG = /^#?[\p{L}\p{N}_]{1,60}$/u

/** False when the browser did not keep it. */
export function saveHandoff(handoff: ToolHandoff): boolean {
  // A write that is refused must not leave an earlier result waiting in its place.
  tabStorage.remove(TOOL_HANDOFF_STORAGE_KEY)
  return tabStorage.write(TOOL_HANDOFF_STORAGE_KEY, JSON.stringify({ ...handoff, at: Date.now() }))
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))

function parseImage(image: unknown): ToolHandoff['image'] {
  if (!isRecord(image) || typeof image.dataUrl !== 'string' || !image.dataUrl.startsWith('data:image/'))
    return
  return { dataUrl: image.dataUrl, name: textOf(image.name ?? 'gorsel.jpg').slice(0, MAX_NAME_LENGTH) }
}

function parseHandoff(stored: unknown, now: number): ToolHandoff | null {
  if (!isRecord(stored) || typeof stored.at !== 'number' || !stored.at || now - stored.at > MAX_AGE_MS)
    return null
  const texts = Array.isArray(stored.hashtags) ? stored.hashtags.map(textOf) : []
  const hashtags = texts.filter((text) => TAG.test(text)).slice(0, MAX_TAGS)
  const image = parseImage(stored.image)
  return hashtags.length > 0 || image
    ? { ...(hashtags.length > 0 && { hashtags }), ...(image && { image }) }
    : null
}

/** Answers once, and trusts nothing that it finds: what does not pass is left out. */
export function takeHandoff(now = Date.now()): ToolHandoff | null {
  const stored = tabStorage.readJson(TOOL_HANDOFF_STORAGE_KEY)
  tabStorage.remove(TOOL_HANDOFF_STORAGE_KEY)
  return parseHandoff(stored, now)
}

export async function dataUrlToFile(dataUrl: string, name: string): Promise<File> {
  const blob = await fetchBlob(dataUrl)
  return new File([blob], name, { type: blob.type || 'image/jpeg' })
}
