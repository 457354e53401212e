/*
 * Lets an owner type an address and invite it to the team. The text lives in the typed store, and
 * the mutation gets it as typed. A refusal comes back as an answer and is shown at the field,
 * while a failed call shows under the button. A success goes up to the parent, and the text is
 * then forgotten.
 */
import type { FormEvent } from 'react'
import { readEmailAddress } from '#core/config/email-address.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { EMAIL_FIELD } from '#core/ui/form/email-field.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { inviteMemberMutation } from './queries.ts'
import type { SentInvitation } from './SentInvite.tsx'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import { MAX_INVITE_EMAIL_LENGTH } from './team.ts'

interface InviteFormProps {
  canInvite: boolean
  onSent: (invitation: SentInvitation) => void
}

export function InviteForm({ canInvite, onSent }: InviteFormProps) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  const [email, setEmail, forget] = useTyped('team-invite', '')
  const { send, isPending, answer, request, error } = useChange(inviteMemberMutation(useLocale().locale), {
    inForm: texts.notSent,
    // A refused invitation keeps its text, so that it can be corrected. After a success the parent
    // gets the address as readEmailAddress gives it, but forget gets the text that was sent.
    onDone(result, invited) {
      if (!result.ok) return
      onSent({ ...result, email: readEmailAddress(invited) })
      forget(invited)
    },
  })
  // Spaces alone don't count as an address. Trimming serves this test only; the text itself is not
  // changed.
  const canSend = canInvite && email.trim() !== ''

  // Stops the browser from loading the page anew, and asks canSend again because the event belongs
  // to the form and not to the button.
  function invite(event: FormEvent) {
    event.preventDefault()
    if (canSend) void send(email)
  }

  // A refusal is shown only while the field still holds the text that was refused: one changed
  // letter hides it, and typing the same text again brings it back.
  return (
    <form className="grid grid-cols-1 gap-3" onSubmit={invite}>
      <TextField
        {...EMAIL_FIELD}
        name="team-invite-email"
        autoComplete="off"
        label={texts.email}
        placeholder={texts.example}
        maxLength={MAX_INVITE_EMAIL_LENGTH}
        disabled={!canInvite}
        value={email}
        error={answer?.ok === false && request === email && answer.message}
        onValue={setEmail}
      />
      <WorkingButton
        type="submit"
        variant={canSend ? 'default' : 'outline'}
        className="sm:justify-self-start"
        disabled={!canSend}
        working={isPending}
      >
        {texts.invite}
      </WorkingButton>
      <FailureLine error={error} />
    </form>
  )
}
