import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function ReviewCardPanel() {
  return <NotBuiltYet section />
}
