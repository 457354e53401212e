/*
 * Lets the owner enter, replace or remove the key of one provider. The stored key is seen only in
 * its masked form and never fills the input, which holds just what is being typed. Saving and
 * removing are separate changes with their own pending states, and the card's query supplies the
 * new masked key and failure afterwards.
 */
import { type FormEvent, useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { Input } from '#core/ui/form/Input.tsx'
import { Labelled } from '#core/ui/form/Labelled.tsx'
import { SERVICE_KEY } from '#core/ui/form/service-key.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatDay } from '#locale/dates.ts'
import { type KeyFailure, MAX_AI_KEY_LENGTH, type OwnKeyProvider } from './own-ai-keys.ts'
import { removeKeyMutation, saveKeyMutation } from './queries.ts'

/**
 * The prefix is only an example in the placeholder. The form does not check a typed key against
 * it.
 */
const PROVIDERS: Record<OwnKeyProvider, { label: string; prefix: string }> = {
  gemini: { label: 'Gemini anahtarı', prefix: 'AIza' },
  openrouter: { label: 'OpenRouter anahtarı', prefix: 'sk-or-' },
}

/**
 * Typed over every kind, so a new one does not compile until it has a text here. The form still
 * falls back to `key` at run time, for an answer with a kind that it does not know.
 */
const FAILURES: Record<KeyFailure['kind'], (day: string) => string> = {
  // Only this kind asks for another key; the other two tell the owner what to settle with the
  // provider and keep the stored one.
  key: (day) => `Sağlayıcı bu anahtarı ${day} gününden beri kabul etmiyor. Yenisini kaydedebilirsin.`,
  credit: (day) =>
    `Bu anahtarın kredisi ${day} gününden beri yetmiyor. Sağlayıcıda kredi yükleyince kendiliğinden sürer.`,
  account: (day) =>
    `Sağlayıcıdaki hesabın ${day} gününden beri ücretsiz modellere izin vermiyor. Oradaki gizlilik ayarlarından (Privacy) izin verince kendiliğinden sürer.`,
}

interface OwnKeyFormProps {
  provider: OwnKeyProvider
  /**
   * Absent when no key is stored, which also hides the button that removes it.
   */
  masked?: string
  failure?: KeyFailure
}

export function OwnKeyForm({ provider, masked, failure }: OwnKeyFormProps) {
  const { label, prefix } = PROVIDERS[provider]
  // Kept in the component's own state, so the typed key is gone once the form unmounts.
  const [key, setKey] = useState('')
  // Removing has no error line in the form, whereas the error of `saving` is rendered by
  // FailureLine above the submit button.
  const removing = useChange(removeKeyMutation(), NOT_COMPLETED)
  const saving = useChange(saveKeyMutation(), {
    inForm: NOT_COMPLETED.fallback,
    // The input is emptied only on success; after a failure the typed key stays and can be
    // corrected or sent again.
    onDone() {
      setKey('')
      toast.success('Anahtar denendi ve kaydedildi')
    },
  })

  // preventDefault keeps the browser from submitting the form with a page load. The trim here only
  // tests for emptiness: ' AIza ' is sent with its blanks, and the operation's schema cuts them
  // off.
  function save(event: FormEvent) {
    event.preventDefault()
    if (key.trim()) void saving.send({ provider, key })
  }

  return (
    <form aria-label={label} className="grid grid-cols-1 gap-2" onSubmit={save}>
      <Labelled id={`p27-${provider}`} label={label}>
        {(control) => (
          <>
            {masked && (
              <p className="flex items-center justify-between gap-2">
                <code className="min-w-0 font-mono wrap-anywhere">{masked}</code>
                <WorkingButton
                  variant="ghost"
                  size="sm"
                  working={removing.isPending}
                  onClick={() => removing.send(provider)}
                >
                  Kaldır
                </WorkingButton>
              </p>
            )}
            {failure && (
              <Notice tone="warning">
                {(FAILURES[failure.kind] ?? FAILURES.key)(formatDay(failure.since, 'tr', 'long'))}
              </Notice>
            )}
            <Input
              {...control}
              {...SERVICE_KEY}
              maxLength={MAX_AI_KEY_LENGTH}
              placeholder={`${prefix}…`}
              value={key}
              onValue={setKey}
            />
          </>
        )}
      </Labelled>
      <FailureLine error={saving.error} {...NOT_COMPLETED} />
      <WorkingButton
        type="submit"
        variant="outline"
        className="justify-self-start"
        disabled={!key.trim()}
        working={saving.isPending}
      >
        Dene ve kaydet
      </WorkingButton>
    </form>
  )
}
