import { existsSync } from 'node:fs'
import { z } from 'zod'
import { Refusal } from '#core/operations/refusal.ts'
import { DAY_MS } from '#locale/dates.ts'
import { sniffImageFormat } from '#media/convert/sniff.ts'
import { MAX_PICTURE_PIXELS, MAX_UPLOAD_BYTES } from '#media/formats.ts'
import { SOURCE_ASSET_MAX_BYTES, UPLOAD_KINDS } from '#media/upload/upload.ts'
import type {
  PartAnswer,
  RegisteredMedia,
  TicketRequest,
  UploadKind,
  UploadTicket,
} from '#media/upload/upload.ts'
import { MAX_VIDEO_BYTES } from '#posts/picked-video.ts'
import { readBody } from '#service/http/body.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { assets, CONTENT_TYPES, findAsset, newAssetId, registeredAs } from './assets.ts'
import type { Asset, Extension } from './assets.ts'
import { hasFewPixels } from './few-pixels.ts'
import { fileOf, removeFile, writeAt } from './files.ts'

/** Twenty seconds on a weak line. A request may take five minutes, and a broken one is lost. */
export const PART_BYTES = 256 * 1024
const ABANDONED_AFTER_MS = DAY_MS
const PATH_PATTERN = /^uploads\/[\w-]{1,64}\.(\w{3,4})$/

const PICTURE = { maxBytes: MAX_UPLOAD_BYTES, extensions: ['jpg', 'png', 'webp'] }
const LIMITS: Record<UploadKind, { maxBytes: number; extensions: string[] }> = {
  processed: PICTURE,
  variant: PICTURE,
  source: { maxBytes: SOURCE_ASSET_MAX_BYTES, extensions: Object.keys(CONTENT_TYPES) },
  video: { maxBytes: MAX_VIDEO_BYTES, extensions: ['mp4', 'mov'] },
}

const REFUSALS = {
  invalid: { tr: 'Yükleme isteği geçerli değil.', en: 'The upload request is not valid.' },
  empty: { tr: 'Bu dosya boş. Başka bir dosya seç.', en: 'This file is empty. Pick another one.' },
  wrongType: {
    tr: 'Bu dosya türü yüklenemiyor. Başka bir dosya seç.',
    en: "This type of file can't be uploaded. Pick another one.",
  },
  tooLarge: (megabytes: number) => ({
    tr: `Dosya çok büyük. En fazla ${megabytes} MB olan bir dosya seç.`,
    en: `The file is too large. Pick one of at most ${megabytes} MB.`,
  }),
  tooManyPixels: {
    tr: `Görsel çok büyük. En fazla ${MAX_PICTURE_PIXELS / 1e6} megapiksel olan bir görsel seç.`,
    en: `The picture is too large. Pick one of at most ${MAX_PICTURE_PIXELS / 1e6} megapixels.`,
  },
  unknown: {
    tr: 'Yükleme bulunamadı. Dosyayı yeniden yükle.',
    en: 'The upload was not found. Upload the file again.',
  },
  incomplete: {
    tr: 'Dosya eksik geldi. Dosyayı yeniden yükle.',
    en: 'The file did not arrive whole. Upload it again.',
  },
}

/** A file on its way to becoming the asset of the same id. The id is its token, good with a session only. */
interface Upload extends Asset {
  pathname: string
  partSize: number
  missingParts: number[]
}

const pathKey = (owner: WorkspaceId, pathname: string) => `${owner}/${pathname}`
const uploads = collection<Upload>('media-upload', {
  keyBy: ({ owner, pathname }) => pathKey(owner, pathname),
  secret: true,
})
const uploadAt = (owner: WorkspaceId, pathname: string) => uploads.findByKey(pathKey(owner, pathname))?.value

/** After a day nobody repeats a call any more: the record goes, and with it a file that was never registered. */
export const forgetUpload = defineJob<string>('forget-upload', async ({ owner, input: id }) => {
  uploads.remove(owner, id)
  if (!findAsset(owner, id)) await removeFile(owner, id)
})

const CLIENT_PAYLOAD = z.object({ kind: z.enum(UPLOAD_KINDS), size: z.int().nonnegative() })

function readPayload(text: string) {
  try {
    return CLIENT_PAYLOAD.parse(JSON.parse(text))
  } catch {
    throw new Refusal(REFUSALS.invalid)
  }
}

/**
 * Asked again for the same file, it gives the same ticket and says what is missing: the first answer may have been lost,
 * or the line has broken off.
 */
