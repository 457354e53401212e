/*
 * Lists the people in a team, the owner first, and lets the owner change a member's duty or remove
 * the member. Each row's two controls hold their own change, so one row at work does not mark the
 * others. The rows themselves come from the `team` prop; nothing here edits the list.
 */
import { useChange } from '#core/data/use-change.ts'
import type { TeamDuty } from '#core/session/rights.ts'
import { Select } from '#core/ui/form/Select.tsx'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PersonList, PersonRow } from './PersonRow.tsx'
import { memberDutyMutation, removeMemberMutation } from './queries.ts'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import { seatsOf, TEAM_DUTIES, type TeamMember, type TeamState } from './team.ts'

export function TeamMemberList({ team }: { team: TeamState }) {
  // The owner is not among `members`, which is why the first row is written by hand and `seatsOf`
  // adds one: two members under a limit of 5 read "3 / 5".
  const texts = useTexts(TEAM_CARD_TEXTS)
  return (
    <PersonList title={`${texts.members} (${seatsOf(team)})`}>
      <PersonRow name={`${texts.you} · ${texts.manager}`} />
      {team.members.map((member) => (
        <PersonRow
          key={member.userId}
          name={member.name || member.email}
          detail={member.name && member.email}
          note={member.duty === 'approver' && texts.approverDoes}
        >
          <DutySelect member={member} />
          <RemoveMember member={member} />
        </PersonRow>
      ))}
    </PersonList>
  )
}

function DutySelect({ member: { userId, duty } }: { member: TeamMember }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  // While the change is under way the select shows the duty that was asked for, afterwards the one
  // in the team's data. Going from `preparer` to `approver` thus shows at once, and falls back to
  // `preparer` if the change fails.
  const { send, isPending, request } = useChange(memberDutyMutation())
  return (
    <Select
      aria-label={texts.duty}
      data-testid="team-duty"
      value={isPending ? request?.duty : duty}
      onTake={(chosen) => void send({ userId, duty: chosen as TeamDuty })}
    >
      {TEAM_DUTIES.map((option) => (
        <option key={option} value={option}>
          {texts[option]}
        </option>
      ))}
    </Select>
  )
}

function RemoveMember({ member }: { member: TeamMember }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  // `ConfirmButton` stands in between, so `send` runs on confirming and not on the first press.
  const { send } = useChange(removeMemberMutation())
  return (
    <ConfirmButton
      variant="ghost"
      size="sm"
      confirmTitle={texts.removeConfirm}
      confirmBody={<span className="wrap-anywhere">{member.name || member.email}</span>}
      confirmLabel={texts.remove}
      onConfirm={() => send(member.userId)}
    >
      {texts.remove}
    </ConfirmButton>
  )
}
