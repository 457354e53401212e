import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'

const NOT_ACTIVE = defineTexts({ tr: 'Aktif değil', en: 'Not active' })

const LANGUAGES = [
  { value: 'tr', label: <span lang="tr">Türkçe</span> },
  { value: 'en', label: <span lang="en">English</span> },
] as const

export function LanguagePopup() {
  const t = useDictionary()
  const { locale, setLocale } = useLocale()
  return (
    <SegmentedTabs label={t('settings.language')} options={LANGUAGES} value={locale} onChange={setLocale} />
  )
}

export function TourPopup() {
  return <p className="text-soft">{useTexts(NOT_ACTIVE)}</p>
}
