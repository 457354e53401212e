import { defineTexts } from '#core/config/locale.ts'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'

const REQUEST = defineTexts({ tr: 'Destek talebi', en: 'Support request' })

export function SupportRow({ onClick }: { onClick: () => void }) {
  const t = useDictionary()
  const request = useTexts(REQUEST)
  return (
    <SettingsRow label={t('settings.support')} value={<span aria-hidden>{request}</span>} onClick={onClick} />
  )
}
