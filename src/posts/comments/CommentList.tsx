import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { UnsentReply } from '#shopdesk/inbox/UnsentReply.tsx'
import { commentsIn, type InstagramComment, type InstagramCommentsPage } from './comments.ts'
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
  pages: InstagramCommentsPage[]
  comments: Comments
  readOnly: boolean
}

/** The comments, the switch that turns them on or off, and replies whose comment has gone. */
export function CommentList({ pages, comments, readOnly }: CommentListProps) {
  const texts = useTexts(TEXTS)
  const { list, areOn, turningTo } = comments
  const threads = commentsIn(pages)
  const choices = readOnly ? [] : [false, true].filter((on) => on !== areOn)
  // Typed replies are held here, since a row goes when its comment is deleted elsewhere.
  const [typed, setTyped] = useState<Record<string, { comment: InstagramComment; message: string }>>({})
  const type = (comment: InstagramComment, message: string) =>
    setTyped((all) => ({ ...all, [comment.id]: { comment, message } }))
  const unsent = Object.values(typed).filter(
    ({ comment, message }) => message.trim() && threads.every(({ id }) => id !== comment.id),
  )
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
      {unsent.map(({ comment, message }) => (
        <div key={comment.id} className="mt-2">
          <UnsentReply
            name={`@${comment.username}`}
            reason={texts.gone}
            text={message}
            onClose={() => type(comment, '')}
          />
        </div>
      ))}
      {threads.length === 0 ? (
        <p className="py-3 text-small text-soft">{areOn === false ? texts.closed : texts.empty}</p>
      ) : (
        <ul className="divide-y">
          {threads.map((comment) => (
            <CommentThreadRow
              key={comment.id}
              comment={comment}
              actions={readOnly ? undefined : comments}
              message={typed[comment.id]?.message ?? ''}
              onMessage={(message) => type(comment, message)}
            />
          ))}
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
