/*
 * Lets a person choose which of the account's message templates is used. The list has its own
 * query, apart from the panel's, so a failed read is told here and leaves the other steps
 * standing. A choice is sent as soon as it is taken, without a save button.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { selectTemplateMutation, templatesQuery } from './queries.ts'

export function TemplateChoice({ stored, mayChoose }: { stored: string; mayChoose: boolean }) {
  const query = useQuery(templatesQuery())
  // `request` is the name being saved. Showing it while pending keeps the select from jumping back
  // to `stored` before the answer.
  const { send, request, isPending } = useChange(selectTemplateMutation(), NOT_COMPLETED)

  return (
    <Loaded
      query={query}
      failed="Şablonlar okunamadı."
      waiting={<p className="text-small text-soft">Şablonlar okunuyor…</p>}
    >
      {(templates) => (
        <SelectField
          label="Şablon"
          hint={templates.length === 0 && 'Hesapta şablon yok. Aşağıdan görselli bir şablon iste.'}
          disabled={!mayChoose}
          value={isPending ? request : stored}
          onTake={(name) => void send(name)}
        >
          <option value="">Seç</option>
          {templates.map(({ name, language, status }) => (
            <option key={`${name}/${language}`} value={name}>
              {`${name} · ${language} · ${status === 'APPROVED' ? 'Onaylı' : status}`}
            </option>
          ))}
        </SelectField>
      )}
    </Loaded>
  )
}
