import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function VideoTemplatesPanel() {
  return <NotBuiltYet section />
}
