/*
 * Lets a scheduled post be dropped on another day. The returned move function first settles on the
 * client what needs no request: a post that has left the list, a drop on its own day and a past
 * day. Whatever remains goes to the mutation, whose answer decides which toast is shown.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { turkeyDay } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { dayOf, type ScheduledPost } from './calendar.ts'
import { movePostMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    moved: 'Paylaşım taşındı.',
    failed: 'Taşınamadı.',
    past: 'Geçmiş bir güne taşınamaz.',
    gone: 'Bu gönderi artık planlı değil: bu arada paylaşılmış ya da kaldırılmış.',
    changed: 'Bu gönderinin planı bu arada değişti. Takvim son hâlini gösteriyor; istersen yeniden taşı.',
  },
  en: {
    moved: 'Moved.',
    failed: 'Could not move it.',
    past: 'A post cannot be moved to a past day.',
    gone: 'This post is no longer scheduled: it has gone out or was removed meanwhile.',
    changed:
      'Its schedule has changed in the meantime. The calendar shows it as it is now; move it again if you like.',
  },
})

/** The post stays on its day until the server has moved it. */
export function useMovePost(posts: ScheduledPost[]) {
  const texts = useTexts(TEXTS)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const { send } = useChange(movePostMutation(), {
    onDone(answer) {
      // The mutation answers undefined when the plan is no longer the one that was shown, so an
      // empty answer means nothing was moved.
      if (answer) toast.success(answer.awaitsApproval ? sentForApproval : texts.moved)
      else toast.info(texts.changed)
    },
    fallback: texts.failed,
  })

  return function move({ id }: ScheduledPost, day: string): void {
    const post = posts.find((known) => known.id === id)
    if (!post) return void toast.info(texts.gone)
    // A post without a readable time has no day to move from, and a drop on its own day changes
    // nothing.
    if (!dayOf(post) || dayOf(post) === day) return
    // Days are year-first text, so comparing strings compares dates: '2027-02-28' < '2027-03-01'.
    // Today itself is not past.
    if (day < turkeyDay(Date.now())) toast.info(texts.past)
    else void send({ id, day })
  }
}
