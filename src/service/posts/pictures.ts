import { Refusal } from '#core/operations/refusal.ts'
import { sniffImageFormat } from '#media/convert/sniff.ts'
import { MAX_UPLOAD_BYTES } from '#media/formats.ts'
import type { UploadKind } from '#media/upload/upload.ts'
import {
  CONTENT_TYPES,
  findAsset,
  findAssetByRef,
  keepFile,
  readAsset,
  registeredAs,
  type Extension,
} from '#service/media/assets.ts'
import { hasFewPixels } from '#service/media/few-pixels.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const NOT_OWN = {
  tr: 'Yüklenen dosya bulunamadı. Yeniden seçip dene.',
  en: 'The uploaded file was not found. Pick it and try again.',
}
const UNUSABLE = {
  tr: 'Görsel okunamadı ya da çok büyük. Fotoğrafı yeniden seç.',
  en: 'The picture could not be read or is too large. Pick the photo again.',
}

const INLINE_PICTURE = /^data:image\/[\w+.-]+;base64,/
const ENDINGS: Record<string, Extension> = { jpeg: 'jpg', png: 'png', webp: 'webp' }

/** Keeps a checked picture and answers with its address. */
type KeepPicture = () => Promise<string>

/**
 * Refuses what is neither a real picture inside the call nor a file of this workspace. Checking and keeping
 * are two steps, so that a refused post leaves no file behind; keeping twice stores once.
 */
export function checkPicture(workspaceId: WorkspaceId, picture: string, kind: UploadKind): KeepPicture {
  const header = INLINE_PICTURE.exec(picture)?.[0]
  if (!header) {
    const asset = findAssetByRef(workspaceId, picture)
    if (!asset) throw new Refusal(NOT_OWN)
    // A source is kept as it came, without a look at what it is.
    if (asset.kind === 'source') throw new Refusal(UNUSABLE)
    return () => Promise.resolve(registeredAs(asset).ref)
  }

  const bytes = Buffer.from(picture.slice(header.length), 'base64')
  const ending = ENDINGS[sniffImageFormat(bytes)]
  if (!ending || bytes.length > MAX_UPLOAD_BYTES || !hasFewPixels(bytes)) throw new Refusal(UNUSABLE)
  let kept: Promise<string> | undefined
  return () => (kept ??= keepFile(workspaceId, kind, ending, bytes).then(({ ref }) => ref))
}

/** Answers its address. */
export function requireUpload(workspaceId: WorkspaceId, assetId: string, kind: UploadKind): string {
  const asset = findAsset(workspaceId, assetId)
  if (asset?.kind !== kind) throw new Refusal(NOT_OWN)
  return registeredAs(asset).ref
}

/** None where it would have more characters than that. */
export async function pictureAsDataUrl(
  workspaceId: WorkspaceId,
  address: string,
  longest = Infinity,
): Promise<string | undefined> {
  const asset = findAssetByRef(workspaceId, address)
  if (!asset) return undefined
  const header = `data:${CONTENT_TYPES[asset.ext]};base64,`
  if (header.length + Math.ceil(asset.size / 3) * 4 > longest) return undefined
  return header + (await readAsset(asset)).toString('base64')
}
