/*
 * Makes a post template from the layout now chosen in the settings form and marks it as the
 * default. One press reads the saved profile, draws a picture from it together with the form's
 * values, adds the template and then stores the form. The whole chain runs as one change, so the
 * button stays busy throughout.
 */
import { saveFormMutation } from '#accounts/settings/queries.ts'
import { useSettings } from '#accounts/settings/settings-context.ts'
import { useSettingsForm } from '#accounts/settings/use-settings-form.ts'
import { getProfile } from '#business/operations.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BRAND_TEMPLATES } from '#media/templates/catalog.ts'
import { addPostTemplate } from './operations.ts'

const TEXTS = defineTexts({
  tr: {
    create: 'Seçili Düzeni Şablon Olarak Oluştur',
    layout: 'Düzen',
    created: 'Şablon oluşturuldu ve varsayılan yapıldı',
    failed: 'Eklenemedi',
  },
  en: {
    create: 'Create a template from this layout',
    layout: 'Layout',
    created: 'Template created and set as default',
    failed: 'Could not add it',
  },
})

export function CreateLayoutTemplate() {
  const texts = useTexts(TEXTS)
  const { popup } = useSettings()
  const { form, valuesOver, store } = useSettingsForm()
  const { look } = form.values
  const creating = useChange(saveFormMutation(), {
    fallback: texts.failed,
    // Runs after the last step, with what `store` returned. A failure anywhere in the chain skips
    // it, so the form forgets nothing and no success is announced.
    onDone(saved) {
      form.forget(saved)
      toast.success(texts.created)
    },
  })

  async function createLayoutTemplate() {
    // Imported on the press, so the drawing code is not loaded just by showing the button.
    const { renderTemplateOverlay } = await import('#media/templates/overlay.ts')
    // Posts are drawn from the look. The picture is for whoever knows only pictures.
    const fresh = await getProfile()
    // Lays the form's values over the fresh profile. A phone number saved on another device thus
    // replaces the outdated one on screen, if it was not edited here.
    const details = valuesOver(fresh)
    // The look comes from the form as it was rendered and not from the fresh profile: the template
    // must have the layout the person sees.
    const { layoutId } = look
    const imageData = await renderTemplateOverlay({
      ...look,
      businessName: details.businessName.trim(),
      phone: details.phone.trim(),
      location: details.location.trim(),
      address: details.address.trim(),
      logoDataUrl: fresh.profile.avatarData,
    })
    // A layout without an entry in the catalog is named by its number, such as "Layout 12" in
    // English.
    const name = BRAND_TEMPLATES.find(({ id }) => id === layoutId)?.name ?? `${texts.layout} ${layoutId}`
    // Comes before storing, so a template that could not be added leaves the form unstored. Both
    // the picture and the look are sent.
    await addPostTemplate({ data: { name, imageData, isDefault: true, customLook: true, look } })
    return store(['n8nWebhookUrl', 'closeComments'])
  }

  const button = (
    <WorkingButton working={creating.isPending} onClick={() => creating.send(createLayoutTemplate)}>
      {texts.create}
    </WorkingButton>
  )
  // In a popup the button belongs in the dialog's foot; elsewhere it stands in the flow.
  return popup ? <DialogFoot>{button}</DialogFoot> : button
}
