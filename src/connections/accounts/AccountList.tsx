import { useQuery } from '@tanstack/react-query'
import { SOCIAL_PLATFORMS } from '#connections/catalog.ts'
import { usePlatformStatuses } from '#connections/platform-status-query.ts'
import { connectionsQuery, platformReadinessQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { LoadError } from '#core/ui/status/LoadError.tsx'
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

interface AccountListProps {
  busy: PlatformId | undefined
  /** The Page picker has the screen's one filled button. */
  isPicking: boolean
  onConnect: (platform: PlatformId) => void
}

export function AccountList({ busy, isPicking, onConnect }: AccountListProps) {
  const texts = useTexts(TEXTS)
  const entitlement = useQuery(entitlementQuery())
  // In the phone app an account is connected outside this page, which only sees the person come back.
  const connections = useQuery({ ...connectionsQuery(), refetchOnWindowFocus: 'always' })
  const readiness = useQuery(platformReadinessQuery())
  const statuses = usePlatformStatuses({ refetchInterval: STATUS_REFRESH_MS })

  if (entitlement.isLoadingError || connections.isLoadingError) {
    return (
      <LoadError
        message={texts.loadError}
        onRetry={() => Promise.all([entitlement.refetch(), connections.refetch()])}
      />
    )
  }
  if (entitlement.isPending || connections.isPending || readiness.isPending) {
    return <Skeleton className="h-240" />
  }

  const isMember = entitlement.data.teamRole === 'member'
  const readinessOf = (platform: PlatformId) => readiness.data?.find(({ id }) => id === platform)
  const rows = SOCIAL_PLATFORMS.filter(({ id }) => statuses[id] !== 'gizli').map((platform) => ({
    platform,
    connection: connections.data.find((connection) => connection.platform === platform.id),
  }))
  const offersInstagram = !isMember && readinessOf('instagram')?.configured !== false
  const showsTikTokNote = !readinessOf('tiktok')?.tiktokAudited

  return (
    <>
      {entitlement.data.connectOpen && !rows.some(({ connection }) => connection?.oauth) && (
        <NoAccounts
          fallback={<Skeleton className="h-69 sm:h-63" />}
          isQuiet={isPicking}
          busy={busy === 'instagram'}
          onConnect={offersInstagram ? () => onConnect('instagram') : undefined}
        />
      )}
      <ul className="divide-y">
        {rows.map(({ platform, connection }) => (
          <AccountRow
            key={platform.id}
            platform={platform}
            connection={connection}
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
