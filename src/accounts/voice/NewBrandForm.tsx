/*
 * Collects a name and an optional tone for another brand and creates it on submit. The typed
 * values live in useEdits, on top of the shop's name and an empty tone, and are forgotten only
 * when the creation succeeds, so a failure leaves them in the form with its message below.
 */
import type { FormEvent } from 'react'
import { MAX_BRAND_TONE, MIN_BRAND_NAME } from '#business/brand.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { NOT_COMPLETED } from '#core/errors/not-completed.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { createBrandMutation } from './queries.ts'

/** Begins with the shop's own name: often only the tone is another. */
export function NewBrandForm({ shopName = '' }: { shopName?: string }) {
  // The key must differ from those of the existing brands' fields, which are "brand-" followed by
  // an id.
  const form = useEdits('brand', { name: shopName, tone: '' })
  const brand = form.values
  const adding = useChange(createBrandMutation(), {
    inForm: NOT_COMPLETED.fallback,
    onDone(_answer, sent) {
      // Forgets the values that were sent, which the mutation hands back, and not whatever the
      // form holds by then.
      form.forget(sent)
      toast.success('Marka eklendi')
    },
  })
  // Spaces at the ends do not count, as createBrandProfile trims before it measures. The values
  // are sent untrimmed and cleaned there.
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
        hint="Metinler ve görseller bu adı taşır."
        maxLength={MAX_NAME_LENGTH}
        value={brand.name}
        onValue={(name) => form.set('name', name)}
      />
      <Textarea
        aria-label="Ton (isteğe bağlı)"
        placeholder="Ton (isteğe bağlı)"
        rows={2}
        maxLength={MAX_BRAND_TONE}
        className="min-h-0"
        value={brand.tone}
        onValue={(tone) => form.set('tone', tone)}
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
