/*
 * Gives the setup guide a page of its own. There is no separate request for setup: the page loads
 * the Today board, takes only its setup part, and setupSteps turns that into the rows that
 * SetupGuide draws.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { todayBoardQuery } from '#shopdesk/today/queries.ts'
import { setupSteps } from './setup.ts'
import { SETUP_GUIDE, SetupGuide } from './SetupGuide.tsx'

const LOAD_FAILED = defineTexts({ tr: 'Rehber yüklenemedi.', en: 'The guide could not be loaded.' })

/**
 * The skeleton has five rows because setupSteps returns five steps.
 */
export function SetupGuidePage() {
  const title = useTexts(SETUP_GUIDE)
  const failed = useTexts(LOAD_FAILED)
  return (
    <div className="page pt-3 pb-12">
      <Loaded
        query={useQuery(todayBoardQuery())}
        title={title}
        failed={failed}
        waiting={<RowsSkeleton rows={5} />}
      >
        {({ setup }) => <SetupGuide steps={setupSteps(setup)} standalone />}
      </Loaded>
    </div>
  )
}
