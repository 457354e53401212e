import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Entry } from '#shopdesk/inbox/entries.ts'
import { inquiryOf } from '#shopdesk/inbox/inbox.ts'
import { sendReplyMutation, suggestReplyMutation } from '#shopdesk/inbox/queries.ts'
import type { InboxSelection } from '#shopdesk/inbox/use-selection.ts'

const TEXTS = defineTexts({
  tr: {
    blank: 'Lütfen göndermek istediğiniz yanıtı yazın.',
    notSent: 'Yanıt gönderilemedi.',
    suggested: 'Öneri yanıt hazırlandı!',
    notSuggested: 'Yanıt oluşturulamadı.',
  },
  en: {
    blank: 'Write the reply you want to send first.',
    notSent: 'The reply could not be sent.',
    suggested: 'Suggested reply is ready.',
    notSuggested: 'The reply could not be generated.',
  },
})

/** One for the screen: a send or a suggestion goes on while the person turns to another entry. */
export function useReplying({ text, write }: InboxSelection) {
  const texts = useTexts(TEXTS)
  const sending = useChange(sendReplyMutation(), {
    onDone(outcome, { entry, text: sent }) {
      tellOutcome(outcome)
      if (outcome.ok) write(entry, '', sent)
    },
    fallback: texts.notSent,
  })
  const suggesting = useChange(suggestReplyMutation(), { fallback: texts.notSuggested })

  return {
    isSending: sending.isPending,
    isSuggesting: suggesting.isPending,
    write,
    send(entry: Entry) {
      if (!text.trim()) return void toast.error(texts.blank)
      void sending.send({ entry, text })
    },
    suggest(entry: Entry) {
      void suggesting.send(inquiryOf(entry.item), ({ suggestedReply }) => {
        write(entry, suggestedReply, text)
        toast.success(texts.suggested)
      })
    },
  }
}

export type Replying = ReturnType<typeof useReplying>
