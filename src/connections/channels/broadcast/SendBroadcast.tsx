/*
 * The last step of a broadcast: sends the chosen post to the contacts who have not opted out, and
 * shows the month's usage, customers' answers and recent sends around it. A click passes
 * `maySendSample` first and reaches the mutation only if that agrees. The result is told in a
 * toast, and `onSent` runs only when nobody failed.
 */
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { useRight } from '#core/session/use-right.ts'
import { cx } from '#core/ui/cx.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { heldState } from '#posts/post-status.ts'
import { maySendSample } from '#posts/sample-photo.ts'
import {
  BROADCAST_STATUS_LABELS,
  type BroadcastResult,
  countActive,
  type WhatsAppBroadcast,
} from './broadcast.ts'
import { BroadcastAnswers } from './BroadcastAnswers.tsx'
import { sendBroadcastMutation } from './queries.ts'

function tellResult({ sent, failed, errors }: BroadcastResult): void {
  // Only the first error is told, however many sends failed. The fallback keeps "undefined" out of
  // the text when failures come without a reason.
  if (failed > 0) toast.warning(`${sent} gönderildi, ${failed} başarısız. ${errors[0] ?? ''}`)
  else toast.success(`${sent} kişiye gönderildi`)
}

interface SendBroadcastProps {
  broadcast: WhatsAppBroadcast
  postId: string
  /** Everybody has got it. */
  onSent: () => void
}

export function SendBroadcast({ broadcast, postId, onSent }: SendBroadcastProps) {
  const { contacts, posts, template, used, answers, recent } = broadcast
  const count = countActive(contacts)
  // Only an outright `no` replaces the button with the note, whereas the panel asks for an
  // outright `yes` before it lets contacts be added.
  const isBarred = useRight('sendDirectly') === 'no'
  const sending = useChange(sendBroadcastMutation(), {
    ...NOT_COMPLETED,
    onDone(result) {
      tellResult(result)
      // After a partial failure the post stays chosen and the button usable. With no failure the
      // parent clears the choice, and the empty `postId` disables the button.
      if (result.failed === 0) onSent()
    },
  })

  // With no post chosen the lookup falls back to an empty object. `isSample` is then false, as it
  // is when the server leaves it out, and a missing `heldBy` shows no warning.
  const { isSample = false, heldBy, shown } = posts.find(({ id }) => id === postId) ?? {}

  async function send() {
    // `people` is the count that the button showed when it was clicked, and `shown` is the content
    // as last read. The server thus learns what the sender had in view, not just the post's ID.
    if (await maySendSample({ isSample })) await sending.send({ postId, shown, people: count })
  }

  return (
    <div className="grid grid-cols-1 gap-3 pt-3">
      <div>
        <h3 className="font-sans font-medium">4. Gönder</h3>
        <p className="text-smallest text-soft">Bu ay {used} mesaj. Ücreti Meta senin hesabına yansıtır.</p>
        {heldBy && <State tone="warning">{heldState(heldBy).tr}</State>}
      </div>
      {isBarred ? (
        <p className="text-small text-soft">Ekip onayı açıkken yalnızca işletme sahibi gönderebilir.</p>
      ) : (
        <WorkingButton
          variant="outline"
          disabled={!postId || !template || count === 0}
          working={sending.isPending}
          workingLabel="Gönderiliyor…"
          onClick={send}
        >
          {count} kişiye gönder
        </WorkingButton>
      )}
      {sending.error && mayHaveHappened(sending.error) && (
        <Notice tone="warning">
          Yanıt gelmedi; mesajlar gitmiş olabilir. Yeniden gönderirsen yalnızca almayanlara gider.
        </Notice>
      )}
      <BroadcastAnswers answers={answers} contacts={contacts} mayRemove={!isBarred} />
      {recent.length > 0 && (
        <ul aria-label="Son gönderimler" className="divide-y text-small">
          {recent.map(({ phone, status, error }, place) => (
            <li
              key={place}
              className={cx('flex flex-wrap justify-between gap-x-3 py-2', status === 'failed' && 'text-bad')}
            >
              <span className="tabular-nums">+{phone}</span>{' '}
              <span>
                {BROADCAST_STATUS_LABELS[status] ?? status}
                {error && ` · ${error}`}
              </span>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
