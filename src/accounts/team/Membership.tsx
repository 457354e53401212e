/*
 * Shows a member the team's owner, their own duty if they have one, and a button for leaving that
 * asks first.
 */
import { useChange } from '#core/data/use-change.ts'
import { ConfirmButton } from '#core/ui/overlay/ConfirmButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PersonList, PersonRow } from './PersonRow.tsx'
import { leaveTeamMutation } from './queries.ts'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import type { TeamState } from './team.ts'

/** What a member sees of the team: whose it is, and the way out. */
export function Membership({ team: { ownerName, ownerEmail, duty } }: { team: TeamState }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  // Called from onConfirm alone, so the first press of the button sends nothing.
  const { send } = useChange(leaveTeamMutation())
  // An owner without a name is listed by e-mail address, and the detail is then the empty name,
  // which PersonRow leaves out; so the address never stands there twice. The duty is also the key
  // of its own text, so a new duty needs an entry in the team texts. Just the approver gets a
  // note.
  return (
    <div className="grid grid-cols-1 gap-3">
      <p className="text-small text-soft">{texts.memberSub}</p>
      <PersonList title={texts.owner}>
        <PersonRow name={ownerName || ownerEmail} detail={ownerName && ownerEmail} />
      </PersonList>
      {duty && (
        <PersonList title={texts.duty}>
          <PersonRow name={texts[duty]} note={duty === 'approver' && texts.approverDoes} />
        </PersonList>
      )}
      <ConfirmButton
        variant="outline"
        className="sm:justify-self-start"
        confirmTitle={texts.leaveConfirm}
        confirmBody={texts.afterLeaving}
        confirmLabel={texts.leave}
        onConfirm={() => send()}
      >
        {texts.leave}
      </ConfirmButton>
    </div>
  )
}
