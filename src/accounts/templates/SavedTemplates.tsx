/*
 * Shows the saved templates as cards: pressing one makes it the default, and the bin beside it
 * asks before deleting. The list comes from the props and is not changed here, so a card moves or
 * disappears when new props arrive. Where a look can be had for a template, its card is drawn live
 * from the current profile; otherwise the stored picture is shown.
 */
import { Trash2 } from 'lucide-react'
import { useState } from 'react'
import type { BusinessProfile, PostTemplate, ProfileRead } from '#business/business-profile.ts'
import { lookOf } from '#business/templates/template-look.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { TemplateOverlayCanvas } from '#media/preview/TemplateOverlayCanvas.tsx'
import { defaultTemplateMutation, deleteTemplateMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    isDefault: ' · varsayılan',
    // A function, because the name stands at a different place in the sentence in each language.
    remove: (name: string) => `${name} şablonunu sil`,
    question: 'Şablonu sil',
    delete: 'Sil',
    forGood: 'kalıcı olarak silinir.',
    deleted: 'Şablon silindi',
    failed: 'Şablon silinemedi',
  },
  en: {
    isDefault: ' · default',
    remove: (name) => `Delete template ${name}`,
    question: 'Delete template',
    delete: 'Delete',
    forGood: 'will be deleted permanently.',
    deleted: 'Template deleted',
    failed: 'The template could not be deleted',
  },
})

/**
 * 432 by 540 is 4:5, the same shape as the card's `aspect-4/5` box. Changing one without the other
 * would leave the drawing not fitting its frame.
 */
const CARD_SIZE = { width: 432, height: 540 }

/** As it will lie on the next post. */
function TemplatePicture({ template, profile }: { template: PostTemplate; profile: BusinessProfile }) {
  // Worked out from both template and profile, so a card can change when the profile does, even if
  // the template was not touched.
  const look = lookOf(template, profile)
  // Without a look there is nothing to draw from, so the picture saved with the template stands
  // in. Its `alt` is empty because the template's name follows as text in the same button.
  if (!look)
    return <img src={template.imageData} alt="" loading="lazy" className="size-full object-contain" />

  const { businessName, phone, address, avatarData } = profile
  // The spread look may bring its own `autoColor`, so the `false` has to come after it to hold.
  // The colours drawn are then those of the look.
  return (
    <TemplateOverlayCanvas
      size={CARD_SIZE}
      layoutId={look.layoutId}
      companyData={{ businessName, phone, address, ...look, autoColor: false }}
      logoUrl={avatarData}
    />
  )
}

export function SavedTemplates({ templates, profile }: ProfileRead) {
  const texts = useTexts(TEXTS)
  // The template whose deletion is being asked about; `undefined` means that no dialog is open.
  // The whole template is kept, since the question needs its name and the deletion its id.
  const [doomed, setDoomed] = useState<PostTemplate>()
  const choosing = useChange(defaultTemplateMutation())
  const deleting = useChange(deleteTemplateMutation(), {
    fallback: texts.failed,
    // Announced after the deletion has gone through, not on confirming; a failure shows the
    // fallback text instead.
    onDone: () => toast.success(texts.deleted),
  })

  // The bin is a sibling of the choosing button, because HTML does not allow a button inside a
  // button, and a press on it must not also choose the template. Its hidden text names the
  // template, so a screen reader can tell the bins apart. With no templates the list is empty and
  // hidden.
  return (
    <>
      <ul className="grid grid-cols-2 gap-2 empty:hidden sm:grid-cols-4">
        {templates.map((template) => (
          <li key={template.id} className="flex min-w-0 flex-col">
            <button
              type="button"
              aria-pressed={template.isDefault}
              className="ui-choice flex w-full flex-1 flex-col gap-1 p-1.5 text-smallest font-semibold hover:bg-hover"
              onClick={() => choosing.send(template.id)}
            >
              <span className="relative aspect-4/5 w-full overflow-hidden rounded-thumb bg-bound">
                <TemplatePicture template={template} profile={profile} />
              </span>
              <span className="wrap-anywhere">
                {template.name}
                {template.isDefault && texts.isDefault}
              </span>
            </button>
            <Button variant="ghost" size="icon" className="self-center" onClick={() => setDoomed(template)}>
              <Trash2 />
              <span className="sr-only">{texts.remove(template.name)}</span>
            </Button>
          </li>
        ))}
      </ul>
      {doomed && (
        <ConfirmDialog
          destructive
          title={texts.question}
          description={`${doomed.name} ${texts.forGood}`}
          confirmLabel={texts.delete}
          onConfirm={() => deleting.send(doomed.id)}
          onClose={() => setDoomed(undefined)}
        />
      )}
    </>
  )
}
