/*
 * Stacks the team card, without its own title, above the invite card.
 */
import { InviteCard } from '#accounts/invites/InviteCard.tsx'
import { TeamCard } from './TeamCard.tsx'

export function TeamPopup() {
  return (
    <div className="grid grid-cols-1 gap-8">
      <TeamCard embedded />
      <InviteCard />
    </div>
  )
}
