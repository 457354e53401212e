import { platformConnectLabel } from '#connections/connect.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { needsPicture } from '#platforms/needs-picture.ts'
import { takesMedia } from '#platforms/rules/takes-media.ts'
import type { Post } from '#posts/post.ts'
import { isVideoPlatform } from '#posts/publish/video-platform.ts'

export const ACCOUNTS_TITLE = defineTexts({ tr: 'Paylaşılacak hesaplar', en: 'Accounts to share to' })

/** Offered whether connected or not. */
export const MAIN_TARGETS: readonly PlatformId[] = [
  'instagram',
  'facebook',
  ...PLATFORM_SPECS.map(({ id }) => id).filter((id) => id !== 'instagram'),
]

const takesPost =
  ({ mediaKind }: Pick<Post, 'mediaKind'>) =>
  (id: PlatformId) =>
    takesMedia(id, mediaKind ?? 'image')

/** The main ones, and after them whatever else is connected, if it takes such a post. */
export function offeredTargets(post: Pick<Post, 'mediaKind'>, linked: readonly PlatformId[]): PlatformId[] {
  return [...new Set([...MAIN_TARGETS, ...linked])].filter(takesPost(post))
}

export function targetLabel(platform: PlatformId): string {
  return platformConnectLabel(platform) ?? platformDisplayName(platform)
}

/** The order of choosing is the order of publishing, and the last target cannot be taken out. */
export function toggleTarget(selection: PlatformId[], platform: PlatformId): PlatformId[] {
  if (!selection.includes(platform)) return [...selection, platform]
  return selection.length > 1 ? selection.filter((id) => id !== platform) : selection
}

export function sameTargets(one: readonly PlatformId[], other: readonly PlatformId[]): boolean {
  return one.toSorted().join() === other.toSorted().join()
}

/** The connected platforms beyond a post's own targets that have no copy of it, and can get one from the server. */
export function repostCandidates(post: Post, linked: PlatformId[]): PlatformId[] {
  const { publishRefs, processedImage, targets } = post
  const isServersToSend = (id: PlatformId) =>
    !isVideoPlatform(id) && (processedImage !== '' || !needsPicture(id))
  return linked
    .filter(takesPost(post))
    .filter((id) => isServersToSend(id) && !targets.includes(id))
    .filter((id) => !publishRefs.some(({ platform }) => platform === id))
}
