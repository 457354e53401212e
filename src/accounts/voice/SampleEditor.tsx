import type { Dispatch, FormEvent, Ref, SetStateAction } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { CharacterCounter } from '#core/ui/form/CharacterCounter.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { MAX_SAMPLE_LENGTH, MIN_SAMPLE_LENGTH } from './caption-voice.ts'
import { saveSampleMutation } from './queries.ts'

export const NEW_SAMPLE = { id: '', body: '' }

interface SampleEditorProps {
  ref: Ref<HTMLTextAreaElement>
  sample: typeof NEW_SAMPLE
  onChange: Dispatch<SetStateAction<typeof NEW_SAMPLE>>
}

export function SampleEditor({ ref, sample, onChange }: SampleEditorProps) {
  const t = useDictionary()
  const saving = useChange(saveSampleMutation(), {
    quiet: true,
    onDone: (_answer, saved) => onChange((now) => (now === saved ? NEW_SAMPLE : now)),
  })
  const canSave = sample.body.trim().length >= MIN_SAMPLE_LENGTH

  function save(event: FormEvent) {
    event.preventDefault()
    if (canSave) void saving.send(sample)
  }

  return (
    <form className="grid grid-cols-1 gap-3" onSubmit={save}>
      <TextareaField
        ref={ref}
        id="voice-sample"
        label={t('voice.title')}
        aside={<CharacterCounter count={sample.body.length} max={MAX_SAMPLE_LENGTH} />}
        placeholder={t('voice.placeholder')}
        value={sample.body}
        onValue={(text) => onChange({ ...sample, body: text.slice(0, MAX_SAMPLE_LENGTH) })}
      />
      <div className="flex flex-wrap gap-2">
        <WorkingButton type="submit" disabled={!canSave} working={saving.isPending}>
          {t(sample.id ? 'voice.update' : 'voice.save')}
        </WorkingButton>
        {sample.id && (
          <Button variant="ghost" onClick={() => onChange(NEW_SAMPLE)}>
            {t('voice.cancel')}
          </Button>
        )}
      </div>
      <FailureLine error={saving.error} />
    </form>
  )
}
