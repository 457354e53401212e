import type { PlatformId } from '#core/config/platforms.ts'
import type { AdRule } from '#core/settings/app-settings.ts'
import type { Rights } from './rights.ts'

/** The signed-in account's status. A missing boolean counts as false. */
export interface Entitlement {
  /** The owner of the service, not of a shop. */
  isOwner?: boolean
  isStaff?: boolean
  isAdmin?: boolean
  isMod?: boolean
  reviewer?: boolean
  /** `member` for whoever works in another owner's workspace. */
  teamRole: string
  /** Where they work. The local service alone sends it. */
  shopId?: string
  /** The local service alone sends them: read them with `useRight`. */
  rights?: Rights
  email: string
  connected: PlatformId[]
  connectOpen?: boolean
  pinnedHashtagLimit?: number
  onboarded?: boolean
  ads?: boolean
  adsLive?: boolean
  adMode?: 'timed' | 'per_actions'
  adIntervalMin?: number
  adEveryN?: number
  sharesTotal?: number
  adRule?: Partial<AdRule>
  accountStartedAt: string
  postsUsed: number
  aiTextUsed: number
}

export interface PlatformConnection {
  platform: PlatformId
  /** False marks a user name that was only noted down: connected means `oauth` is true. */
  oauth: boolean
  handle: string
  /** Instagram publishes for professional accounts only. */
  professional?: boolean | string
  publishScopes: string[]
  lastSyncAt?: string
  needsReconnect: boolean
  tokenExpiresAt?: string
}

export interface PlatformReadiness {
  id: PlatformId
  configured: boolean
  tiktokAudited?: boolean
}

export interface AccountIdentity {
  nickname: string
  businessName: string
  fullName: string
  /** The chosen picture as a data address, or empty. */
  avatarData: string
  photo: string
}

export interface AccountHomeStats {
  total: number
  published: number
  review: number
  scheduled: number
}

export interface AccountHome extends AccountIdentity {
  userEmail: string
  isMember: boolean
  workspaceOwnerName: string
  workspaceOwnerEmail: string
  entitlement: Entitlement
  location: string
  phone: string
  memberSince: string
  connections: PlatformConnection[]
  stats: AccountHomeStats
}

/** Staff of any rank read the details of a failure. */
export function hasStaffRole(entitlement: Entitlement | undefined): boolean {
  return Boolean(entitlement?.isAdmin || entitlement?.isMod || entitlement?.isStaff || entitlement?.isOwner)
}

export const MAX_NAME_LENGTH = 80

export function accountDisplayName(
  names: Partial<Record<'nickname' | 'businessName' | 'fallback', string | null>>,
): string {
  return names.nickname?.trim() || names.businessName?.trim() || names.fallback?.trim() || 'Hesabım'
}
