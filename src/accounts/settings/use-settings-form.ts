import { useQuery } from '@tanstack/react-query'
import type { ProfileRead, ProfileSettingsUpdate } from '#business/business-profile.ts'
import { getProfile, updateProfileSettings } from '#business/operations.ts'
import {
  readTemplateChoices,
  type TemplateChoices,
  templateChoices,
  writeTemplateCustomization,
} from '#business/templates/template-customization.ts'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { onNextPerson } from '#core/session/session.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { sharedProfileQuery } from './queries.ts'
import { useSettings } from './settings-context.ts'
import { pinnedAfter, pinnedPlaces, settingsFormOf, updateOf } from './settings-form.ts'

/** The layout and colours picked since the last save. They outlive the screen: `/sablonlar` has no save. */
const pickedLook = createPageStore<TemplateChoices>({})
onNextPerson(() => pickedLook.set({}))

export function useSettingsForm() {
  const { read, earlier, popup } = useSettings()
  const shared = useQuery(sharedProfileQuery()).data
  const account = read.entitlement
  const choices = usePageStore(templateChoices(account))
  const sources = { read, choices, shared, isBusinessShown: popup === 'business' }

  const form = useEdits('settings', settingsFormOf(sources))
  const { look } = form.values

  function changeLook(picked: TemplateChoices): void {
    writeTemplateCustomization(account, { ...look, ...picked })
    pickedLook.set({ ...pickedLook.get(), ...picked })
  }

  /** The form as it is once this has been read. */
  const valuesOver = (fresh: ProfileRead) => ({
    ...settingsFormOf({ ...sources, read: fresh }),
    ...form.edits,
  })

  /**
   * A save sends every field, so those that were not typed here are read afresh first: another tab or a team member
   * may have changed them. The fields in `leftOut` keep their stored values.
   */
  async function store(leftOut: (keyof ProfileSettingsUpdate)[] = []): Promise<typeof form.edits> {
    const fresh = await getProfile()
    const own = settingsFormOf({
      ...sources,
      read: fresh,
      choices: { ...choices, ...readTemplateChoices(account) },
    })
    // This device's look may be months old: only what was just picked replaces the shop's, or what is on screen.
    const picked = pickedLook.get()
    const isLookShown = !popup || popup === 'templates'
    const stored = isLookShown ? own : settingsFormOf({ ...sources, read: fresh, choices: picked })
    const isSent = ([field]: [string, unknown]) => !leftOut.some((name) => name === field)
    // What was typed on an earlier visit is saved only by the popup that shows it.
    const isMeant = ([field, value]: [string, unknown]) =>
      (field === 'closeComments') === (popup === 'connections') ||
      value !== earlier[field as keyof typeof earlier]
    const edits = Object.fromEntries(Object.entries(form.edits).filter(isMeant)) as typeof form.edits
    const update = {
      ...updateOf({ ...stored, ...edits }, fresh),
      pinnedHashtags: pinnedAfter(edits, pinnedPlaces(read), pinnedPlaces(fresh)),
    }
    await updateProfileSettings({ data: Object.fromEntries(Object.entries(update).filter(isSent)) })
    writeTemplateCustomization(account, own.look)
    if (pickedLook.get() === picked) pickedLook.set({})
    return Object.fromEntries(Object.entries(edits).filter(isSent)) as typeof form.edits
  }

  return { form, read, shared, changeLook, valuesOver, store }
}
