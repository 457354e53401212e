import { NotifySettingsPanel } from '#connections/notify/NotifySettingsPanel.tsx'
import { ThemeSegmented } from '#core/theme/ThemeSegmented.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { LanguagePopup } from './SmallPopups.tsx'

const PARTS = [
  { title: 'settings.rowTheme', Part: ThemeSegmented },
  { title: 'settings.language', Part: LanguagePopup },
  { title: 'settings.rowNotify', Part: NotifySettingsPanel },
] as const

/** All that the menu's row names, in one place. */
export function PreferencesPopup() {
  const t = useDictionary()
  return (
    <div className="grid grid-cols-1 gap-6">
      {PARTS.map(({ title, Part }) => (
        <section key={title} className="grid grid-cols-1 gap-2">
          <h2 className="text-name">{t(title)}</h2>
          <Part />
        </section>
      ))}
    </div>
  )
}
