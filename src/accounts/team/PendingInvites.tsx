import { useChange } from '#core/data/use-change.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PersonList, PersonRow } from './PersonRow.tsx'
import { cancelInviteMutation } from './queries.ts'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import type { PendingInvite } from './team.ts'

export function PendingInvites({ invites }: { invites: PendingInvite[] }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  const { locale } = useLocale()
  const { send, isPending, request } = useChange(cancelInviteMutation())
  return (
    <PersonList title={texts.pending}>
      {invites.map(({ id, email, expiresAt }) => (
        <PersonRow key={id} name={email} detail={`${texts.until}: ${formatDay(expiresAt, locale, 'year')}`}>
          <WorkingButton
            variant="ghost"
            size="sm"
            working={isPending && request === id}
            disabled={isPending}
            onClick={() => send(id)}
          >
            {texts.cancel}
          </WorkingButton>
        </PersonRow>
      ))}
    </PersonList>
  )
}
