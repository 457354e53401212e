/*
 * Shows two chips for the ad choice and keeps no state of its own. A press goes to
 * `saveConsentChoice`, whose change event makes `useIsOutsideAllowed` read the choice again, and
 * the chips redraw from that.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { appConsent, useIsOutsideAllowed } from './outside-allowed.ts'
import { saveConsentChoice } from './save-consent.ts'

const OFF_IN_APP = defineTexts({
  tr: 'Telefon uygulamasının kendi reklam izni kapalı. Kişiselleştirmek için önce onu aç.',
  en: 'Ad consent is off in the phone app itself. Turn it on there first to personalize.',
})

/** Where the banner's answer is changed later. It shows what holds. The sheet around it carries the title. */
export function AdsPrivacyChoice() {
  const t = useDictionary()
  const offInApp = useTexts(OFF_IN_APP)
  // Also false while nothing has been chosen, so a first visit shows the general chip as the
  // chosen one.
  const isGranted = useIsOutsideAllowed()
  // Compared with false itself, as undefined means that no app has an answer of its own; in a
  // browser the personal chip stays open.
  const isOffInApp = appConsent() === false

  return (
    <div role="group" aria-label={t('settings.adsPrivacy')} className="grid gap-4">
      <p className="text-soft">{t('settings.adsBody')}</p>
      <div className="grid grid-cols-2 gap-2.5">
        <Chip size="default" chosen={!isGranted} onClick={() => saveConsentChoice('denied')}>
          {t('settings.adsGeneral')}
        </Chip>
        <Chip
          size="default"
          chosen={isGranted}
          disabled={isOffInApp}
          onClick={() => saveConsentChoice('granted')}
        >
          {t('settings.adsPersonal')}
        </Chip>
      </div>
      {isOffInApp && <p className="text-small text-soft">{offInApp}</p>}
    </div>
  )
}
