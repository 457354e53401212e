/*
 * Renders the comments section of a post: a heading with a refresh button, the comments or a note
 * on why they could not be read, and a status line. One useComments call holds the list, the
 * notice and the actions, and the whole object goes on to CommentList, so card and list work on
 * the same state. Whether comments are on is handed up through onCommentsState. Loaded covers the
 * waiting and the failed query, while a first page that arrived with a state other than ok is
 * turned into a note here.
 */
import { Link } from '@tanstack/react-router'
import { RefreshCw } from 'lucide-react'
import { useEffect, useId } from 'react'
import { connectFrom } from '#connections/connect-from.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CommentList } from './CommentList.tsx'
import type { InstagramCommentsPage } from './comments.ts'
import { InstagramCommentsPermissionNote } from './InstagramCommentsPermissionNote.tsx'
import { ReconnectInstagram } from './ReconnectInstagram.tsx'
import { useComments } from './use-comments.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Instagram yorumları',
    lead: "Yanıtla, gizle veya sil. Değişiklikler doğrudan Instagram'a gider.",
    readOnly: 'Yorumları okuyabilirsin. Yanıtını taslak olarak yaz:',
    inbox: 'Mesajlar',
    refresh: 'Yorumları yenile',
    reconnectButton: "Instagram'ı Yeniden Bağla",
    retry: 'Tekrar dene',
    failed: 'Yorumlar yüklenemedi.',
  },
  en: {
    heading: 'Instagram comments',
    lead: 'Reply, hide or delete. Changes go straight to Instagram.',
    readOnly: 'You can read the comments. Write your reply as a draft:',
    inbox: 'Messages',
    refresh: 'Refresh comments',
    reconnectButton: 'Reconnect Instagram',
    retry: 'Try again',
    failed: 'Comments could not be loaded.',
  },
})

interface InstagramCommentsCardProps {
  postId: string
  /** Whether the post takes comments; undefined while that is not known. */
  onCommentsState?: (areOn: boolean | undefined) => void
}

/**
 * Only the first page decides between note and list, so a later page that fails leaves the loaded
 * comments standing. Loaded gets refresh in place of the query's own refetch, so that a retry
 * there also clears the old notice and tells how it went.
 */
export function InstagramCommentsCard({ postId, onCommentsState }: InstagramCommentsCardProps) {
  const texts = useTexts(TEXTS)
  const headingId = useId()
  const comments = useComments(postId)
  // Read-only changes the lead sentence, adds the link to the messages, and is passed on to
  // CommentList.
  const readOnly = useRight('answerCustomers') === 'waits'
  const { list, areOn, refresh } = comments
  // A notice with a commentId is dropped here because it belongs beside that comment. useComments
  // takes the id away once the comment is not in the list, so such a notice lands in this line
  // instead of being lost.
  const notice = comments.notice?.commentId ? undefined : comments.notice
  // Runs again whenever the callback's identity changes, so the parent should pass a stable
  // function.
  useEffect(() => onCommentsState?.(areOn), [onCommentsState, areOn])

  return (
    <section id="yorumlar" aria-labelledby={headingId} className="grid grid-cols-1 gap-2">
      <div className="flex items-center justify-between gap-x-3">
        <h2 id={headingId} className="min-w-0 text-section">
          {texts.heading}
        </h2>
        <Button
          variant="ghost"
          size="icon"
          aria-label={texts.refresh}
          data-testid="ig-comments-refresh"
          aria-busy={list.isFetching}
          onClick={() => !list.isFetching && refresh()}
        >
          {list.isFetching ? <Spinner /> : <RefreshCw />}
        </Button>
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
            <CommentsLoadNote postId={postId} page={pages[0]} onRetry={refresh} />
          ) : (
            <CommentList postId={postId} pages={pages} comments={comments} readOnly={readOnly} />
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
        {notice?.title} {notice?.text} {notice?.reconnect && <ReconnectInstagram postId={postId} />}
      </p>
      <InstagramCommentsPermissionNote />
    </section>
  )
}

interface CommentsLoadNoteProps {
  postId: string
  page: InstagramCommentsPage
  onRetry: () => unknown
}

function CommentsLoadNote({ postId, page, onRetry }: CommentsLoadNoteProps) {
  const texts = useTexts(TEXTS)
  // Only `error` can pass by itself, so it alone gets a retry; the other states lead to the
  // connection.
  const action =
    page.state === 'error' ? (
      <Button variant="outline" size="sm" onClick={onRetry}>
        {texts.retry}
      </Button>
    ) : (
      <Button asChild variant="outline" size="sm">
        <Link {...connectFrom(postId)}>{texts.reconnectButton}</Link>
      </Button>
    )
  // An empty message falls back to the general sentence as well, since `||` is used and not `??`.
  return <Notice action={action}>{page.message || texts.failed}</Notice>
}
