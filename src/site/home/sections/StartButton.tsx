import { ArrowRight } from 'lucide-react'
import type { Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { withEnglishLoginLang } from '#site/chrome/sign-in-links.ts'

interface StartButtonProps {
  /** The language of the page, in which the account is opened too. */
  lang: Locale
  href?: string
  label: string
}

/** A plain link, because the sign-up address is the server's and no screen. */
export function StartButton({ lang, href = '/register', label }: StartButtonProps) {
  return (
    <Button asChild size="lg" className="max-sm:w-full">
      <a href={lang === 'en' ? withEnglishLoginLang(href) : href}>
        {label}
        <ArrowRight />
      </a>
    </Button>
  )
}
