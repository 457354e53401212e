import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import type { SettingsInfoId } from './settings-info.ts'

interface SettingsInfoSheetProps {
  id: SettingsInfoId
  title: string
  onClose: () => void
}

export function SettingsInfoSheet({ title, onClose }: SettingsInfoSheetProps) {
  return (
    <Dialog title={title} onClose={onClose}>
      <NotBuiltYet section />
    </Dialog>
  )
}
