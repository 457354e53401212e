/*
 * Asks for the assistant's key, or tells a member who may not manage the business that the owner
 * has to add it. The owner's form checks the length itself and sends only a key that passes. It
 * does not close itself after saving: Assistant stops drawing it once the gate reports a key.
 */
import { type FormEvent, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useRight } from '#core/session/use-right.ts'
import { SERVICE_KEY } from '#core/ui/form/service-key.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { MIN_KEY_LENGTH } from './chat.ts'
import { saveAssistantKeyMutation } from './queries.ts'

const MEMBERS_TEXTS = defineTexts({
  tr: { title: 'Asistan bir anahtar bekliyor', body: 'Anahtarı işletme sahibi ekler.' },
  en: { title: 'The assistant is waiting for a key', body: 'The owner of the business adds it.' },
})

/** Lies over the chat of an account that the server's own AI does not serve. */
export function KeyForm() {
  // Only a definite 'no' shows the notice; any other answer of useRight leads to the form.
  return useRight('manage') === 'no' ? <OwnersWork /> : <OwnersForm />
}

function OwnersWork() {
  const texts = useTexts(MEMBERS_TEXTS)
  return (
    <div className="chat-key-form ui-card">
      <h1 className="text-section">{texts.title}</h1>
      <p>{texts.body}</p>
    </div>
  )
}

function OwnersForm() {
  const t = useDictionary()
  // Plain component state, unlike the chat text and the idea note, so a half-typed key is gone
  // when the form is.
  const [key, setKey] = useState('')
  const [isTooShort, setTooShort] = useState(false)
  const saving = useChange(saveAssistantKeyMutation(), {
    quiet: true,
    // Empties the field only after success; after a failure the key stays there for another try,
    // with the error beneath it.
    onDone() {
      setKey('')
      toast.success(t('chat.saved'))
    },
  })

  function submit(event: FormEvent) {
    event.preventDefault()
    // Measured without the spaces around it and sent the same way, so padding cannot make a short
    // key pass.
    const isWhole = key.trim().length >= MIN_KEY_LENGTH
    // Set on every submit, in both directions: a key that passes also takes the earlier message
    // away. While it is true the server's failure line is hidden, so the two never stand together.
    setTooShort(!isWhole)
    if (isWhole) void saving.send(key.trim())
  }

  return (
    <form className="chat-key-form ui-card" onSubmit={submit}>
      <h1 className="text-section">{t('chat.gateTitle')}</h1>
      <p className="text-small text-soft">{t('chat.gateBody')}</p>
      <TextField
        {...SERVICE_KEY}
        label={t('chat.placeholder')}
        placeholder={t('chat.placeholder')}
        error={isTooShort ? t('chat.missing') : undefined}
        value={key}
        onValue={setKey}
      />
      {!isTooShort && <FailureLine error={saving.error} fallback={t('chat.missing')} />}
      <WorkingButton type="submit" working={saving.isPending}>
        {t('chat.save')}
      </WorkingButton>
    </form>
  )
}
