/*
 * Shows the theme, language and notification choices under one another, each with its own heading,
 * by walking through a fixed list.
 */
import { NotifySettingsPanel } from '#connections/notify/NotifySettingsPanel.tsx'
import { ThemeSegmented } from '#core/theme/ThemeSegmented.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { LanguagePopup } from './SmallPopups.tsx'

/**
 * The order here is the order on screen. `as const` keeps each title a literal, so it can serve as
 * a dictionary key, and it is also the React key, so no title may appear twice.
 */
const PREFERENCES = [
  { title: 'settings.rowTheme', Choices: ThemeSegmented },
  { title: 'settings.language', Choices: LanguagePopup },
  { title: 'settings.rowNotify', Choices: NotifySettingsPanel },
] as const

/** All that the menu's row names, in one place. */
export function PreferencesPopup() {
  const t = useDictionary()
  return (
    <div className="grid grid-cols-1 gap-6">
      {PREFERENCES.map(({ title, Choices }) => (
        <section key={title} className="grid grid-cols-1 gap-2">
          <h2 className="text-name">{t(title)}</h2>
          <Choices />
        </section>
      ))}
    </div>
  )
}
