/**
 * Names and values that the page's theme code and the boot script share, so that both look in the
 * same places.
 */
export type Theme = 'light' | 'dark'
export type ThemePreference = Theme | 'system'

export const THEME_STORAGE_KEY = 'pelora-theme'
export const THEME_COOKIE = 'dw_theme'
export const THEME_CHANGE_EVENT = 'dw-theme'

/**
 * Bounded on both sides, so that dw_theme=darker does not pass for dark.
 */
export const THEME_COOKIE_PATTERN = new RegExp(`(?:^|;\\s*)${THEME_COOKIE}=(light|dark|system)(?:;|$)`)
export const DARK_SCHEME_QUERY = '(prefers-color-scheme: dark)'

/** The floor's colour, for the browser's own bars. */
export const THEME_COLORS: Record<Theme, string> = { light: '#f9f9f9', dark: '#1b1b1b' }
