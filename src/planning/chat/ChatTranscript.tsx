/*
 * Shows the turns of the open conversation, with questions as plain text and answers through the
 * markdown renderer. A waiting line follows the turns while an answer is due. An empty element
 * after everything serves as the scroll target, which brings each new last turn into view.
 * Clearing is offered only when there is something to clear.
 */
import { useEffect, useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { ChatMarkdown } from './markup/ChatMarkdown.tsx'
import type { AssistantConversation } from './use-conversation.ts'

const TEXTS = defineTexts({
  tr: { clear: 'Sohbeti temizle', question: 'Sohbet temizlensin mi?', confirm: 'Temizle' },
  en: { clear: 'Clear chat', question: 'Clear the chat?', confirm: 'Clear' },
})

export function ChatTranscript({ conversation }: { conversation: AssistantConversation }) {
  const t = useDictionary()
  const texts = useTexts(TEXTS)
  const { thread, isSending, isAnswerDue, isClearing, clear } = conversation
  const end = useRef<HTMLDivElement>(null)
  // Undefined for a missing thread and for one without turns, so this one value both hides the
  // clear button and keeps the page from scrolling.
  const lastId = thread?.turns.at(-1)?.id

  // Depends on the id, not on the turns, so a redraw with the same last turn leaves a reader who
  // has scrolled up where they are. A last turn that comes back under a new id scrolls again.
  useEffect(() => {
    if (lastId) end.current?.scrollIntoView({ block: 'end' })
  }, [lastId])

  return (
    <>
      {thread && lastId && (
        <div className="flex justify-end">
          <ConfirmButton
            variant="ghost"
            size="sm"
            disabled={isSending || isClearing}
            confirmTitle={texts.question}
            confirmLabel={texts.confirm}
            onConfirm={() => clear(thread.threadId)}
          >
            {texts.clear}
          </ConfirmButton>
        </div>
      )}
      {/* Keyed by place: a sent message comes back under the server's id, and must not be read aloud again. */}
      <div role="log" aria-live="polite" className="chat-turns">
        {thread?.turns.map(({ role, text }, place) =>
          role === 'user' ? (
            <p key={place} className="chat-question" translate="no">
              {text}
            </p>
          ) : (
            <div key={place} className="chat-answer">
              <p lang="tr" className="text-smallest text-soft">
                Pelora Asistanı
              </p>
              <ChatMarkdown text={text} />
            </div>
          ),
        )}
        {isAnswerDue && (
          <p className="flex items-center gap-2 text-small text-soft">
            <Spinner /> {t('assist.writing')}
          </p>
        )}
      </div>
      <div ref={end} className="chat-end" />
    </>
  )
}
