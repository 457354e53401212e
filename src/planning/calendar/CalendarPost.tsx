/*
 * Draws one scheduled post as a link to its page, with a picture and a grip in the week and as a
 * short line in the month. A press goes to `onGrab` with the post, which is where a drag begins.
 * The browser's own dragging is off for the link and the picture, as it would otherwise take the
 * pointer away from the calendar's drag.
 */
import { Link } from '@tanstack/react-router'
import { GripVertical } from 'lucide-react'
import { memo, type PointerEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { formatTime } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PlanState } from '#posts/PlanState.tsx'
import { APPROVAL_STATES } from '#posts/post-status.ts'
import { targetsLeft } from '#posts/post.ts'
import type { CalendarView, ScheduledPost } from './calendar.ts'

const TEXTS = defineTexts({
  tr: { post: 'Gönderi', drag: 'Taşımak için bir güne sürükle ya da gönderiyi açıp planını düzenle' },
  en: { post: 'Post', drag: 'To move it, drag it onto a day, or open the post and edit its schedule' },
})

/**
 * Also drawn by the grid as the copy in the hand, so it holds no link and no handler. While
 * approval is pending, that is told in place of the state of the platforms that are left.
 */
export function PostFace({ post }: { post: ScheduledPost }) {
  const texts = useTexts(TEXTS)
  // Read on every render, although only pending posts show it, because a hook may not be called
  // inside a condition.
  const waiting = useTexts(APPROVAL_STATES.pending)
  return (
    <>
      <Photo
        src={post.thumbnail}
        alt=""
        isVideo={post.mediaKind === 'video'}
        draggable={false}
        className="calendar-picture"
      />
      <span className="min-w-0 flex-[1_1_4.5rem]">
        <b className="block text-small tabular-nums">{formatTime(post.scheduledAt)}</b>{' '}
        <span translate="no" className="calendar-name">
          <BreakableName>{post.productName || texts.post}</BreakableName>
        </span>
        {post.approval === 'pending' ? (
          <span className="block text-smallest text-soft">{waiting}</span>
        ) : (
          <PlanState platforms={targetsLeft(post)} at={post.scheduledAt} held={{ heldBy: post.heldBy }} />
        )}
      </span>
    </>
  )
}

interface CalendarPostProps {
  post: ScheduledPost
  view: CalendarView
  isHeld: boolean
  /**
   * Runs at every press on the link, also one that ends as a plain click.
   */
  onGrab: (event: PointerEvent, post: ScheduledPost) => void
}

/**
 * A drag renders the whole grid again. With `memo` a post is redrawn only when its own props
 * change, such as `isHeld` on the one picked up, provided that `onGrab` and the post objects stay
 * the same. In the month the name is hidden on narrow screens but kept for screen readers.
 */
export const CalendarPost = memo(function CalendarPost({ post, view, isHeld, onGrab }: CalendarPostProps) {
  const texts = useTexts(TEXTS)
  return (
    <Link
      to="/posts/$id"
      params={{ id: post.id }}
      title={texts.drag}
      draggable={false}
      className="calendar-post"
      data-held={isHeld || undefined}
      onPointerDown={(event) => onGrab(event, post)}
    >
      {view === 'week' ? (
        <>
          <PostFace post={post} />
          <span data-grip className="calendar-grip">
            <GripVertical />
          </span>
        </>
      ) : (
        <>
          <PlanState platforms={targetsLeft(post)} at={post.scheduledAt} held={{ heldBy: post.heldBy }} />{' '}
          <b className="tabular-nums">{formatTime(post.scheduledAt)}</b>{' '}
          <span className="max-lg:sr-only">{post.productName && ownDirection(post.productName)}</span>
        </>
      )}
    </Link>
  )
})
