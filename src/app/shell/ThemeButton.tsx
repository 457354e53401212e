/*
 * A button that flips the page between dark and light.
 */
import { Moon, Sun } from 'lucide-react'
import { chooseTheme, useThemePreference } from '#core/theme/preference.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'

const TURKISH_NAMES = { dark: 'karanlık', light: 'aydınlık', system: 'otomatik' }

/** Turns what is on screen into its opposite; "automatic" is chosen in the settings. */
export function ThemeButton() {
  const { locale } = useLocale()
  // The label follows the preference, the click follows `data-theme`: with "system" chosen and the
  // page marked dark, it reads "Tema: otomatik" and a click chooses light.
  const preference = useThemePreference()

  return (
    <Button
      variant="ghost"
      size="icon"
      aria-label={locale === 'en' ? 'Switch theme' : `Tema: ${TURKISH_NAMES[preference]}`}
      onClick={() => chooseTheme(document.documentElement.dataset.theme === 'dark' ? 'light' : 'dark')}
    >
      <Sun className="dark:hidden" />
      <Moon className="hidden dark:block" />
    </Button>
  )
}
