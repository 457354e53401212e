import type { PlatformConnection } from '#core/session/account.ts'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import type { ProfileInsights } from '#posts/profile-insights.ts'

interface CompactProfileAnalyticsProps {
  connections: PlatformConnection[]
  insights?: ProfileInsights
  isStaff: boolean
  isMember: boolean
}

export function CompactProfileAnalytics(_props: CompactProfileAnalyticsProps) {
  return <NotBuiltYet section />
}
