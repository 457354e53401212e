import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function ConnectedAccountsPopup() {
  return <NotBuiltYet section />
}
