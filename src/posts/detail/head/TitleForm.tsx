/*
 * Edits the post's title in the shared editing state and saves it on submit. Typing changes the
 * title there at once, so other components see it before it is saved, and closing is left to the
 * caller.
 */
import { type FormEvent, useEffect, useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TITLE_LENGTH = 80

const TEXTS = defineTexts({
  tr: { title: 'Başlık', save: 'Kaydet' },
  en: { title: 'Title', save: 'Save' },
})

export function TitleForm({ onSaved }: { onSaved: () => void }) {
  const { own, textActions, isTextHeld, busy } = usePostDetail()
  const words = useTexts(TEXTS)
  const field = useRef<HTMLInputElement>(null)
  // The empty dependency list moves focus once, when the form appears, and not on later renders.
  useEffect(() => field.current?.focus(), [])

  async function submit(event: FormEvent) {
    event.preventDefault()
    // The form is reported as saved only when save gives a truthy answer. Otherwise it stays open
    // with the typed title.
    if (await textActions.save()) onSaved()
  }

  return (
    <form className="flex flex-wrap items-end gap-2" onSubmit={submit}>
      <TextField
        ref={field}
        label={words.title}
        className="flex-[1_1_12rem]"
        maxLength={TITLE_LENGTH}
        value={own.valueOf('title')}
        readOnly={isTextHeld}
        onValue={(title) => own.set('title', title)}
      />
      <WorkingButton type="submit" variant="outline" working={textActions.saving} disabled={busy}>
        {words.save}
      </WorkingButton>
    </form>
  )
}
