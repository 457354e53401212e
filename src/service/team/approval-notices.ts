import type { Bilingual, Locale } from '#core/config/locale.ts'
import { formatDayTime } from '#locale/dates.ts'
import type { Post } from '#posts/post.ts'
import { personName } from '#service/accounts/account.ts'
import { notify } from '#service/notifications/notify.ts'
import { requireDetails } from '#service/posts/posts.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { type Person, roleOf } from './rights.ts'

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
      ...(event === 'lapsed' && { severity: 'critical', isEnd: true }),
    })
  }
}

/** `post` as it was planned. */
export function tellOfStoppedPlan(
  { userId, workspaceId }: Person,
  { id, productName, scheduledAt }: Post,
): void {
  const name = personName(userId)
  const plan = (locale: Locale) =>
    [productName && `“${productName}”`, formatDayTime(scheduledAt, locale)].filter(Boolean).join(', ')
  notify(ownerOf(workspaceId), {
    product: requireDetails(workspaceId, id).shareDesk,
    title: { tr: 'Planlı bir gönderi durduruldu', en: 'A scheduled post was stopped' },
    body: {
      tr: `${name || 'Ekibinden biri'} planı iptal etti: ${plan('tr')}`,
      en: `${name || 'Somebody in your team'} cancelled its schedule: ${plan('en')}`,
    },
    path: `/posts/${id}`,
    isEnd: true,
    severity: 'critical',
  })
}
