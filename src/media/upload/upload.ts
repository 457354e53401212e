/** `processed`: the post's picture; `variant`: another rendering of it; `source`: the photo as it was picked. */
export const UPLOAD_KINDS = ['processed', 'variant', 'source', 'video'] as const
export type UploadKind = (typeof UPLOAD_KINDS)[number]

export interface RegisteredMedia {
  /** Stands for a picture in a post. */
  ref: string
  /** Names a source photo or a video. */
  assetId: string
}

export interface UploadConfig {
  /** Without it, pictures travel inside the call as data URLs. */
  blob?: boolean
  /** False when no provider can look at a photo. */
  vision?: boolean
  /** False when no provider writes for this shop. */
  writes?: boolean
}

export const UPLOAD_TOKEN_ROUTE = '/api/media/upload'
/** Anything larger goes in parts. */
export const MULTIPART_THRESHOLD_BYTES = 8 * 1024 * 1024
export const SOURCE_ASSET_MAX_BYTES = 500 * 1024 * 1024

/** What the token route is asked. */
export interface TicketRequest {
  pathname: string
  /** The JSON text of `kind` and `size`. */
  clientPayload: string
  multipart: boolean
}

/**
 * Its answer: the token is good for that one path, and the bytes go in parts of this size. Whoever asks for a path again
 * learns what has not come yet; the hosted server may not say, and then gets all. A whole file brings `blob` at once.
 */
export interface UploadTicket extends PartAnswer {
  token: string
  partSize: number
  missingParts?: number[]
}

export interface StoredBlob {
  url: string
  pathname?: string
}

/** The answer to a part. The one that completes the file brings `blob`. */
export interface PartAnswer {
  blob?: StoredBlob
}

export function uploadContentType(kind: UploadKind, extension: string, ownType: string): string {
  if (kind === 'video') return extension === 'mov' ? 'video/quicktime' : 'video/mp4'
  if (extension === 'jpg') return 'image/jpeg'
  if (kind === 'variant' && extension === 'png') return 'image/png'
  return ownType || 'application/octet-stream'
}
