/*
 * Builds the shop's screen for today from a single dashboard query, with wording, tool and
 * shortcuts taken from the variant of the desk that the host name selects. The posts are split
 * into today's and recent ones, and stock alerts go into the head of the board. The middle part
 * waits for the data inside Loaded, whereas the hook of the day stands outside it and needs none.
 * After a failed load the head still appears, under the variant's own title.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PendingShelves } from '#posts/list/shelves/PendingShelves.tsx'
import { ShopNextStepsCard } from '#shopdesk/setup/ShopNextStepsCard.tsx'
import { BoardHead } from '#shopdesk/today/BoardHead.tsx'
import { splitPosts } from '#shopdesk/today/dashboard.ts'
import { shopDashboardQuery } from '#shopdesk/today/queries.ts'
import { Counters } from './Counters.tsx'
import { HookOfTheDay } from './HookOfTheDay.tsx'
import { RecentShelf, TodayShelf } from './PostShelves.tsx'
import { Shortcuts } from './Shortcuts.tsx'
import { StockWarnings } from './StockWarnings.tsx'
import { VARIANTS } from './variants.ts'
import { WaitingPosts } from './WaitingPosts.tsx'

/**
 * Only the desks other than tarvik draw this card, and the stopped posts appear only when there
 * are some, so both are imported on demand.
 */
const NextStepsCard = lazyPart(async () => (await import('#shopdesk/setup/NextStepsCard.tsx')).NextStepsCard)
const StoppedPosts = lazyPart(async () => (await import('#shopdesk/today/StoppedPosts.tsx')).StoppedPosts)

const FAILED = defineTexts({ tr: 'Bugün ekranı yüklenemedi.', en: "Today's panel could not load." })

export function TodayShopBoard() {
  const desk = getDeskFromHost()
  const variant = VARIANTS[desk]
  const texts = useTexts(variant.texts)
  const query = useQuery(shopDashboardQuery())
  const { data } = query
  // Until data arrives this splits an empty list. Afterwards it measures against the time of the
  // last successful fetch, not the time of the render.
  const { today, recent } = splitPosts(data?.posts ?? [], query.dataUpdatedAt)
  // On any other desk alerts stay undefined, which turns the warnings off and leaves the unsent
  // posts unfiltered.
  const alerts = desk === 'tarvik' ? data?.stockAlerts : undefined
  // One kind of alert is enough: no sold-out entry and two skipped posts give 0 + 2 > 0. The check
  // for undefined also narrows alerts for StockWarnings below, which works only while both are
  // constants.
  const isWaiting = alerts !== undefined && alerts.soldOut.length + alerts.skipped.length > 0
  // What has sold out stands there.
  const unsent = (data?.unsent ?? []).filter(({ id }) => !alerts?.skipped.some((post) => post.id === id))
  // A shop without posts has nothing to count yet, so its board begins with what to do first.
  const isNew = data?.posts.length === 0
  // A name of mere spaces becomes empty, so the head falls back to the variant's title and leaves
  // that open to translation.
  const shopName = data?.profile.businessName.trim()
  // One element for two places: above the counters for a shop without posts, beside the shortcuts
  // otherwise. While loading, isNew is false, but the lower place also waits for data, so the card
  // does not jump.
  const nextSteps =
    desk === 'tarvik' ? <ShopNextStepsCard isLater={!isNew} /> : <NextStepsCard isLater={!isNew} />

  return (
    <>
      {query.isPending ? (
        <Skeleton className="h-26" />
      ) : (
        <BoardHead
          title={shopName || texts.title}
          translate={shopName ? 'no' : undefined}
          facts={[texts.sub]}
          tool={
            <Button asChild variant="ghost">
              <Link to={variant.tool.to}>
                <variant.tool.Icon />
                {texts.tool}
              </Link>
            </Button>
          }
          create={texts.create}
          isWaiting={isWaiting}
        >
          {isWaiting && <StockWarnings alerts={alerts} photos={data?.soldOutPhotos ?? []} />}
        </BoardHead>
      )}
      <div className="mt-5 grid grid-cols-1 gap-8">
        <Loaded query={query} failed={useTexts(FAILED)} waiting={<PendingShelves />}>
          {({ stats, approvals = [], approved = [], sentBack = [] }) => (
            <div className="grid grid-cols-1 gap-6">
              {isNew && nextSteps}
              <Counters today={today.length} {...stats} />
              <WaitingPosts posts={approvals} />
              {unsent.length + sentBack.length + approved.length > 0 && (
                <StoppedPosts unsent={unsent} sentBack={sentBack} approved={approved} fallback={null} />
              )}
              <TodayShelf posts={today} variant={variant} />
            </div>
          )}
        </Loaded>
        <div className="grid grid-cols-1 md:gap-8">
          <HookOfTheDay />
          {data && (
            <>
              <RecentShelf posts={recent} />
              <div className="grid grid-cols-[repeat(auto-fit,minmax(min(100%,17rem),1fr))] gap-x-12 md:gap-y-10">
                {!isNew && nextSteps}
                <Shortcuts variant={variant} />
              </div>
            </>
          )}
        </div>
      </div>
    </>
  )
}
