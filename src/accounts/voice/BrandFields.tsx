import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { Input } from '#core/ui/form/Input.tsx'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { RowText } from '#core/ui/page/RowText.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { type BrandProfile, DEFAULT_BRAND_ID, MAX_BRAND_TONE } from './caption-voice.ts'
import { brandToneMutation, deleteBrandMutation, renameBrandMutation } from './queries.ts'

/** A field that is saved when it is left. What was typed stays until the stored value says the same. */
function useSavedOnLeaving(
  stored: string,
  save: (value: string) => Promise<boolean>,
  { mayBeEmpty = false } = {},
) {
  const [typed, setTyped] = useState<string>()

  async function onBlur() {
    if (typed === undefined) return
    const value = typed.trim()
    const isToBeSaved = value !== stored && (value !== '' || mayBeEmpty)
    if (!isToBeSaved || (await save(value))) setTyped((now) => (now === typed ? undefined : now))
  }

  return { value: typed ?? stored, onValue: setTyped, onBlur }
}

export function BrandFields({ brand, isOnlyOne }: { brand: BrandProfile; isOnlyOne: boolean }) {
  const { id } = brand
  const renaming = useChange(renameBrandMutation(), NOT_COMPLETED)
  const toning = useChange(brandToneMutation(), {
    ...NOT_COMPLETED,
    onDone: () => toast.success('Ton kaydedildi'),
  })
  const deleting = useChange(deleteBrandMutation(), NOT_COMPLETED)
  const nameField = useSavedOnLeaving(brand.name, (name) => renaming.send({ id, name }))
  const toneField = useSavedOnLeaving(brand.tone, (tone) => toning.send({ id, tone }), { mayBeEmpty: true })

  if (id === DEFAULT_BRAND_ID) {
    return (
      <li className="ui-row">
        <RowText label={brand.name || 'Adsız'} hint="İşletme profilindeki ad. Ton için yeni marka ekle." />
      </li>
    )
  }

  return (
    <li className="grid grid-cols-1 gap-2 py-3">
      <div className="flex items-center gap-2">
        <Input aria-label="Marka adı" maxLength={MAX_NAME_LENGTH} className="min-w-0 flex-1" {...nameField} />
        {!isOnlyOne && (
          <WorkingButton
            variant="ghost"
            className="shrink-0"
            working={deleting.isPending}
            onClick={() => deleting.send(id)}
          >
            Sil<span className="sr-only">: {brand.name}</span>
          </WorkingButton>
        )}
      </div>
      <Textarea
        aria-label={`Ton: ${brand.name}`}
        placeholder="Marka sesi / ton (örn. samimi, kısa cümleler)"
        rows={2}
        maxLength={MAX_BRAND_TONE}
        className="min-h-0"
        {...toneField}
      />
    </li>
  )
}
