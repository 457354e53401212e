import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function NotifySettingsPanel() {
  return <NotBuiltYet section />
}
