import { DARK_SCHEME_QUERY, THEME_COOKIE_PATTERN, THEME_STORAGE_KEY } from './theme.ts'

/** Runs in the head before the first paint: the twin of `applyTheme(readThemePreference())`. */
export const THEME_BOOT_SCRIPT = `(function(){try{\
var cookie=${THEME_COOKIE_PATTERN}.exec(document.cookie),\
choice=cookie?cookie[1]:localStorage.getItem("${THEME_STORAGE_KEY}"),\
theme=choice==="dark"||choice!=="light"&&matchMedia("${DARK_SCHEME_QUERY}").matches?"dark":"light",\
root=document.documentElement;\
root.setAttribute("data-theme",theme);\
root.style.colorScheme=theme\
}catch(e){}})()`
