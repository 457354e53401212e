/*
 * Renders one comment with its replies, the form for answering it, and the outcome of the last
 * change. CommentItemView draws the comment and its replies alike, with buttons to hide, show or
 * delete. The changes go through the shared actions, while the text of the reply belongs to the
 * parent, and only whether the form is open is kept here. After a reply is sent, the parent is
 * told, and its answer decides whether the form closes.
 */
import { type FormEvent, type ReactNode, useRef, useState } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { Input } from '#core/ui/form/Input.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { COMMENT_REPLY_MAX, type InstagramComment } from './comments.ts'
import { ReconnectInstagram } from './ReconnectInstagram.tsx'
import type { Comments, CommentsNotice } from './use-comments.ts'

const TEXTS = defineTexts({
  tr: {
    reply: 'Yanıtla',
    replyTo: (name: string) => `@${name} yanıtla`,
    send: 'Gönder',
    hidden: 'gizli',
    hide: 'Gizle',
    show: 'Göster',
    delete: 'Sil',
    question: "Bu yorum Instagram'dan silinsin mi?",
  },
  en: {
    reply: 'Reply',
    replyTo: (name) => `Reply to @${name}`,
    send: 'Send',
    hidden: 'hidden',
    hide: 'Hide',
    show: 'Show',
    delete: 'Delete',
    question: 'Delete this comment from Instagram?',
  },
})

interface CommentProps {
  /**
   * Either the comment that heads a thread or one of the replies below it.
   */
  comment: InstagramComment
  /** Absent for somebody who may only read. */
  actions?: Pick<Comments, 'change' | 'isChanging'>
}

interface CommentThreadRowProps extends CommentProps {
  postId: string
  /** How the last change of a comment went. */
  notice: CommentsNotice | undefined
  /** The reply that is being typed. */
  message: string
  /**
   * Called at each change of the input. The parent stores the text, so it outlives this row.
   */
  onMessage: (message: string) => void
  /** Answers what has been typed since. */
  onSent: (message: string) => string
}

export function CommentThreadRow({
  postId,
  comment,
  actions,
  notice,
  message,
  onMessage,
  onSent,
}: CommentThreadRowProps) {
  const texts = useTexts(TEXTS)
  // A change to a reply is reported under its thread, so the replies' ids are compared as well.
  // Without a notice nothing matches.
  const isAboutThis = [comment, ...comment.replies].some(({ id }) => id === notice?.commentId)
  const replyButton = useRef<HTMLButtonElement>(null)
  // Closing the form hides the text but does not clear it, so opening it again brings the draft
  // back.
  const [isReplying, setReplying] = useState(false)

  /** A reply that did not go out keeps its form and its text. */
  async function submit(event: FormEvent) {
    // Keeps the browser from submitting the form itself, which would load the page anew.
    event.preventDefault()
    // A blank message is never sent, since the check stops before `change` is called. The trimming
    // is only for this check, and the message goes out as typed. A falsy answer from `change`
    // leaves the form open.
    if (!message.trim() || !(await actions?.change({ kind: 'reply', comment, message }))) return
    // The input can still be edited while the reply is on its way. If any text is left after the
    // sent one is removed, the form stays open for it.
    if (onSent(message)) return
    setReplying(false)
    // The input that had the focus goes away with the form, so the focus returns to the button
    // that opened it. Without this, keyboard users would lose their place.
    takeFocus(replyButton.current)
  }

  return (
    <li className="pt-2.5 pb-1">
      <CommentItemView comment={comment} actions={actions}>
        <Button
          ref={replyButton}
          variant="ghost"
          size="sm"
          aria-expanded={isReplying}
          onClick={() => setReplying(!isReplying)}
        >
          {texts.reply}
        </Button>
      </CommentItemView>
      {comment.replies.length > 0 && (
        <ul className="mb-1 border-l pl-3">
          {comment.replies.map((reply) => (
            <li key={reply.id}>
              <CommentItemView comment={reply} actions={actions} />
            </li>
          ))}
        </ul>
      )}
      {isReplying && (
        <form className="mb-2 flex gap-2" onSubmit={submit}>
          <Input
            ref={takeFocus}
            value={message}
            onValue={onMessage}
            maxLength={COMMENT_REPLY_MAX}
            placeholder={texts.replyTo(comment.username)}
            aria-label={texts.replyTo(comment.username)}
            className="min-w-0 flex-1"
          />
          <Button type="submit" variant="outline" disabled={!message.trim() || actions?.isChanging}>
            {texts.send}
          </Button>
        </form>
      )}
      {notice && isAboutThis && (
        <div className="mb-2 flex flex-wrap gap-x-3 text-small">
          <FailureLine title={notice.title} error={notice.error ?? notice.text} fallback={notice.text} />
          {notice.reconnect && <ReconnectInstagram postId={postId} />}
        </div>
      )}
    </li>
  )
}

/** The children stand first among its buttons. */
function CommentItemView({ comment, actions, children }: CommentProps & { children?: ReactNode }) {
  // Without actions the whole group of buttons is left out, the children included. Only the head
  // of a thread is given children, so replies have no reply button of their own.
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const { username, text, timestamp, hidden } = comment
  // Serves both as the kind of change to ask for and as the key of the button's label, so the
  // names in TEXTS must match the kinds. A hidden comment gives 'show', which asks for a 'show'
  // change and is labelled "Show" in English.
  const toggle = hidden ? 'show' : 'hide'
  return (
    <div className={cx('text-small', hidden && 'text-soft', !actions && 'pb-1.5')}>
      <p className="flex flex-wrap items-center gap-x-2">
        <b translate="no" className="min-w-0 wrap-anywhere">
          @{username || 'instagram'}
        </b>
        {hidden && <Badge>{texts.hidden}</Badge>}
        <span className="ml-auto text-smallest text-soft">{formatDayTime(timestamp, locale)}</span>
      </p>
      <p translate="no" dir="auto" className="wrap-anywhere whitespace-pre-line">
        {text}
      </p>
      {actions && (
        <div role="group" aria-label={`@${username}`} className="flex flex-wrap gap-x-3">
          {children}
          {/* Not `disabled`, which would throw the keyboard's focus out. A press meanwhile is dropped. */}
          <Button
            variant="ghost"
            size="sm"
            aria-disabled={actions.isChanging}
            onClick={() => actions.change({ kind: toggle, comment })}
          >
            {texts[toggle]}
          </Button>
          <ConfirmButton
            variant="ghost"
            size="sm"
            className="ml-auto"
            disabled={actions.isChanging}
            confirmTitle={texts.question}
            confirmLabel={texts.delete}
            onConfirm={() => void actions.change({ kind: 'delete', comment })}
          >
            {texts.delete}
          </ConfirmButton>
        </div>
      )}
    </div>
  )
}
