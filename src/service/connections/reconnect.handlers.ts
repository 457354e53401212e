import { hasExpired } from '#connections/expiry.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { ShellNotice } from '#core/session/shell-summary.ts'
import { platformName } from '#platforms/names.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { Handlers } from '#service/feature.ts'
import { may } from '#service/team/rights.ts'
import { listConnections } from './connections.ts'

const TEXTS = defineTexts({
  tr: {
    title: (name: string) => `${name} bağlantısı koptu`,
    text: 'Paylaşmaya devam etmek için hesabı yeniden bağla.',
  },
  en: {
    title: (name) => `${name} is disconnected`,
    text: 'Connect the account again to keep sharing.',
  },
})

/** For whoever can do it. A team member reads it where it matters, at the posts that lack the account. */
function reconnectNotices(actor: Actor): ShellNotice[] {
  const { workspaceId, locale } = actor
  const texts = TEXTS[locale]
  if (!may(actor, 'manage')) return []
  return listConnections(workspaceId)
    .filter((connection) => hasExpired(connection))
    .map(({ platform }) => ({
      id: `reconnect-${platform}`,
      href: '/connect',
      title: texts.title(platformName(platform, 'catalog')),
      text: texts.text,
    }))
}

export const handlers: Handlers = { summary: (actor) => ({ notices: reconnectNotices(actor) }) }
