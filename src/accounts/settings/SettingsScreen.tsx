import { type ReactNode, useState } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import type { SettingsPopupId } from './settings-context.ts'
import { SettingsFrame } from './SettingsFrame.tsx'
import { SettingsGroups } from './SettingsGroups.tsx'
import { SettingsPopup } from './SettingsPopup.tsx'
import { SyncBanner } from './SyncBanner.tsx'

interface SettingsScreenProps {
  /** Inside the account drawer, under the drawer's title. It may then be on screen twice. */
  embedded?: boolean
  onNavigate?: () => void
  /** The popup that the address asks for, and how to take it out of the address. */
  linked?: { popup: SettingsPopupId; forget: () => void }
  /** The rows under the groups, for what is being searched; nothing where none is found. */
  children?: (search: string) => ReactNode
}

export function SettingsScreen({ embedded, onNavigate, linked, children }: SettingsScreenProps) {
  const t = useDictionary()
  const [search, setSearch] = useLeftState(embedded ? 'drawer-search' : 'search', '')
  const [chosen, setChosen] = useState<SettingsPopupId>()
  const popup = linked?.popup ?? chosen
  const more = children?.(search)

  function show(id?: SettingsPopupId) {
    linked?.forget()
    setChosen(id)
  }

  return (
    <SettingsFrame popup={popup} openPopup={show}>
      <div className="grid grid-cols-1 gap-6">
        <SearchField label={t('settings.search')} value={search} onValue={setSearch} />
        <SyncBanner search={search} />
        <SettingsGroups
          search={search}
          foundMore={Boolean(more)}
          embedded={embedded}
          onNavigate={onNavigate}
        />
        {more}
      </div>
      {popup && <SettingsPopup id={popup} onClose={() => show()} onNavigate={onNavigate} />}
    </SettingsFrame>
  )
}
