/*
 * Looks after permissions that run out. Every 15 minutes the job goes through the connections made
 * by permission and does at most one thing for each: ends it, renews it or warns its owner.
 * endPermission can also be called directly when a permission is taken back early. The warning and
 * the loss go out under the same tag, which linkAccount and unlinkAccount withdraw.
 */
import { endsSoon } from '#connections/ends-soon.ts'
import { hasExpired, isRenewed } from '#connections/expiry.ts'
import { lacksOf } from '#connections/lacks.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { DAY_MS } from '#locale/dates.ts'
import { platformName } from '#platforms/names.ts'
import { noteWork } from '#service/current-work.ts'
import { forEachAlone } from '#service/failure.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { everyMinutes } from '#service/jobs/times.ts'
import { isTold, notify } from '#service/notifications/notify.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { logConnection } from './connect-log.ts'
import {
  datesOfPermission,
  everyConnection,
  findConnection,
  lossTag,
  PERMISSION_DAYS,
  saveConnection,
} from './connections.ts'

/** What customers write on these reaches the shop's inbox. */
const WITH_MESSAGES: PlatformId[] = ['instagram', 'facebook']

/**
 * Gives the words in both languages, as the notification takes them whole while the shell summary
 * picks the reader's own.
 */
export function lossOf(platform: PlatformId): { title: Bilingual; body: Bilingual } {
  const name = platformName(platform, 'catalog')
  return {
    title: { tr: `${name} bağlantısı koptu`, en: `${name} is disconnected` },
    body: WITH_MESSAGES.includes(platform)
      ? {
          tr: 'Paylaşım yapılamıyor, müşterilerin mesajları da gelmiyor. Hesabı yeniden bağla.',
          en: 'Nothing can be shared, and customers’ messages don’t come in either. Connect the account again.',
        }
      : {
          tr: 'Paylaşmaya devam etmek için hesabı yeniden bağla.',
          en: 'Connect the account again to keep sharing.',
        },
  }
}

function tellOwner(
  workspaceId: WorkspaceId,
  platform: PlatformId,
  words: { title: Bilingual; body: Bilingual },
): void {
  notify(ownerOf(workspaceId), {
    product: 'pelora',
    shop: workspaceId,
    ...words,
    path: '/connect',
    isOpen: true,
    tag: lossTag(platform),
  })
}

/** The permission has run out, or the person has taken it back on the platform. Its owner is told once. */
export function endPermission(workspaceId: WorkspaceId, platform: PlatformId): void {
  // Marking and telling belong together: once the account is marked, later calls return early, so
  // an owner missed here would not hear of it from them.
  transaction(() => {
    const account = findConnection(workspaceId, platform)
    // `needsReconnect` is what makes this happen once, however often the job finds the same
    // expired account.
    if (!account?.oauth || account.needsReconnect) return
    // A permission that ran out keeps its date. One taken back on day 10 of 60 gets that moment
    // instead of a date still to come.
    const tokenExpiresAt = hasExpired(account) ? account.tokenExpiresAt : new Date().toISOString()
    saveConnection(workspaceId, { ...account, needsReconnect: true, tokenExpiresAt })
    logConnection(platform, 'expired', 'access')
    tellOwner(workspaceId, platform, lossOf(platform))
  })
}

function tellOfEnd(workspaceId: WorkspaceId, account: PlatformConnection, now: number): void {
  const { platform, tokenExpiresAt = '' } = account
  // The job comes by again in 15 minutes, and without this check each pass in the last days would
  // repeat the warning.
  if (isTold(ownerOf(workspaceId), lossTag(platform))) return
  const at = Date.parse(tokenExpiresAt)
  tellOwner(workspaceId, platform, {
    title: {
      tr: lacksOf([platform], [account], { now, at }, 'tr'),
      en: lacksOf([platform], [account], { now, at }, 'en'),
    },
    body: {
      tr: 'Paylaşmaya devam etmek için hesabı o güne kadar yeniden bağla.',
      en: 'Connect the account again by then to keep sharing.',
    },
  })
}

/** Renews what can be renewed once half of its time is over, so that it ends only after a long stop of the service. */
export const permissionJob = defineRepeatingJob('look-after-permissions', everyMinutes(15), () => {
  const now = Date.now()
  // Half of 60 days is 30, so a permission given on 30 December is renewed from 29 January, when
  // 30 days are left.
  const renewedBefore = now + (PERMISSION_DAYS / 2) * DAY_MS
  forEachAlone(everyConnection(), ({ owner, value: account }) => {
    noteWork({ shop: owner })
    const { platform, tokenExpiresAt = '' } = account
    // The order matters. An expired account also lies before `renewedBefore`, so it must be ended
    // before renewal is considered, or a dead permission would get new dates. The warning comes
    // last, for those that are not renewed.
    if (hasExpired(account, now)) endPermission(owner, platform)
    else if (isRenewed(account) && Date.parse(tokenExpiresAt) <= renewedBefore)
      saveConnection(owner, { ...account, ...datesOfPermission(platform, now) })
    else if (endsSoon(account, now)) tellOfEnd(owner, account, now)
  })
})
