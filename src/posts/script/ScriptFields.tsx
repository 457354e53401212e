/*
 * Draws the inputs of a script request: a subject, three selects built from one table, and the
 * details. It holds no state: values come in through `form`, and each edit goes out through
 * `onChange` as an object with just the changed field. The choices and length limits come from
 * reel-script.ts, which the server's validator reads too.
 */
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import {
  SCRIPT_AUDIENCES,
  SCRIPT_DETAILS_MAX,
  SCRIPT_PLATFORMS,
  SCRIPT_SUBJECT_MAX,
  SCRIPT_TONES,
  type ScriptRequest,
} from './reel-script.ts'

/**
 * `details` is required here, so its textarea always has a string to show. `businessName` has no
 * input in this form.
 */
export type ScriptForm = Required<Omit<ScriptRequest, 'businessName'>>

/**
 * `as const` keeps each `field` a literal key, so that `form[field]` type-checks.
 */
const CHOICES = [
  { field: 'platform', label: 'Platform', options: SCRIPT_PLATFORMS },
  { field: 'brandVoice', label: 'Marka Tonu', options: SCRIPT_TONES },
  { field: 'audience', label: 'Hedef Kitle', options: SCRIPT_AUDIENCES },
] as const

/**
 * Shortens only what the select shows; the option's value stays the full text, which the server's
 * enum expects. Keys must match `SCRIPT_AUDIENCES` letter by letter, and the compiler does not
 * check that. A text without an entry, such as 'Genel Kitle', is shown as it is.
 */
const SHORT_NAMES: Record<string, string> = {
  'Gençler ve Trend Takipçileri': 'Gençler / Trend',
  'Esnaf ve İşletmeler': 'Esnaf / İşletme',
  'Kadınlar ve Tasarım Meraklıları': 'Kadın / Tasarım',
}

export function ScriptFields({
  form,
  onChange,
}: {
  form: ScriptForm
  /**
   * Whoever holds the form has to merge the change into it, since the other fields are not sent
   * along.
   */
  onChange: (changes: Partial<ScriptForm>) => void
}) {
  return (
    <>
      <TextField
        label="Ürün Adı / Konu"
        placeholder="Örn: El Yapımı Deri Kartlık"
        maxLength={SCRIPT_SUBJECT_MAX}
        value={form.productName}
        onValue={(productName) => onChange({ productName })}
      />
      <div className="grid grid-cols-1 gap-3 md:grid-cols-3">
        {CHOICES.map(({ field, label, options }) => (
          <SelectField
            key={field}
            label={label}
            value={form[field]}
            onValue={(value) => onChange({ [field]: value })}
          >
            {options.map((option) => (
              <option key={option} value={option}>
                {SHORT_NAMES[option] ?? option}
              </option>
            ))}
          </SelectField>
        ))}
      </div>
      <TextareaField
        label="Vurgulanacak Özellikler / Malzeme"
        placeholder="Örn: Hakiki İtalyan derisi, 6 kart yuvası, cebe sığan ultra ince tasarım..."
        rows={2}
        maxLength={SCRIPT_DETAILS_MAX}
        value={form.details}
        onValue={(details) => onChange({ details })}
      />
    </>
  )
}
