import type { Bilingual } from '#core/config/locale.ts'
import type { Post } from '#posts/post.ts'
import { notify } from '#service/notifications/notify.ts'
import { requireDetails } from '#service/posts/posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { roleOf } from './rights.ts'

const TITLES = {
  asked: { tr: 'Bir gönderi onayını bekliyor', en: 'A post is waiting for your approval' },
  approved: { tr: 'Gönderin onaylandı', en: 'Your post was approved' },
  // Nothing sends an approved post that has no time.
  mayBeShared: { tr: 'Gönderin onaylandı. Şimdi paylaş', en: 'Your post was approved. Share it now' },
  sentBack: { tr: 'Gönderin düzeltme için geri gönderildi', en: 'Your post was sent back for changes' },
  lapsed: {
    tr: 'Planlı gönderi onay beklerken saati geçti; paylaşılmadı',
    en: 'A scheduled post was still waiting for approval at its time; it was not shared',
  },
} satisfies Record<string, Bilingual>

/** Tells whoever sent the post for approval, and `others`. Somebody who has left the team hears nothing. */
export function tellOfApproval(
  event: keyof typeof TITLES,
  workspaceId: WorkspaceId,
  { id, productName }: Post,
  others: UserId[] = [],
): void {
  const { submittedBy, shareDesk } = requireDetails(workspaceId, id)
  const sender = submittedBy && event !== 'asked' ? [submittedBy] : []
  for (const userId of new Set([...sender, ...others])) {
    if (!roleOf({ userId, workspaceId })) continue
    notify(userId, {
      product: shareDesk,
      title: TITLES[event],
      body: productName ? { tr: `“${productName}”`, en: `“${productName}”` } : undefined,
      path: `/posts/${id}`,
      severity: event === 'lapsed' ? 'critical' : 'info',
    })
  }
}
