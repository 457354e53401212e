/*
 * Shows a post's comment threads with a switch for turning comments on or off, and keeps the
 * replies being typed to them. The replies live in a typed store under the post's id, and each row
 * gets its own text and writes back through callbacks. When a row reports a reply as sent, that
 * text is taken out of the store and whatever was typed since is returned. Replies whose comment
 * is not among the threads are listed above them, so that their text is not lost.
 */
import { defineTexts } from '#core/config/locale.ts'
import { typedStore, useTyped } from '#core/typed/typed-store.ts'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  type Addressee,
  type Replies,
  textFor,
  unsentIn,
  withoutSent,
  withReply,
} from '#shopdesk/inbox/replies.ts'
import { UnsentReply } from '#shopdesk/inbox/UnsentReply.tsx'
import { commentsIn, type InstagramCommentsPage } from './comments.ts'
import { CommentThreadRow } from './CommentThreadRow.tsx'
import type { Comments } from './use-comments.ts'

const TEXTS = defineTexts({
  tr: {
    on: 'Yorumlar açık',
    off: 'Yorumlar kapalı',
    turnOn: 'Yorumları aç',
    turnOff: 'Yorumları kapat',
    empty: 'Bu gönderide henüz yorum yok.',
    closed: 'Yorumlar kapalı olduğu için yeni yorum gelmez.',
    more: 'Daha fazla yorum',
    gone: 'yanıtladığın yorum artık listede yok.',
  },
  en: {
    on: 'Comments are on',
    off: 'Comments are off',
    turnOn: 'Turn on comments',
    turnOff: 'Turn off comments',
    empty: 'No comments on this post yet.',
    closed: 'Comments are off, so no new comments will arrive.',
    more: 'More comments',
    gone: 'the comment you were answering is no longer in the list.',
  },
})

interface CommentListProps {
  postId: string
  pages: InstagramCommentsPage[]
  comments: Comments
  /**
   * Takes away the switch and leaves the rows without actions, so they show no buttons.
   */
  readOnly: boolean
}

/** The comments, the switch that turns them on or off, and replies whose comment has gone. */
export function CommentList({ postId, pages, comments, readOnly }: CommentListProps) {
  const texts = useTexts(TEXTS)
  const { list, areOn, turningTo } = comments
  const threads = commentsIn(pages)
  // The states one could switch to. With comments on, it is only "off"; with comments off, only
  // "on"; while the state is unknown, both are offered. A single button shows as working during
  // any change, even if areOn has already moved and the button now stands for the opposite state.
  const choices = readOnly ? [] : [false, true].filter((on) => on !== areOn)
  // Typed replies are held here, since a row goes when its comment is deleted elsewhere.
  const form = `replies-${postId}`
  const [replies, setReplies] = useTyped<Replies>(form, {})
  // Builds on the latest replies and not on those of this render, so that one write does not undo
  // another.
  const write = (to: Addressee, text: string) => setReplies((now) => withReply(now, to, text))
  function markAsSent(to: Addressee, text: string): string {
    setReplies((now) => withoutSent(now, to, text))
    // Read from the store and not from `replies`, which still holds what this render saw and would
    // miss both the removal above and anything typed during the sending.
    return textFor(to.key, typedStore<Replies>(form, {}).get())
  }

  // With replies typed to c1 and c2 and only c1 among the threads, the reply to c2 ends up here.
  // Closing it writes an empty text for that comment.
  const unsent = unsentIn(replies, (key) => threads.some(({ id }) => id === key))
  return (
    <div>
      <div
        data-testid="ig-comments-toggle"
        className="flex min-h-9 flex-wrap items-center justify-between gap-x-3 border-b-2 border-ink pb-1"
      >
        {areOn !== undefined && (
          <State tone={areOn ? 'done' : 'idle'} data-testid="ig-comments-state">
            {areOn ? texts.on : texts.off}
          </State>
        )}
        {/* By its place, so that the one button stays, with the focus, when it turns into the other. */}
        {choices.map((on, place) => (
          <WorkingButton
            key={place}
            variant="ghost"
            size="sm"
            working={turningTo !== undefined && (turningTo === on || choices.length === 1)}
            disabled={turningTo !== undefined}
            onClick={() => comments.turn(on)}
          >
            {on ? texts.turnOn : texts.turnOff}
          </WorkingButton>
        ))}
      </div>
      {unsent.map((reply) => (
        <div key={reply.key} className="mt-2">
          <UnsentReply
            name={`@${reply.name}`}
            reason={texts.gone}
            text={reply.text}
            onClose={() => write(reply, '')}
          />
        </div>
      ))}
      {threads.length === 0 ? (
        <p className="py-3 text-small text-soft">{areOn === false ? texts.closed : texts.empty}</p>
      ) : (
        <ul className="divide-y">
          {threads.map((comment) => {
            // The name is stored beside the key because an unsent reply must still say whom it was
            // for once the comment is gone.
            const to = { key: comment.id, name: comment.username }
            return (
              <CommentThreadRow
                key={comment.id}
                postId={postId}
                comment={comment}
                actions={readOnly ? undefined : comments}
                notice={comments.notice}
                message={textFor(comment.id, replies)}
                onMessage={(message) => write(to, message)}
                onSent={(message) => markAsSent(to, message)}
              />
            )
          })}
        </ul>
      )}
      {list.hasNextPage && (
        <WorkingButton
          variant="ghost"
          className="w-full"
          working={list.isFetchingNextPage}
          onClick={comments.loadMore}
        >
          {texts.more}
        </WorkingButton>
      )}
    </div>
  )
}
