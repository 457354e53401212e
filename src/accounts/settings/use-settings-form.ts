import { useQuery } from '@tanstack/react-query'
import type { ProfileSettingsUpdate } from '#business/business-profile.ts'
import { getProfile, updateProfileSettings } from '#business/operations.ts'
import {
  readTemplateChoices,
  type TemplateChoices,
  templateChoices,
  writeTemplateCustomization,
} from '#business/templates/template-customization.ts'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { sharedProfileQuery } from './queries.ts'
import { useSettings } from './settings-context.ts'
import { type SettingsFields, settingsFormOf, updateOf } from './settings-form.ts'

/** Whether a layout or a colour was picked since the last save. It outlives the screen: `/sablonlar` has no save. */
const isLookPicked = createPageStore(false)

export function useSettingsForm() {
  const { read, edits, setEdits, popup } = useSettings()
  const shared = useQuery(sharedProfileQuery()).data
  const choices = usePageStore(templateChoices)
  const sources = { read, edits, choices, shared, isBusinessShown: popup === 'business' }

  const form = settingsFormOf(sources)

  function changeLook(picked: TemplateChoices): void {
    writeTemplateCustomization({ ...form.look, ...picked })
    isLookPicked.set(true)
  }

  /**
   * A save sends every field, so those that were not typed here are read afresh first: another tab or a team member
   * may have changed them. The fields in `leftOut` keep their stored values.
   */
  async function store(leftOut: (keyof ProfileSettingsUpdate)[] = []): Promise<typeof edits> {
    const fresh = await getProfile()
    const own = settingsFormOf({ ...sources, read: fresh, choices: { ...choices, ...readTemplateChoices() } })
    // This device's look may be months old. It replaces the shop's only when just picked, or on screen.
    const isLookMeant = isLookPicked.get() || !popup || popup === 'templates'
    const sent = isLookMeant ? own : settingsFormOf({ ...sources, read: fresh, choices: {} })
    const isSent = ([field]: [string, unknown]) => !leftOut.some((name) => name === field)
    await updateProfileSettings({
      data: Object.fromEntries(Object.entries(updateOf(sent, fresh)).filter(isSent)),
    })
    writeTemplateCustomization(own.look)
    isLookPicked.set(false)
    return Object.fromEntries(Object.entries(edits).filter(isSent))
  }

  /** Once the stored profile says the same. What was typed while the call was on its way stays. */
  function forget(saved: Record<string, unknown>): void {
    setEdits((now) =>
      Object.fromEntries(Object.entries(now).filter(([field, value]) => saved[field] !== value)),
    )
  }

  return {
    form,
    read,
    shared,
    change: (fields: Partial<SettingsFields>) => setEdits((before) => ({ ...before, ...fields })),
    changeLook,
    store,
    forget,
  }
}
