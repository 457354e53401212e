import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'

export function SupportRow({ onClick }: { onClick: () => void }) {
  const t = useDictionary()
  return (
    <SettingsRow
      label={t('settings.support')}
      value={
        <span aria-hidden lang="tr">
          Destek talebi
        </span>
      }
      onClick={onClick}
    />
  )
}
