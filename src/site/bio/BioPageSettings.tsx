import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function BioPageSettings() {
  return <NotBuiltYet section />
}
