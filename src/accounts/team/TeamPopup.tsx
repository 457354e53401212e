import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function TeamPopup() {
  return <NotBuiltYet section />
}
