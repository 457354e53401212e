/*
 * Asks for confirmation before an account is disconnected and names the plans that count on it.
 * Two lists are built, scheduled posts and repeating queues, both narrowed to the one platform.
 * The second needs the posts as well as the planner, so its loading state sits inside the first.
 * The dialog disconnects nothing itself; it reports the decision through onConfirm.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { plansFor } from '#planning/calendar/calendar.ts'
import { platformName } from '#platforms/names.ts'
import { postsQuery } from '#posts/queries.ts'
import { repostPlannerQuery } from '#posts/queue/queries.ts'
import { queuesFor, queueTitle } from '#posts/queue/repost-queue.ts'

/**
 * The most plans that each list names one by one. With five plans, three are named and the last
 * line counts the other two.
 */
const MOST_NAMED = 3

const TEXTS = defineTexts({
  tr: {
    title: (name: string) => `${name} bağlantısı kesilsin mi?`,
    body: 'Paylaşımlar bu hesaba artık gitmez. İstediğin zaman yeniden bağlayabilirsin.',
    disconnect: 'Kes',
    waiting: 'Bu hesabı bekleyen planlar:',
    repeating: 'Bu hesapta da tekrarlayan planlar:',
    untitled: 'Gönderi',
    more: (count: number) => `ve ${count} plan daha`,
    failed: 'Planların yüklenemedi.',
  },
  en: {
    title: (name) => `Disconnect ${name}?`,
    body: "Posts won't go to this account anymore. You can reconnect any time.",
    disconnect: 'Disconnect',
    waiting: 'Scheduled posts that wait for this account:',
    repeating: 'Repeating plans that also post here:',
    untitled: 'Post',
    more: (count) => `and ${count} more`,
    failed: 'Your scheduled posts could not be loaded.',
  },
})

interface DisconnectDialogProps {
  platform: PlatformId
  onConfirm: () => void
  onClose: () => void
}

export function DisconnectDialog({ platform, onConfirm, onClose }: DisconnectDialogProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // Both queries are started in the same render, so nesting their results below orders only what
  // is shown and does not hold the second request back.
  const posts = useQuery(postsQuery())
  const planner = useQuery(repostPlannerQuery())
  // The plans are only information: onConfirm is passed on without waiting for either query, and a
  // failed load puts its message in the body. A post with an empty product name is listed under
  // the general word for a post, so no line lacks a name.
  return (
    <ConfirmDialog
      destructive
      title={texts.title(platformName(platform, 'catalog'))}
      description={texts.body}
      confirmLabel={texts.disconnect}
      onConfirm={onConfirm}
      onClose={onClose}
    >
      <Loaded query={posts} failed={texts.failed} waiting={<Skeleton className="h-12" />}>
        {(all) => (
          <>
            <PlanList
              title={texts.waiting}
              plans={plansFor(all, platform).map(({ id, productName, scheduledAt }) => ({
                id,
                name: productName || texts.untitled,
                at: formatDayTime(scheduledAt, locale),
              }))}
            />
            <Loaded query={planner} failed={texts.failed} waiting={<Skeleton className="h-12" />}>
              {({ queues }) => (
                <PlanList
                  title={texts.repeating}
                  plans={queuesFor(queues, all, platform).map((queue) => ({
                    id: queue.id,
                    name: queueTitle(queue),
                  }))}
                />
              )}
            </Loaded>
          </>
        )}
      </Loaded>
    </ConfirmDialog>
  )
}

interface PlanListProps {
  title: string
  /**
   * The time is given for scheduled posts only. Repeating queues are passed without one, and their
   * lines then show the name alone.
   */
  plans: { id: string; name: string; at?: string }[]
}

function PlanList({ title, plans }: PlanListProps) {
  const texts = useTexts(TEXTS)
  // With no plans the heading goes too, so an account that nothing waits for shows just the
  // question and the body text.
  if (plans.length === 0) return null
  // The names are marked as not to be translated, so that a browser's page translation leaves them
  // as they were written. Exactly three plans fill the list without a closing count, which appears
  // from the fourth on.
  return (
    <div className="text-small">
      <p className="font-semibold">{title}</p>
      <ul>
        {plans.slice(0, MOST_NAMED).map(({ id, name, at }) => (
          <li key={id} className="wrap-anywhere">
            <span translate="no">{name}</span>
            {at && `, ${at}`}
          </li>
        ))}
        {plans.length > MOST_NAMED && <li>{texts.more(plans.length - MOST_NAMED)}</li>}
      </ul>
    </div>
  )
}
