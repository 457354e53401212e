import { hasExpired } from '#connections/expiry.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { ShellNotice } from '#core/session/shell-summary.ts'
import { platformName } from '#platforms/names.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { Handlers } from '#service/feature.ts'
import { listConnections } from './connections.ts'

const TEXTS = defineTexts({
  tr: {
    title: (name: string) => `${name} bağlantısı koptu`,
    forOwner: 'Paylaşmaya devam etmek için hesabı yeniden bağla.',
    forMember: 'İşletme sahibinin hesabı yeniden bağlaması gerekiyor.',
  },
  en: {
    title: (name) => `${name} is disconnected`,
    forOwner: 'Connect the account again to keep sharing.',
    forMember: 'The owner of the business needs to connect the account again.',
  },
})

function reconnectNotices({ workspaceId, isMember, locale }: Actor): ShellNotice[] {
  const texts = TEXTS[locale]
  return listConnections(workspaceId)
    .filter((connection) => hasExpired(connection))
    .map(({ platform }) => ({
      id: `reconnect-${platform}`,
      href: '/connect',
      title: texts.title(platformName(platform, 'catalog')),
      text: isMember ? texts.forMember : texts.forOwner,
    }))
}

export const handlers: Handlers = { summary: (actor) => ({ notices: reconnectNotices(actor) }) }
