import type { Refused } from '#core/operations/answers.ts'

export type TryOnKind = 'photo' | 'video'

export interface TryOnModel {
  id: string
  name: string
  /** `kadin` for a woman; anything else is shown as a man. */
  gender: string
  ageRange: string
  /** False while its reference images are being prepared. */
  hasReference: boolean
}

export interface TryOnGalleryItem {
  id: string
  name: string
  photo: string
}

export interface TryOnView {
  models: TryOnModel[]
  gallery: TryOnGalleryItem[]
  video: { systemOn: boolean; disabledReason: string }
  /** Why nothing can be generated, in Turkish. */
  inactiveReason: string | null
}

export interface TryOnRequest {
  modelId: string
  /** A data URL, or the address of a gallery photo. */
  productImage: string
  kind: TryOnKind
  /** The same until an answer has come, so that a lost one is not paid for twice. A server may ignore it. */
  wishId?: string
}

export type TryOnStart =
  | { ok: true; jobId: string; kind: TryOnKind; resultUrl: string | null; status: string }
  | Refused

export interface TryOnVideoStatus {
  /** `ok`, `error`, or anything else while it runs. */
  status: string
  resultUrl: string | null
  error: string
}

export interface TryOnResult {
  jobId: string
  kind: TryOnKind
  url: string
}

export const TRYON_REASON_EN: Record<string, string> = {
  'şu an kapalı': 'off right now',
  'bağlantı bekleniyor': 'waiting for the connection',
  'harcama tavanı kapalı': 'spending cap is off',
}

const PROVIDER_FILES = 'https://generativelanguage.googleapis.com/'

export const isTryOnVideo = ({ kind, url }: TryOnResult) => kind === 'video' || url.startsWith(PROVIDER_FILES)

export const tryOnVideoPath = (jobId: string) => `/api/video/tryon/${encodeURIComponent(jobId)}`

export const chosenModel = (models: TryOnModel[], id: string): TryOnModel | undefined =>
  models.find((model) => model.id === id) ?? models.find((model) => model.hasReference) ?? models[0]
