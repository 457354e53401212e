/*
 * Draws one platform's entry in a list of accounts: its logo and name, a line about its state, and
 * beside that either a badge for members or the connect controls. What it shows follows from two
 * flags, whether there is a connection and whether that connection still works at the given
 * moment. It keeps no state of its own and passes a press on to its parent through onConnect.
 */
import { CircleCheck } from 'lucide-react'
import type { SocialPlatform } from '#connections/catalog.ts'
import { endsSoon } from '#connections/ends-soon.ts'
import { hasExpired } from '#connections/expiry.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { AccountActions } from './AccountActions.tsx'
import { ConnectionFacts } from './ConnectionFacts.tsx'

const LINKED = defineTexts({ tr: 'Bağlı', en: 'Connected' })

interface AccountRowProps {
  platform: SocialPlatform
  connection: PlatformConnection | undefined
  /**
   * The moment that both hasExpired and endsSoon measure against, so the two cannot disagree
   * within one render.
   */
  now: number
  note: string | undefined
  isMember: boolean
  busy: boolean
  onConnect: () => void
}

export function AccountRow({ platform, connection, now, note, isMember, busy, onConnect }: AccountRowProps) {
  const { locale } = useLocale()
  const linked = useTexts(LINKED)
  // Comparing with true makes a missing connection and one without oauth both count as not
  // connected, so the branches below may read the connection's fields without a further check.
  const isConnected = connection?.oauth === true
  // A lost connection keeps its row, but nothing may say that posts can go there.
  const isUsable = isConnected && !hasExpired(connection, now)
  const hint = locale === 'en' ? platform.hintEn : platform.hintTr

  return (
    <li className="flex gap-3 py-3">
      <PlatformLogo id={platform.id} className="mt-0.5 size-10 shrink-0" />
      <div className="min-w-0 flex-1">
        <div className="flex flex-wrap items-center justify-between gap-x-3 gap-y-1">
          <div className="min-w-0 grow basis-24">
            <p className="flex items-center gap-1.5 font-semibold">
              {platform.name}
              {isUsable && <CircleCheck role="img" aria-label={linked} className="size-4 shrink-0 text-ok" />}
            </p>
            <p className="text-small text-soft">
              {!isConnected ? hint : connection.handle ? `@${connection.handle}` : linked}
            </p>
          </div>
          {isMember ? (
            <Badge lang="tr" variant={isUsable ? 'success' : 'secondary'}>
              {isUsable ? 'Kullanıma hazır' : 'Yönetici yetkisinde'}
            </Badge>
          ) : (
            <AccountActions
              platform={platform}
              connection={connection}
              isUsable={isUsable}
              isDue={!isUsable || endsSoon(connection, now)}
              busy={busy}
              onConnect={onConnect}
            />
          )}
          {isConnected && <ConnectionFacts connection={connection} isUsable={isUsable} />}
        </div>
        {note && <p className="mt-1.5 w-fit rounded-thumb bg-field px-2 py-1 text-smallest">{note}</p>}
      </div>
    </li>
  )
}
