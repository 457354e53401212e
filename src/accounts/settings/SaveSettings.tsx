import type { MouseEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { saveFormMutation } from './queries.ts'
import { useSettingsForm } from './use-settings-form.ts'

const TEXTS = defineTexts({
  tr: { saved: 'Ayarlar kaydedildi', failed: 'Kaydedilemedi' },
  en: { saved: 'Settings saved', failed: 'Could not save' },
})

/**
 * Stands in its popup's foot, and saves the whole form. It looks like the button of the small forms above it too,
 * so it also sends those that are marked `data-unsaved`, and leaves it to them to tell what came of it.
 */
export function SaveSettings() {
  const t = useDictionary()
  const texts = useTexts(TEXTS)
  const { form, store } = useSettingsForm()
  // A failure is a toast, for the popup may have been closed by then.
  const saving = useChange(saveFormMutation(), {
    fallback: texts.failed,
    onDone: (saved) => form.forget(saved),
  })

  async function save({ currentTarget }: MouseEvent) {
    const others =
      currentTarget.closest('dialog')?.querySelectorAll<HTMLFormElement>('form[data-unsaved]') ?? []
    for (const form of others) form.requestSubmit()
    if ((await saving.send(store)) && others.length === 0) toast.success(texts.saved)
  }

  return (
    <DialogFoot>
      <WorkingButton working={saving.isPending} onClick={save}>
        {t('settings.save')}
      </WorkingButton>
    </DialogFoot>
  )
}
