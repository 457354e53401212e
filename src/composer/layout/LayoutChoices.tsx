/*
 * Lets the person choose between the ready layouts, one of the shop's saved templates and no
 * template at all. The choice lives in the draft: `useBuiltInLayout` says which kind is meant, and
 * the ids say which one of that kind. A click changes the draft, and the chips and the picker then
 * follow from the layout that is derived from it. Colours and lock belong to the ready layouts, so
 * they show only with those.
 */
import { TemplatePicker } from '#accounts/templates/TemplatePicker.tsx'
import { profileSettingsMutation } from '#business/queries.ts'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { useShop } from '#composer/draft/use-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { drawnTemplate } from './brand-layout.ts'
import { storeTemplateCustomization, useBrandLayout } from './customization-store.ts'
import { LayoutColors } from './LayoutColors.tsx'
import { LayoutLock } from './LayoutLock.tsx'

const TEXTS = defineTexts({
  tr: { ready: 'Hazır şablonlar', none: 'Şablon Yok' },
  en: { ready: 'Ready templates', none: 'No template' },
})

export function LayoutChoices() {
  const texts = useTexts(TEXTS)
  const layout = useBrandLayout(useDraft())
  const templates = useShop()?.templates ?? []
  const saveSettings = useChange(profileSettingsMutation(), { quiet: true })
  const { useBuiltInLayout, layoutId, details, logoUrl } = layout
  // The chips go by the template that is really drawn and not by the id in the draft. An id that
  // leads to no template therefore marks the last chip as chosen.
  const drawn = drawnTemplate(layout)

  // The empty id stands for no template, which is what the last chip passes.
  const chooseSaved = (templateId: string) => changeDraft({ useBuiltInLayout: false, templateId })

  // The draft and the device's store are changed before the account is told, so the picture does
  // not wait for the network.
  function pickLayout(picked: number) {
    changeDraft({ templateLayoutId: picked })
    storeTemplateCustomization({ layoutId: picked })
    // If the account does not learn of it, the choice still holds for this post and on this device.
    void saveSettings.send({ selectedTemplateLayout: picked })
  }

  return (
    <div className="grid grid-cols-1 gap-4 border-y py-4">
      <div className="flex flex-wrap gap-2">
        <Chip chosen={useBuiltInLayout} onClick={() => changeDraft({ useBuiltInLayout: true })}>
          {texts.ready} ({layoutId})
        </Chip>
        {templates.map(({ id, name }) => (
          <Chip key={id} chosen={drawn?.id === id} onClick={() => chooseSaved(id)}>
            {name}
          </Chip>
        ))}
        <Chip chosen={!useBuiltInLayout && !drawn} onClick={() => chooseSaved('')}>
          {texts.none}
        </Chip>
      </div>
      {useBuiltInLayout && (
        <>
          <TemplatePicker value={layoutId} onChange={pickLayout} data={details} logoUrl={logoUrl} />
          <LayoutColors layout={layout} />
          <LayoutLock layoutId={layoutId} />
        </>
      )}
    </div>
  )
}
