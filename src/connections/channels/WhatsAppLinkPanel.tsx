import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function WhatsAppLinkPanel() {
  return <NotBuiltYet section />
}
