import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function CommunityConsentSwitch() {
  return <NotBuiltYet section />
}
