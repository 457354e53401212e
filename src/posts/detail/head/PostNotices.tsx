import { FailureNotice } from './FailureNotice.tsx'
import { LocationWarning } from './LocationWarning.tsx'
import { MissedPlan } from './MissedPlan.tsx'

/** What went wrong with the post. One at a time, first what stops it. */
export function PostNotices() {
  return (
    <div className="contents *:not-first:hidden">
      <FailureNotice />
      <MissedPlan />
      <LocationWarning />
    </div>
  )
}
