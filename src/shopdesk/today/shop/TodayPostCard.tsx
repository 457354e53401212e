/*
 * Draws one post of the shop's day as a card: the picture with a status pill, then name, caption,
 * platforms, time and links. What it shows is derived from the post, the locale and today's date,
 * and the card keeps no state of its own. Standing picks the pill, while the bottom row offers an
 * Instagram link, a draft label or neither, beside the link to the post's own page.
 */
import { Link } from '@tanstack/react-router'
import { ChevronRight, ExternalLink } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { State } from '#core/ui/status/State.tsx'
import { useToday } from '#locale/clock.ts'
import { formatDay, formatTime } from '#locale/dates.ts'
import { langOf } from '#locale/letters.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformMarks } from '#platforms/logos/PlatformMarks.tsx'
import { CardTime } from '#posts/CardTime.tsx'
import { PlanState } from '#posts/PlanState.tsx'
import { cardCaption, hasGoneOut, platformsOf, targetsLeft, type Post } from '#posts/post.ts'
import { PostStatusBadge } from '#posts/PostStatusBadge.tsx'
import { instagramPermalink, isOnDay } from '#shopdesk/today/dashboard.ts'

const TEXTS = defineTexts({
  tr: {
    untitled: 'Paylaşım',
    noImage: 'Görsel önizlemesi yok',
    noCaption: 'Açıklama metni yok',
    published: 'Yayında',
    scheduled: 'Planlı',
    draft: 'Panel Taslağı',
    detail: 'Detay',
  },
  en: {
    untitled: 'Share',
    noImage: 'No image preview',
    noCaption: 'No caption',
    published: 'Published',
    scheduled: 'Scheduled',
    draft: 'App Draft',
    detail: 'Detail',
  },
})

/**
 * The order of the checks decides the pill. A scheduled post whose approval is still pending does
 * not count as planned here: it falls through to PostStatusBadge, like any status other than these
 * two.
 */
function Standing({ post }: { post: Post }) {
  const texts = useTexts(TEXTS)
  if (post.status === 'published')
    return (
      <State pill tone="done">
        {texts.published}
      </State>
    )
  if (post.status === 'scheduled' && post.approval !== 'pending')
    return (
      <PlanState pill platforms={targetsLeft(post)} at={post.scheduledAt} held={{ heldBy: post.heldBy }}>
        {texts.scheduled}
      </PlanState>
    )
  return <PostStatusBadge post={post} />
}

export function TodayPostCard({ post }: { post: Post }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // Decides how the card's moment is written: the hour for a post of today, the day for one of
  // another date.
  const today = useToday()
  // An empty product name counts as missing too, hence || and not ??. The title is also the
  // photo's alt text and the hidden end of the detail link, which tells the links of several cards
  // apart for a screen reader.
  const title = post.productName || texts.untitled
  const platforms = platformsOf(post)
  const caption = cardCaption(post)
  // Without a permalink, the draft label stands in its place only for a post that has neither gone
  // out nor been scheduled.
  const permalink = instagramPermalink(post)

  // The detail link's after layer fills the nearest positioned ancestor, and the article sets no
  // position, so the card's container has to. The Instagram link needs its own position and
  // z-index to stay clickable above that layer.
  return (
    <article className="flex flex-col">
      <Photo src={post.thumbnail} alt={title} isVideo={post.mediaKind === 'video'}>
        {!post.thumbnail && <span className="absolute inset-x-3 top-11 text-small">{texts.noImage}</span>}
        <Standing post={post} />
      </Photo>
      <h3 translate="no" className="mt-3 text-name">
        <BreakableName>{title}</BreakableName>
      </h3>
      <p
        translate={caption ? 'no' : undefined}
        lang={langOf(caption)}
        className="mt-1 mb-auto line-clamp-2 text-small text-soft"
      >
        {caption || <i>{texts.noCaption}</i>}
      </p>
      <div className="mt-2 flex flex-wrap items-center justify-between gap-1">
        <PlatformMarks platforms={platforms} />
        <CardTime
          post={post}
          format={(at) => (isOnDay(at, today) ? formatTime(at) : formatDay(at, locale))}
        />
      </div>
      <div className="flex flex-wrap items-center text-smallest *:flex *:min-h-9 *:items-center">
        {permalink ? (
          <a href={permalink} target="_blank" rel="noreferrer" className="ui-link relative z-1 gap-1">
            Instagram <ExternalLink className="size-3.5" />
          </a>
        ) : (
          !hasGoneOut(post) && post.status !== 'scheduled' && <span className="text-soft">{texts.draft}</span>
        )}
        {/* It covers the whole card. */}
        <Link
          to="/posts/$id"
          params={{ id: post.id }}
          className="ui-link ml-auto after:absolute after:inset-0"
        >
          {texts.detail}
          <span translate="no" className="sr-only">
            : {title}
          </span>
          <ChevronRight className="size-3.5" />
        </Link>
      </div>
    </article>
  )
}
