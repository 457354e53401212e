import { useId } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { useDictionary } from './use-dictionary.ts'
import { useLocale } from './use-locale.ts'

export function LanguagePick() {
  const { setLocale } = useLocale()
  const t = useDictionary()
  const titleId = useId()

  return (
    <Modal aria-labelledby={titleId}>
      <div className="ui-dialog-frame" data-placement="center">
        <div className="ui-dialog grid gap-3">
          <h2 id={titleId} className="ui-dialog-title">
            {t('lang.title')}
          </h2>
          <p className="text-soft">{t('lang.body')}</p>
          {(['tr', 'en'] as const).map((locale) => (
            <Button key={locale} lang={locale} variant="outline" onClick={() => setLocale(locale)}>
              {t(`lang.${locale}`)}
            </Button>
          ))}
        </div>
      </div>
    </Modal>
  )
}
