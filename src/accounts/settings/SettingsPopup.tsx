import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { SETTINGS_POPUPS } from './popups.ts'
import { type SettingsPopupId, useSettings } from './settings-context.ts'
import { useLabel } from './use-label.ts'

export function SettingsPopup({ id, onClose }: { id: SettingsPopupId; onClose: () => void }) {
  const label = useLabel()
  const { openPopup } = useSettings()
  const { title, Content, isWide, returnsTo } = SETTINGS_POPUPS[id]

  return (
    <Dialog
      key={id}
      title={label(title)}
      className={isWide ? 'md:max-w-2xl' : undefined}
      onClose={returnsTo ? () => openPopup?.(returnsTo) : onClose}
    >
      <Content fallback={<Skeleton className={isWide ? 'h-80' : 'h-11'} />} />
    </Dialog>
  )
}
