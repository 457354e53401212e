/*
 * Lists the social platforms with the state of their accounts, and passes a wish to connect up to
 * the parent. The entitlement and the connections must both have loaded before rows are drawn;
 * readiness and statuses only refine them. Accounts found connected at first come before the rest,
 * and that order is then kept. When nothing is connected, an owner also gets an invitation above
 * the rows.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { SOCIAL_PLATFORMS, type SocialPlatform } from '#connections/catalog.ts'
import { usePlatformStatuses } from '#connections/platform-status-query.ts'
import { connectionsQuery, platformReadinessQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { together } from '#core/data/reading.ts'
import type { Entitlement, PlatformConnection } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { verdictIn } from '#core/session/rights.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AccountRow } from './AccountRow.tsx'

const NoAccounts = lazyPart(async () => (await import('./NoAccounts.tsx')).NoAccounts)

const TEXTS = defineTexts({
  tr: {
    loadError: 'Bağlantılar yüklenemedi.',
    tiktokAuditNote: 'TikTok paylaşımları şimdilik yalnız senin görebileceğin şekilde (özel) yayınlanır.',
  },
  en: {
    loadError: 'Connections could not load.',
    tiktokAuditNote:
      'TikTok posts are visible only to you right now. To make one public, change its privacy in TikTok.',
  },
})

const STATUS_REFRESH_MS = 30_000
/**
 * One skeleton row per platform. It serves both waits, for the required data and for the
 * readiness, so the picture does not change between them.
 */
const WAITING = <RowsSkeleton rows={SOCIAL_PLATFORMS.length} />

interface AccountListProps {
  busy: PlatformId | undefined
  /** The Page picker has the screen's one filled button. */
  isPicking: boolean
  onConnect: (platform: PlatformId) => void
}

export function AccountList({ busy, isPicking, onConnect }: AccountListProps) {
  const texts = useTexts(TEXTS)
  const entitlement = useQuery(entitlementQuery())
  const connections = useQuery(connectionsQuery())
  const readiness = useQuery(platformReadinessQuery())
  const statuses = usePlatformStatuses({ refetchInterval: STATUS_REFRESH_MS })

  const readinessOf = (platform: PlatformId) => readiness.data?.find(({ id }) => id === platform)
  // A row stays where it was found, also when its account is connected or disconnected meanwhile.
  const [firstIds, setFirstIds] = useState<PlatformId[]>()
  // Sets state during rendering, which React allows when a condition ends it. Even an empty list
  // is truthy, so this happens once, also for a user with no accounts.
  if (!firstIds && connections.data)
    setFirstIds(connections.data.filter(({ oauth }) => oauth).map(({ platform }) => platform))
  // Gives 0 for an account connected at first and 1 for others. Until the first ids are known, all
  // get 1.
  const isLater = ({ id }: SocialPlatform) => Number(!firstIds?.includes(id))
  // The sort is stable, so the catalogue's order holds within both groups: a, b, c with only c
  // connected becomes c, a, b. A platform without a status is still shown.
  const shown = SOCIAL_PLATFORMS.filter(({ id }) => statuses[id] !== 'gizli').toSorted(
    (one, other) => isLater(one) - isLater(other),
  )
  // Unknown readiness counts as not audited, so the note appears unless the audit is confirmed.
  const showsTikTokNote = !readinessOf('tiktok')?.tiktokAudited

  // Called with both results in the order in which they were joined below, so the two places must
  // change together.
  function list([account, linked]: [Entitlement, PlatformConnection[]]) {
    // The rows do without the readiness when it has failed, but they would jump when it came late.
    if (readiness.isPending) return WAITING
    const { connectOpen } = account
    const isMember = verdictIn(account, 'manage') === 'no'
    const connectionOf = (id: PlatformId) => linked.find(({ platform }) => platform === id)
    // Only an explicit false withdraws the Instagram offer; when the readiness could not be read,
    // the offer stands.
    const offersInstagram = readinessOf('instagram')?.configured !== false
    return (
      <>
        {connectOpen && !isMember && !shown.some(({ id }) => connectionOf(id)?.oauth) && (
          <NoAccounts
            fallback={<Skeleton className="h-69 sm:h-63" />}
            isQuiet={isPicking}
            busy={busy === 'instagram'}
            onConnect={offersInstagram ? () => onConnect('instagram') : undefined}
          />
        )}
        <ul className="divide-y">
          {shown.map((platform) => (
            <AccountRow
              key={platform.id}
              platform={platform}
              connection={connectionOf(platform.id)}
              now={connections.dataUpdatedAt}
              note={platform.id === 'tiktok' && showsTikTokNote ? texts.tiktokAuditNote : undefined}
              isMember={isMember}
              busy={busy === platform.id}
              onConnect={() => onConnect(platform.id)}
            />
          ))}
        </ul>
      </>
    )
  }

  return (
    <Loaded query={together(entitlement, connections)} failed={texts.loadError} waiting={WAITING}>
      {list}
    </Loaded>
  )
}
