// The one audience. Whatever figure a screen shows is counted from here, so that all screens agree.
// Nothing grows by itself: whoever tries the product sets the figures on the sandbox's pages.
import type { PlatformId } from '#core/config/platforms.ts'
import { turkeyDay } from '#locale/dates.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { comments } from './comments.ts'
import type { Copy, SetFigures } from './copies.ts'

export interface Figures extends SetFigures {
  /** Hidden ones too, replies not. */
  comments: number
}

export interface AudienceAccount {
  platform: PlatformId
  handle: string
}

/** The other platforms tell an app nothing about their audience. */
export const hasAudience = ({ platform }: Pick<AudienceAccount, 'platform'>) =>
  platform === 'instagram' || platform === 'facebook'

export const NO_AUDIENCE = {
  tr: 'Böyle bir hesap ya da gönderi yok.',
  en: 'There is no such account or post.',
}

export function withFigures(workspaceId: WorkspaceId, list: Copy[]): (Copy & { figures: Figures })[] {
  const commentCounts = comments.tally(workspaceId, 'copyId')
  return list.map((copy) => ({
    ...copy,
    figures: { ...copy.figures, comments: commentCounts[copy.id] ?? 0 },
  }))
}

/** For each account, its followers on the Turkish days on which they were set. */
const followers = collection<Record<string, number>>('sandbox-followers')

export const accountKey = ({ platform, handle }: AudienceAccount) => `${platform}:${handle}`

export function setFollowers(
  workspaceId: WorkspaceId,
  account: AudienceAccount,
  count: number,
  at: Date | number,
): void {
  const id = accountKey(account)
  followers.put(workspaceId, id, { ...followers.get(workspaceId, id), [turkeyDay(at)]: count })
}

/** The count that was last set on or before that day; undefined before the first. */
export function followersOn(
  workspaceId: WorkspaceId,
  account: AudienceAccount,
  at: Date | number,
): number | undefined {
  const byDay = followers.get(workspaceId, accountKey(account)) ?? {}
  const day = Object.keys(byDay)
    .sort()
    .findLast((known) => known <= turkeyDay(at))
  return day === undefined ? undefined : byDay[day]
}
