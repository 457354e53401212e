import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function TemplatesSection() {
  return <NotBuiltYet section />
}
