/*
 * Collects a support request in a dialog and sends it. The draft comes from the typed store, while
 * the faulty field and the state of the sending live in this component. Edits pass through one
 * function that also clears outdated messages. Submitting checks the draft first and sends it if
 * no fault is found, and the foot then tells how it went.
 */
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { supportRequestMutation } from './queries.ts'
import { ScreenshotField } from './ScreenshotField.tsx'
import {
  EMPTY_SUPPORT_DRAFT,
  MESSAGE_LENGTH,
  SUBJECT_LENGTH,
  type SupportDraft,
  supportFaultOf,
} from './support-request.ts'

/**
 * Keyed by the draft's field names, so that a fault from supportFaultOf finds its text directly.
 * The screenshot line repeats the size and the types from support-request.ts in words, so a change
 * there has to be made here too.
 */
const FAULTS = {
  subject: 'Konu yaz.',
  message: 'Mesaj çok kısa.',
  screenshot: 'En çok 5 MB’lık bir PNG, JPEG ya da WebP seç.',
}
/**
 * Both answers say that the request has arrived; they differ in whether the e-mail went out as
 * well.
 */
const EMAILED = 'Talebin yönetim paneline düştü ve e-posta ile iletildi.'
const FAILED = 'Gönderilemedi.'
const NOT_EMAILED = 'Talebin yönetim paneline düştü. E-posta şu an gönderilemedi.'

/** The form speaks Turkish in both languages. */
export function SupportDialog({
  open,
  onOpenChange,
}: {
  open: boolean
  onOpenChange: (open: boolean) => void
}) {
  const title = useDictionary()('settings.support')
  const [draft, setDraft, forget, isReading] = useTyped('support', EMPTY_SUPPORT_DRAFT)
  const [fault, setFault] = useState<keyof SupportDraft>()
  // The draft is forgotten by way of forget and not of change, which would reset the sending and
  // wipe the success line at once.
  const sending = useChange(supportRequestMutation(), {
    title: FAILED,
    quiet: open,
    onDone: (_answer, sent) => forget(sent),
  })
  const errorOf = (field: keyof SupportDraft) => field === fault && FAULTS[field]

  // A fault goes as soon as its field is among the changes, even with the value undefined: taking
  // the picture away clears the fault of the picture. A success line goes at the first edit,
  // whereas a failure stays until the next submit.
  function change(changes: Partial<SupportDraft>) {
    setDraft((before) => ({ ...before, ...changes }))
    if (fault && fault in changes) setFault(undefined)
    if (sending.isSuccess) sending.reset()
  }

  // One fault shows at a time. A subject of " ab " has 2 characters once trimmed, below the
  // minimum of 3, so it is marked and nothing is sent, whatever the message holds. The reset
  // removes the last outcome even then.
  function submit() {
    const found = supportFaultOf(draft)
    setFault(found)
    sending.reset()
    if (!found) void sending.send(draft)
  }

  // Must stay below the hooks, which React needs in the same order at each render. While closed
  // but still mounted, the component keeps its fault and its sending.
  if (!open) return null
  return (
    <Dialog
      title={title}
      onClose={() => onOpenChange(false)}
      onSubmit={submit}
      noValidate
      foot={
        <>
          <div lang="tr">
            <FailureLine error={sending.error} fallback={FAILED} />
            <p role="status" className="text-small font-medium empty:absolute">
              {sending.answer && (sending.answer.emailed ? EMAILED : NOT_EMAILED)}
            </p>
          </div>
          <WorkingButton
            lang="tr"
            type="submit"
            disabled={isReading}
            working={sending.isPending}
            workingLabel="Gönderiliyor…"
          >
            Gönder
          </WorkingButton>
        </>
      }
    >
      <div lang="tr" className="grid grid-cols-1 gap-4">
        <TextField
          name="subject"
          label="Konu"
          maxLength={SUBJECT_LENGTH.max}
          value={draft.subject}
          error={errorOf('subject')}
          onValue={(subject) => change({ subject })}
        />
        <TextareaField
          name="message"
          label="Mesaj"
          rows={4}
          maxLength={MESSAGE_LENGTH.max}
          value={draft.message}
          error={errorOf('message')}
          onValue={(message) => change({ message })}
        />
        <ScreenshotField
          file={draft.screenshot}
          error={errorOf('screenshot')}
          onFile={(screenshot) => change({ screenshot })}
        />
      </div>
    </Dialog>
  )
}
