/*
 * Holds two short popups: one switches the language, the other links to the setup steps, guides
 * and common questions.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { pathIn } from '#site/meta/paths.ts'

/**
 * The names here must match those in `LEARNING_PATHS`, since the list below uses one name to read
 * both the label and the path.
 */
const LEARN = defineTexts({
  tr: { setup: 'Kurulum adımları', guides: 'Rehberler', questions: 'Sık sorulan sorular' },
  en: { setup: 'Setup steps', guides: 'Guides', questions: 'Frequently asked questions' },
})

/**
 * One path for each page, whatever the language; `pathIn` turns it into the link for the current
 * locale.
 */
const LEARNING_PATHS = { setup: '/kurulum', guides: '/rehber', questions: '/sss' }

/**
 * Each language is named in itself, so that a person can find their own whichever one is active.
 * `lang` lets a screen reader pronounce it accordingly.
 */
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
  const texts = useTexts(LEARN)
  const { locale } = useLocale()
  return (
    <ul className="divide-y">
      {(['setup', 'guides', 'questions'] as const).map((name) => (
        <li key={name}>
          <SettingsRow label={texts[name]} link={<Link to={pathIn(locale, LEARNING_PATHS[name])} />} />
        </li>
      ))}
    </ul>
  )
}
