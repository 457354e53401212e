/*
 * Joins the comments query and the two mutations into one object for the card and its list.
 * Changing, turning and refreshing first clear the old notice. An answer that arrives becomes a
 * stored notice through tell, while a thrown failure stays in its mutation and is made into a
 * notice during render. One notice is shown at a time, and a thrown failure goes before the stored
 * one.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useIsHere } from '#core/browser/use-is-here.ts'
import { defineTexts } from '#core/config/locale.ts'
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { formatTime } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { type CommentChange, type CommentsAnswer, commentsIn } from './comments.ts'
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
    notSent: 'Yanıt gönderilemedi.',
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
    notSent: 'The reply could not be sent.',
    notLoaded: 'Comments could not be loaded. Try again.',
    refreshed: 'Refreshed',
  },
})

export interface CommentsNotice {
  tone: 'ok' | 'error'
  /** What did not happen, where the text alone would not say it. */
  title?: string
  text: string
  /** What was thrown, if anything was. */
  error?: unknown
  /**
   * Asks for the link that renews the connection.
   */
  reconnect?: boolean
  /** The comment beside which it stands: the one that could not be answered, hidden or deleted. */
  commentId?: string
}

/** A post's comments, what can be done with them, and the notice that tells how it went. */
export function useComments(postId: string) {
  const texts = useTexts(TEXTS)
  const list = useInfiniteQuery(commentsQuery(postId))
  const [notice, setNotice] = useState<CommentsNotice>()
  const isHere = useIsHere()
  const changing = useChange(changeCommentMutation(postId), {
    quiet: true,
    // The kinds of a change double as keys of TEXTS, so `hide` gives "Comment hidden". A new kind
    // needs a text of the same name.
    onDone: (answer, { kind, comment }) => tell(answer, texts[kind], comment.id),
  })
  const turning = useChange(commentsEnabledMutation(postId), {
    fallback: texts.failed,
    // The state in the answer counts more than the one asked for: asked for true and answered with
    // false, the notice says that comments were turned off.
    onDone: (answer, enabled) => tell(answer, (answer.commentsEnabled ?? enabled) ? texts.on : texts.off),
  })
  const first = list.data?.pages[0]
  const failure = changing.error ?? turning.error

  function tellError(text: string, { reconnect, commentId }: Partial<CommentsNotice> = {}): void {
    setNotice({ tone: 'error', text, reconnect, commentId })
    // A notice beside a comment is enough while the reader is here. Without a comment, or once the
    // reader has left, the failure is told through tellFailure too.
    if (!commentId || !isHere()) tellFailure(text)
  }

  function tell({ ok, message, reconnect }: CommentsAnswer, text: string, commentId?: string): void {
    if (!ok) return tellError(message || texts.failed, { reconnect, commentId })
    setNotice({ tone: 'ok', text })
    toast.success(text)
  }

  function clearNotice(): void {
    setNotice(undefined)
    // Only a mutation that failed is reset. A good answer to turning comments on or off must stay,
    // because areOn is read from it.
    for (const { error, reset } of [changing, turning]) if (error) reset()
  }

  async function refresh(): Promise<void> {
    clearNotice()
    const { data, isError } = await list.refetch()
    const page = data?.pages[0]
    // After a failed refetch `data` may still hold the earlier pages, so their message is used
    // only when the reading itself went through. Having no first page counts as a failure too.
    if (isError || page?.state !== 'ok') return tellError((!isError && page?.message) || texts.notLoaded)
    // From here on areOn follows the fresh first page. This stands after the check so that a
    // failed refresh keeps the last known answer.
    turning.reset()
    setNotice({ tone: 'ok', text: `${texts.refreshed} · ${formatTime(Date.now())}` })
  }

  async function loadMore(): Promise<void> {
    // Success brings no notice, and an earlier one stays where it is.
    if ((await list.fetchNextPage()).isError) tellError(texts.notLoaded)
  }

  /** Answers whether it was made. */
  async function change(wish: CommentChange): Promise<boolean> {
    // Being answered and being made are two things: an answer with `ok: false` leaves this false,
    // and tell has the message for it.
    let isMade = false
    clearNotice()
    const isAnswered = await changing.send(wish, ({ ok }) => (isMade = ok))
    // While the reader is here, the thrown failure is already shown as a notice by the render
    // below.
    if (!isAnswered && !isHere()) tellFailure(texts.failed)
    return isMade
  }

  function turn(enabled: boolean): void {
    clearNotice()
    void turning.send(enabled)
  }

  // Looks through the comments and their replies. Without an id nothing matches, so the result is
  // false.
  const isListed = (commentId?: string) =>
    commentsIn(list.data?.pages ?? []).some((comment) =>
      [comment, ...comment.replies].some(({ id }) => id === commentId),
    )

  const failureNotice = (): CommentsNotice => ({
    tone: 'error',
    text: failureText(failure, { fallback: texts.failed }),
    error: failure,
    commentId: changing.error ? changing.request?.comment.id : undefined,
  })

  const shown = failure ? failureNotice() : notice
  // A reply that may have gone out must not be titled as not sent, or the reader might send it
  // again.
  const isUnsentReply = changing.request?.kind === 'reply' && !mayHaveHappened(failure ?? shown?.text)

  return {
    list,
    notice: shown && {
      ...shown,
      title: shown.commentId && isUnsentReply ? texts.notSent : undefined,
      commentId: isListed(shown.commentId) ? shown.commentId : undefined,
    },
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
