import { ShopScorePanel } from '#shopdesk/score/ShopScorePanel.tsx'
import type { TodayBoard } from '#shopdesk/today/today-board.ts'
import { BestHoursPanel } from './BestHoursPanel.tsx'
import { TodaySuggestions } from './TodaySuggestions.tsx'

/** Each stays away while it has nothing to say, also when its reading failed. */
export function SidePanels({ board }: { board: TodayBoard }) {
  return (
    <>
      <TodaySuggestions board={board} />
      <ShopScorePanel />
      <BestHoursPanel />
    </>
  )
}
