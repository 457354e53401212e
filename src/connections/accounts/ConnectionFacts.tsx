/*
 * Writes the small line of dates under a connected account: the last sync and the state of its
 * token. Either part can be missing, and the paragraph hides itself when both are.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { State } from '#core/ui/status/State.tsx'
import { formatDate } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'

const LOST = defineTexts({ tr: 'Bağlantı koptu, yeniden bağla', en: 'Connection lost, reconnect' })

/** When the account last answered, and how long its permission holds. Only a lost one is told in English too. */
export function ConnectionFacts({
  connection: { lastSyncAt, needsReconnect, tokenExpiresAt },
  isUsable,
}: {
  connection: PlatformConnection
  isUsable: boolean
}) {
  const { locale } = useLocale()
  // A missing time is parsed as an empty text and gives NaN, just as an unreadable one does, so
  // both leave the sync part out.
  const syncedAt = Date.parse(lastSyncAt ?? '')
  // A usable connection without an expiry date gets no token part, but an unusable one always
  // does. The text for a lost connection follows the reader's language and sets its own lang; the
  // others inherit Turkish.
  return (
    <p lang="tr" className="flex w-full flex-wrap gap-x-3 text-smallest text-soft empty:hidden">
      {!Number.isNaN(syncedAt) && <span>Son eşitleme: {formatDate(syncedAt)}</span>}
      {(!isUsable || tokenExpiresAt) && (
        <span className="flex flex-wrap items-baseline gap-x-1.5">
          Token:{' '}
          {isUsable ? (
            <State tone="done">Geçerli ({formatDate(tokenExpiresAt)})</State>
          ) : (
            <State tone="failed" lang={needsReconnect ? locale : undefined}>
              {needsReconnect ? LOST[locale] : 'Yenilenmeli'}
            </State>
          )}
        </span>
      )}
    </p>
  )
}
