/*
 * Chooses the board by desk within one page frame: product for pelora, shop for other desks.
 */
import { useDesk } from '#core/desk/use-desk.ts'
import { TodayProductBoard } from './product/TodayProductBoard.tsx'
import { TodayShopBoard } from './shop/TodayShopBoard.tsx'

export function TodayPage() {
  return (
    <div className="page pb-12">{useDesk() === 'pelora' ? <TodayProductBoard /> : <TodayShopBoard />}</div>
  )
}
