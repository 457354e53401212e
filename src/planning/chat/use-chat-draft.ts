/*
 * Keeps the modes and the photo that go with the next chat message, and sends messages by one
 * path. A picked photo is read first, then stored together with the mode `vision`. `send` passes a
 * message to the conversation, or parks it in `early` while the conversation opens or the photo is
 * still being read; an effect sends it once both are done.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Desk } from '#core/config/desk.ts'
import { errorMessage, isChunkLoadError } from '#core/errors/error-kinds.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { shopStorage } from '#core/session/shop-storage.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'
import { ASSISTANT_TRIED_KEY } from '#shopdesk/setup/next-steps.ts'
import type { AssistantMode } from './chat.ts'
import type { AssistantConversation } from './use-conversation.ts'

const MAX_PHOTO_BYTES = 12_000_000

interface Message {
  text: string
  sentModes: AssistantMode[]
  /** Hears of the message as it leaves, and then, in time, whether it was answered. */
  onLeave?: (answered: Promise<boolean>) => void
}

/** What goes with the next message, its modes and its photo, and the one rule by which everything is sent. */
export function useChatDraft(conversation: AssistantConversation, desk: Desk) {
  const { locale } = useLocale()
  const t = useDictionary()
  const { data: account } = useQuery(entitlementQuery())
  const [chosenModes, setModes] = useTyped<AssistantMode[]>('chat-modes', [])
  const [photo, setPhoto, , isReading] = useTyped<string | undefined>('chat-photo', undefined)
  // The pick that counts: a slower read of an earlier file finds another file here, and its result
  // is dropped.
  const lastPicked = useRef<File>(undefined)
  // The shop desk has no chip that could switch photo reading off, so there it comes and goes with the photo.
  const modes: AssistantMode[] = desk === 'pelora' ? chosenModes : photo ? ['vision'] : []

  async function attach(file: File) {
    if (file.size > MAX_PHOTO_BYTES) return void toast.error(t('assist.photoBig'))
    lastPicked.current = file
    try {
      const { readChatPhoto } = await import('./chat-photo.ts')
      const read = await readChatPhoto(file)
      if (lastPicked.current !== file) return
      setPhoto(read)
      setModes((chosen) => (chosen.includes('vision') ? chosen : [...chosen, 'vision']))
    } catch (error) {
      // `okunamadı` is looked for inside the error's text, so rewording that error would lead to
      // the message about size instead.
      if (isChunkLoadError(error) || errorMessage(error).includes('okunamadı')) tellFailure(error)
      else toast.error(t('assist.photoBig'))
    }
  }

  const isReady = !conversation.isOpening && !isReading
  /** Sent before its conversation was there, and goes out once it is. */
  const [early, setEarly] = useState<Message>()

  function send(text: string, sentModes = modes, onLeave?: Message['onLeave']): void {
    const message = text.trim()
    if (!message || conversation.isSending) return
    // The modes are kept as they were at the press, while the photo is taken when the message
    // really goes. A second message in the meantime replaces the parked one.
    if (!isReady) return setEarly({ text, sentModes, onLeave })
    if (account) shopStorage(account).write(ASSISTANT_TRIED_KEY, '1')
    setModes(sentModes)
    // An empty string means that no photo is meant to go. Undefined means that `vision` is on
    // without a photo, and the message stops at the next line, before `onLeave` hears of it.
    const imageData = sentModes.includes('vision') ? photo : ''
    if (imageData === undefined) return void toast.error(t('assist.photoNeed'))
    const answered = conversation
      .send({ message, modes: sentModes, imageData, locale, desk })
      .then((isAnswered) => {
        // Takes away just the photo that was sent: one attached while the answer was under way
        // stays, and after a failure the sent one stays too.
        if (isAnswered) setPhoto((attached) => (attached === imageData ? undefined : attached))
        return isAnswered
      })
    onLeave?.(answered)
  }

  const sendEarly = useEffectEvent(() => {
    if (!early) return
    setEarly(undefined)
    send(early.text, early.sentModes, early.onLeave)
  })
  const isFree = isReady && !conversation.isSending
  useEffect(() => {
    // Becoming free is the one trigger. `sendEarly` reads the latest parked message and `send`
    // when it runs, so neither has to be a dependency.
    if (isFree) queueMicrotask(sendEarly)
  }, [isFree])

  return {
    modes,
    toggle: (mode: AssistantMode) =>
      setModes(modes.includes(mode) ? modes.filter((other) => other !== mode) : [...modes, mode]),
    photo,
    attach: (file: File) => void attach(file),
    removePhoto: () => setPhoto(undefined),
    isSending: conversation.isSending || early !== undefined,
    send,
  }
}

export type ChatDraft = ReturnType<typeof useChatDraft>
