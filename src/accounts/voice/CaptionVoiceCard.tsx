import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export function CaptionVoiceCard() {
  return <NotBuiltYet section />
}
