import { useState } from 'react'
import { useIsHere } from '#core/browser/use-is-here.ts'
import { defineTexts } from '#core/config/locale.ts'
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { useRight } from '#core/session/use-right.ts'
import { UNDO_OFFERED_MS } from '#core/typed/use-write-over.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import { REPLY_SENT } from '#shopdesk/inbox/inbox.ts'
import { sendReplyMutation, suggestReplyMutation } from '#shopdesk/inbox/queries.ts'
import type { InboxSelection } from '#shopdesk/inbox/use-selection.ts'

const TEXTS = defineTexts({
  tr: {
    blank: 'Lütfen göndermek istediğiniz yanıtı yazın.',
    notSent: 'Yanıt gönderilemedi.',
    suggested: 'Öneri yanıt hazırlandı!',
    use: 'Kullan',
    notSuggested: 'Yanıt oluşturulamadı.',
  },
  en: {
    blank: 'Write the reply you want to send first.',
    notSent: 'The reply could not be sent.',
    suggested: 'Suggested reply is ready.',
    use: 'Use',
    notSuggested: 'The reply could not be generated.',
  },
})

/**
 * One for the screen: a send or a suggestion goes on while the person turns to another entry. `shownKey` is the entry
 * whose reply area is on screen.
 */
export function useReplying(
  { text, write, markAsSent, textOf }: InboxSelection,
  shownKey: string | undefined,
) {
  const texts = useTexts(TEXTS)
  const isHere = useIsHere()
  const forApproval = useRight('answerCustomers') === 'waits'
  const [failures, setFailures] = useState<Record<string, unknown>>({})
  const setFailure = ({ key }: Entry, failure: unknown) =>
    setFailures((others) => ({ ...others, [key]: failure }))

  /** Beside the reply it stays until the next try. Elsewhere nobody would see it there. */
  function tellNotSent(entry: Entry, failure: unknown) {
    setFailure(entry, failure)
    if (!isHere() || entry.key !== shownKey) tellFailure(failure, { title: texts.notSent })
  }

  const sending = useChange(
    { ...sendReplyMutation(), onError: (error, { entry }) => tellNotSent(entry, error) },
    {
      onDone({ ok, message }, { entry, text: sent }) {
        if (!ok) return tellNotSent(entry, message)
        // Where the conversation is on screen, its new last line says so.
        const isSeen = Object.values(REPLY_SENT).includes(message) && isHere() && entry.key === shownKey
        if (!isSeen) toast.success(message)
        markAsSent(entry, sent)
      },
      quiet: true,
    },
  )
  const suggesting = useChange(suggestReplyMutation(), {
    onDone({ suggestedReply }, { entry, text: before }) {
      function take() {
        const typed = textOf(entry)
        write(entry, suggestedReply)
        const undo = typed.trim() ? () => write(entry, typed, suggestedReply) : undefined
        toast.success(texts.suggested, { undo, duration: undo && UNDO_OFFERED_MS })
      }
      if (textOf(entry) === before) return take()
      // Nobody's words go while they are being typed.
      toast.success(texts.suggested, {
        action: { label: texts.use, onClick: take },
        duration: UNDO_OFFERED_MS,
      })
    },
    fallback: texts.notSuggested,
  })

  return {
    forApproval,
    isSending: sending.isPending,
    /** Why the last reply to this entry was not sent. A lost answer does not say whether it was. */
    failureOf({ key }: Entry) {
      const error = failures[key]
      return { error, title: mayHaveHappened(error) ? undefined : texts.notSent }
    },
    isSuggesting: suggesting.isPending,
    write,
    send(entry: Entry) {
      if (!text.trim()) return void toast.error(texts.blank)
      setFailure(entry, undefined)
      void sending.send({ entry, text, forApproval })
    },
    suggest: (entry: Entry) => void suggesting.send({ entry, text }),
  }
}

export type Replying = ReturnType<typeof useReplying>
