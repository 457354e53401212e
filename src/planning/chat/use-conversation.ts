/*
 * Holds the conversation on the screen and the ways it changes: a question is sent, a late answer
 * is found, an earlier thread is opened, or the thread is cleared. `begun` is what was said or
 * chosen and wins over the empty thread from the query, which serves until then. A question
 * appears at once, and the server's turns replace the list when the answer comes.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { AssistantMessage, Transcript } from './chat.ts'
import {
  clearThreadMutation,
  lateAnswerMutation,
  loadThreadMutation,
  newThreadQuery,
  sendMessageMutation,
} from './queries.ts'

const NOT_ANSWERED = 'Yanıt yazılamadı. Yeniden dene.'

const TEXTS = defineTexts({
  tr: {
    cleared: 'Sohbet temizlendi.',
    notCleared: 'Temizlenemedi. Yeniden dene.',
    notOpened: 'Sohbet açılamadı. Yeniden dene.',
  },
  en: {
    cleared: 'Chat cleared.',
    notCleared: 'Could not clear. Try again.',
    notOpened: 'The chat could not be opened. Try again.',
  },
})

type Thread = Required<Transcript> & { threadId: string }

const newChatTurnId = () => `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 8)}`

export type AssistantConversation = ReturnType<typeof useConversation>

/** The open conversation: a new one, until something is said or an earlier one is chosen. */
export function useConversation(enabled: boolean) {
  const texts = useTexts(TEXTS)
  const client = useQueryClient()
  const opening = useQuery({ ...newThreadQuery(), enabled })
  const [begun, setBegun] = useLeftState<Thread | undefined>('chat', undefined)
  const thread: Thread | undefined = begun ?? (opening.data && { ...opening.data, turns: [] })

  const sending = useChange(sendMessageMutation(), {
    fallback: NOT_ANSWERED,
    // Another thread may be open by the time the answer comes: its turns are then left alone and
    // just the history is updated. Where nothing is begun any more, as after clearing, `shown &&`
    // keeps it so.
    onDone: ({ turns, history }, { threadId }) =>
      setBegun(
        (shown) =>
          shown && {
            ...shown,
            turns: shown.threadId === threadId ? turns : shown.turns,
            history: history ?? shown.history,
          },
      ),
  })

  const lateAnswer = useChange(lateAnswerMutation(), {
    quiet: true,
    // `found` is false when the search ran out; the question then stays as it stands, without an
    // answer.
    onDone: (found) => found && setBegun((shown) => shown && { ...shown, turns: found.turns }),
  })
  const askForAnswer = useEffectEvent(() => {
    // A last turn by the user is a question whose answer had not arrived when the state was left.
    const asked = begun?.turns.at(-1)
    if (begun && asked?.role === 'user')
      void lateAnswer.send({
        threadId: begun.threadId,
        message: asked.text,
        earlier: begun.turns.slice(0, -1),
      })
  })
  // It may have come while the person was on another page.
  useEffect(() => askForAnswer(), [])

  const loading = useChange(loadThreadMutation(), {
    title: texts.notOpened,
    onDone: ({ turns, history = [] }, threadId) => setBegun({ threadId, turns, history }),
  })

  const clearing = useChange(clearThreadMutation(), {
    title: texts.notCleared,
    onDone() {
      // The thread's `staleTime` is infinite, so it takes a reset to fetch a new one. With `begun`
      // gone, `thread` falls back to what this query holds.
      void client.resetQueries({ queryKey: newThreadQuery().queryKey })
      setBegun(undefined)
      toast.success(texts.cleared)
    },
  })

  async function send(message: Omit<AssistantMessage, 'threadId'>): Promise<boolean> {
    if (!thread) return false
    const { threadId, turns } = thread
    setBegun({ ...thread, turns: [...turns, { id: newChatTurnId(), role: 'user', text: message.message }] })
    // `earlier` is the list from before the question was added, which the search for a lost answer
    // compares with.
    return sending.send({ ...message, threadId, earlier: turns })
  }

  // `isSending` covers any thread, so a second question waits even after switching to another one.
  // `isAnswerDue` compares thread ids, so it speaks for the thread on the screen.
  return {
    thread,
    reading: { data: thread, error: opening.error, refetch: opening.refetch },
    isSending: sending.isPending || lateAnswer.isPending,
    isAnswerDue: [sending, lateAnswer].some(
      ({ isPending, request }) => isPending && request?.threadId === thread?.threadId,
    ),
    isClearing: clearing.isPending,
    /** What is said now belongs to the conversation that is on its way. */
    isOpening: thread === undefined || loading.isPending,
    send,
    open: loading.send,
    clear: clearing.send,
  }
}
