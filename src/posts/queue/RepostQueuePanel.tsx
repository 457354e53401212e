import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function RepostQueuePanel() {
  return <NotBuiltYet section />
}
