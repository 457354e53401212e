import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function MerchantFeedCard() {
  return <NotBuiltYet section />
}
