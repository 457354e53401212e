/*
 * Lists the scheduled posts as links under a heading with their number. Missing posts mean that
 * they are still loading and give a skeleton, while an empty list gives an invitation to schedule
 * one. Rows are drawn up to a limit that a button raises. Each row finds its account names itself,
 * by matching the connections with the platforms the post still has to reach.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { CalendarPlus, ChevronRight } from 'lucide-react'
import { memo, useState } from 'react'
import { connectionsQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatDay, formatTime, nearOrYear } from '#locale/dates.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { RuledSection } from '#planning/RuledSection.tsx'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { platformsOf, targetsLeft } from '#posts/post.ts'
import { PostStatusBadge } from '#posts/PostStatusBadge.tsx'
import type { ScheduledPost } from './calendar.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Planlanan paylaşımlar',
    // The number is formatted for the language of the text it stands in. Turkish keeps the noun in
    // the singular after a number, so only the English text has two forms.
    count: (count: number) => `${formatCount(count, 'tr')} gönderi`,
    none: 'Henüz planlanmış bir paylaşım yok',
    how: 'İstediğin gün ve saat için bir paylaşım hazırlayıp takvime ekleyebilirsin.',
    schedule: 'Yeni paylaşım planla',
    more: 'Sonraki paylaşımları göster',
  },
  en: {
    title: 'Scheduled posts',
    count: (count) => `${formatCount(count, 'en')} ${count === 1 ? 'post' : 'posts'}`,
    none: 'No scheduled post yet',
    how: 'Prepare a post for any day and time and add it to the calendar.',
    schedule: 'Schedule a new post',
    more: 'Show later posts',
  },
})

/** On a phone the special days stand under this list, so a long one comes in pieces. */
const FIRST_ROWS = 15
/**
 * Added at each press. Of 130 posts the list shows 15, then 115, then all: the limit is 215 by
 * then, `slice` stops at the end and the button goes.
 */
const MORE_ROWS = 100

/** The names that its accounts have now, which is where it goes. */
function AccountNames({ post }: { post: ScheduledPost }) {
  // Every row asks for this, but queries with the same key share one cache entry, so a long list
  // does not mean a request per row. Until the connections arrive the list is empty and the names
  // are blank.
  const { data = [] } = useQuery(connectionsQuery())
  const awaited = targetsLeft(post)
  const accounts = data.filter(({ oauth, handle, platform }) => oauth && handle && awaited.includes(platform))
  return (
    <span translate="no" className="wrap-anywhere text-soft">
      {[...new Set(accounts.map(({ handle }) => `@${handle}`))].join(', ')}
    </span>
  )
}

/**
 * The logos come from `platformsOf` and the names from the connections, so a platform can have its
 * logo here while no account name stands beside it. Without a thumbnail a letter fills the
 * picture's place, hidden from screen readers because it says nothing about the post.
 */
function Row({ post }: { post: ScheduledPost }) {
  const { locale } = useLocale()
  return (
    <Link to="/posts/$id" params={{ id: post.id }} className="ui-row">
      <Photo
        src={post.thumbnail}
        alt=""
        isVideo={post.mediaKind === 'video'}
        className="calendar-picture grid place-items-center"
      >
        {!post.thumbnail && <b aria-hidden>P</b>}
      </Photo>
      <span className="min-w-0 flex-1">
        <span translate="no" className="calendar-name">
          {post.productName && ownDirection(post.productName)}
        </span>
        <span className="mt-0.5 flex flex-wrap items-center gap-x-1.5 gap-y-1 text-smallest">
          <span className="text-soft">
            {formatDay(post.scheduledAt, locale, nearOrYear(post.scheduledAt, 'long'))}
          </span>{' '}
          <b className="tabular-nums">{formatTime(post.scheduledAt)}</b>
          {platformsOf(post).map((platform) => (
            <span key={platform} title={platformDisplayName(platform)}>
              <PlatformLogo id={platform} className="size-4" />
              <span className="sr-only">{platformDisplayName(platform)}</span>
            </span>
          ))}
          <AccountNames post={post} />
          <PostStatusBadge post={post} className="min-h-0 bg-transparent p-0 sm:ml-auto" />
        </span>
      </span>
      <ChevronRight className="text-soft" />
    </Link>
  )
}

/** `posts` is missing while they load. */
export const ScheduledPosts = memo(function ScheduledPosts({ posts }: { posts?: ScheduledPost[] }) {
  // The calendar page passes a deferred value, and `memo` is what makes that pay: in the urgent
  // render the posts are still the old ones, so this list is skipped and the grid does not wait
  // for it.
  const texts = useTexts(TEXTS)
  // A limit, not the number of rows drawn, so it may exceed the posts there are. It outlives a new
  // read of the posts, and a list that was opened further stays open.
  const [rows, setRows] = useState(FIRST_ROWS)

  return (
    <RuledSection title={texts.title} note={posts && texts.count(posts.length)}>
      {!posts && <Skeleton className="mt-3 h-32" />}
      {posts?.length === 0 && (
        <EmptyState
          className="mt-4"
          icon={<CalendarPlus />}
          title={texts.none}
          body={texts.how}
          action={
            <Button asChild variant="outline" size="sm">
              <Link to="/create">{texts.schedule}</Link>
            </Button>
          }
        />
      )}
      <ul className="*:border-b empty:hidden">
        {posts?.slice(0, rows).map((post) => (
          <li key={post.id}>
            <Row post={post} />
          </li>
        ))}
      </ul>
      {posts && posts.length > rows && (
        <Button variant="ghost" onClick={() => setRows(rows + MORE_ROWS)}>
          {texts.more}
        </Button>
      )}
    </RuledSection>
  )
})
