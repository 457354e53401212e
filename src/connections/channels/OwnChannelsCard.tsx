import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function OwnChannelsCard() {
  return <NotBuiltYet section />
}
