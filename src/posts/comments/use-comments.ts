import { useInfiniteQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { formatTime } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { CommentChange, CommentsAnswer } from './comments.ts'
import { changeCommentMutation, commentsEnabledMutation, commentsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    reply: 'Yanıt gönderildi',
    hide: 'Yorum gizlendi',
    show: 'Yorum yeniden görünür',
    delete: 'Yorum silindi',
    on: 'Yorumlar açıldı',
    off: 'Yorumlar kapatıldı',
    failed: 'İşlem tamamlanamadı. Yeniden dene.',
    notLoaded: 'Yorumlar yüklenemedi. Yeniden dene.',
    refreshed: 'Yenilendi',
  },
  en: {
    reply: 'Reply sent',
    hide: 'Comment hidden',
    show: 'Comment visible again',
    delete: 'Comment deleted',
    on: 'Comments turned on',
    off: 'Comments turned off',
    failed: 'That did not work. Try again.',
    notLoaded: 'Comments could not be loaded. Try again.',
    refreshed: 'Refreshed',
  },
})

interface CommentsNotice {
  tone: 'ok' | 'error'
  text: string
  reconnect?: boolean
}

/** A post's comments, what can be done with them, and the notice that tells how it went. */
export function useComments(postId: string) {
  const texts = useTexts(TEXTS)
  const list = useInfiniteQuery(commentsQuery(postId))
  const [notice, setNotice] = useState<CommentsNotice>()
  const changing = useChange(changeCommentMutation(postId), {
    fallback: texts.failed,
    onDone: (answer, { kind }) => tell(answer, texts[kind]),
  })
  const turning = useChange(commentsEnabledMutation(postId), {
    fallback: texts.failed,
    onDone: (answer, enabled) => tell(answer, (answer.commentsEnabled ?? enabled) ? texts.on : texts.off),
  })
  const first = list.data?.pages[0]
  const failure = changing.error ?? turning.error

  function tellError(text: string, reconnect?: boolean): void {
    setNotice({ tone: 'error', text, reconnect })
    tellFailure(text)
  }

  function tell({ ok, message, reconnect }: CommentsAnswer, text: string): void {
    if (!ok) return tellError(message || texts.failed, reconnect)
    setNotice({ tone: 'ok', text })
    toast.success(text)
  }

  function clearNotice(): void {
    setNotice(undefined)
    for (const { error, reset } of [changing, turning]) if (error) reset()
  }

  async function refresh(): Promise<void> {
    clearNotice()
    const { data, isError } = await list.refetch()
    const page = data?.pages[0]
    if (isError || page?.state !== 'ok') return tellError((!isError && page?.message) || texts.notLoaded)
    turning.reset()
    setNotice({ tone: 'ok', text: `${texts.refreshed} · ${formatTime(Date.now())}` })
  }

  async function loadMore(): Promise<void> {
    if ((await list.fetchNextPage()).isError) tellError(texts.notLoaded)
  }

  /** Answers whether it was made. */
  async function change(wish: CommentChange): Promise<boolean> {
    let isMade = false
    clearNotice()
    await changing.send(wish, ({ ok }) => (isMade = ok))
    return isMade
  }

  function turn(enabled: boolean): void {
    clearNotice()
    void turning.send(enabled)
  }

  const failureNotice = (): CommentsNotice => ({
    tone: 'error',
    text: failureText(failure, { fallback: texts.failed }),
  })

  return {
    list,
    notice: failure ? failureNotice() : notice,
    /** The last answer to turning them on or off holds until a refresh: Instagram's list may lag behind it. */
    areOn: turning.answer?.commentsEnabled ?? (first?.state === 'ok' ? first.commentsEnabled : undefined),
    /** What they are being turned to. */
    turningTo: turning.isPending ? turning.request : undefined,
    isChanging: changing.isPending,
    refresh,
    loadMore,
    change,
    turn,
  }
}

export type Comments = ReturnType<typeof useComments>