export function issueTicket(
  owner: WorkspaceId,
  { pathname, clientPayload }: TicketRequest,
  origin: string,
): UploadTicket {
  const { kind, size } = readPayload(clientPayload)
  const ext = PATH_PATTERN.exec(pathname)?.[1]
  const { maxBytes, extensions } = LIMITS[kind]
  if (!ext) throw new Refusal(REFUSALS.invalid)
  if (!extensions.includes(ext)) throw new Refusal(REFUSALS.wrongType, 415)
  if (size === 0) throw new Refusal(REFUSALS.empty)
  if (size > maxBytes) throw new Refusal(REFUSALS.tooLarge(maxBytes / 1024 / 1024), 413)

  const partSize = Math.min(size, PART_BYTES)
  const upload =
    uploadThere(owner, pathname) ??
    beginUpload({ owner, pathname, kind, ext: ext as Extension, size, partSize })
  if (upload.kind !== kind || upload.size !== size) throw new Refusal(REFUSALS.invalid, 409)
  const { id, missingParts } = upload
  return { token: id, partSize: upload.partSize, missingParts, ...storedAs(upload, origin) }
}

/** One whose file went with its post begins anew. */
function uploadThere(owner: WorkspaceId, pathname: string): Upload | undefined {
  const upload = uploadAt(owner, pathname)
  if (!upload || upload.missingParts.length > 0 || existsSync(fileOf(owner, upload.id))) return upload
  uploads.remove(owner, upload.id)
  return undefined
}

/** Empty until all parts are there. */
function storedAs(upload: Upload, origin: string): PartAnswer {
  if (upload.missingParts.length > 0) return {}
  return { blob: { url: new URL(registeredAs(upload).ref, origin).href, pathname: upload.pathname } }
}

const partCount = ({ size, partSize }: Pick<Upload, 'size' | 'partSize'>) => Math.ceil(size / partSize)

function beginUpload(file: Omit<Upload, 'id' | 'missingParts'>): Upload {
  const id = newAssetId()
  const missingParts = Array.from({ length: partCount(file) }, (_, part) => part)
  return transaction(() => {
    forgetUpload.start(file.owner, id, { dueAt: new Date(Date.now() + ABANDONED_AFTER_MS) })
    return uploads.put(file.owner, id, { ...file, id, missingParts })
  })
}

/** Parts may come in any order and more than once; one that is there is not written again. */
export async function takePart(
  owner: WorkspaceId,
  token: string,
  part: number,
  request: Request,
): Promise<PartAnswer> {
  const upload = uploads.get(owner, token)
  if (!upload) throw new Refusal(REFUSALS.unknown, 404)
  if (!Number.isInteger(part) || part < 0 || part >= partCount(upload)) throw new Refusal(REFUSALS.invalid)

  const start = part * upload.partSize
  const length = Math.min(upload.partSize, upload.size - start)
  const bytes = await readBody(request, length)
  if (bytes.length < length) throw new Refusal(REFUSALS.incomplete)
  if (part === 0 && !isWhatItClaims(upload, bytes)) throw new Refusal(REFUSALS.wrongType, 415)
  if (part === 0 && LIMITS[upload.kind] === PICTURE && !hasFewPixels(bytes))
    throw new Refusal(REFUSALS.tooManyPixels, 413)

  // Read anew: the body took its time.
  if (uploads.get(owner, token)?.missingParts.includes(part))
    await writeAt(fileOf(owner, token), start, bytes)
  const now = uploads.update(owner, token, (current) => ({
    ...current,
    missingParts: current.missingParts.filter((missing) => missing !== part),
  }))
  if (!now) throw new Refusal(REFUSALS.unknown, 404)
  return storedAs(now, request.url)
}

/** Pictures go out to the platforms, so they are looked at. Sources and videos are only kept. */
function isWhatItClaims({ kind, ext }: Upload, head: Uint8Array): boolean {
  return LIMITS[kind] !== PICTURE || sniffImageFormat(head) === (ext === 'jpg' ? 'jpeg' : ext)
}

/** It is a file of its own for a day, registered or not. */
export function finishedUpload(owner: WorkspaceId, id: string): Asset | undefined {
  const upload = uploads.get(owner, id)
  return upload?.missingParts.length === 0 ? upload : undefined
}

/** The path alone names the upload, so registering it again gives the same asset. */
export function registerUpload(owner: WorkspaceId, pathname: string, kind: UploadKind): RegisteredMedia {
  const upload = uploadAt(owner, pathname)
  if (upload?.kind !== kind) throw new Refusal(REFUSALS.unknown, 404)
  if (upload.missingParts.length > 0) throw new Refusal(REFUSALS.incomplete)
  const { id, ext, size } = upload
  return registeredAs(assets.put(owner, id, { id, owner, kind, ext, size }))
}
