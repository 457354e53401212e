/*
 * Lists the invitations that are still open, each with its last day and a button to cancel it. The
 * list belongs to the parent, which hears of a cancelled one and has to react; nothing is removed
 * here.
 */
import { useChange } from '#core/data/use-change.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PersonList, PersonRow } from './PersonRow.tsx'
import { cancelInviteMutation } from './queries.ts'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import type { PendingInvite } from './team.ts'

interface PendingInvitesProps {
  invites: PendingInvite[]
  onCancelled: (invite: PendingInvite) => void
}

export function PendingInvites({ invites, onCancelled }: PendingInvitesProps) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  const { locale } = useLocale()
  // One change serves all rows, and its request tells which invitation it is about. That whole
  // invitation is also what the parent gets.
  const { send, isPending, request } = useChange(cancelInviteMutation(), {
    onDone: (_answer, cancelled) => onCancelled(cancelled),
  })
  // While one cancellation runs, every button is disabled but only the row in question shows as
  // working. The year is part of the date.
  return (
    <PersonList title={texts.pending}>
      {invites.map((invite) => (
        <PersonRow
          key={invite.id}
          name={invite.email}
          detail={`${texts.until}: ${formatDay(invite.expiresAt, locale, 'year')}`}
        >
          <WorkingButton
            variant="ghost"
            size="sm"
            working={isPending && request?.id === invite.id}
            disabled={isPending}
            onClick={() => send(invite)}
          >
            {texts.cancel}
          </WorkingButton>
        </PersonRow>
      ))}
    </PersonList>
  )
}
