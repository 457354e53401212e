/*
 * Draws one post as a link to its page, with a separate delete button after it. Long press and
 * button end in the same callback with the post's id, and neither deletes anything here. The
 * post's data decides what the card shows: without a thumbnail its caption or name fills the
 * photo, and a failed post has a retry label where the caption would be.
 */
import { Link } from '@tanstack/react-router'
import { RotateCw, Trash2 } from 'lucide-react'
import { memo } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { formatDay, formatDayTime, nearOrYear } from '#locale/dates.ts'
import { langOf } from '#locale/letters.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformMarks } from '#platforms/logos/PlatformMarks.tsx'
import { CardTime } from '#posts/CardTime.tsx'
import { cardCaption, platformsOf, type Post } from '#posts/post.ts'
import { PostStatusBadge } from '#posts/PostStatusBadge.tsx'
import { SampleBadge } from '#posts/SampleBadge.tsx'
import { useLongPress } from './use-long-press.ts'
import './post-card.css'

const TEXTS = defineTexts({
  tr: { retry: 'Yeniden dene', delete: 'Sil' },
  en: { retry: 'Try again', delete: 'Delete' },
})

interface PostCardProps {
  post: Post
  /** The wish to delete it. Mouse, keyboard and screen reader have a button for that too. */
  onLongPress: (id: string) => void
}

/**
 * memo skips a card whose props are unchanged, which works only while callers pass the same
 * onLongPress function each time; a new arrow function per render would redraw every card.
 */
export const PostCard = memo(function PostCard({ post, onLongPress }: PostCardProps) {
  const texts = useTexts(TEXTS)
  const longPress = useLongPress(() => onLongPress(post.id))
  // May be empty. The delete button then says only "Delete", without a colon and a name.
  const name = post.productName ?? ''
  const platforms = platformsOf(post)
  const caption = cardCaption(post)
  // The retry label is a span styled as a button, because a real button may not stand inside a
  // link; pressing it opens the post like the rest of the card. The delete button is a sibling of
  // the link for the same reason.
  const hasFailed = post.status === 'failed'
  const { locale } = useLocale()
  // A date that nearOrYear answers with 'year' is shown as a day with its year and no clock time;
  // other dates get day and time.
  const formatTime = (at: string, now: number) =>
    nearOrYear(at, 'short', now) === 'year' ? formatDay(at, locale, 'year') : formatDayTime(at, locale)

  return (
    <>
      <Link key={post.id} to="/posts/$id" params={{ id: post.id }} className="post-card" {...longPress}>
        <Photo src={post.thumbnail} alt="" isVideo={post.mediaKind === 'video'} draggable={false}>
          {!post.thumbnail && (
            <span aria-hidden translate="no" className="absolute inset-x-3 top-11 line-clamp-6 text-small">
              {caption || name}
            </span>
          )}
          <PostStatusBadge post={post} />
        </Photo>
        {hasFailed && <span className="relative -mb-1.5 h-1.5 bg-bad" />}
        <span translate="no" className="post-card-name mt-3 text-name">
          <BreakableName>{name}</BreakableName>
        </span>
        <SampleBadge post={post} />
        {hasFailed ? (
          <Button asChild variant="outline" size="sm" className="mt-2 self-start">
            <span>
              <RotateCw /> {texts.retry}
            </span>
          </Button>
        ) : (
          caption && (
            <span translate="no" lang={langOf(caption)} className="mt-1 line-clamp-2 text-small text-soft">
              {caption}
            </span>
          )
        )}
        {/* Beside many marks the time stands under the day. */}
        <span className="mt-2 flex items-center justify-between gap-1 *:last:flex-1">
          <PlatformMarks platforms={platforms} />
          <CardTime post={post} format={formatTime} />
        </span>
      </Link>
      <button type="button" className="post-card-delete" onClick={() => onLongPress(post.id)}>
        <Trash2 />
        <span className="sr-only">{name ? `${texts.delete}: ${name}` : texts.delete}</span>
      </button>
    </>
  )
})
