import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function BusinessPopup() {
  return <NotBuiltYet section />
}
