/*
 * Tells that a planned time passed while the post stayed a draft, and invites the reader to share
 * it or schedule it again. It reads everything from the shared post detail and changes nothing.
 */
import { TriangleAlert } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { formatWhen } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isDraft } from '#posts/post.ts'

const TEXTS = defineTexts({
  tr: {
    missed: (time: string) => `Planlanan saat geçti: ${time}`,
    next: 'Hizmet o saatte çalışmıyordu. Gönderi hâlâ geçerliyse paylaş ya da yeniden planla.',
  },
  en: {
    missed: (time) => `Its planned time has passed: ${time}`,
    next: 'The service was off then. If the post still holds, share it or schedule it again.',
  },
})

/** Why a draft that was planned has not gone out. */
export function MissedPlan() {
  const { post, now, run } = usePostDetail()
  const { locale } = useLocale()
  // The status must still be a draft, so a missed time left on a post with another status shows
  // nothing here. Rows of a run also hide it.
  if (!post.missedAt || !isDraft(post.status) || run.rows.length > 0) return null
  return (
    <Notice
      role="note"
      icon={<TriangleAlert />}
      title={TEXTS[locale].missed(formatWhen(post.missedAt, locale, now))}
    >
      {TEXTS[locale].next}
    </Notice>
  )
}
