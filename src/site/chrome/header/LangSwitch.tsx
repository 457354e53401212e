/*
 * Shows Turkish and English as two buttons and marks the one that `useSiteLang` returns. A press
 * hands the choice to `setSiteLang`, then loads the page's twin in that language if it has one.
 */
import type { Locale } from '#core/config/locale.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { switchTarget } from '#site/chrome/language-links.ts'
import { setSiteLang, useSiteLang } from '#site/chrome/site-lang.ts'

const LANGUAGES = [
  { lang: 'tr', word: 'TR', name: 'Türkçe' },
  { lang: 'en', word: 'EN', name: 'English' },
] as const

export function LangSwitch() {
  const pressed = useSiteLang()

  function choose(lang: Locale) {
    // At `/` the target for Turkish is `/` itself, so without this check a press on TR there would
    // load the same page again.
    if (lang === pressed) return
    // Comes before the search for a twin, so the choice counts on a page without one: `/indir` has
    // no English target and stays loaded.
    setSiteLang(lang)
    const target = switchTarget(location, lang)
    if (target) void leavePage(() => location.assign(target))
  }

  return (
    <div role="group" aria-label={pressed === 'en' ? 'Language' : 'Dil'} className="flex">
      {LANGUAGES.map(({ lang, word, name }) => (
        <button
          key={lang}
          type="button"
          lang={lang}
          aria-pressed={lang === pressed}
          data-testid={`lang-switch-${lang}`}
          onClick={() => choose(lang)}
          className="min-h-[44px] min-w-[44px] px-1.5 rounded text-small font-semibold text-soft decoration-3 underline-offset-6 hover:text-ink aria-pressed:text-ink aria-pressed:underline"
        >
          {word}
          <span className="sr-only"> – {name}</span>
        </button>
      ))}
    </div>
  )
}
