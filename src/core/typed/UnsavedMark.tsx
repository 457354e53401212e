import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Edits } from './use-edits.ts'

const TEXTS = defineTexts({
  tr: { unsaved: 'Kaydedilmedi', back: 'Kayıtlıya dön' },
  en: { unsaved: 'Not saved', back: 'Back to saved' },
})

interface UnsavedMarkProps<Values extends object> {
  form: Pick<Edits<Values>, 'edits' | 'isFromEarlier' | 'forget'>
  name: keyof Values
  /** The field's own, for whoever hears the button without seeing its place. */
  label: string
}

/** A field's `aside`: says that what stands there came back from an earlier visit, and leads to the stored value. */
export function UnsavedMark<Values extends object>({ form, name, label }: UnsavedMarkProps<Values>) {
  const texts = useTexts(TEXTS)
  if (!form.isFromEarlier(name)) return null
  return (
    <span className="text-smallest text-soft">
      {texts.unsaved} ·{' '}
      <button
        type="button"
        className="ui-link -my-2 py-2"
        onClick={() => form.forget({ [name]: form.edits[name] } as Partial<Values>)}
      >
        {texts.back}
        <span className="sr-only">: {label}</span>
      </button>
    </span>
  )
}
