import type { FormEvent } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { MAX_BRAND_TONE, MIN_BRAND_NAME } from './caption-voice.ts'
import { createBrandMutation } from './queries.ts'

const EMPTY = { name: '', tone: '' }

export function NewBrandForm() {
  const [brand, setBrand, forget] = useTyped('brand', EMPTY)
  const adding = useChange(createBrandMutation(), {
    quiet: true,
    onDone(_answer, sent) {
      forget(sent)
      toast.success('Marka eklendi')
    },
  })
  const canAdd = brand.name.trim().length >= MIN_BRAND_NAME

  function add(event: FormEvent) {
    event.preventDefault()
    if (canAdd) void adding.send(brand)
  }

  return (
    <form className="grid grid-cols-1 gap-2" onSubmit={add}>
      <TextField
        id="brand-new"
        label="Yeni marka"
        placeholder="Marka adı"
        maxLength={MAX_NAME_LENGTH}
        value={brand.name}
        onValue={(name) => setBrand({ ...brand, name })}
      />
      <Textarea
        aria-label="Ton (isteğe bağlı)"
        placeholder="Ton (isteğe bağlı)"
        rows={2}
        maxLength={MAX_BRAND_TONE}
        className="min-h-0"
        value={brand.tone}
        onValue={(tone) => setBrand({ ...brand, tone })}
      />
      <WorkingButton
        type="submit"
        variant="outline"
        className="justify-self-start"
        disabled={!canAdd}
        working={adding.isPending}
      >
        Ekle
      </WorkingButton>
      <FailureLine error={adding.error} {...NOT_COMPLETED} />
    </form>
  )
}
