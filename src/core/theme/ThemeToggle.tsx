/*
 * A round button whose icon and label show the preference of the last render, while a click steps
 * on from a fresh reading of cookie and storage. If another tab has stored light and this one
 * still shows system, the click leads to dark and not to light.
 */
import { Contrast, Moon, Sun } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useLocale } from '#locale/use-locale.ts'
import { chooseTheme, readThemePreference, useThemePreference } from './preference.ts'

/**
 * The three steps form a circle, so a third click is back at the start.
 */
const NEXT = { light: 'dark', dark: 'system', system: 'light' } as const
const ICONS = { light: Sun, dark: Moon, system: Contrast }

/** Steps through light, dark and automatic. Without `everywhere` it shows on wide screens only. */
export function ThemeToggle({ everywhere = false }: { everywhere?: boolean }) {
  const { t } = useLocale()
  const shown = useThemePreference()
  const Icon = ICONS[shown]
  const label = `${t('theme.label')}: ${t(`theme.${shown}`)}`

  return (
    <Button
      variant="ghost"
      size="icon"
      className={cx('rounded-full', !everywhere && 'max-lg:hidden')}
      aria-label={label}
      title={label}
      data-testid="theme-toggle"
      onClick={() => chooseTheme(NEXT[readThemePreference()])}
    >
      <Icon className={cx(shown === 'system' && '[&_path]:fill-current')} />
    </Button>
  )
}
