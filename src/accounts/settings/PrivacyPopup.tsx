/*
 * Lists the privacy rows: the first switches to the ads popup through the settings context, and
 * the others open an information sheet on top of this one.
 */
import { useState } from 'react'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { SETTINGS_INFO_IDS, SETTINGS_INFO_TITLES, type SettingsInfoId } from '#site/company/settings-info.ts'
import { useSettings } from './settings-context.ts'

/**
 * The sheet's code comes by a dynamic import, apart from the code of this list.
 */
const SettingsInfoSheet = lazyDialog(
  async () => (await import('#site/company/SettingsInfoSheet.tsx')).SettingsInfoSheet,
)

export function PrivacyPopup() {
  const t = useDictionary()
  const { openPopup } = useSettings()
  // One id stands for both which sheet is shown and whether one is open; undefined means none.
  // Closing the sheet therefore leaves this popup open.
  const [shown, setShown] = useState<SettingsInfoId>()

  return (
    <div className="divide-y">
      <SettingsRow label={t('settings.adsPrivacy')} onClick={() => openPopup?.('ads')} />
      {SETTINGS_INFO_IDS.map((id) => (
        <SettingsRow key={id} label={t(SETTINGS_INFO_TITLES[id])} onClick={() => setShown(id)} />
      ))}
      {shown && (
        <SettingsInfoSheet
          id={shown}
          title={t(SETTINGS_INFO_TITLES[shown])}
          onClose={() => setShown(undefined)}
        />
      )}
    </div>
  )
}
