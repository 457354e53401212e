import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function ShopScoreCard() {
  return <NotBuiltYet section />
}
