import { Link } from '@tanstack/react-router'
import { useEffect, useId, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { UnsentReply } from '#shopdesk/inbox/UnsentReply.tsx'
import { commentsIn, type InstagramComment, type InstagramCommentsPage } from './comments.ts'
import { CommentThreadRow } from './CommentThreadRow.tsx'
import { InstagramCommentsPermissionNote } from './InstagramCommentsPermissionNote.tsx'
import { type Comments, useComments } from './use-comments.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Instagram yorumları',
    lead: "Yanıtla, gizle veya sil. Değişiklikler doğrudan Instagram'a gider.",
    readOnly: 'Yorumları okuyabilirsin. Yanıtını taslak olarak yaz:',
    inbox: 'Mesajlar',
    refresh: 'Yenile',
    refreshName: 'Yorumları yenile',
    reconnect: "Instagram'ı yeniden bağla",
    reconnectButton: "Instagram'ı Yeniden Bağla",
    retry: 'Tekrar dene',
    failed: 'Yorumlar yüklenemedi.',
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
    heading: 'Instagram comments',
    lead: 'Reply, hide or delete. Changes go straight to Instagram.',
    readOnly: 'You can read the comments. Write your reply as a draft:',
    inbox: 'Messages',
    refresh: 'Refresh',
    refreshName: 'Refresh comments',
    reconnect: 'Reconnect Instagram',
    reconnectButton: 'Reconnect Instagram',
    retry: 'Try again',
    failed: 'Comments could not be loaded.',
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

interface InstagramCommentsCardProps {
  postId: string
  /** Whether the post takes comments; undefined while that is not known. */
  onCommentsState?: (areOn: boolean | undefined) => void
}

export function InstagramCommentsCard({ postId, onCommentsState }: InstagramCommentsCardProps) {
  const texts = useTexts(TEXTS)
  const headingId = useId()
  const comments = useComments(postId)
  const readOnly = useRight('answerCustomers') === 'waits'
  const { list, notice, areOn, refresh } = comments
  useEffect(() => onCommentsState?.(areOn), [onCommentsState, areOn])

  return (
    <section id="yorumlar" aria-labelledby={headingId} className="grid grid-cols-1 gap-2">
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <h2 id={headingId} className="text-section">
          {texts.heading}
        </h2>
        <WorkingButton
          variant="ghost"
          size="sm"
          aria-label={texts.refreshName}
          data-testid="ig-comments-refresh"
          working={list.isFetching}
          onClick={refresh}
        >
          {texts.refresh}
        </WorkingButton>
      </div>
      <p className="text-small text-soft">
        {readOnly ? texts.readOnly : texts.lead}{' '}
        {readOnly && (
          <Link to="/mesajlar" className="ui-link">
            {texts.inbox}
          </Link>
        )}
      </p>
      <Loaded
        query={{ ...list, refetch: refresh }}
        failed={texts.failed}
        waiting={<Skeleton className="h-32" />}
      >
        {({ pages }) =>
          pages[0] && pages[0].state !== 'ok' ? (
            <CommentsLoadNote page={pages[0]} onRetry={refresh} />
          ) : (
            <CommentList pages={pages} comments={comments} readOnly={readOnly} />
          )
        }
      </Loaded>
      <p
        role="status"
        data-testid="ig-comments-notice"
        className={cx(
          'text-small',
          notice?.tone === 'error' ? 'text-bad' : 'text-soft',
          !notice && 'sr-only',
        )}
      >
        {notice?.text}{' '}
        {notice?.reconnect && (
          <Link to="/connect" data-testid="ig-comments-reconnect" className="ui-link">
            {texts.reconnect}
          </Link>
        )}
      </p>
      <InstagramCommentsPermissionNote />
    </section>
  )
}

function CommentsLoadNote({ page, onRetry }: { page: InstagramCommentsPage; onRetry: () => unknown }) {
  const texts = useTexts(TEXTS)
  const action =
    page.state === 'error' ? (
      <Button variant="outline" size="sm" onClick={onRetry}>
        {texts.retry}
      </Button>
    ) : (
      <Button asChild variant="outline" size="sm">
        <Link to="/connect">{texts.reconnectButton}</Link>
      </Button>
    )
  return <Notice action={action}>{page.message || texts.failed}</Notice>
}

interface CommentListProps {
  pages: InstagramCommentsPage[]
  comments: Comments
  readOnly: boolean
}

function CommentList({ pages, comments, readOnly }: CommentListProps) {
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
