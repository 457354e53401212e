import { defineTexts } from '#core/config/locale.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { State } from '#core/ui/status/State.tsx'
import { formatDate } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'

const LOST = defineTexts({ tr: 'Bağlantı koptu, yeniden bağla', en: 'Connection lost, reconnect' })

/** When the account last answered and how long its permission holds. Only a lost one is told in English too. */
export function ConnectionFacts({ connection, now }: { connection: PlatformConnection; now: number }) {
  const syncedAt = Date.parse(connection.lastSyncAt ?? '')
  return (
    <p lang="tr" className="mt-1 flex flex-wrap gap-x-3 text-smallest text-soft">
      {!Number.isNaN(syncedAt) && <span>Son eşitleme: {formatDate(syncedAt)}</span>}
      <span className="flex flex-wrap items-baseline gap-x-1.5">
        Token: <TokenState connection={connection} now={now} />
      </span>
    </p>
  )
}

function TokenState({ connection, now }: { connection: PlatformConnection; now: number }) {
  const { locale } = useLocale()
  if (connection.needsReconnect) {
    return (
      <State tone="failed" lang={locale}>
        {LOST[locale]}
      </State>
    )
  }
  if (!connection.tokenExpiresAt) return <State tone="done">Aktif</State>
  const expiresAt = Date.parse(connection.tokenExpiresAt)
  if (expiresAt > now) return <State tone="done">Geçerli ({formatDate(expiresAt)})</State>
  return <State tone="failed">Yenilenmeli</State>
}
