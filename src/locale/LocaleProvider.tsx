/*
 * Settles the page's language and gives it to the tree with the site texts and the means to change
 * it. A language fixed by the address outranks the chosen one. Each source is also reported to
 * `updateCallLocale`, so that calls to the service ask in the same language.
 */
import { useRouter } from '@tanstack/react-router'
import { type ReactNode, startTransition, useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { deviceStorage } from '#core/browser/storage.ts'
import { isLocale, type Locale } from '#core/config/locale.ts'
import { updateCallLocale } from './call-locale.ts'
import { chooseLanguage, onLanguageChange } from './language-choice.ts'
import { LOCALE_STORAGE_KEY, pickInitialLocale } from './pick-locale.ts'
import { loadEnglishMessages } from './server-messages.ts'
import { useSiteTexts } from './site-texts/use-site-texts.ts'
import { setTranslateCookie } from './translate-cookie.ts'
import { LocaleContext, localeContextValue } from './use-locale.ts'
import { useUrlLocale } from './use-url-locale.ts'

/**
 * Sets no state itself: the choice comes back through `onLanguageChange` below, which also stores
 * it.
 */
function setLocale(locale: Locale) {
  setTranslateCookie(locale, location.hostname)
  chooseLanguage(locale)
}

/** Starts from what the server knows too, query and cookie; storage and device have their say after mount. */
function useChosenLocale(cookieLocale: Locale | undefined): Locale {
  const router = useRouter()
  // An unknown query value counts as none: `?lang=de` with an `en` cookie starts in English, and
  // without a cookie in Turkish.
  const [chosen, setChosen] = useState(() => {
    const asked = new URLSearchParams(router.state.location.searchStr).get('lang')
    return isLocale(asked) ? asked : (cookieLocale ?? 'tr')
  })

  useEffect(() => {
    const first = pickInitialLocale()
    updateCallLocale({ chosen: first })
    // In a transition, so that parts of the page whose code is still on its way keep the server's HTML.
    startTransition(() => setChosen(first))
    return onLanguageChange((locale) => {
      deviceStorage.write(LOCALE_STORAGE_KEY, locale)
      updateCallLocale({ chosen: locale })
      setChosen(locale)
    })
  }, [])

  return chosen
}

function useMessages(locale: Locale): boolean {
  const [isEnglishThere, setThere] = useState(false)
  useEffect(() => {
    // A failed load is only logged, and `hasMessages` stays false for English.
    if (locale === 'en') loadEnglishMessages().then(() => setThere(true), console.warn)
  }, [locale])
  return locale === 'tr' || isEnglishThere
}

interface LocaleProviderProps {
  /** The language of the request's cookie. */
  cookieLocale?: Locale
  children: ReactNode
}

export function LocaleProvider({ cookieLocale, children }: LocaleProviderProps) {
  const texts = useSiteTexts()
  const chosen = useChosenLocale(cookieLocale)
  const fixed = useUrlLocale()
  // A layout effect runs before the ordinary effects of the same commit, so requests started in
  // those already use this language. An undefined `fixed` is written too, which clears the last
  // page's.
  useLayoutEffect(() => updateCallLocale({ fixed }), [fixed])
  const locale = fixed ?? chosen
  const hasMessages = useMessages(locale)
  const value = useMemo(
    () => localeContextValue(locale, texts, setLocale, hasMessages),
    [locale, texts, hasMessages],
  )
  return <LocaleContext value={value}>{children}</LocaleContext>
}
