/*
 * Shows the layout choices in a dialog, with the photo above them when the draft has one. It works
 * with two layouts derived from the same draft: `layout` is what the post really uses and decides
 * which chip is chosen, while `ready` is what the ready layouts would give and feeds the picker,
 * the colours and the lock. Choices go through `choose` into the draft, from which both are
 * derived again.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { profileSettingsMutation } from '#business/queries.ts'
import { writeTemplateCustomization } from '#business/templates/template-customization.ts'
import { TemplatePicker } from '#business/templates/TemplatePicker.tsx'
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { PhotoStamp } from '#composer/steps/media/PhotoStamp.tsx'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { BRAND_TEMPLATES } from '#media/templates/catalog.ts'
import { automaticCrop } from './automatic-crop.ts'
import { LayoutColors } from './LayoutColors.tsx'
import { LayoutLock } from './LayoutLock.tsx'
import { useBrandLayout } from './use-brand-layout.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Görsel düzeni',
    ready: 'Hazır şablonlar',
    none: 'Şablon Yok',
    givesWay: (name: string) => `“${name}” bu boyuta uymuyor. Yerine hazır şablon çizilir.`,
    done: 'Bitti',
  },
  en: {
    title: 'Image layout',
    ready: 'Ready templates',
    none: 'No template',
    givesWay: (name) => `“${name}” does not fit this size. A ready template takes its place.`,
    done: 'Done',
  },
})

export function LayoutSheet({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  const draft = useWordlessDraft()
  const layout = useBrandLayout(draft)
  // Forcing the built-in layout gives the chip its number and the picker its details even while a
  // saved template or none is in use.
  const ready = useBrandLayout({ ...draft, useBuiltInLayout: true })
  const shop = usePostingShop()
  const saveSettings = useChange(profileSettingsMutation(), { quiet: true })
  // The hooks above must run in every render, so the closed sheet may return only after them. The
  // crops below are worked out only for an open one.
  if (!open) return null

  const { useBuiltInLayout, isTemplateUsed, activeTemplate } = layout
  const { layoutId, details, logoUrl } = ready
  // The wish for a ready layout is not enough here: where a saved template is used all the same,
  // its own chip is the chosen one.
  const isReadyUsed = useBuiltInLayout && !isTemplateUsed
  const src = draft.screenPhoto ?? draft.photo
  // The picker shows each layout on the photo, and a crop depends on what the layout covers. So
  // each id gets its own crop, in the portrait format whatever format the post has.
  const cropIn = (id: number) => automaticCrop(draft, INSTAGRAM_FORMATS.portrait, { ...ready, layoutId: id })
  const crops = Object.fromEntries(BRAND_TEMPLATES.map(({ id }) => [id, cropIn(id)]))

  /** What is chosen here holds for a finished design too. */
  const choose = (choice: Partial<Draft>) =>
    changeDraft({ ...choice, picked: draft.picked && { ...draft.picked, isLayoutChosen: true } })
  // An empty id means no template.
  const chooseSaved = (templateId: string) => choose({ useBuiltInLayout: false, templateId })

  // The draft changes first, so the post shows the layout at once. The device's customization is
  // written only where there is a shop to write it for, and it keeps the present colours, since
  // `details` is spread before the new id.
  function pickLayout(picked: number) {
    choose({ useBuiltInLayout: true, templateLayoutId: picked })
    if (shop) writeTemplateCustomization(shop.entitlement, { ...details, layoutId: picked })
    // If the account does not learn of it, the choice still holds for this post and on this device.
    void saveSettings.send({ selectedTemplateLayout: picked })
  }

  // The note that a template gives way reads the template's name without a check, so `givesWay`
  // may be set only where there is an `activeTemplate`.
  return (
    <Dialog
      title={texts.title}
      className="md:max-w-2xl"
      onClose={onClose}
      foot={<Button onClick={onClose}>{texts.done}</Button>}
    >
      {src && (
        <div className="-mx-(--to-edge) counter">
          <div className="relative mx-auto aspect-4/5 h-[min(14rem,28dvh)]">
            <PhotoStamp photo={src} />
          </div>
        </div>
      )}
      <div className="flex flex-wrap gap-2">
        <Chip chosen={isReadyUsed} onClick={() => choose({ useBuiltInLayout: true })}>
          {texts.ready} ({layoutId})
        </Chip>
        {shop?.templates.map(({ id, name }) => (
          <Chip key={id} chosen={isTemplateUsed && activeTemplate?.id === id} onClick={() => chooseSaved(id)}>
            {name}
          </Chip>
        ))}
        <Chip chosen={!useBuiltInLayout && !isTemplateUsed} onClick={() => chooseSaved('')}>
          {texts.none}
        </Chip>
      </div>
      {layout.givesWay && <p className="text-small text-soft">{texts.givesWay(activeTemplate!.name)}</p>}
      {isReadyUsed && (
        <>
          <TemplatePicker
            value={layoutId}
            onChange={pickLayout}
            data={details}
            logoUrl={logoUrl}
            photo={src ? { src, ground: draft.photoMeta?.ground, crops } : undefined}
          />
          <LayoutColors layout={ready} />
          <LayoutLock layoutId={layoutId} />
        </>
      )}
    </Dialog>
  )
}
