import { Chip } from '#core/ui/form/Chip.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { isConsentGranted } from './consent.ts'
import { useAdConsent } from './read-consent.ts'
import { saveConsentChoice } from './save-consent.ts'

/** Where the banner's answer is changed later. The sheet around it carries the title. */
export function AdsPrivacyChoice() {
  const t = useDictionary()
  const { ready, choice } = useAdConsent()
  if (!ready) return null

  const isGranted = isConsentGranted(choice)
  return (
    <div role="group" aria-label={t('settings.adsPrivacy')} className="grid gap-4">
      <p className="text-soft">{t('settings.adsBody')}</p>
      <div className="grid grid-cols-2 gap-2.5">
        <Chip size="default" chosen={!isGranted} onClick={() => saveConsentChoice('denied')}>
          {t('settings.adsGeneral')}
        </Chip>
        <Chip size="default" chosen={isGranted} onClick={() => saveConsentChoice('granted')}>
          {t('settings.adsPersonal')}
        </Chip>
      </div>
    </div>
  )
}
