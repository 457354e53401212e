/*
 * Loads the profile and shares it with the settings below through a context, along with the open
 * popup and the function that changes it. The children are drawn from inside the loaded branch, so
 * they can rely on `read` being there; until then a skeleton of rows stands in their place.
 */
import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { profileQuery } from '#business/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { typedStore } from '#core/typed/typed-store.ts'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { type Settings, SettingsContext } from './settings-context.ts'

const LOAD_FAILED = defineTexts({
  tr: 'Ayarlar yüklenemedi. Boş form kaydedilmedi.',
  en: 'Settings could not be loaded. The empty form was not saved.',
})

/** Shows nothing of the settings until the profile is there, so that an empty form can never be saved. */
export function SettingsFrame({
  children,
  ...popups
}: Pick<Settings, 'popup' | 'openPopup'> & { children: ReactNode }) {
  const loadFailed = useTexts(LOAD_FAILED)
  const profile = useQuery(profileQuery())
  // The getter is passed without being called, so React runs it for the first render and keeps the
  // result. `earlier` is thus what the store held when the frame was mounted, and later writes to
  // the store do not change it.
  const [earlier] = useState(typedStore<Settings['earlier']>('settings', {}).get)

  return (
    <Loaded query={profile} failed={loadFailed} waiting={<RowsSkeleton rows={8} />}>
      {(read) => <SettingsContext value={{ ...popups, read, earlier }}>{children}</SettingsContext>}
    </Loaded>
  )
}
