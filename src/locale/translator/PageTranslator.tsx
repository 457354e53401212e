import { useEffect } from 'react'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { readCookies } from '#core/browser/cookie.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { readLanguageCookie } from '#core/config/locale.ts'
import { FAMILY_LANG_STORAGE_KEY, LANG_CHANGE_EVENT } from '#locale/language-choice.ts'
import { deviceLanguages, deviceLocale, LOCALE_STORAGE_KEY } from '#locale/pick-locale.ts'
import { setTranslateCookie } from '#locale/translate-cookie.ts'
import { isIndexablePath } from '#site/meta/paths.ts'
import { loadPageTranslator, selectTranslatorLanguage } from './translator-widget.ts'

const SELECT_AGAIN_MS = 800

function isEnglishPublicPath(path: string): boolean {
  return /^\/(en\/|legal\/|(en|privacy|terms|data-deletion|cookies|about|contact|features|faq|seller-information)$)/.test(
    path,
  )
}

function isLegalPath(path: string): boolean {
  return /^\/(gizlilik|kosullar|kullanim-kosullari|cerezler|satici-bilgileri|veri-silme|privacy|terms|data-deletion|cookies|seller-information|(yasal|legal)\/[a-z-]+)\/?$/.test(
    path,
  )
}

/** A link may ask for any language that the widget offers, not only for our two. */
function readStartLanguage(): string {
  return (
    new URLSearchParams(location.search).get('lang') ||
    readLanguageCookie(readCookies()) ||
    deviceStorage.read(LOCALE_STORAGE_KEY) ||
    deviceStorage.read(FAMILY_LANG_STORAGE_KEY) ||
    deviceLocale(deviceLanguages())
  )
}

function translateTo(language: string): void {
  if (language !== 'tr') loadPageTranslator()
  selectTranslatorLanguage(language)
}

function startTranslator(signal: AbortSignal): void {
  const startPath = location.pathname
  const isEnglishPage = isEnglishPublicPath(startPath)

  function followSwitch(event: Event) {
    const language: unknown = event instanceof CustomEvent && event.detail
    if (typeof language !== 'string' || !language) return
    // A widget that is not there yet takes its language from this cookie.
    setTranslateCookie(language, location.hostname)
    if (!isEnglishPage && !isLegalPath(location.pathname)) translateTo(language)
  }
  window.addEventListener(LANG_CHANGE_EVENT, followSwitch, { signal })
  if (isEnglishPage || isLegalPath(startPath)) return

  // A public page has a twin in the other language instead.
  const language = isIndexablePath(startPath) ? 'tr' : readStartLanguage()
  setTranslateCookie(language, location.hostname)
  if (language === 'tr') return afterFirstInput(loadPageTranslator, signal)
  translateTo(language)
  setTimeout(() => signal.aborted || selectTranslatorLanguage(language), SELECT_AGAIN_MS)
}

/** A widget that has come cannot be unloaded, and would go on sending every new screen's text after a no. */
function stopTranslating(): void {
  setTranslateCookie('tr', location.hostname)
  selectTranslatorLanguage('tr')
}

/** Has what exists in Turkish only translated in the page. That sends its text to another firm: mount it after a yes. */
export function PageTranslator() {
  useEffect(() => {
    const mounted = new AbortController()
    startTranslator(mounted.signal)
    return () => {
      mounted.abort()
      stopTranslating()
    }
  }, [])

  return null
}
