import type { Bilingual } from '#core/config/locale.ts'
import { type HeldBy, isAllHidden, isPublished, type PostStatus, type PublishRef } from './post.ts'
import type { Approval } from './review/approval.ts'

export interface StatusPresentation extends Bilingual {
  tone: 'success' | 'warning' | 'danger' | 'neutral'
}

const PRESENTATIONS: Record<PostStatus, StatusPresentation> = {
  review: { tone: 'neutral', tr: 'Taslak', en: 'Draft' },
  approved: { tone: 'neutral', tr: 'Onaylandı', en: 'Approved' },
  scheduled: { tone: 'warning', tr: 'Planlandı', en: 'Scheduled' },
  published: { tone: 'success', tr: 'Paylaşıldı', en: 'Shared' },
  published_without_location: {
    tone: 'warning',
    tr: 'Konumsuz yayınlandı',
    en: 'Published without location',
  },
  rejected: { tone: 'danger', tr: 'Reddedildi', en: 'Rejected' },
  failed: { tone: 'danger', tr: 'Gönderilemedi', en: 'Failed' },
}

export const APPROVAL_STATES = {
  pending: { tone: 'turn', tr: 'Onay bekliyor', en: 'Waiting for approval' },
  approved: { tone: 'done', tr: 'Onaylandı', en: 'Approved' },
  changes: { tone: 'warning', tr: 'Düzeltme istendi', en: 'Changes requested' },
} as const satisfies Record<Approval, unknown>

const HELD_STATES: Record<HeldBy, Bilingual> = {
  soldOut: { tr: 'Ürün tükendi', en: 'Product sold out' },
  oldPrice: { tr: 'Eski fiyat yazıyor', en: 'Tells an old price' },
  ended: { tr: 'Geçmiş bir gün yazıyor', en: 'Tells a past day' },
}

const HELD: Bilingual = { tr: 'Bekletiliyor', en: 'On hold' }

/** The hosted server may know reasons that this page does not. */
export const heldState = (by: HeldBy) => HELD_STATES[by] ?? HELD

/** Stands with a draft's wished time wherever that is shown, since nothing goes out then. */
export const NOT_SCHEDULED = { tr: 'Henüz planlanmadı', en: 'Not scheduled yet' }

const PENDING: StatusPresentation = { tone: 'neutral', tr: 'Gönderim bekliyor', en: 'Pending' }

/** For a video that went to its owner's eyes only. It may have been opened to everybody there since. */
export const UPLOADED_PRIVATELY = {
  tone: 'warning',
  tr: 'Gizli yüklendi',
  en: 'Uploaded as private',
} as const

/** A post is called shared only with evidence: a time of publishing, or a copy that customers see. */
export function postStatusPresentation(
  status: PostStatus,
  publishedAt?: string | null,
  publishRefs?: readonly PublishRef[] | null,
): StatusPresentation {
  if (isPublished(status) && !publishedAt && !publishRefs?.length) return PENDING
  if (isPublished(status) && isAllHidden({ publishRefs: [...(publishRefs ?? [])] })) return UPLOADED_PRIVATELY
  // The hosted server may know states that this page does not.
  return PRESENTATIONS[status] ?? PRESENTATIONS.review
}
