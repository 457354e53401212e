import { X } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { CopyField } from '#core/ui/form/CopyField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { inviteMemberMutation } from './queries.ts'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import { type InviteResult, MAX_INVITE_EMAIL_LENGTH } from './team.ts'

type Sent = InviteResult & { ok: true }

export function InviteForm({ canInvite }: { canInvite: boolean }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  const [email, setEmail] = useState('')
  const [sent, setSent] = useState<Sent>()
  const { send, isPending, answer, request, error } = useChange(inviteMemberMutation(useLocale().locale), {
    quiet: true,
    onDone(result, invited) {
      if (!result.ok) return
      setSent(result)
      setEmail((typed) => (typed === invited ? '' : typed))
    },
  })
  const canSend = canInvite && email.trim() !== ''

  function invite(event: FormEvent) {
    event.preventDefault()
    if (canSend) void send(email)
  }

  return (
    <>
      <form className="grid grid-cols-1 gap-3" onSubmit={invite}>
        <TextField
          type="email"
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
      {sent && <SentInvite {...sent} onClose={() => setSent(undefined)} />}
    </>
  )
}

function SentInvite({ link, emailed, onClose }: Sent & { onClose: () => void }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  return (
    <div className="grid grid-cols-1 gap-3 rounded bg-ok-ground px-4 pt-3 pb-4">
      <div className="flex items-start gap-2">
        <p role="status" className="min-w-0 flex-1 text-small">
          {emailed ? texts.emailed : texts.notEmailed}
        </p>
        <Button
          variant="ghost"
          size="icon"
          lang="tr"
          aria-label="Kapat"
          className="-mt-2 -mr-3"
          onClick={onClose}
        >
          <X />
        </Button>
      </div>
      <CopyField label={texts.linkTitle} value={link} onCopied={() => toast.success(texts.copied)} />
    </div>
  )
}
