import { useState } from 'react'
import { SupportDialog } from '#accounts/support/SupportDialog.tsx'
import { SupportRow } from '#accounts/support/SupportRow.tsx'
import { ShellPageHeader } from '#core/ui/ShellPageHeader.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { SettingsScreen } from './SettingsScreen.tsx'

export function SettingsPage() {
  const t = useDictionary()
  const [isSupportOpen, setSupportOpen] = useState(false)

  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={t('settings.title')} />
      <div className="max-w-2xl">
        <SettingsScreen />
        <div className="mt-6 border-t">
          <SupportRow onClick={() => setSupportOpen(true)} />
        </div>
        <SupportDialog open={isSupportOpen} onOpenChange={setSupportOpen} />
      </div>
    </div>
  )
}
