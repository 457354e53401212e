/*
 * Stores whether a shop credits the service under its posts, and adds that line to a text on its
 * way out. The text passed in is returned unchanged where the credit is off or does not fit.
 */
import { SHARE_CREDIT, SHARE_CREDIT_WITH_LINK, type ShareCreditSetting } from '#business/business-profile.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { fitsPlatform } from '#service/writer/fits-platform.ts'

/**
 * Instagram is absent because it has its own switch and gets the line without a link.
 */
const WITH_LINK: readonly PlatformId[] = ['facebook', 'linkedin', 'x']

const credits = collection<ShareCreditSetting>('share-credit')

export function readShareCredit(workspaceId: WorkspaceId): ShareCreditSetting {
  return credits.get(workspaceId, 'own') ?? { enabled: false, instagram: false }
}

export function saveShareCredit(
  actor: Actor,
  { enabled, instagram }: ShareCreditSetting,
): ShareCreditSetting {
  requireRight(actor, 'manage')
  // Instagram cannot stay on while the credit is off, so withCredit may read that flag alone.
  return credits.put(actor.workspaceId, 'own', { enabled, instagram: enabled && instagram })
}

/** A text on its way out. Where the line does not fit, the line is left out and never the shop's own words. */
export function withCredit(workspaceId: WorkspaceId, text: string, platform: PlatformId): string {
  const { enabled, instagram } = readShareCredit(workspaceId)
  const isWanted = platform === 'instagram' ? instagram : enabled && WITH_LINK.includes(platform)
  if (!isWanted) return text
  // The trim matters for an empty text, which would otherwise begin with blank lines.
  const credited = `${text}\n\n${platform === 'instagram' ? SHARE_CREDIT : SHARE_CREDIT_WITH_LINK}`.trim()
  return fitsPlatform(credited, platform) ? credited : text
}
