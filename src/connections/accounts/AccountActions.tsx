/*
 * Shows the buttons with which an owner connects, reconnects or disconnects one account.
 * Connecting is left to the parent through onConnect, while disconnecting is asked about in a
 * dialog and then sent from here. What is drawn follows the connection: with OAuth there are
 * reconnect and disconnect buttons, otherwise a single connect button. A group around them keeps
 * the focus when those buttons change.
 */
import { RefreshCw } from 'lucide-react'
import { useRef, useState } from 'react'
import type { SocialPlatform } from '#connections/catalog.ts'
import { disconnectMutation } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const DisconnectDialog = lazyDialog(async () => (await import('./DisconnectDialog.tsx')).DisconnectDialog)

const TEXTS = defineTexts({
  tr: {
    connect: 'Bağla',
    reconnect: 'Yeniden bağla',
    disconnect: 'Kes',
    disconnectedToast: 'Bağlantı kesildi',
    disconnectFailed: 'Bağlantı kesilemedi. Yeniden dene.',
  },
  en: {
    connect: 'Connect',
    reconnect: 'Reconnect',
    disconnect: 'Disconnect',
    disconnectedToast: 'Disconnected',
    disconnectFailed: "Couldn't disconnect. Try again.",
  },
})

interface AccountActionsProps {
  platform: SocialPlatform
  connection: PlatformConnection | undefined
  /**
   * Matters only for an OAuth connection: when false, the group moves to the end of the row on
   * narrow screens.
   */
  isUsable: boolean
  /** Its permission has ended, or will within days. */
  isDue: boolean
  /**
   * Disables the buttons while a connection is being made, including the one that opens the
   * disconnect dialog.
   */
  busy: boolean
  onConnect: () => void
}

/** The owner's buttons at the end of a row. */
export function AccountActions({
  platform: { id, name },
  connection,
  isUsable,
  isDue,
  busy,
  onConnect,
}: AccountActionsProps) {
  const texts = useTexts(TEXTS)
  // The group has a tabIndex of -1, so script can focus it while the Tab key passes it by. The
  // next Tab then goes on from this place.
  const place = useRef<HTMLDivElement>(null)
  // The dialog is mounted only while this is true, so its code is not needed before the first
  // press.
  const [isAsking, setAsking] = useState(false)

  // The pressed button goes when the row changes, so the focus waits for the next one at their common place.
  const holdFocus = () => place.current?.focus({ preventScroll: true })

  const disconnecting = useChange(disconnectMutation(), {
    title: texts.disconnectFailed,
    // Runs after success only. The focus is moved here because the disconnect button leaves the
    // page once the connection is gone, and a keyboard user would lose their place with it.
    onDone() {
      toast(texts.disconnectedToast)
      holdFocus()
    },
  })

  // A connection without OAuth gets the single button too, but it reads "reconnect", since the
  // account is already known. "Connect" is kept for no connection at all.
  return (
    <div
      ref={place}
      role="group"
      aria-label={name}
      tabIndex={-1}
      // On a phone a lost connection says so before its buttons.
      className={cx(
        'flex flex-wrap items-center gap-x-3 gap-y-2 outline-none',
        connection?.oauth && !isUsable && 'max-sm:order-last',
      )}
    >
      {connection?.oauth ? (
        <>
          {isDue ? (
            <WorkingButton variant="outline" working={busy} onClick={onConnect}>
              <span className="sr-only">{name}: </span>
              {texts.reconnect}
            </WorkingButton>
          ) : (
            <Button
              variant="ghost"
              size="icon"
              title={`${name}: ${texts.reconnect}`}
              disabled={busy}
              onClick={onConnect}
            >
              {busy ? <Spinner /> : <RefreshCw />}
            </Button>
          )}
          <Button
            variant="ghost"
            className="min-w-11 justify-end"
            disabled={busy}
            onClick={() => setAsking(true)}
          >
            {texts.disconnect}
          </Button>
          {isAsking && (
            <DisconnectDialog
              platform={id}
              onConfirm={() => void disconnecting.send(id)}
              onClose={() => setAsking(false)}
            />
          )}
        </>
      ) : (
        <WorkingButton variant="outline" working={busy} onClick={onConnect}>
          {connection ? texts.reconnect : texts.connect}
        </WorkingButton>
      )}
    </div>
  )
}
