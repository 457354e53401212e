/*
 * Builds the Today screen from one board query and chooses between two faces of it: the setup
 * guide for a new user, the working board for everyone else. TodayProductBoard owns the loading
 * and failure states and passes the loaded board on to Board, which splits it among the panels.
 * RecentPosts is the exception, since it gets no props and reads the profile insights query
 * itself. That query is started here, ahead of the panels that use it.
 */
import { usePrefetchQuery, useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { CalendarDays } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { profileInsightsQuery } from '#posts/queries.ts'
import { isNewUser, setupSteps } from '#shopdesk/setup/setup.ts'
import { BoardHead } from '#shopdesk/today/BoardHead.tsx'
import { todayBoardQuery } from '#shopdesk/today/queries.ts'
import type { TodayBoard } from '#shopdesk/today/today-board.ts'
import { Approvals } from './Approvals.tsx'
import { DayLine } from './DayLine.tsx'
import { Figures } from './Figures.tsx'
import { RecentPosts } from './RecentPosts.tsx'
import './product-board.css'

/**
 * These three come through dynamic imports, each picking one named export from its module. Every
 * use passes a fallback to stand in until the part is there.
 */
const SetupGuide = lazyPart(async () => (await import('#shopdesk/setup/SetupGuide.tsx')).SetupGuide)
const StoppedPosts = lazyPart(async () => (await import('#shopdesk/today/StoppedPosts.tsx')).StoppedPosts)
const SidePanels = lazyPart(async () => (await import('./SidePanels.tsx')).SidePanels)

const TEXTS = defineTexts({
  tr: {
    failed: 'Bugün ekranı yüklenemedi.',
    title: 'Bugün',
    // The no-break space keeps the number and the word after it on one line.
    planned: (count: number) => (count > 0 ? `${count}\u00a0gönderi planlı` : 'bugün planlı gönderi yok'),
    waiting: (count: number) => `${count}\u00a0gönderi onayını bekliyor`,
    waitingForOwner: (count: number) => `${count}\u00a0gönderi işletme sahibini bekliyor`,
    planWeek: 'Haftamı planla',
    create: 'Yeni gönderi',
  },
  en: {
    failed: "Couldn't load the Today screen.",
    title: 'Today',
    planned: (count) =>
      count > 0 ? `${count}\u00a0scheduled ${count === 1 ? 'post' : 'posts'}` : 'no posts scheduled today',
    waiting: (count) => `${count}\u00a0waiting for your approval`,
    waitingForOwner: (count) => `${count}\u00a0waiting for the owner`,
    planWeek: 'Plan my week',
    create: 'New post',
  },
})

/**
 * Serves both as the board's loading state and as the fallback of SetupGuide, so a new user sees
 * one unchanged placeholder from the query to the guide.
 */
const WAITING = (
  <div aria-busy className="grid gap-6 pt-4">
    <Skeleton className="h-14" />
    <Skeleton className="h-27.5" />
    <RowsSkeleton />
  </div>
)

export function TodayProductBoard() {
  const texts = useTexts(TEXTS)
  const query = useQuery(todayBoardQuery())
  // RecentPosts mounts after the board has loaded, and the suggestions sit in a lazy part.
  // Prefetching here lets the insights load beside the board instead of after it; both panels then
  // read the same cache entry.
  usePrefetchQuery(profileInsightsQuery())
  return (
    <div className="has-[>[role=alert]]:pt-2 md:has-[>[role=alert]]:pt-4">
      <Loaded query={query} title={texts.title} failed={texts.failed} waiting={WAITING}>
        {(board) =>
          isNewUser(board.setup) ? (
            <div className="pt-4">
              <SetupGuide steps={setupSteps(board.setup)} fallback={WAITING} />
            </div>
          ) : (
            <Board board={board} readAt={query.dataUpdatedAt} />
          )
        }
      </Loaded>
    </div>
  )
}

/**
 * readAt is the time of the last successful board fetch, and DayLine takes it as its present
 * moment. The day line therefore moves on with each refetch, not with each render.
 */
function Board({ board, readAt }: { board: TodayBoard; readAt: number }) {
  const texts = useTexts(TEXTS)
  // The last three lists can be absent from the board. Empty defaults let their lengths be added
  // up below, where a sum of zero leaves StoppedPosts out.
  const { approvals, today, approved = [], sentBack = [], unsent = [] } = board
  // Only a plain 'no' makes the viewer a member. Any other answer keeps the wording for someone
  // who can approve, and with it the isWaiting flag on the head.
  const isMember = useRight('manage') === 'no'
  const waiting = isMember ? texts.waitingForOwner : texts.waiting
  const isWaiting = approvals.length > 0
  // The day's list also holds what has gone out.
  const planned = today.filter(({ approval }) => approval !== 'published')

  return (
    <>
      <BoardHead
        title={texts.title}
        facts={[texts.planned(planned.length), ...(isWaiting ? [waiting(approvals.length)] : [])]}
        tool={
          <Button asChild variant="ghost">
            <Link to="/calendar" search={{ planla: 1 }}>
              <CalendarDays />
              {texts.planWeek}
            </Link>
          </Button>
        }
        create={texts.create}
        isWaiting={isWaiting && !isMember}
      >
        <Approvals posts={approvals} />
      </BoardHead>
      <div className="mt-6 grid grid-cols-1 gap-x-12 gap-y-10 xl:grid-cols-[minmax(0,1fr)_20rem] xl:grid-rows-[auto_1fr]">
        <div className="grid grid-cols-1 gap-10">
          {unsent.length + sentBack.length + approved.length > 0 && (
            <StoppedPosts unsent={unsent} sentBack={sentBack} approved={approved} fallback={null} />
          )}
          <DayLine posts={today} now={readAt} />
          <Figures ordersWeek={board.ordersWeek} />
        </div>
        <div className="grid grid-cols-1 content-start gap-10 xl:row-span-2">
          <SidePanels board={board} fallback={null} />
        </div>
        <RecentPosts />
      </div>
    </>
  )
}
