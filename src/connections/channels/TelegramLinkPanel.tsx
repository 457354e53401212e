import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function TelegramLinkPanel() {
  return <NotBuiltYet section />
}
