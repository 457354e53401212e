import { Link } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { ThemeSegmented } from '#core/theme/ThemeSegmented.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'

const LANGUAGES = [
  { value: 'tr', label: <span lang="tr">Türkçe</span> },
  { value: 'en', label: <span lang="en">English</span> },
] as const

const ACCOUNT_PAGES = [
  ['/profil', 'settings.profile'],
  ['/account', 'settings.account'],
  ['/connect', 'settings.rowLinks'],
  ['/ekip', 'settings.rowTeam'],
  ['/sablonlar', 'settings.rowLooks'],
] as const

interface SettingsScreenProps {
  /** Inside the account drawer, under the drawer's title. It may then be on screen twice. */
  embedded?: boolean
  onNavigate?: () => void
}

export function SettingsScreen({ embedded, onNavigate }: SettingsScreenProps) {
  const t = useDictionary()
  const { locale, setLocale } = useLocale()

  return (
    <div className="grid grid-cols-1 gap-6">
      <Group title={t('settings.preferences')} embedded={embedded}>
        <Choice label={t('settings.language')}>
          <SegmentedTabs
            label={t('settings.language')}
            options={LANGUAGES}
            value={locale}
            onChange={setLocale}
          />
        </Choice>
        <Choice label={t('settings.rowTheme')}>
          <ThemeSegmented />
        </Choice>
      </Group>
      <Group title={t('settings.groupAccount')} embedded={embedded}>
        {ACCOUNT_PAGES.map(([to, key]) => (
          <SettingsRow
            key={to}
            label={t(key)}
            link={<Link to={to} preload="intent" onClick={onNavigate} />}
          />
        ))}
      </Group>
    </div>
  )
}

function Group({ title, embedded, children }: { title: string; embedded?: boolean; children: ReactNode }) {
  const Heading = embedded ? 'h3' : 'h2'
  return (
    <section>
      <Heading className="text-name">{title}</Heading>
      <div className="mt-1 divide-y">{children}</div>
    </section>
  )
}

function Choice({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className="ui-row flex-wrap gap-y-1 *:last:grow">
      <span className="grow-999 font-medium">{label}</span>
      {children}
    </div>
  )
}
