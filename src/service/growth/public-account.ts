/*
 * Reads the publicly visible side of an Instagram account from the sandbox: followers, number of
 * posts, average likes and comments, and recent texts. publicAccountOf does so for a workspace and
 * handle already known. findPublicAccount first searches every connection for the handle, then
 * builds the same result for each match and keeps one.
 */
import type { CompetitorMetrics } from '#planning/growth/growth.ts'
import { everyConnection } from '#service/connections/connections.ts'
import { type CountedCopy, sumOf } from '#service/planning/insights.ts'
import { followersOn, withFigures } from '#service/sandbox/audience.ts'
import { copies } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

const RECENT_POSTS = 12

/** What anybody sees on an Instagram profile. Reach, saves and shares are the account's own. */
interface PublicAccount {
  metrics: CompetitorMetrics
  posts: { text: string; likes: number }[]
}

function meanOf(posts: CountedCopy[], figure: 'likes' | 'comments'): number | null {
  // Unknown figures drop out of the mean but a zero stays: 10, unknown and 30 give 20.
  const known = posts.flatMap(({ figures }) => figures[figure] ?? [])
  const sum = sumOf(known)
  return sum === undefined ? null : Math.round(sum / known.length)
}

export function publicAccountOf(workspaceId: WorkspaceId, handle: string): PublicAccount {
  const account = { platform: 'instagram', handle } as const
  // Leaves out stories but keeps copies that carry no story flag.
  const where = { ...account, isStory: [false, null] }
  const recent = withFigures(workspaceId, copies.list(workspaceId, { where, limit: RECENT_POSTS }))
  // The averages cover the 12 posts read at most, while mediaCount counts all that match.
  return {
    metrics: {
      handle,
      biography: '',
      followersCount: followersOn(workspaceId, account, Date.now()) ?? null,
      mediaCount: copies.count(workspaceId, { where }),
      avgLikes: meanOf(recent, 'likes'),
      avgComments: meanOf(recent, 'comments'),
    },
    posts: recent.map(({ text, figures }) => ({ text, likes: figures.likes ?? 0 })),
  }
}

/** Only a business account can be looked up. Of several shops that took one name in the sandbox, the busiest. */
export function findPublicAccount(handle: string): PublicAccount | undefined {
  // Only the stored handle is lowered, so the caller has to pass it in lower case. No match gives
  // undefined.
  return everyConnection()
    .filter(
      ({ value }) =>
        value.platform === 'instagram' && value.professional && value.handle.toLowerCase() === handle,
    )
    .map(({ owner, value }) => publicAccountOf(owner, value.handle))
    .sort((one, other) => other.metrics.mediaCount - one.metrics.mediaCount)[0]
}
