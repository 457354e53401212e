/*
 * Shows the discover items once the feed has loaded, with further pages added on request. Loaded
 * deals with waiting and failure and hands the items to FeedItems, which also gets the feed itself
 * because it needs its paging state. An empty feed shows a notice that depends on whether an
 * Instagram account is connected.
 */
import type { UseInfiniteQueryResult } from '@tanstack/react-query'
import { AdSlot } from '#ads/AdSlot.tsx'
import { Loaded } from '#core/data/Loaded.tsx'
import { LoadFailure } from '#core/errors/LoadFailure.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { usePostWords } from '#locale/use-post-words.ts'
import { EmptyShelf } from '#posts/list/shelves/EmptyShelf.tsx'
import { PendingShelves } from '#posts/list/shelves/PendingShelves.tsx'
import type { DiscoverItem } from './discover.ts'
import { DiscoverCard } from './DiscoverCard.tsx'

const LongShelves = lazyPart(
  async () => (await import('#posts/list/shelves/LongShelves.tsx')).LongShelves<DiscoverItem>,
)

interface DiscoverFeedProps {
  feed: UseInfiniteQueryResult<DiscoverItem[]>
  /** Whether the shop has an Instagram account. */
  connected: boolean | undefined
}

export function DiscoverFeed({ feed, connected }: DiscoverFeedProps) {
  const t = usePostWords()
  return (
    <Loaded query={feed} failed={t('feed.error')} waiting={<PendingShelves />}>
      {(items) => <FeedItems items={items} feed={feed} connected={connected} />}
    </Loaded>
  )
}

function FeedItems({ items, feed, connected }: DiscoverFeedProps & { items: DiscoverItem[] }) {
  const t = usePostWords()
  // Returns before the paging controls, so an empty feed has neither an ad nor a button for more.
  // Without a connected account the notice also offers the way to connect one.
  if (items.length === 0) {
    return connected ? (
      <EmptyShelf title="empty.discoverTitle" body="feed.discoverEmpty" />
    ) : (
      <EmptyShelf
        title="empty.discoverTitle"
        body="empty.discoverBody"
        action="empty.discoverCta"
        to="/connect"
      />
    )
  }

  const loadMore = () => void feed.fetchNextPage()
  // The error of a failed page remains while it is fetched again, hence the second test. Say page
  // 2 fails: the notice replaces the button. On retry isFetching turns true, the notice goes and
  // the button returns in its working state.
  const hasMoreFailed = feed.isFetchNextPageError && !feed.isFetching
  return (
    <>
      <LongShelves label={t('nav.discover')} items={items} fallback={<PendingShelves />}>
        {(item) => <DiscoverCard item={item} />}
      </LongShelves>
      <AdSlot placement="explore" />
      {hasMoreFailed && <LoadFailure message={t('feed.error')} error={feed.error} onRetry={loadMore} />}
      {feed.hasNextPage && !hasMoreFailed && (
        <WorkingButton
          variant="outline"
          className="mx-auto flex"
          working={feed.isFetchingNextPage}
          onClick={loadMore}
        >
          {t('feed.discoverMore')}
        </WorkingButton>
      )}
    </>
  )
}
