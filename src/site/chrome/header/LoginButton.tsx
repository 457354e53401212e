/*
 * Draws the sign-in link as a button. Under an English header the address also asks the sign-in
 * page for English.
 */
import { Button } from '#core/ui/Button.tsx'
import { DEFAULT_SIGN_IN_URL, withEnglishLoginLang } from '#site/chrome/sign-in-links.ts'
import { translateSiteLabel } from '#site/chrome/site-labels.ts'
import { useSiteLang } from '#site/chrome/site-lang.ts'

/**
 * `label` is looked up by its Turkish wording; one without a row in the table shows unchanged in
 * English.
 */
export function LoginButton({ href = DEFAULT_SIGN_IN_URL, label = 'Giriş yap' }) {
  const lang = useSiteLang()
  return (
    <Button asChild className="site-login px-3 text-small whitespace-nowrap sm:px-4">
      <a href={lang === 'en' ? withEnglishLoginLang(href) : href}>{translateSiteLabel(lang, label)}</a>
    </Button>
  )
}
