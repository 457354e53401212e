import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { todayBoardQuery } from '#shopdesk/today/queries.ts'
import { setupSteps } from './setup.ts'
import { SetupGuide } from './SetupGuide.tsx'

export function SetupGuidePage() {
  return (
    <div className="page pt-3 pb-12">
      <Loaded
        query={useQuery(todayBoardQuery())}
        failed="Rehber yüklenemedi."
        isWholePage
        waiting={<RowsSkeleton rows={5} />}
      >
        {({ setup }) => <SetupGuide steps={setupSteps(setup)} standalone />}
      </Loaded>
    </div>
  )
}
