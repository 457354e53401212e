/*
 * Edits one caption sample, new or existing, on behalf of a parent that owns the state. Typing
 * goes up through onChange and comes back as the sample; saving sends its id and body, and success
 * resets the parent to NEW_SAMPLE.
 */
import type { Dispatch, FormEvent, Ref, SetStateAction } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { Button } from '#core/ui/Button.tsx'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { MAX_SAMPLE_LENGTH, MIN_SAMPLE_LENGTH } from './caption-voice.ts'
import { saveSampleMutation } from './queries.ts'

interface EditedSample {
  /** Empty for a new one. */
  id: string
  /** Once something is typed. */
  body?: string
}

export const NEW_SAMPLE: EditedSample = { id: '' }

interface SampleEditorProps {
  ref: Ref<HTMLTextAreaElement>
  sample: EditedSample
  /** The text that the sample has by now. */
  stored?: string
  onChange: Dispatch<SetStateAction<EditedSample>>
}

export function SampleEditor({ ref, sample, stored = '', onChange }: SampleEditorProps) {
  const t = useDictionary()
  // The stored text stands in only while body is undefined. A field that was emptied has body ""
  // and stays empty.
  const { id, body = stored } = sample
  const saving = useChange(saveSampleMutation(), {
    inForm: useTexts(SAVE_FAILED),
    // Resets only if the editor still holds exactly what was saved. If "Taze ekmek" was sent and
    // "Taze ekmek!" is there by now, the longer text stays. The updater form is needed to see the
    // state of that moment.
    onDone: (_answer, saved) =>
      onChange((now) => (now.id === saved.id && now.body === saved.body ? NEW_SAMPLE : now)),
  })
  // Any difference from the stored text counts, but the minimum is measured without outer spaces.
  const canSave = body !== stored && body.trim().length >= MIN_SAMPLE_LENGTH

  /** What was taken back is no change, or it would undo a later one of somebody else. */
  function type(typed: string) {
    const text = typed.slice(0, MAX_SAMPLE_LENGTH)
    // During a save the stored text may be about to change, so typing the old text again is kept
    // as an edit; dropping it would let the newly saved text replace it.
    onChange(text === stored && !saving.isPending ? { id } : { id, body: text })
  }

  function save(event: FormEvent) {
    event.preventDefault()
    if (canSave) void saving.send({ id, body })
  }

  return (
    <form className="grid grid-cols-1 gap-3" onSubmit={save}>
      <TextareaField
        ref={ref}
        id="voice-sample"
        label={t('voice.title')}
        aside={<CharacterCounter count={body.length} max={MAX_SAMPLE_LENGTH} />}
        placeholder={t('voice.placeholder')}
        value={body}
        onValue={type}
      />
      <div className="flex flex-wrap gap-2">
        <WorkingButton type="submit" disabled={!canSave} working={saving.isPending}>
          {t(id ? 'voice.update' : 'voice.save')}
        </WorkingButton>
        {id && (
          <Button variant="ghost" onClick={() => onChange(NEW_SAMPLE)}>
            {t('voice.cancel')}
          </Button>
        )}
      </div>
      <FailureLine error={saving.error} />
    </form>
  )
}
