/*
 * Shows the 404 screen in the reader's language, with its texts and the link home picked from one
 * table by locale.
 */
import { defineTexts } from '#core/config/locale.ts'
import { NothingHere } from '#core/errors/NothingHere.tsx'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'

/**
 * The path home stands among the texts because it differs too: the English one carries `lang=en`
 * in its address.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Sayfa bulunamadı',
    text: 'Aradığın sayfa taşınmış, silinmiş ya da adresi değişmiş olabilir.',
    home: 'Ana sayfaya dön',
    homePath: '/',
  },
  en: {
    title: 'Page not found',
    text: 'The page may have moved, been removed or its address changed.',
    home: 'Back to home',
    homePath: '/?lang=en',
  },
})

export function RootNotFoundPage() {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  return (
    <NothingHere lang={locale} kicker="404" title={texts.title} text={texts.text}>
      <Button asChild>
        <a href={texts.homePath}>{texts.home}</a>
      </Button>
    </NothingHere>
  )
}
