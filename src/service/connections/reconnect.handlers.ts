import { hasExpired } from '#connections/expiry.ts'
import type { ShellNotice } from '#core/session/shell-summary.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { Handlers } from '#service/feature.ts'
import { isTold } from '#service/notifications/notify.ts'
import { may } from '#service/team/rights.ts'
import { listConnections, lossTag } from './connections.ts'
import { lossOf, permissionJob } from './permissions.ts'

/**
 * For whoever can do it, unless the bell has told them already. A team member reads it where it matters, at the posts that
 * lack the account.
 */
function reconnectNotices(actor: Actor): ShellNotice[] {
  const { workspaceId, userId, locale } = actor
  if (!may(actor, 'manage')) return []
  return listConnections(workspaceId)
    .filter((account) => hasExpired(account) && !isTold(userId, lossTag(account.platform)))
    .map(({ platform }) => {
      const { title, body } = lossOf(platform)
      return { id: `reconnect-${platform}`, href: '/connect', title: title[locale], text: body[locale] }
    })
}

export const handlers: Handlers = {
  jobs: [permissionJob],
  summary: (actor) => ({ notices: reconnectNotices(actor) }),
}
