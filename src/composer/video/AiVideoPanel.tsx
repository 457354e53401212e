import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function AiVideoPanel() {
  return <NotBuiltYet section />
}
