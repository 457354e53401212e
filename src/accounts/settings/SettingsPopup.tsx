/*
 * Shows one settings popup, chosen by its id from `SETTINGS_POPUPS`, in a dialog with a skeleton
 * while its content loads. Closing leads back to a parent popup where one is set, and otherwise
 * calls `onClose`.
 */
import type { MouseEvent } from 'react'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { SETTINGS_POPUPS } from './popups.ts'
import { type SettingsPopupId, useSettings } from './settings-context.ts'
import { useLabel } from './use-label.ts'

interface SettingsPopupProps {
  id: SettingsPopupId
  onClose: () => void
  /** Told when a link in it is followed. */
  onNavigate?: () => void
}

export function SettingsPopup({ id, onClose, onNavigate }: SettingsPopupProps) {
  const label = useLabel()
  const { openPopup } = useSettings()
  const { title, Content, isWide, returnsTo } = SETTINGS_POPUPS[id]

  function noteLink({ target }: MouseEvent) {
    if (target instanceof Element && target.closest('a[href^="/"]:not([target], [download])')) onNavigate?.()
  }

  // One listener around the dialog hears the clicks of whatever content it holds, and `contents`
  // keeps the wrapper out of the layout. The key gives each popup a fresh dialog, so no state is
  // carried from one to the next.
  return (
    <div role="presentation" className="contents" onClick={noteLink}>
      <Dialog
        key={id}
        title={label(title)}
        className={isWide ? 'md:max-w-2xl' : undefined}
        onClose={returnsTo ? () => openPopup?.(returnsTo) : onClose}
      >
        <Content fallback={<Skeleton className={isWide ? 'h-80' : 'h-11'} />} />
      </Dialog>
    </div>
  )
}
