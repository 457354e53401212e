/*
 * Shows the account panel as a modal with settings, an invite link, support and the ways out, next
 * to a support dialog that stays mounted when the panel goes. The parent owns `open`, and the
 * close button, the links and the swipe all report back through the same `onClose`. The wish to
 * see support is kept here, outside the panel.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Gift, X } from 'lucide-react'
import { useId, useState } from 'react'
import { WaysOut } from '#accounts/session/WaysOut.tsx'
import { SettingsScreen } from '#accounts/settings/SettingsScreen.tsx'
import { SupportDialog } from '#accounts/support/SupportDialog.tsx'
import { SupportRow } from '#accounts/support/SupportRow.tsx'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { ThemeToggle } from '#core/theme/ThemeToggle.tsx'
import { Button } from '#core/ui/Button.tsx'
import { CLOSE } from '#core/ui/overlay/Dialog.tsx'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { useSwipeAway } from './use-swipe-away.ts'

const INVITE = { tr: 'Arkadaşını Davet Et', en: 'Invite a Friend' }

/** Stays mounted when it is closed, so that the answer to a support request is not missed. */
export function AccountDrawer({ open, onClose }: { open: boolean; onClose: () => void }) {
  // Closing the drawer does not reset this. Unless the dialog has reported its own closing, it
  // shows again when the drawer is next opened.
  const [isSupportOpen, setSupportOpen] = useState(false)
  return (
    <>
      {open && <Panel onClose={onClose} onOpenSupport={() => setSupportOpen(true)} />}
      <SupportDialog open={open && isSupportOpen} onOpenChange={setSupportOpen} />
    </>
  )
}

/**
 * Mounted only while the drawer is open, so each opening starts with a fresh swipe offset. The
 * support state would be lost with it, which is why it lives in the parent.
 */
function Panel({ onClose, onOpenSupport }: { onClose: () => void; onOpenSupport: () => void }) {
  const t = useDictionary()
  const invite = useTexts(INVITE)
  const close = useTexts(CLOSE)
  const titleId = useId()
  // The admin row needs a positive answer from this query, so it is absent while the entitlement
  // is loading.
  const { data: entitlement } = useQuery(entitlementQuery())
  // `handle` goes on the head alone, so dragging in the body does not move the sheet. A drag from
  // x 200 to 280 covers 80 pixels, more than the 72 needed, and closes it; one to 270 covers 70
  // and springs back. At offset 0 no inline `translate` is set, which leaves the stylesheet's own
  // value in force.
  const { offset, handle } = useSwipeAway(onClose)

  return (
    <Modal onDismiss={onClose} aria-labelledby={titleId}>
      <div className="shell-sheet shell-drawer" style={{ translate: offset ? `${offset}px` : undefined }}>
        <div className="shell-sheet-head touch-pan-y select-none" {...handle}>
          <h2 id={titleId} className="flex-1 text-section">
            {t('settings.title')}
          </h2>
          <ThemeToggle />
          <Button variant="ghost" size="icon" aria-label={close} data-autofocus onClick={onClose}>
            <X />
          </Button>
        </div>
        <div tabIndex={-1} className="shell-sheet-body">
          <Button asChild variant="outline" className="mt-4 mb-6 w-full">
            <Link to="/profil" hash="davet" activeOptions={{ includeHash: true }} onClick={onClose}>
              <Gift />
              {invite}
            </Link>
          </Button>
          <SettingsScreen embedded onNavigate={onClose} />
          <div className="mt-6 divide-y border-t">
            <SupportRow onClick={onOpenSupport} />
            {(entitlement?.isOwner || entitlement?.isStaff) && (
              <SettingsRow
                label={t('settings.admin')}
                link={<a href={ADMIN_CONSOLE_ORIGIN} aria-label={t('settings.admin')} onClick={onClose} />}
              />
            )}
          </div>
          <WaysOut className="mt-6" />
        </div>
      </div>
    </Modal>
  )
}
