import { defineTexts } from '#core/config/locale.ts'

export const SNAP_DESCRIPTION_MAX = 600
export const SNAP_PRICE_MAX = 40
export const SNAP_TEXT_MAX = 5000

/** How a photo is reduced before it is sent or queued. */
export const SNAP_PHOTO = { maxEdge: 1280, quality: 0.82 }

export const PHOTO_NOT_OPENED = defineTexts({
  tr: 'Bu fotoğraf açılamadı. JPEG veya PNG seç.',
  en: "Couldn't open this photo. Choose a JPEG or PNG.",
})

export interface SnapDraft {
  name: string
  /** Empty when none was said. */
  price: string
  description: string
  platforms: { platform: string; text: string }[]
  ads: { text: string }[]
}

export const EMPTY_SNAP_DRAFT: SnapDraft = { name: '', price: '', description: '', platforms: [], ads: [] }

export const SNAP_TARGETS = ['tarvik', 'pelora', 'ads', 'whatsapp'] as const
export type SnapApproveTargets = Record<(typeof SNAP_TARGETS)[number], boolean>

export interface SnapApproval {
  image: string
  draft: SnapDraft
  want: SnapApproveTargets
}

export interface FailedTarget {
  state: 'error'
  message: string
}

/** A target that was not wanted has no entry. */
export interface SnapApproveResult {
  tarvik?: { state: 'saved' } | FailedTarget
  /** Only the local service names the post. */
  pelora?: { state: 'draft'; at: string; note: string; postId?: string } | FailedTarget
  ads?: { state: 'handoff'; url: string }
  whatsapp?: { state: 'link'; url: string; qr: string } | { state: 'empty'; message: string }
}

export const hasFailedTarget = ({ tarvik, pelora }: SnapApproveResult) =>
  tarvik?.state === 'error' || pelora?.state === 'error'
