import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function OwnAiKeysCard() {
  return <NotBuiltYet section />
}
