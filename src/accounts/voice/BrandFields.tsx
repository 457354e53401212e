/*
 * Edits one brand's name and tone in place. useEdits lays what is typed over the stored values,
 * fieldOf ties each input to it, and leaving a field runs save, which sends that field alone. The
 * default brand is a plain row without inputs, and deletion is offered only while there is more
 * than one brand.
 */
import { brandLabel, type BrandProfile, DEFAULT_BRAND_ID, MAX_BRAND_TONE } from '#business/brand.ts'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { useEdits } from '#core/typed/use-edits.ts'
import { Input } from '#core/ui/form/Input.tsx'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { RowText } from '#core/ui/page/RowText.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { brandToneMutation, deleteBrandMutation, renameBrandMutation } from './queries.ts'

export function BrandFields({ brand, all }: { brand: BrandProfile; all: BrandProfile[] }) {
  const { id, name, tone } = brand
  const label = brandLabel(brand, all)
  const form = useEdits(`brand-${id}`, { name, tone })
  const renaming = useChange(renameBrandMutation(), NOT_COMPLETED)
  const toning = useChange(brandToneMutation(), {
    ...NOT_COMPLETED,
    onDone: () => toast.success('Ton kaydedildi'),
  })
  const deleting = useChange(deleteBrandMutation(), NOT_COMPLETED)

  /** A field is saved when it is left. What was typed stays until the stored value says the same. */
  async function save(field: 'name' | 'tone') {
    // Undefined means that nothing is typed over the stored value, so leaving the field sends
    // nothing.
    const { [field]: typed } = form.edits
    if (typed === undefined) return form.leave(field)
    const value = typed.trim()
    // A cleared name is dropped without a request, and the stored one shows again. A cleared tone
    // is a real value and is sent as an empty string.
    const isNameless = value === '' && field === 'name'
    const send = () =>
      field === 'name' ? renaming.send({ id, name: value }) : toning.send({ id, tone: value })
    // The edit is forgotten only after a successful send, so a failure keeps the text in the
    // field. It is named as typed, not as trimmed: for " Ada " the server gets "Ada", but the
    // edits hold " Ada ".
    if (isNameless || (await send())) form.forget({ [field]: typed })
  }

  const fieldOf = (field: 'name' | 'tone') => ({
    value: form.values[field],
    onValue: (typed: string) => form.set(field, typed),
    onBlur: () => save(field),
  })

  // Comes after the hooks, which must run in the same order on every render.
  if (id === DEFAULT_BRAND_ID) {
    return (
      <li className="ui-row">
        <RowText label={label} hint="İşletme profilindeki ad. Ton için yeni marka ekle." />
      </li>
    )
  }

  return (
    <li className="grid grid-cols-1 gap-2 py-3">
      <div className="flex items-center gap-2">
        <Input
          aria-label="Marka adı"
          maxLength={MAX_NAME_LENGTH}
          className="min-w-0 flex-1"
          {...fieldOf('name')}
        />
        {all.length > 1 && (
          <WorkingButton
            variant="ghost"
            className="shrink-0"
            working={deleting.isPending}
            onClick={() => deleting.send(id)}
          >
            Sil<span className="sr-only">: {label}</span>
          </WorkingButton>
        )}
      </div>
      <UnsavedMark form={form} name="name" label="Marka adı" />
      <Textarea
        aria-label={`Ton: ${label}`}
        placeholder="Marka sesi / ton (örn. samimi, kısa cümleler)"
        rows={2}
        maxLength={MAX_BRAND_TONE}
        className="min-h-0"
        {...fieldOf('tone')}
      />
      <UnsavedMark form={form} name="tone" label="Ton" />
    </li>
  )
}
