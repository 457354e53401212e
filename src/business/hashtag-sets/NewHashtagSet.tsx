/*
 * A small form that saves a new hashtag set from a name and its tags. What is typed lives in the
 * typed store under one key and is forgotten only after a successful save. A refusal comes back as
 * an answer with a message, a failed request as an error, and each has its own line under the
 * fields.
 */
import type { FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { MAX_SET_NAME, MAX_SET_TAGS } from './hashtag-set.ts'
import { saveSetMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: { name: 'Ad, örn. Kahve', tags: 'Setin etiketleri', save: 'Kaydet', saved: 'Set kaydedildi.' },
  en: { name: 'Name, e.g. Coffee', tags: 'Hashtags of the set', save: 'Save', saved: 'Set saved.' },
})

const EMPTY = { name: '', tags: '' }

export function NewHashtagSet() {
  const texts = useTexts(TEXTS)
  const [set, setSet, forget] = useTyped('hashtag-set', EMPTY)
  const saving = useChange(saveSetMutation(), {
    inForm: useTexts(SAVE_FAILED),
    onDone({ ok }, sent) {
      // A refused set stays in the fields, so that it can be corrected and sent again.
      if (!ok) return
      // The store is told which values were sent, as the fields can still be typed in while the
      // request is under way.
      forget(sent)
      toast.success(texts.saved)
    },
  })
  // Both fields need more than spaces. The trimming serves this check only: the set is sent as it
  // was typed.
  const canSave = Boolean(set.name.trim() && set.tags.trim())

  function save(event: FormEvent) {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault()
    if (canSave) void saving.send(set)
  }

  // The mark for unsaved input is set only when both fields are filled; undefined leaves the
  // attribute out altogether.
  return (
    <form className="grid grid-cols-1 gap-2" data-unsaved={canSave || undefined} onSubmit={save}>
      <div className="flex flex-wrap gap-2">
        <Input
          aria-label={texts.name}
          placeholder={texts.name}
          maxLength={MAX_SET_NAME}
          className="min-w-0 flex-[1_1_10rem]"
          value={set.name}
          onValue={(name) => setSet({ ...set, name })}
        />
        <Input
          aria-label={texts.tags}
          placeholder="#kahve #sabah #istanbul"
          autoCapitalize="none"
          maxLength={MAX_SET_TAGS}
          className="min-w-0 flex-[2_1_12rem]"
          value={set.tags}
          onValue={(tags) => setSet({ ...set, tags })}
        />
        <WorkingButton type="submit" variant="outline" disabled={!canSave} working={saving.isPending}>
          {texts.save}
        </WorkingButton>
      </div>
      <FieldError>{saving.answer?.ok === false && saving.answer.message}</FieldError>
      <FailureLine error={saving.error} />
    </form>
  )
}
