/*
 * Shows a settings section with one switch for campaign messages, with the consent text as its
 * hint. One query gives the stored choice and the time of its last change, and Loaded passes them
 * on to the row. Flipping the switch sends the new value through the mutation; the position shown
 * comes from the query's data, not from the click.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { MARKETING_CONSENT_TEXT } from './preferences.ts'
import { marketingConsentMutation, marketingConsentQuery } from './settings-queries.ts'
import { SwitchRow } from './SwitchRow.tsx'

/**
 * `notRead` goes with a failed read and `notSaved` with a failed change, so the two can be told
 * apart. `lastChange` ends in a space because the time is joined straight to it.
 */
const TEXTS = defineTexts({
  tr: {
    section: 'Kampanya ve indirim bildirimleri',
    title: 'Fırsatları bana gönder',
    label: 'Kampanya bildirimleri',
    lastChange: 'Son değişiklik: ',
    notRead: 'Kampanya iznin okunamadı.',
    notSaved: 'Kaydedilemedi. Tekrar dene.',
  },
  en: {
    section: 'Campaign and discount notifications',
    title: 'Send me offers',
    label: 'Campaign notifications',
    lastChange: 'Last change: ',
    notRead: 'Your choice about campaigns could not be read.',
    notSaved: "Couldn't save. Try again.",
  },
})

/** In the device's own zone, unlike the times of posts. */
const deviceTime = (time: string, locale: Locale) =>
  new Date(time).toLocaleString(locale === 'en' ? 'en-GB' : 'tr-TR', {
    dateStyle: 'short',
    timeStyle: 'short',
  })

export function MarketingConsentSection() {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const consent = useQuery(marketingConsentQuery())
  // While a change is on its way the switch is disabled, so a second flip cannot overtake the
  // first.
  const saving = useChange(marketingConsentMutation(), { title: texts.notSaved })

  // The line with the last change is drawn only when `updatedAt` is set; formatting an absent time
  // would show an invalid date.
  return (
    <PopupSection title={texts.section} testId="marketing-consent">
      <Loaded query={consent} failed={texts.notRead} waiting={<Skeleton className="h-32" />}>
        {({ granted, updatedAt }) => (
          <SwitchRow
            title={texts.title}
            label={texts.label}
            hint={
              <>
                {MARKETING_CONSENT_TEXT[locale]}
                {updatedAt && (
                  <span className="mt-1 block">{texts.lastChange + deviceTime(updatedAt, locale)}</span>
                )}
              </>
            }
            testId="notify-marketing"
            checked={granted}
            disabled={saving.isPending}
            onChange={saving.send}
          />
        )}
      </Loaded>
    </PopupSection>
  )
}
