/*
 * Draws the message form and decides when it may be submitted; it keeps no state, as text and
 * photo come from the caller. The send button and the Enter key both end in submit, which asks the
 * caller's two flags before it calls onSubmit.
 */
import { ImagePlus, Send, X } from 'lucide-react'
import type { KeyboardEvent, ReactNode, SyntheticEvent } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { IMAGE_ACCEPT } from '#media/formats.ts'
import { MAX_CHAT_MESSAGE_LENGTH } from './chat.ts'

/** A phone's keyboard has no Shift+Enter, so there Enter makes the new line. */
const ENTER_SENDS = '(min-width: 1024px)'

interface ChatComposerProps {
  value: string
  onChange: (value: string) => void
  onSubmit: () => void
  placeholder: string
  sendLabel: string
  /**
   * Blocks sending just as disabled does, but for another reason: ChatBar sets this one while a
   * message is on its way, and the other while the text is blank.
   */
  pending: boolean
  disabled: boolean
  chips?: ReactNode
  photo?: string
  onPickPhoto: (file: File) => void
  onClearPhoto: () => void
  attachLabel: string
  removeLabel: string
}

export function ChatComposer({
  value,
  onChange,
  onSubmit,
  placeholder,
  sendLabel,
  pending,
  disabled,
  chips,
  photo,
  onPickPhoto,
  onClearPhoto,
  attachLabel,
  removeLabel,
}: ChatComposerProps) {
  function submit(event: SyntheticEvent) {
    // Stops the browser's own form submission and, for Enter, the line break. It comes before the
    // check so that a refused Enter adds no empty line either.
    event.preventDefault()
    // Enter calls this directly, past the disabled button, so the flags must be asked here too.
    if (!disabled && !pending) onSubmit()
  }

  function onKeyDown(event: KeyboardEvent) {
    // While an input method is composing, Enter confirms the characters and must not send a
    // half-written message.
    const isPlainEnter = event.key === 'Enter' && !event.shiftKey && !event.nativeEvent.isComposing
    if (isPlainEnter && matchMedia(ENTER_SENDS).matches) submit(event)
  }

  return (
    <form className="chat-composer" onSubmit={submit}>
      {photo && (
        <div className="tools">
          <img src={photo} alt="" />
          <Button variant="ghost" size="sm" onClick={onClearPhoto}>
            <X /> {removeLabel}
          </Button>
        </div>
      )}
      <Textarea
        rows={2}
        maxLength={MAX_CHAT_MESSAGE_LENGTH}
        aria-label={placeholder}
        placeholder={placeholder}
        value={value}
        onValue={onChange}
        onKeyDown={onKeyDown}
      />
      <div className="flex items-center gap-2">
        <div className="chat-chips">{chips}</div>
        <FileButton
          variant="outline"
          size="icon"
          aria-label={attachLabel}
          accept={IMAGE_ACCEPT}
          onFile={onPickPhoto}
        >
          <ImagePlus />
        </FileButton>
        <Button type="submit" size="icon" aria-label={sendLabel} disabled={disabled || pending}>
          <Send />
        </Button>
      </div>
    </form>
  )
}
