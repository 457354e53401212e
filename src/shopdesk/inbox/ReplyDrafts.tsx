/*
 * Lists the replies that wait for approval and lets those who may approve send or reject them.
 * Each draft is shown with the message it answers, what the customer wrote since, and a warning if
 * that message has been answered already. Approving sends the decision at once, while rejecting
 * first goes through a dialog. One change object serves all rows, so its request is what ties a
 * failure to its draft.
 */
import { Check } from 'lucide-react'
import { useEffect, useEffectEvent, useId, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { State } from '#core/ui/status/State.tsx'
import { langOf } from '#locale/letters.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type Entry, type InboxTab, isAnswered, writtenAfter } from './entries.ts'
import { type Inbox, quoted } from './inbox.ts'
import { decideDraftMutation, lookMutation } from './queries.ts'

/**
 * Loaded on demand, since it is needed only once somebody presses reject.
 */
const RejectReplyDialog = lazyDialog(async () => (await import('./RejectReplyDialog.tsx')).RejectReplyDialog)

const TEXTS = defineTexts({
  tr: {
    title: 'Onayını bekleyen yanıtlar',
    waiting: 'Onay bekleyen yanıtlar',
    message: 'Mesaj',
    author: 'Hazırlayan',
    member: 'Ekip üyesi',
    replied: 'Bu mesaj zaten yanıtlandı',
    later: 'Müşteri sonra yazdı:',
    approve: 'Onayla ve Gönder',
    reject: 'Reddet',
    waits: 'Onaylayan veya Yönetici onaylayınca gönderilir.',
    failed: 'İşlem yapılamadı.',
    all: 'Hepsini göster',
    fewer: 'Daha az göster',
  },
  en: {
    title: 'Replies waiting for your approval',
    waiting: 'Replies waiting for approval',
    message: 'Message',
    author: 'Drafted by',
    member: 'Team member',
    replied: 'This message already has a reply',
    later: 'The customer wrote later:',
    approve: 'Approve and send',
    reject: 'Reject',
    waits: 'Sent once an Approver or Admin approves it.',
    failed: 'That did not work. Try again.',
    all: 'Show all',
    fewer: 'Show fewer',
  },
})

/**
 * `entries` holds both tabs, whichever is shown, because a draft may belong to either. It serves
 * to find out whether a message was answered and what came after it.
 */
interface ReplyDraftsProps {
  inbox: Inbox
  entries: Record<InboxTab, Entry[]>
}

/** The oldest, and the others on demand: the customers' messages stay in sight. */
export function ReplyDrafts({ inbox: { drafts, items, canApprove }, entries }: ReplyDraftsProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const titleId = useId()
  const [showsAll, setShowsAll] = useState(false)
  // The draft whose rejection is being asked about; undefined means that no dialog is open. The
  // whole draft is kept, as the change needs it on confirming.
  const [rejected, setRejected] = useState<Inbox['drafts'][number]>()
  // `request` is what was last sent, `answer` the reply to it and `error` a failed call. A call
  // can succeed and still carry a refusal, with `ok` false, so both are shown in the same place
  // below.
  const { send, isPending, request, answer, error } = useChange(decideDraftMutation(), {
    onDone(outcome, { draft }) {
      // A refusal stands beside its draft, unless that has gone meanwhile.
      if (outcome.ok || !drafts.some(({ id }) => id === draft.id)) tellOutcome(outcome)
    },
    inForm: texts.failed,
  })
  const { send: look } = useChange(lookMutation(), { quiet: true })
  // The effect event always calls the `look` of the latest render, so the effect can keep an empty
  // dependency list and report the look on mounting, not after each render. `void` drops the
  // promise, because an effect may return only a cleanup function or nothing.
  const noteLook = useEffectEvent(() => void look())
  useEffect(() => noteLook(), [])
  // With `||` an empty message falls back to the general text too; `??` would let it through and
  // leave the refusal without words.
  const refusal = answer?.ok === false ? answer.message || texts.failed : undefined

  // The message may no longer be among the items, and then the plain word for "message" stands in.
  // Each `bdi` keeps a name or text written right to left from reordering what is around it.
  function answered(itemId: string) {
    const item = items.find(({ id }) => id === itemId)
    if (!item) return texts.message
    const words = quoted(item, item.channel, locale)
    return (
      <span translate="no" className="line-clamp-2">
        <bdi>{item.senderName}</bdi>: <bdi>{words}</bdi>
      </span>
    )
  }

  // What the customer added after the drafted reply may make it unfitting, so the approver sees it
  // before deciding. Each message goes on a line of its own, which `whitespace-pre-line` keeps,
  // and the whole is cut at six lines.
  function writtenLater(itemId: string) {
    const later = writtenAfter(itemId, entries)
    if (later.length === 0) return null
    return (
      <p className="line-clamp-6 text-small whitespace-pre-line">
        <strong>{texts.later}</strong>{' '}
        <span translate="no" dir="auto">
          {later.map((bubble) => quoted(bubble, 'instagram_dm', locale)).join('\n')}
        </span>
      </p>
    )
  }

  // The heading counts all drafts even when folded: with three, it says (3) above a single row,
  // and the button unfolds the other two. While one decision is pending the buttons of every row
  // are disabled, since a second one would take over the shared `request`. Without the right to
  // approve, a row says who has to instead of offering buttons.
  return (
    <section aria-labelledby={titleId}>
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <h2 id={titleId} className="text-name">
          {canApprove ? texts.title : texts.waiting} ({drafts.length})
        </h2>
        {drafts.length > 1 && (
          <Button variant="ghost" size="sm" aria-expanded={showsAll} onClick={() => setShowsAll(!showsAll)}>
            {showsAll ? texts.fewer : texts.all}
          </Button>
        )}
      </div>
      <ul className="divide-y">
        {(showsAll ? drafts : drafts.slice(0, 1)).map((draft) => (
          <li key={draft.id} className="flex flex-wrap items-center gap-x-6 gap-y-2 py-2">
            <div className="min-w-0 flex-[1_1_20rem] wrap-anywhere">
              <p className="text-smallest text-soft">
                {answered(draft.itemId)} {texts.author}:{' '}
                {draft.author ? <span translate="no">{draft.author}</span> : texts.member}
              </p>
              <p translate="no" lang={langOf(draft.text)} className="whitespace-pre-wrap">
                {draft.text}
              </p>
              {writtenLater(draft.itemId)}
              {request?.draft.id === draft.id && (
                <FailureLine error={error ?? refusal} fallback={texts.failed} />
              )}
              {isAnswered(draft.itemId, entries) && <State tone="warning">{texts.replied}</State>}
            </div>
            {canApprove ? (
              <div className="tools">
                <Button
                  variant="outline"
                  size="sm"
                  disabled={isPending}
                  onClick={() => void send({ draft, approve: true })}
                >
                  <Check /> {texts.approve}
                </Button>
                <Button variant="ghost" size="sm" disabled={isPending} onClick={() => setRejected(draft)}>
                  {texts.reject}
                </Button>
              </div>
            ) : (
              <p className="text-smallest text-soft">{texts.waits}</p>
            )}
          </li>
        ))}
      </ul>
      {rejected && (
        <RejectReplyDialog
          onConfirm={() => void send({ draft: rejected, approve: false })}
          onClose={() => setRejected(undefined)}
        />
      )}
    </section>
  )
}
