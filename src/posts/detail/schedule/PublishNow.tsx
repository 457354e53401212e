import { trackEvent } from '#analytics/track-event.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { targetLabel } from '#posts/detail/accounts/targets.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { initialTargets, isFailedResult, isLiveOn } from '#posts/post.ts'
import { publishNowMutation } from '#posts/publish/queries.ts'
import { cameToWait, SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_PUBLISHED } from '#posts/watch-post.ts'

const TEXTS = defineTexts({
  tr: {
    publish: 'Şimdi Yayınla',
    published: 'Gönderi başarıyla yayınlandı!',
    refused: 'Yayın sırasında hata oluştu. Bağlantılarını kontrol et.',
    failed: 'Yayın başarısız.',
  },
  en: {
    publish: 'Publish now',
    published: 'Post published!',
    refused: 'Publishing failed. Check your connections.',
    failed: 'Publishing failed.',
  },
})

/** Has the server carry out the plan at once; without `platforms`, for the stored targets. */
export function PublishNow({ platforms }: { platforms?: PlatformId[] }) {
  const { post, prepare, schedule, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const { send, isPending } = usePostChange(post.id, publishNowMutation(post.id), {
    onDone({ ok, awaitsApproval, results = [] }) {
      const reasons = results
        .filter(isFailedResult)
        .map((row) => `${targetLabel(row.platform)}: ${failureText(row.message)}`)
      if (!ok && !awaitsApproval) return void toast.error(texts.refused, { description: reasons.join(' ') })
      if (ok) trackEvent('share_success', { source: 'publish_now' })
      toast.success(ok ? texts.published : sentForApproval)
      schedule.setOpen(false)
    },
    fallback: texts.failed,
    maybe: useTexts(MAYBE_PUBLISHED),
    answerIn(now, request, before) {
      if (cameToWait(now, before)) return { ok: false, awaitsApproval: true }
      return now && isLiveOn(now, request.platforms ?? initialTargets(now)) && { ok: true }
    },
  })

  async function publish() {
    const ready = await prepare()
    if (ready) await send({ id: post.id, platforms, edits: ready.post.edits })
  }

  return (
    <WorkingButton variant="outline" working={isPending} disabled={busy} onClick={publish}>
      {texts.publish}
    </WorkingButton>
  )
}
