/*
 * Works out from the stored records which steps of setting up a shop are done, so no step needs a
 * tick of its own in the store. `setupProgressOf` takes the posts from its caller, who may have
 * read them already, while `nextStepsOf` reads them itself and reuses three of the answers. The
 * count of connections also serves the shop score.
 */
import { isPublished, type Post } from '#posts/post.ts'
import { readAccount } from '#service/accounts/account.ts'
import { readBioSettings } from '#service/bio/bio-settings.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { listConnections } from '#service/connections/connections.ts'
import { listPlanItems } from '#service/planning/plan-items.ts'
import { listPosts } from '#service/posts/posts.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import type { NextSteps } from '#shopdesk/setup/next-steps.ts'
import type { SetupProgress } from '#shopdesk/setup/setup.ts'

/**
 * Counts connections made through `oauth`; any others are left out here and thus in the score as
 * well.
 */
export const countConnections = (workspaceId: WorkspaceId) =>
  listConnections(workspaceId).filter(({ oauth }) => oauth).length

/** A post that went out by plan keeps the time for which it was planned. */
const wasPlanned = ({ status, scheduledAt }: Post) =>
  status === 'scheduled' || (isPublished(status) && Boolean(scheduledAt))

/**
 * Three things are needed: a name, a place and a word about the business. Blanks alone do not
 * count. A name with a location but no sector, bio or topics still gives false.
 */
function hasBusinessDetails(workspaceId: WorkspaceId): boolean {
  const { businessName, location } = readAccount(ownerOf(workspaceId))
  const { address, sector, bio, hashtagTopics } = readShopSettings(workspaceId)
  return [businessName, location || address, sector || bio || hashtagTopics].every((text) => text?.trim())
}

/**
 * A draft is enough for `firstPost`, whereas `scheduled` asks for a post that is planned or that
 * went out with a planned time.
 */
export function setupProgressOf(workspaceId: WorkspaceId, posts: Post[]): SetupProgress {
  return {
    businessName: hasBusinessDetails(workspaceId),
    connected: countConnections(workspaceId) > 0,
    firstPost: posts.length > 0,
    scheduled: posts.some(wasPlanned),
    bioOn: readBioSettings(workspaceId).enabled,
  }
}

/** No screen asks for a goal, and the browser itself knows whether the assistant was tried. */
export function nextStepsOf(workspaceId: WorkspaceId): NextSteps {
  const { connected, firstPost, scheduled } = setupProgressOf(workspaceId, listPosts(workspaceId))
  const plan = listPlanItems(workspaceId).length > 0
  return { challenge: '', progress: { connected, shared: firstPost, scheduled, plan } }
}
