import { ShopScorePanel } from '#shopdesk/score/ShopScorePanel.tsx'
import type { TodayBoard } from '#shopdesk/today/today-board.ts'
import { BestTime } from './BestTime.tsx'
import { Suggestions } from './Suggestions.tsx'

/** Each stays away while it has nothing to say, also when its reading failed. */
export function SidePanels({ board }: { board: TodayBoard }) {
  return (
    <>
      <Suggestions board={board} />
      <ShopScorePanel />
      <BestTime />
    </>
  )
}
