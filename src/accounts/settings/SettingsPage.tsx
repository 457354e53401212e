import { useLocation } from '@tanstack/react-router'
import { useState } from 'react'
import { WaysOut } from '#accounts/session/WaysOut.tsx'
import { SupportDialog } from '#accounts/support/SupportDialog.tsx'
import { SupportRow } from '#accounts/support/SupportRow.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { SettingsScreen } from './SettingsScreen.tsx'

/** Fragments that the navigation leads to and that have no section here. */
const SECTIONS_NOT_BUILT = ['ekip', 'etiket', 'bio', 'skor']

const NOT_BUILT = {
  tr: 'Aradığın bölüm henüz hazır değil.',
  en: 'That section is not ready yet.',
}

export function SettingsPage() {
  const t = useDictionary()
  const notBuilt = useTexts(NOT_BUILT)
  const isNotBuilt = useLocation({ select: ({ hash }) => SECTIONS_NOT_BUILT.includes(hash) })
  const [isSupportOpen, setSupportOpen] = useState(false)

  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={t('settings.title')} />
      <div className="max-w-2xl">
        {isNotBuilt && (
          <p role="status" className="mb-6 rounded bg-idle-ground px-4 py-3 font-medium">
            {notBuilt}
          </p>
        )}
        <SettingsScreen />
        <div className="mt-6 border-t">
          <SupportRow onClick={() => setSupportOpen(true)} />
        </div>
        <WaysOut className="mt-6" />
        <SupportDialog open={isSupportOpen} onOpenChange={setSupportOpen} />
      </div>
    </div>
  )
}
