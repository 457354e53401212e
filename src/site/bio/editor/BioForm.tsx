import { type FormEvent, useState } from 'react'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { useRight } from '#core/session/use-right.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { useEdits } from '#core/typed/use-edits.ts'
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
  editedSettingsOf,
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
    sample: 'örn. dukkanin',
    whatsapp: 'WhatsApp numarası (isteğe bağlı)',
    none: 'Numara yoksa yalnız mağaza adresi olan ürünlere dokunulabilir.',
    unreachable:
      'Numara eksik ya da fazla: sayfanda WhatsApp düğmesi çıkmaz, yalnız mağaza adresi olan ürünlere dokunulabilir.',
    visible: 'Sayfa açık',
    save: 'Kaydet',
    saved: 'Bağlantı sayfası kaydedildi.',
    failed: 'Bağlantı sayfası kaydedilemedi.',
    ownerOnly: 'Bio sayfasını yalnızca işletme sahibi değiştirebilir.',
  },
  en: {
    title: 'Link-in-bio page',
    about: 'One link for your Instagram bio: WhatsApp, phone, directions and your product cards.',
    sample: 'e.g. yourshop',
    whatsapp: 'WhatsApp number (optional)',
    none: 'Without a number, only products with a store link can be tapped.',
    unreachable:
      'The number has a digit too few or too many, so your page has no WhatsApp button, and only products with a store link can be tapped.',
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
    inForm: texts.failed,
    onDone(answer, sent) {
      if (!answer.ok) return tellFailure(answer.message)
      form.forget(sent)
      toast.success(texts.saved)
    },
  })
  const form = useEdits('bio', editedSettingsOf(saved))
  const { values } = form
  const [wasTried, setWasTried] = useState(false)
  const fault = checkBioSlug(values.slug)
  const isFaultShown = fault === 'reserved' || (fault && wasTried)
  const refusal = saving.answer?.ok === false && saving.request?.slug === values.slug && saving.answer.message

  function save(event: FormEvent) {
    event.preventDefault()
    setWasTried(true)
    if (!fault) void saving.send(form.edits)
  }

  if (!mayManage) return <p className="text-soft">{texts.ownerOnly}</p>
  return (
    <form className="grid grid-cols-1 gap-4" data-unsaved={form.isChanged || undefined} onSubmit={save}>
      <Labelled
        label={texts.title}
        aside={<UnsavedMark form={form} name="slug" label={texts.title} />}
        hint={texts.about}
        error={isFaultShown ? SLUG_FAULTS[fault][locale] : refusal}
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
              value={values.slug}
              onValue={(typed) => {
                form.set('slug', normalizeBioSlug(typed))
                setWasTried(false)
              }}
            />
          </div>
        )}
      </Labelled>
      <TextField
        {...editedField(form, 'whatsapp', texts.whatsapp)}
        type="tel"
        maxLength={MAX_WHATSAPP_LENGTH}
        hint={!whatsappOrderLink(saved.whatsapp) && texts[saved.whatsapp ? 'unreachable' : 'none']}
      />
      <div className="flex flex-wrap items-center justify-between gap-3">
        <div>
          <Checkbox checked={values.enabled} onChange={(enabled) => form.set('enabled', enabled)}>
            {texts.visible}
          </Checkbox>
          <UnsavedMark form={form} name="enabled" label={texts.visible} />
        </div>
        <WorkingButton
          type="submit"
          className="min-w-32"
          variant={form.isChanged ? 'default' : 'outline'}
          working={saving.isPending}
        >
          {texts.save}
        </WorkingButton>
      </div>
      <FailureLine error={saving.error} fallback={texts.failed} />
    </form>
  )
}
