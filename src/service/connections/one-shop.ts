import type { PlatformId } from '#core/config/platforms.ts'
import { wasUsedWithin } from '#service/accounts/shop-use.ts'
import { notify, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { everyConnection, findConnection, unlinkAccount } from './connections.ts'

const IDLE_DAYS = 30

const tagOf = (handle: string) => `connected-elsewhere/${handle}`

/**
 * Whoever writes to an Instagram account is answered by one shop. Another gets it only once the first has been idle for
 * long; then the first lets go of it here, and its owner is told. A Facebook Page is known by its name alone, which several
 * may have.
 */
export function freeAccountFor(workspaceId: WorkspaceId, platform: PlatformId, handle: string): boolean {
  const own = findConnection(workspaceId, platform)
  if (platform !== 'instagram' || (own?.oauth && own.handle === handle)) return true
  const holders = everyConnection()
    .filter(({ value }) => value.oauth && value.platform === platform && value.handle === handle)
    .map(({ owner }) => owner)
  if (holders.some((holder) => wasUsedWithin(holder, IDLE_DAYS))) return false

  withdraw(ownerOf(workspaceId), tagOf(handle))
  for (const holder of holders) {
    unlinkAccount(holder, platform)
    notify(ownerOf(holder), {
      product: 'pelora',
      title: {
        tr: `@${handle} başka bir işletmeye bağlandı`,
        en: `@${handle} is connected to another business now`,
      },
      body: {
        tr: `Burada ${IDLE_DAYS} gündür kullanılmıyordu. Bunu yapan sen değilsen Instagram şifreni değiştir.`,
        en: `It was not used here for ${IDLE_DAYS} days. If this wasn’t you, change your Instagram password.`,
      },
      path: '/connect',
      isOpen: true,
      tag: tagOf(handle),
    })
  }
  return true
}
