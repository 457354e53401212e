import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import type { AccountHome } from '#core/session/account.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { profileInsightsQuery } from '#posts/queries.ts'

const CompactProfileAnalytics = lazyPart(
  async () => (await import('#planning/analytics/CompactProfileAnalytics.tsx')).CompactProfileAnalytics,
)

/** Across the whole width of the account's page and of the profile's. */
export function ProfileFigures({ home, isStaff }: { home?: AccountHome; isStaff: boolean }) {
  const insights = useQuery(profileInsightsQuery())
  return (
    <div className="col-span-full grid min-w-0 grid-cols-1 gap-8">
      <Loaded query={insights} failed={useTexts(LOAD_FAILED)} />
      <CompactProfileAnalytics
        connections={home?.connections ?? []}
        insights={insights.data}
        isStaff={isStaff}
        isMember={home?.isMember ?? false}
      />
    </div>
  )
}
