/*
 * Publishes the post at once after a question, or sends it for approval when the member has to
 * wait. The way is fixed: ask, prepare, then send with what the page has shown. The outcome
 * arrives in onDone as one row for an account, and is told by those rows or by a toast. When it
 * has to be read from the post instead, answerIn builds an answer of the same shape.
 */
import { trackEvent } from '#analytics/track-event.ts'
import { defineTexts } from '#core/config/locale.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { ask } from '#core/ui/overlay/ask.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { targetLabel } from '#posts/detail/accounts/targets.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { initialTargets } from '#posts/post.ts'
import { hiddenNote } from '#posts/publish/hidden-video.ts'
import { findResults } from '#posts/publish/lost-results.ts'
import { publishNowMutation } from '#posts/publish/queries.ts'
import { isPostOpen, showResults } from '#posts/publish/run-state.ts'
import { cameToWait, SEND_FOR_APPROVAL, SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_PUBLISHED } from '#posts/watch-post.ts'

const TEXTS = defineTexts({
  tr: {
    publish: 'Şimdi Yayınla',
    question: 'Şimdi yayınlansın mı?',
    goesTo: (names: string) => `Saatini beklemeden gider: ${names}.`,
    toOwner: {
      title: 'Onaya gönderilsin mi?',
      description: 'Plan kalkar. İşletme sahibi onaylayana kadar hiçbir yere gitmez.',
    },
    published: 'Gönderi başarıyla yayınlandı!',
    refused: 'Yayın sırasında hata oluştu. Bağlantılarını kontrol et.',
    failed: 'Yayın başarısız.',
  },
  en: {
    publish: 'Publish now',
    question: 'Publish now?',
    goesTo: (names) => `Without waiting for its time, it goes to: ${names}.`,
    toOwner: {
      title: 'Send for approval?',
      description: 'The schedule is dropped. Nothing goes out before the owner approves it.',
    },
    published: 'Post published!',
    refused: 'Publishing failed. Check your connections.',
    failed: 'Publishing failed.',
  },
})

/** Has the server carry out the plan at once, for the accounts that stand ticked. */
export function PublishNow() {
  const { post, own, targets, live, accounts, review, prepare, schedule, busy } = usePostDetail()
  // Stays undefined while the accounts have not been changed here. Prepare then gets "all", and
  // initialTargets stands in where names are needed.
  const platforms = own.changes.accounts && targets
  const texts = useTexts(TEXTS)
  const sendForApproval = useTexts(SEND_FOR_APPROVAL)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const { locale } = useLocale()
  const { send, isPending } = usePostChange(post.id, publishNowMutation(post.id), {
    onDone({ ok, awaitsApproval, results = [] }) {
      // Failed messages are put into words before anything shows them, because the page's rows and
      // the toast both use them.
      const rows = results.map((row) => (row.ok ? row : { ...row, message: failureText(row.message) }))
      // An answer that awaits approval has ok false as well, but is no refusal; without this it
      // would end in the error toast.
      const isRefused = !ok && !awaitsApproval
      showResults(post.id, rows)
      if (isRefused) {
        // On the post's page the rows tell it, unless the plan's dialog lies over them.
        if (rows.length > 0 && isPostOpen(post.id) && !schedule.isOpen) return
        const outcomes = rows.map(({ platform, message }) => `${targetLabel(platform)}: ${message}`)
        return void toast.error(texts.refused, { description: outcomes.join('\n') })
      }
      if (ok) trackEvent('share_success', { source: 'publish_now' })
      // With rows on the open page they tell the success themselves, so a toast comes just when
      // there are none or the person is elsewhere.
      if (rows.length === 0 || !isPostOpen(post.id)) toast.success(ok ? texts.published : sentForApproval)
      schedule.setOpen(false)
    },
    fallback: texts.failed,
    maybe: useTexts(MAYBE_PUBLISHED),
    answerIn(now, request, before, isLast) {
      // Looked at before any results, as a post that came to wait was not published and must not
      // be judged by its rows.
      if (cameToWait(now, before)) return { ok: false, awaitsApproval: true }
      const asked = request.platforms ?? initialTargets(before ?? post)
      const results = now && findResults(now, asked, { before, isLast, locale, detailed: false })
      // One failed row of three makes ok false, though all three are handed on. Without results
      // there is no answer yet.
      return results && { ok: results.every((row) => row.ok), results }
    },
  })

  // Of A, B and C with A live and B broken, only C is left. This feeds the question and the
  // disabled state; the request still carries the ticked platforms.
  const reached = (platforms ?? initialTargets(post)).filter(
    (platform) => !live.includes(platform) && !accounts.isBroken(platform),
  )

  async function publish() {
    const description = [
      texts.goesTo(reached.map(targetLabel).join(', ')),
      hiddenNote(post, reached, locale),
    ].join(' ')
    const question = review.mustWait
      ? { ...texts.toOwner, confirmLabel: sendForApproval }
      : { title: texts.question, description, confirmLabel: texts.publish }
    // Asked before prepare, so that a no leaves the typed texts unsent.
    if (!(await ask(question))) return
    const ready = await prepare({ sends: platforms ?? 'all' })
    if (!ready) return
    // toOwner tells which of the two questions the person has said yes to.
    await send({ id: post.id, platforms, shown: { ...ready.shown, toOwner: review.mustWait } })
  }

  return (
    <WorkingButton
      variant="outline"
      working={isPending}
      disabled={busy || reached.length === 0}
      onClick={publish}
    >
      {texts.publish}
    </WorkingButton>
  )
}
