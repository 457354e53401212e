/*
 * Takes a subject and a message and sends them as a support request. The draft lives in the typed
 * store, while the one field at fault is kept in local state. A submit checks the draft first and
 * sends it only when no fault is found. The answer clears what was sent and decides which sentence
 * the status line shows.
 */
import { type FormEvent, useId, useState } from 'react'
import { supportRequestMutation } from '#accounts/support/queries.ts'
import {
  EMPTY_SUPPORT_DRAFT,
  MESSAGE_LENGTH,
  SUBJECT_LENGTH,
  type SupportDraft,
  supportFaultOf,
} from '#accounts/support/support-request.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Destek',
    sub: 'Talebin yönetim paneline ve e-postaya düşer.',
    subject: 'Konu',
    message: 'Mesaj',
    send: 'Gönder',
    needBoth: 'Konu ve mesaj yaz.',
    sentMail: 'Talebin iletildi.',
    sentNoMail: 'Talebin panele düştü. E-posta şu an gönderilemedi.',
    failed: 'Gönderilemedi.',
  },
  en: {
    title: 'Support',
    sub: 'Your request reaches the admin panel and email.',
    subject: 'Subject',
    message: 'Message',
    send: 'Send',
    needBoth: 'Write a subject and a message.',
    sentMail: 'Your request was sent.',
    sentNoMail: 'Your request reached the panel. Email could not be sent right now.',
    failed: 'Could not send.',
  },
})

export function SupportRequestForm() {
  const texts = useTexts(TEXTS)
  const titleId = useId()
  const [draft, setDraft, forget] = useTyped('connect-support', EMPTY_SUPPORT_DRAFT)
  // Names the one field to mark, or is undefined when the last check found nothing wrong.
  const [fault, setFault] = useState<keyof SupportDraft>()
  const sending = useChange(supportRequestMutation(), {
    inForm: texts.failed,
    // Passes on the draft that was sent, which can differ from the one on screen if the person
    // kept typing during the request.
    onDone: (_answer, sent) => forget(sent),
  })

  function submit(event: FormEvent) {
    event.preventDefault()
    const found = supportFaultOf(draft)
    // Set on each submit, also with undefined, which is what removes the mark of an earlier
    // attempt. Typing alone does not remove it.
    setFault(found)
    // Drops the result of an earlier send, so that its success or failure text does not stand
    // beside a newly marked field.
    if (found) sending.reset()
    else void sending.send(draft)
  }

  // Each field updates from the draft as it was before, so a change to one keeps the other. The
  // status paragraph is in the page even when empty, because screen readers announce changes more
  // dependably in a region that already exists; being absolute while empty, it takes no gap in the
  // grid. An answer without email still counts as received and is told in its own words.
  return (
    <section aria-labelledby={titleId}>
      <h2 id={titleId} className="text-section">
        {texts.title}
      </h2>
      <p className="mt-1 text-small text-soft">{texts.sub}</p>
      <form className="mt-4 grid grid-cols-1 gap-4" onSubmit={submit}>
        <TextField
          label={texts.subject}
          maxLength={SUBJECT_LENGTH.max}
          value={draft.subject}
          error={fault === 'subject' && texts.needBoth}
          onValue={(subject) => setDraft((before) => ({ ...before, subject }))}
        />
        <TextareaField
          label={texts.message}
          rows={3}
          maxLength={MESSAGE_LENGTH.max}
          value={draft.message}
          error={fault === 'message' && texts.needBoth}
          onValue={(message) => setDraft((before) => ({ ...before, message }))}
        />
        <div className="grid gap-3">
          <WorkingButton type="submit" variant="outline" working={sending.isPending}>
            {texts.send}
          </WorkingButton>
          <FailureLine error={sending.error} fallback={texts.failed} />
          <p role="status" className="text-small font-medium empty:absolute">
            {sending.answer && (sending.answer.emailed ? texts.sentMail : texts.sentNoMail)}
          </p>
        </div>
      </form>
    </section>
  )
}
