/*
 * Draws one connected account with its name, status and expiry, and gives the owner one action for
 * it. The source of the entry decides which: an own account is disconnected right here, while one
 * from Sonvel gets a link to the page there.
 */
import { disconnectMutation } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import {
  ADS_CONNECT_PAGE,
  type ConnectedAccountEntry,
  connectedAccountPlatformLabel,
  connectionExpiryText,
  connectionStatusText,
} from './connected-accounts.ts'

/**
 * Exported because the list puts the same words on its own link to Sonvel.
 */
export const CONNECT_IN_ADS = defineTexts({ tr: "Sonvel'de bağla", en: 'Connect in Sonvel' })

const DISCONNECT = defineTexts({ tr: 'Kes', en: 'Disconnect' })

export function ConnectedAccountRow({ entry, isOwner }: { entry: ConnectedAccountEntry; isOwner: boolean }) {
  const { locale } = useLocale()
  // Belongs to this one row, so the button of another row doesn't show as working. The change is
  // sent at once and doesn't wait for the settings form to be saved.
  const disconnecting = useChange(disconnectMutation())
  const { platform, accountName, status, expiresAt } = entry
  // Also what justifies the cast to `PlatformId` below: an entry's platform is a plain string, but
  // own entries take it from a `PlatformConnection`.
  const isOwn = entry.source === 'pelora'
  const line = (...parts: string[]) => parts.filter(Boolean).join(' · ')
  const label = line(
    connectedAccountPlatformLabel(platform),
    accountName && (isOwn ? `@${accountName}` : accountName),
  )

  return (
    <li className="ui-row flex-wrap gap-y-0 *:first:min-w-32">
      <RowText
        label={label}
        hint={line(
          isOwn ? 'Pelora' : 'Sonvel',
          connectionStatusText(status, locale),
          connectionExpiryText(expiresAt, locale),
        )}
      />
      {isOwner && isOwn && (
        <WorkingButton
          variant="ghost"
          size="sm"
          working={disconnecting.isPending}
          onClick={() => disconnecting.send(platform as PlatformId)}
        >
          {DISCONNECT[locale]}
          <span className="sr-only">: {label}</span>
        </WorkingButton>
      )}
      {isOwner && !isOwn && (
        <Button asChild variant="ghost" size="sm">
          <a href={ADS_CONNECT_PAGE}>{CONNECT_IN_ADS[locale]}</a>
        </Button>
      )}
    </li>
  )
}
