import { type FormEvent, useState } from 'react'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { useRight } from '#core/session/use-right.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { Labelled } from '#core/ui/form/Labelled.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import {
  type BioSettings,
  checkBioSlug,
  isSameSettings,
  MAX_SLUG_LENGTH,
  MAX_WHATSAPP_LENGTH,
  normalizeBioSlug,
  SLUG_FAULTS,
} from '#site/bio/bio-settings.ts'
import { whatsappOrderLink } from '#site/bio/contact-links.ts'
import { saveBioMutation } from '#site/bio/queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Bio bağlantı sayfası',
    about: 'Instagram biyografine tek bağlantı: WhatsApp, telefon, yol tarifi ve ürün kartların.',
    sample: 'dukkanin',
    whatsapp: 'WhatsApp numarası (isteğe bağlı)',
    unreachable: 'Numara eksik ya da fazla: sayfanda WhatsApp düğmesi çıkmaz.',
    visible: 'Sayfa açık',
    save: 'Kaydet',
    saved: 'Bağlantı sayfası kaydedildi.',
    failed: 'Bağlantı sayfası kaydedilemedi.',
    ownerOnly: 'Bio sayfasını yalnızca işletme sahibi değiştirebilir.',
  },
  en: {
    title: 'Link-in-bio page',
    about: 'One link for your Instagram bio: WhatsApp, phone, directions and your product cards.',
    sample: 'yourshop',
    whatsapp: 'WhatsApp number (optional)',
    unreachable: 'The number has a digit too few or too many, so your page has no WhatsApp button.',
    visible: 'Page is visible',
    save: 'Save',
    saved: 'Bio page saved.',
    failed: 'The bio page could not be saved.',
    ownerOnly: 'Only the owner of the business can change the bio page.',
  },
})

export function BioForm({ saved }: { saved: BioSettings }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const mayManage = useRight('manage') !== 'no'
  const saving = useChange(saveBioMutation(), {
    quiet: true,
    onDone: (answer) => (answer.ok ? toast.success(texts.saved) : tellFailure(answer.message)),
  })
  const [edits, setEdits] = useState<Partial<BioSettings>>({})

  const form = { ...saved, enabled: saved.enabled || !saved.slug, ...edits }
  const fault = checkBioSlug(form.slug)
  const refusal = saving.answer?.ok === false && saving.request?.slug === form.slug && saving.answer.message
  const isUnsaved = Object.keys(edits).length > 0 && !isSameSettings(form, saved)
  const change = (changes: Partial<BioSettings>) => setEdits((before) => ({ ...before, ...changes }))

  function save(event: FormEvent) {
    event.preventDefault()
    if (fault) return tellFailure(SLUG_FAULTS[fault][locale])
    // Whatever was typed while the call was on its way has not been saved.
    void saving.send({ ...form, locale }, ({ ok }) => setEdits((now) => (ok && now === edits ? {} : now)))
  }

  if (!mayManage) return <p className="text-soft">{texts.ownerOnly}</p>
  return (
    <form className="grid grid-cols-1 gap-4" data-unsaved={isUnsaved || undefined} onSubmit={save}>
      <Labelled
        label={texts.title}
        hint={texts.about}
        error={fault === 'reserved' ? SLUG_FAULTS[fault][locale] : refusal}
      >
        {(control) => (
          <div className="flex flex-wrap items-center gap-1">
            <span translate="no" className="text-small wrap-anywhere text-soft">
              {new URL(PRODUCT_ORIGIN).host}/@
            </span>
            <Input
              {...control}
              className="flex-[1_1_9rem]"
              placeholder={texts.sample}
              autoCapitalize="none"
              autoComplete="off"
              spellCheck={false}
              maxLength={MAX_SLUG_LENGTH}
              value={form.slug}
              onValue={(typed) => change({ slug: normalizeBioSlug(typed) })}
            />
          </div>
        )}
      </Labelled>
      <TextField
        label={texts.whatsapp}
        type="tel"
        maxLength={MAX_WHATSAPP_LENGTH}
        hint={saved.whatsapp && !whatsappOrderLink(saved.whatsapp) && texts.unreachable}
        value={form.whatsapp}
        onValue={(whatsapp) => change({ whatsapp })}
      />
      <div className="flex flex-wrap items-center justify-between gap-3">
        <Checkbox checked={form.enabled} onChange={(enabled) => change({ enabled })}>
          {texts.visible}
        </Checkbox>
        <WorkingButton
          type="submit"
          className="min-w-32"
          variant={isSameSettings(form, saved) ? 'outline' : 'default'}
          disabled={Boolean(fault)}
          working={saving.isPending}
        >
          {texts.save}
        </WorkingButton>
      </div>
      <FailureLine error={saving.error} fallback={texts.failed} />
    </form>
  )
}
