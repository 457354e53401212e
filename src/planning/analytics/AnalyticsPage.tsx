/*
 * Puts the analytics screen together in two columns: account figures in one, suggested hours and
 * the monthly report in the other. The figures wait for both the insights and the account's home
 * data, then go down as props. The second column loads by itself and is not held up by them.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import { accountHomeQuery, entitlementQuery } from '#core/session/queries.ts'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { profileInsightsQuery } from '#posts/queries.ts'
import { CompactProfileAnalytics } from './CompactProfileAnalytics.tsx'
import { MonthlyReportCard } from './MonthlyReportCard.tsx'
import { SuggestedHours } from './SuggestedHours.tsx'
import './analytics.css'

export function AnalyticsPage() {
  const failed = useTexts(LOAD_FAILED)
  const entitlement = useQuery(entitlementQuery()).data
  const home = useQuery(accountHomeQuery())
  // Once this query has failed it is no longer pending, so the figures below still render, with
  // `insights` undefined. The Instagram part then stays out while the Facebook panel can still
  // appear.
  const insights = useQuery(profileInsightsQuery())
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader
        title={<span lang="tr">Analiz</span>}
        sub={<span lang="tr">Instagram'ın kendi ölçümü; Pelora'dan yaptığın paylaşımlar.</span>}
      />
      <div className="analytics-columns">
        <div>
          <Loaded query={insights} failed={failed} />
          {insights.isPending || home.isPending ? (
            <RowsSkeleton rows={6} />
          ) : (
            <CompactProfileAnalytics
              connections={home.data?.connections ?? []}
              insights={insights.data}
              isStaff={Boolean(entitlement?.isOwner || entitlement?.isStaff)}
              isMember={home.data?.isMember ?? false}
            />
          )}
        </div>
        <div>
          <SuggestedHours failed={failed} />
          <MonthlyReportCard />
        </div>
      </div>
    </div>
  )
}
