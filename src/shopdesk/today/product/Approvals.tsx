/*
 * Shows one waiting post in full, with the others as small buttons that bring them forward. The
 * shown post is remembered by id and looked up in the list on each render, so the list from the
 * parent stays the one source of what waits. ApprovePost reports each approval back here; the
 * count of those keeps the position in the heading steady while the list shrinks, and decides
 * whether an emptied queue ends with a notice or with nothing.
 */
import { Link } from '@tanstack/react-router'
import { useId, useState } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { formatDay, formatTime, nearOrYear } from '#locale/dates.ts'
import { langOf } from '#locale/letters.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformMarks } from '#platforms/logos/PlatformMarks.tsx'
import { OtherPictures } from '#posts/OtherPictures.tsx'
import { PlanState } from '#posts/PlanState.tsx'
import type { WaitingPost } from '#shopdesk/today/today-board.ts'
import { WAITING_TEXTS } from '#shopdesk/today/waiting-texts.ts'
import { ApprovePost } from './ApprovePost.tsx'

/**
 * The dynamic import lets the bundler keep the preview in a chunk of its own; it is drawn just for
 * posts that have a videoUrl.
 */
const VideoPreview = lazyPart(async () => (await import('#media/preview/VideoPreview.tsx')).VideoPreview)

const TEXTS = defineTexts({
  tr: {
    ...WAITING_TEXTS.tr,
    show: 'Göster',
    edit: 'Düzenle',
    story: 'Instagram’da Hikâye',
    allApproved: 'Hepsi onaylandı.',
    notes: 'Ekip notları',
    somebody: 'Ekip üyesi',
  },
  en: {
    ...WAITING_TEXTS.en,
    show: 'Show',
    edit: 'Edit',
    story: 'A Story on Instagram',
    allApproved: 'All approved.',
    notes: 'Team notes',
    somebody: 'Team member',
  },
})

/** One post at a time, with the rest of the queue beside it. */
export function Approvals({ posts }: { posts: WaitingPost[] }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // A member gets another heading and no approve button, but can still look through the queue and
  // open a post to edit it.
  const isMember = useRight('manage') === 'no'
  const headingId = useId()
  // Approvals made since this component mounted. It is added to both sides of the position: the
  // first of 4 posts reads 1/4, and after its approval the next reads 2/4, since 1 + 0 + 1 is 2
  // and 1 + 3 is 4.
  const [approved, setApproved] = useState(0)
  // Undefined stands for no choice yet, and also for an empty queue.
  const [shownId, setShownId] = useLeftState<string | undefined>('approval', undefined)
  // An id that has left the queue falls back to the first post: with A, B and C waiting, approving
  // B brings A forward and not C. For an empty queue both the post and its id become undefined, so
  // the check below settles after one more render and does not repeat.
  const post = posts.find(({ id }) => id === shownId) ?? posts[0]
  // Held by its id, so that a post which arrives meanwhile does not slip under the finger.
  if (post?.id !== shownId) setShownId(post?.id)

  // Heard because it takes the focus of the button that has gone.
  if (!post) return approved > 0 && <Notice tone="done" title={texts.allApproved} className="mt-4" />
  // The photo is keyed by post, so a switch mounts a new one and the last picture does not linger
  // under new facts. It carries the video mark just when there is no videoUrl, because otherwise
  // the preview lies inside it. The heading, the facts and the words are updated in place, which
  // lets the live region announce the new title and caption.
  return (
    <section aria-labelledby={headingId} className="approval">
      {/* The picture itself: what is approved goes out, and its small copy doesn't. */}
      <Photo
        key={post.id}
        src={post.shown?.picture || post.thumbnail}
        alt=""
        isVideo={post.mediaKind === 'video' && !post.videoUrl}
        loading="eager"
        className="approval-photo *:object-contain"
      >
        {post.videoUrl && <VideoPreview src={post.videoUrl} poster={post.thumbnail} label={post.title} />}
      </Photo>
      <div className="approval-facts">
        <h2 id={headingId} className="text-small font-semibold">
          <BreakableName isTitle>{isMember ? texts.forOwner : texts.heading}</BreakableName>{' '}
          <span className="tabular-nums">
            {approved + posts.indexOf(post) + 1}/{approved + posts.length}
          </span>
        </h2>
        <p className="text-small">
          {post.at && <b className="block text-[1.75rem]/8 tabular-nums">{formatTime(post.at)} </b>}
          {post.at ? texts.for(formatDay(post.at, locale, nearOrYear(post.at, 'long'))) : texts.noDate}
        </p>
        <PlatformMarks platforms={post.platforms ?? []} />
        {/* It is gone after a day, and anything else stays. */}
        {post.shown?.igFormat === 'story' && post.platforms?.includes('instagram') && (
          <p className="text-small">{texts.story}</p>
        )}
        <PlanState platforms={post.awaited ?? []} at={post.at} held={post} />
        <div className="approval-queue">
          {posts
            .filter((other) => other !== post)
            .map(({ id, title, thumbnail, mediaKind }) => (
              <button key={id} type="button" title={title} onClick={() => setShownId(id)}>
                <Photo src={thumbnail} alt="" isVideo={mediaKind === 'video'} className="rounded-t-thumb" />
                <span className="sr-only">
                  {texts.show}: {title || texts.untitled}
                </span>
              </button>
            ))}
        </div>
      </div>
      <div className="approval-counter counter-wide" />
      <div className="approval-words">
        <div translate="no" aria-live="polite">
          <h3 className="text-decision">
            <BreakableName>{post.title || texts.untitled}</BreakableName>
          </h3>
          <p
            lang={langOf(post.caption)}
            className="mt-1 line-clamp-2 min-h-[2lh] max-w-prose text-small md:text-body"
          >
            {post.caption}
          </p>
        </div>
        <div className="mt-3 empty:hidden">
          <OtherPictures post={post.shown} platforms={post.platforms ?? []} />
        </div>
        {post.notes && post.notes.length > 0 && (
          <ul aria-label={texts.notes} className="mt-3 grid max-w-prose grid-cols-1 gap-1 text-small">
            {post.notes.map(({ id, author, body }) => (
              <li key={id} translate="no" className="line-clamp-2 wrap-anywhere">
                <b>{ownDirection(author || texts.somebody)}:</b> <bdi>{body}</bdi>
              </li>
            ))}
          </ul>
        )}
        <div className="mt-3 flex max-w-md flex-wrap gap-2.5">
          {!isMember && <ApprovePost post={post} onApproved={() => setApproved((count) => count + 1)} />}
          <Button asChild variant="outline" size="lg" className="grow">
            <Link to="/posts/$id" params={{ id: post.id }}>
              {texts.edit}
            </Link>
          </Button>
        </div>
      </div>
    </section>
  )
}
