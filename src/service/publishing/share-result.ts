import type { Bilingual, Locale } from '#core/config/locale.ts'
import { PLATFORM_IDS, type PlatformId } from '#core/config/platforms.ts'
import { MINUTE_MS } from '#locale/dates.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { isAllHidden, isHiddenOn, livePlatforms, type Post } from '#posts/post.ts'
import { hiddenOn, UPLOADED_HIDDEN } from '#posts/publish/hidden-video.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { type Message, notify, ring } from '#service/notifications/notify.ts'
import { aboutPosts } from '#service/posts/about-posts.ts'
import { findPost } from '#service/posts/posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { lastRefusals, readDelivery, type Slot } from './delivery.ts'

export interface Miss {
  platform: PlatformId
  reason: Bilingual
}

interface Share {
  postId: string
  userId: UserId
}

/** A long video is uploaded by then, or its page is gone. */
const LONGEST_WAIT_MS = 15 * MINUTE_MS
const isLongAgo = (startedAt: string) => Date.now() - Date.parse(startedAt) >= LONGEST_WAIT_MS

const LIVE_ON = { tr: 'Yayında', en: 'Live' }

const TITLES = {
  published: { tr: 'Gönderin yayında', en: 'Your post is live' },
  hidden: { tr: 'Videon gizli yüklendi', en: 'Your video was uploaded as private' },
  incomplete: { tr: 'Gönderin eksik paylaşıldı', en: 'Your post did not reach every account' },
  failed: { tr: 'Gönderin paylaşılamadı', en: 'Your post could not be shared' },
}

/** Of a post, the bell holds the last outcome. */
const shareTag = (postId: string) => `share/${postId}`

/** Says who refused a post and why, and who has it. Somebody's later success takes a failure back. */
export function shareResultOf(
  workspaceId: WorkspaceId,
  post: Post,
  misses: Miss[],
  note?: Bilingual,
): Omit<Message, 'title'> {
  const live = livePlatforms(post)
    .filter((platform) => !isHiddenOn(post, platform))
    .map(platformDisplayName)
    .join(', ')
  const body = (locale: Locale) =>
    [
      post.productName && `“${post.productName}”`,
      ...misses.map(({ platform, reason }) => {
        const name = platformDisplayName(platform)
        return reason[locale].startsWith(name) ? reason[locale] : `${name}: ${reason[locale]}`
      }),
      live && `${LIVE_ON[locale]}: ${live}.`,
      ...hiddenOn(post).map(
        (platform) => `${platformDisplayName(platform)}: ${UPLOADED_HIDDEN[platform][locale]}`,
      ),
      note?.[locale],
    ]
      .filter(Boolean)
      .join(' ')
  const hasFailed = misses.length > 0
  return {
    ...aboutPosts(workspaceId, [post], hasFailed ? 'unsent' : undefined),
    body: { tr: body('tr'), en: body('en') },
    severity: hasFailed ? 'critical' : 'info',
    tag: shareTag(post.id),
  }
}

/** By which a share's title is chosen, and a plan's. */
export function endOf(post: Post, misses: Miss[]): keyof typeof TITLES {
  if (misses.length > 0) return livePlatforms(post).length > 0 ? 'incomplete' : 'failed'
  return isAllHidden(post) ? 'hidden' : 'published'
}

/** A share is one call for each platform. Its one item says how the post stands, and is news only when that changes. */
export function tellShareResult({ workspaceId, postId }: Slot, userId: UserId, startedAt?: string): void {
  const post = findPost(workspaceId, postId)
  if (!post) return
  const live = livePlatforms(post)
  const refusals = lastRefusals(workspaceId, postId)
  const misses = PLATFORM_IDS.flatMap((platform) => {
    const reason = refusals[platform]
    return reason && !live.includes(platform) ? { platform, reason } : []
  })
  notify(userId, {
    ...shareResultOf(workspaceId, post, misses),
    // Whoever shared it hours ago may be asleep by now.
    ...(startedAt && isLongAgo(startedAt) && { severity: 'info' }),
    title: TITLES[endOf(post, misses)],
    kind: 'share_result',
    key: `${shareTag(postId)}/${live.join()}/${misses.map(({ platform }) => platform).join()}`,
    isSilent: true,
  })
  ringSoon(workspaceId, { postId, userId })
}

function ringSoon(workspaceId: WorkspaceId, share: Share): void {
  const id = `ring/${share.postId}/${share.userId}`
  shareRingJob.start(workspaceId, share, { id, dueAt: new Date(Date.now() + MINUTE_MS) })
}

/** Once for all accounts of a share, a minute after the last has answered. */
export const shareRingJob = defineJob<Share>('ring-for-share', ({ owner: workspaceId, input }) => {
  const { postId, userId } = input
  const isUnderWay = PLATFORM_IDS.some((platform) => {
    const { attempt } = readDelivery({ workspaceId, postId, platform })
    return attempt?.sharedBy === userId && !isLongAgo(attempt.startedAt)
  })
  if (isUnderWay) ringSoon(workspaceId, input)
  else ring(userId, shareTag(postId))
})
