import { ShellPageHeader } from '#core/ui/ShellPageHeader.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { SettingsScreen } from './SettingsScreen.tsx'

export function SettingsPage() {
  const t = useDictionary()
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={t('settings.title')} />
      <div className="max-w-2xl">
        <SettingsScreen />
      </div>
    </div>
  )
}
