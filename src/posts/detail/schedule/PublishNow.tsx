import { trackEvent } from '#analytics/track-event.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { targetLabel } from '#posts/detail/accounts/targets.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { initialTargets } from '#posts/post.ts'
import { findResults } from '#posts/publish/lost-results.ts'
import { publishNowMutation } from '#posts/publish/queries.ts'
import { showResults } from '#posts/publish/run-state.ts'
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
  const { locale } = useLocale()
  const { send, isPending } = usePostChange(post.id, publishNowMutation(post.id), {
    onDone({ ok, awaitsApproval, results = [] }) {
      const rows = results.map((row) => (row.ok ? row : { ...row, message: failureText(row.message) }))
      const isRefused = !ok && !awaitsApproval
      showResults(post.id, isRefused ? rows : [])
      if (isRefused) {
        const outcomes = rows.map(({ platform, message }) => `${targetLabel(platform)}: ${message}`)
        return void toast.error(texts.refused, { description: outcomes.join('\n') })
      }
      if (ok) trackEvent('share_success', { source: 'publish_now' })
      toast.success(ok ? texts.published : sentForApproval)
      schedule.setOpen(false)
    },
    fallback: texts.failed,
    maybe: useTexts(MAYBE_PUBLISHED),
    answerIn(now, request, before, isLast) {
      if (cameToWait(now, before)) return { ok: false, awaitsApproval: true }
      const asked = request.platforms ?? initialTargets(before ?? post)
      const results = now && findResults(now, asked, { before, isLast, locale, detailed: false })
      return results && { ok: results.every((row) => row.ok), results }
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
