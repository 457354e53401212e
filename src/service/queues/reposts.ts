import { randomUUID } from 'node:crypto'
import type { PlatformId } from '#core/config/platforms.ts'
import { MINUTE_MS, turkeyDay, wallToInstant } from '#locale/dates.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { isLive, isPublished, livePlatforms, type Post, type PublishRef } from '#posts/post.ts'
import { addPost, listPosts, requireDetails } from '#service/posts/posts.ts'
import { startPlan } from '#service/publishing/planned.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'

const LATELY_MS = 30 * MINUTE_MS

type Texts = Pick<Post, 'caption' | 'hashtags'>

/** A video that went from the phone straight to its platform cannot be sent again: no file of it is here. */
export function canRepeat(workspaceId: WorkspaceId, post: Post | undefined): post is Post {
  if (!post || !isPublished(post.status) || livePlatforms(post).length === 0) return false
  const { repostOf, videoAssetId } = requireDetails(workspaceId, post.id)
  return !repostOf && (post.mediaKind !== 'video' || Boolean(videoAssetId))
}

/** Nobody wants to see the same post twice in a day. */
export const isOfToday = ({ publishedAt }: Post) =>
  turkeyDay(new Date(publishedAt ?? 0)) === turkeyDay(Date.now())

/**
 * What some plan has repeated today. Whoever gives a post plans of its own wants it at the hour of each, so for those only
 * what went out just now counts.
 */
export function repeatedLately(workspaceId: WorkspaceId, hasOthers: boolean): (string | undefined)[] {
  const justNow = new Date(Date.now() - LATELY_MS).toISOString()
  const from = hasOthers ? wallToInstant(`${turkeyDay(Date.now())}T00:00`)! : justNow
  return listPosts(workspaceId, undefined, { from }).map(({ id }) => requireDetails(workspaceId, id).repostOf)
}

/** Its copies by the texts that they got: it may have been reworded for a platform that had refused it. */
function copiesByTexts(post: Post): Map<Texts, PublishRef[]> {
  const live = post.publishRefs.filter(isLive)
  const versions: Texts[] = [post, ...live.flatMap(({ texts }) => texts ?? [])]
  return Map.groupBy(live, ({ platform, texts = post }) => {
    const sent = textToPublish(texts, platform)
    return versions.find((version) => textToPublish(version, platform) === sent) ?? texts
  })
}

/** A post goes to a platform once, so its repeat is a new post, planned like any other; one for each of its texts. */
export function planRepost(
  workspaceId: WorkspaceId,
  original: Post,
  plannedBy: UserId,
  canReach: (platform: PlatformId) => boolean,
): void {
  // How late its turn may be was for the turn to judge.
  const dueAt = new Date()
  for (const [{ caption, hashtags }, copies] of copiesByTexts(original)) {
    const targets = copies.map(({ platform }) => platform).filter(canReach)
    if (targets.length === 0) continue
    // Written out, so that the type check asks here for each new field.
    const post: Post = {
      productName: original.productName,
      caption,
      hashtags,
      igFormat: original.igFormat,
      mediaKind: original.mediaKind,
      crop: original.crop,
      isSample: original.isSample,
      location: original.location,
      locationPageId: original.locationPageId,
      processedImage: original.processedImage,
      originalImage: original.originalImage,
      thumbnail: original.thumbnail,
      id: randomUUID(),
      createdAt: new Date().toISOString(),
      platform: targets[0] ?? original.platform,
      platforms: targets,
      targets,
      status: 'scheduled',
      scheduledAt: dueAt.toISOString(),
      missedAt: null,
      publishRefs: [],
      locationWarning: '',
      adsHandoffUrl: '',
      tokens: 0,
      aiProvider: '',
      legacyHandle: '',
    }
    addPost(workspaceId, post, {
      ...requireDetails(workspaceId, original.id),
      createdBy: plannedBy,
      repostOf: original.id,
      // The original stands there already, and hiding it must be enough.
      hiddenFromDiscover: true,
      submittedBy: undefined,
      draftedCaption: undefined,
      wishKey: undefined,
      rewrites: 0,
      // Its turn has looked for what has changed since.
      letGoAt: original.publishedAt ?? '',
      evenIf: [],
    })
    startPlan(workspaceId, { postId: post.id, plannedBy }, dueAt)
  }
}
