/*
 * Picks one time by the post's stage and shows it under a matching word, falling back to the
 * creation time when the stage has none. A wished time can also be changed from here, which opens
 * the schedule held in the shared detail state.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { formatWhen } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { NOT_SCHEDULED } from '#posts/post-status.ts'
import { lacksPhoto } from '#posts/post.ts'

const TEXTS = defineTexts({
  tr: {
    wished: NOT_SCHEDULED.tr,
    planned: 'Otomatik Yayın Planlandı',
    waiting: 'Plan',
    failed: 'Plan',
    published: 'Yayın',
    created: 'Hazırlandı',
    change: 'Değiştir',
  },
  en: {
    wished: NOT_SCHEDULED.en,
    planned: 'Auto publish scheduled',
    waiting: 'Asked for',
    failed: 'Scheduled for',
    published: 'Published',
    created: 'Created',
    change: 'Change',
  },
})

/** The one time that matters in the post's stage, with its word. */
export function PostTime() {
  const { post, stage, goesOut, review, schedule, busy, now } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const created = (
    <p className="text-smallest text-soft tabular-nums">
      {texts.created}: {formatWhen(post.createdAt, locale, now)}
    </p>
  )
  // These two stages have no time of their own. Returning here also leaves only stages that are
  // keys of the lookup below.
  if (stage === 'draft' || stage === 'rejected') return created

  const { scheduledAt, publishedAt } = post
  const time = { wished: schedule.wish, planned: scheduledAt, failed: scheduledAt, published: publishedAt }[
    stage
  ]
  // A stage whose time is not set shows the creation time rather than an empty date.
  if (!time) return created
  // Used only in the planned stage. A pending approval wins even if the post would go out, so
  // nothing is promised before the decision. A plan that does not go out takes the plain wording
  // of a failed one.
  const ofPlan = review.approval === 'pending' ? 'waiting' : goesOut ? 'planned' : 'failed'

  return (
    <div>
      <p className="text-smallest text-soft">
        {texts[stage === 'planned' ? ofPlan : stage]}{' '}
        <b className="block text-[1.375rem] leading-tight text-ink tabular-nums">
          {formatWhen(time, locale, now)}
        </b>
      </p>
      {stage === 'wished' && !lacksPhoto(post) && (
        <Button
          variant="ghost"
          size="sm"
          className="-mt-1"
          disabled={busy}
          onClick={() => schedule.setOpen(true)}
        >
          {texts.change}
        </Button>
      )}
    </div>
  )
}
