/*
 * Connects the composer to the draft and places it at the bottom of the screen. The text lives
 * here, while photo, modes and sending state belong to the draft, so a message is joined from both
 * when it is sent.
 */
import { createPortal } from 'react-dom'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { useShellFooterSlot } from '#core/ui/page/shell-footer-slot.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import type { AssistantMode } from './chat.ts'
import { ChatComposer } from './ChatComposer.tsx'
import type { ChatDraft } from './use-chat-draft.ts'

interface ChatBarProps {
  draft: ChatDraft
  /** They can be chosen for the next message. */
  modes: readonly AssistantMode[]
}

/** Holds the typed text itself, so that a key press draws no conversation anew. */
export function ChatBar({ draft, modes }: ChatBarProps) {
  const t = useDictionary()
  const slot = useShellFooterSlot()
  const [text, setText] = useTyped('chat', '')

  /** It stands in its field until it leaves, and an unanswered question again. */
  function send() {
    // The field is emptied inside the callback, so a send that never calls it leaves the text
    // standing.
    draft.send(text, undefined, (answered) => {
      // Compares with the text that was sent: if the writer has already typed on, the newer words
      // stay.
      setText((typed) => (typed === text ? '' : typed))
      // Puts the question back only into an empty field. If 'A' goes unanswered while 'B' is being
      // typed, 'B' is kept.
      void answered.then((isAnswered) => isAnswered || setText((typed) => typed || text))
    })
  }

  const chips = modes.map((mode) => (
    <Button
      key={mode}
      variant="outline"
      size="sm"
      className="chat-chip"
      aria-pressed={draft.modes.includes(mode)}
      onClick={() => draft.toggle(mode)}
    >
      {t(`assist.${mode}`)}
    </Button>
  ))

  const bar = (
    <section aria-label={t('assist.title')} className="ui-bottom-bar field">
      <div className="page">
        <ChatComposer
          value={text}
          onChange={setText}
          onSubmit={send}
          placeholder={t('assist.ask')}
          sendLabel={t('assist.send')}
          pending={draft.isSending}
          disabled={!text.trim()}
          chips={chips}
          photo={draft.photo}
          onPickPhoto={draft.attach}
          onClearPhoto={draft.removePhoto}
          attachLabel={t('assist.attach')}
          removeLabel={t('assist.remove')}
        />
      </div>
    </section>
  )
  // The bar is drawn in the shell's footer when that offers a slot, and in its own place until
  // then.
  return slot ? createPortal(bar, slot) : bar
}
