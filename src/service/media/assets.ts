/*
 * Keeps a record of each whole media file, while `files.ts` holds the bytes under the same
 * workspace and id. A record leads to its bytes through `fileOf`, and to callers through a ref
 * that `findAssetByRef` turns back into the record. The order of steps matters: `keepFile` writes
 * the bytes before the record, and `removeAsset` drops the record before the bytes, so neither
 * leaves a record without its file.
 */
import { createHash, randomBytes } from 'node:crypto'
import { createReadStream } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { parseMediaRef } from '#media/upload/media-ref.ts'
import type { RegisteredMedia, UploadKind } from '#media/upload/upload.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { fileOf, removeFile, writeAt } from './files.ts'

/** A file is served by its ending alone, never as what its sender called it: none can pass for a page. */
export const CONTENT_TYPES = {
  jpg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  tif: 'image/tiff',
  heic: 'image/heic',
  avif: 'image/avif',
  bmp: 'image/bmp',
  raw: 'application/octet-stream',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
}
export type Extension = keyof typeof CONTENT_TYPES

/** A whole, registered file of a workspace. It never changes. */
export interface Asset {
  id: string
  owner: WorkspaceId
  kind: UploadKind
  ext: Extension
  size: number
}

export const assets = collection<Asset>('media-asset')

/**
 * 18 bytes make exactly 24 base64url characters without padding, so an id fits into a path or a
 * file name unescaped.
 */
export const newAssetId = () => randomBytes(18).toString('base64url')

export function registeredAs({ id, ext }: Pick<Asset, 'id' | 'ext'>): RegisteredMedia {
  return { ref: `/api/media/${id}.${ext}`, assetId: id }
}

export function findAsset(workspaceId: WorkspaceId, assetId: string): Asset | undefined {
  return assets.get(workspaceId, assetId)
}

/**
 * The ending must match too: the id of a `png` asked for as `.jpg` gives undefined, as does a ref
 * that cannot be parsed.
 */
export function findAssetByRef(workspaceId: WorkspaceId, ref: string): Asset | undefined {
  const media = parseMediaRef(ref)
  const asset = media && findAsset(workspaceId, media.id)
  return asset?.ext === media?.ext ? asset : undefined
}

export function readAsset({ owner, id }: Asset): Promise<Buffer> {
  return readFile(fileOf(owner, id))
}

/**
 * Read in pieces, so that a long video never lies in memory whole.
 */
async function digestOf({ owner, id }: Asset): Promise<string> {
  const hash = createHash('sha256')
  for await (const piece of createReadStream(fileOf(owner, id))) hash.update(piece)
  return hash.digest('hex')
}

/**
 * Goes from cheap to dear: sizes, then ids, and digests only for two files of equal size. Two
 * missing assets do not count as the same.
 */
export async function isSameFile(one: Asset | undefined, other: Asset | undefined): Promise<boolean> {
  if (!one || one.size !== other?.size) return false
  return one.id === other.id || (await digestOf(one)) === (await digestOf(other))
}

/** Keeps a file that came another way than by upload. */
export async function keepFile(
  workspaceId: WorkspaceId,
  kind: UploadKind,
  ext: Extension,
  bytes: Uint8Array,
) {
  const id = newAssetId()
  await writeAt(fileOf(workspaceId, id), 0, bytes)
  return registeredAs(assets.put(workspaceId, id, { id, owner: workspaceId, kind, ext, size: bytes.length }))
}

export async function removeAsset(workspaceId: WorkspaceId, assetId: string): Promise<void> {
  if (assets.remove(workspaceId, assetId)) await removeFile(workspaceId, assetId)
}
