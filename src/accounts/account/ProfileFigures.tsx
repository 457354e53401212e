import { useQuery } from '@tanstack/react-query'
import type { AccountHome } from '#core/session/account.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { profileInsightsQuery } from '#posts/queries.ts'

const CompactProfileAnalytics = lazyPart(
  async () => (await import('#planning/analytics/CompactProfileAnalytics.tsx')).CompactProfileAnalytics,
)

/** Across the whole width of the account's page and of the profile's. */
export function ProfileFigures({ home, isStaff }: { home?: AccountHome; isStaff: boolean }) {
  const insights = useQuery(profileInsightsQuery()).data
  return (
    <div className="col-span-full min-w-0">
      <CompactProfileAnalytics
        connections={home?.connections ?? []}
        insights={insights}
        isStaff={isStaff}
        isMember={home?.isMember ?? false}
      />
    </div>
  )
}
