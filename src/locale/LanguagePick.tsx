/*
 * Asks for the language in a dialog with one button for each locale. Each button is marked with
 * its own language, so a screen reader can pronounce it rightly.
 */
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useDictionary } from './use-dictionary.ts'
import { useLocale } from './use-locale.ts'

export function LanguagePick() {
  const { setLocale } = useLocale()
  const t = useDictionary()

  return (
    <Dialog placement="center" title={t('lang.title')} description={t('lang.body')}>
      {(['tr', 'en'] as const).map((locale) => (
        <Button key={locale} lang={locale} variant="outline" onClick={() => setLocale(locale)}>
          {t(`lang.${locale}`)}
        </Button>
      ))}
    </Dialog>
  )
}
