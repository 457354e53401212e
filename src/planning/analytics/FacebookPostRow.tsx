/*
 * Shows one Page post with its date, link, shortened message and counts, and lets its comments be
 * opened below. The row holds no open state: the list passes it in and receives the click. The
 * comments are a separate component, so that their query belongs to the opened row alone.
 */
import { useQuery } from '@tanstack/react-query'
import { ExternalLink } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { formatDate } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type FacebookPagePost, formatInsightCount } from './facebook-insights.ts'
import { facebookCommentsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    open: 'Aç',
    likes: 'Beğeni',
    comments: 'Yorum',
    shares: 'Paylaşım',
    show: 'Yorumları göster',
    hide: 'Yorumları gizle',
    loading: 'Yorumlar yükleniyor…',
    empty: 'Bu gönderiye henüz yorum yok.',
    failed: 'Yorumlar okunamadı.',
  },
  en: {
    open: 'Open',
    likes: 'Likes',
    comments: 'Comments',
    shares: 'Shares',
    show: 'Show comments',
    hide: 'Hide comments',
    loading: 'Loading comments…',
    empty: 'No comments on this post yet.',
    failed: 'Comments could not be read.',
  },
})

interface FacebookPostRowProps {
  post: FacebookPagePost
  showsComments: boolean
  /**
   * Asks the parent to flip `showsComments`; nothing changes here until the new prop arrives.
   */
  onToggle: () => void
}

export function FacebookPostRow({ post, showsComments, onToggle }: FacebookPostRowProps) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // The link is drawn only if this yields an address, so a post whose permalink is turned down
  // still shows everything else.
  const href = safeHref(post.permalink)
  return (
    <li className="grid grid-cols-1 gap-1 py-3 text-small">
      <p className="flex justify-between gap-x-4">
        <span className="text-soft">{post.createdTime && formatDate(post.createdTime)}</span>
        {href && (
          <a href={href} target="_blank" rel="noreferrer" className="ui-link">
            {texts.open} <ExternalLink className="inline size-3.5" />
          </a>
        )}
      </p>
      {post.message && (
        <p translate="no" className="line-clamp-2 wrap-anywhere">
          {post.message}
        </p>
      )}
      <p className="flex flex-wrap gap-x-4 text-smallest text-soft">
        {(['likes', 'comments', 'shares'] as const).map((name) => (
          <span key={name}>
            {texts[name]}: {formatInsightCount(post[name], locale)}
          </span>
        ))}
      </p>
      <Button
        variant="ghost"
        size="sm"
        className="justify-self-start"
        aria-expanded={showsComments}
        onClick={onToggle}
      >
        {showsComments ? texts.hide : texts.show}
      </Button>
      {showsComments && <PostComments postId={post.id} />}
    </li>
  )
}

/**
 * Mounted only while the comments are open. That is what keeps a list of posts from requesting the
 * comments of every row at once.
 */
function PostComments({ postId }: { postId: string }) {
  const texts = useTexts(TEXTS)
  // The post id goes into the query, so the rows do not share one answer.
  const query = useQuery(facebookCommentsQuery(postId))
  const waiting = (
    <p className="flex items-center gap-2 text-soft">
      <Spinner /> {texts.loading}
    </p>
  )
  // `Loaded` covers a request that fails. An answer may also arrive with `ok` false: then its own
  // note is shown, or the general failure text if the note is empty. Only an `ok` answer without
  // comments is reported as having none.
  return (
    <Loaded query={query} failed={texts.failed} waiting={waiting}>
      {({ ok, comments, note }) =>
        !ok || comments.length === 0 ? (
          <p className="text-soft">{ok ? texts.empty : note || texts.failed}</p>
        ) : (
          <ul translate="no" className="grid grid-cols-1 gap-2 border-l pl-3 wrap-anywhere">
            {comments.map(({ id, from, createdTime, message }) => (
              <li key={id}>
                <b>{from}</b> {createdTime && <span className="text-soft">· {formatDate(createdTime)}</span>}
                <p className="whitespace-pre-line">{message}</p>
              </li>
            ))}
          </ul>
        )
      }
    </Loaded>
  )
}
