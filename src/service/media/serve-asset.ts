import { openAsBlob } from 'node:fs'
import { CONTENT_TYPES } from './assets.ts'
import type { Asset } from './assets.ts'
import { fileOf } from './files.ts'

export const NO_SUCH_FILE = { tr: 'Dosya bulunamadı.', en: 'File not found.' }

/** The caching of a file whose address never leads to another. */
export const KEPT_FOR_GOOD = 'private, max-age=31536000, immutable'

/** Answers a request for a file, whole or in the range that a video player asks for. The caller checks rights. */
export async function serveAsset(asset: Asset, request: Request): Promise<Response> {
  const etag = `"${asset.id}"`
  const headers = new Headers({ etag, 'cache-control': KEPT_FOR_GOOD })
  if (request.headers.get('if-none-match')?.includes(etag))
    return new Response(null, { status: 304, headers })

  const isSameFile = (request.headers.get('if-range') ?? etag) === etag
  const range = isSameFile ? readRange(request.headers.get('range'), asset.size) : undefined
  const { start, end } = range ?? { start: 0, end: asset.size }
  if (start >= end)
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${asset.size}` } })

  headers.set('accept-ranges', 'bytes')
  headers.set('content-type', CONTENT_TYPES[asset.ext])
  headers.set('x-content-type-options', 'nosniff')
  headers.set('content-length', String(end - start))
  if (range) headers.set('content-range', `bytes ${start}-${end - 1}/${asset.size}`)
  const file = await openAsBlob(fileOf(asset.owner, asset.id))
  const body = request.method === 'HEAD' ? null : file.slice(start, end).stream()
  return new Response(body, { status: range ? 206 : 200, headers })
}

/** One range of bytes, `end` not included. Several, or one that makes no sense, get the whole file. */
function readRange(header: string | null, size: number): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? []
  if (!first && !last) return undefined
  // "bytes=-500" asks for the last 500.
  if (!first) return { start: Math.max(0, size - Number(last)), end: size }
  if (last && Number(last) < Number(first)) return undefined
  return { start: Number(first), end: last ? Math.min(size, Number(last) + 1) : size }
}
