/*
 * One button for each preference, with the pressed one taken from the stored choice and not from
 * local state, so a choice made with another control on the page moves it too.
 */
import { useLocale } from '#locale/use-locale.ts'
import { chooseTheme, useThemePreference } from './preference.ts'

const CHOICES = ['dark', 'light', 'system'] as const

export function ThemeSegmented() {
  const { t } = useLocale()
  const shown = useThemePreference()

  return (
    <div role="group" aria-label={t('theme.label')} className="ui-tabs">
      {CHOICES.map((choice) => (
        <button
          key={choice}
          type="button"
          aria-pressed={choice === shown}
          className="ui-tabs-item aria-pressed:ink-filled"
          onClick={() => chooseTheme(choice)}
        >
          {t(`theme.${choice}`)}
        </button>
      ))}
    </div>
  )
}
