/*
 * Loads the team and shows one of two views by role: someone with the role `member` gets
 * `Membership`, anyone else the owner's view with form, members and open invitations. The
 * invitation sent last lives in the owner's view: the form sets it, `SentInvite` shows it and can
 * close it, and cancelling the same address in `PendingInvites` clears it.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { Loaded } from '#core/data/Loaded.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { InviteForm } from './InviteForm.tsx'
import { Membership } from './Membership.tsx'
import { PendingInvites } from './PendingInvites.tsx'
import { teamQuery } from './queries.ts'
import { type SentInvitation, SentInvite } from './SentInvite.tsx'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import type { PendingInvite, TeamState } from './team.ts'
import { TeamMemberList } from './TeamMemberList.tsx'

/** `embedded`: the title above it is the host's. */
export function TeamCard({ embedded = false }: { embedded?: boolean }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  const team = useQuery(teamQuery(useLocale().locale))
  return (
    <div id="ekip" className="grid min-w-0 grid-cols-1 gap-1">
      {!embedded && <h2 className="text-section">{texts.title}</h2>}
      <Loaded query={team} failed={texts.error}>
        {(state) => (state.role === 'member' ? <Membership team={state} /> : <OwnTeam team={state} />)}
      </Loaded>
    </div>
  )
}

function OwnTeam({ team }: { team: TeamState }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  // Holds one invitation, so the next one sent replaces it. Cancelling an invite to another
  // address leaves it alone; case does not count in that comparison.
  const [sent, setSent] = useState<SentInvitation>()
  // The limit includes the owner, so 1 leaves no seat to give and hides the seat line and the
  // form, while 2 leaves one. The member list shows either way.
  const hasSeats = team.limit > 1

  /** Whoever got it would only read that it was cancelled. */
  const forgetLink = ({ email }: PendingInvite) =>
    setSent((last) => (last?.email.toLowerCase() === email.toLowerCase() ? undefined : last))

  return (
    <div className="grid grid-cols-1 gap-4">
      {hasSeats && <p className="text-small text-soft">{texts.ownerSub(team.limit)}</p>}
      {team.notice && <Notice>{team.notice}</Notice>}
      {hasSeats && <InviteForm canInvite={team.canInvite} onSent={setSent} />}
      {sent && <SentInvite key={sent.email} {...sent} onClose={() => setSent(undefined)} />}
      <TeamMemberList team={team} />
      {team.invites.length > 0 && <PendingInvites invites={team.invites} onCancelled={forgetLink} />}
    </div>
  )
}
