import type { Bilingual } from '#core/config/locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { isPublished, targetsLeft, type Post } from '#posts/post.ts'
import { isHidden, UPLOADED_HIDDEN } from '#posts/publish/hidden-video.ts'
import { INSTAGRAM_NOTES, INSTAGRAM_SUCCESS } from '#posts/publish/instagram-outcome.ts'
import { isVideoPlatform } from '#posts/publish/video-platform.ts'
import { addToDiscover } from '#service/discover/discover.ts'
import { findPost, updatePost } from '#service/posts/posts.ts'
import type { Copy, Submission } from '#service/sandbox/copies.ts'
import { learnFromPublished } from '#service/voice/samples.ts'
import type { DeliveryOutcome, Slot } from './delivery.ts'

export const ALREADY_LIVE = { tr: 'Bu paylaşım zaten yayında.', en: 'Already live.' }

const isPlaceRefused = (asked: Submission, copy: Copy) => Boolean(asked.place && !copy.place)

/** In Turkish for everybody: the page looks for these very sentences. */
function instagramMessage(asked: Submission, copy: Copy): Bilingual {
  const text = [
    `${INSTAGRAM_SUCCESS}.`,
    copy.closeComments && INSTAGRAM_NOTES.commentsClosed,
    isPlaceRefused(asked, copy) && INSTAGRAM_NOTES.placeRefused,
    copy.firstComment && INSTAGRAM_NOTES.firstComment,
    asked.lacksCommentRight && INSTAGRAM_NOTES.lacksCommentRight,
    copy.alsoStory && INSTAGRAM_NOTES.alsoStory,
  ]
    .filter(Boolean)
    .join(' ')
  return { tr: text, en: text }
}

function successMessage(asked: Submission, copy: Copy): Bilingual {
  if (copy.platform === 'instagram') return instagramMessage(asked, copy)
  if (isVideoPlatform(copy.platform) && isHidden(copy.video?.privacy)) return UPLOADED_HIDDEN[copy.platform]
  return { tr: 'Yayınlandı.', en: `Published on ${platformDisplayName(copy.platform)}.` }
}

/** The state of a post that has a copy and waits for no further one. A time that it did not wait for goes. */
export function asPublished(post: Post): Partial<Post> {
  const now = new Date().toISOString()
  return {
    ...((post.scheduledAt ?? '') > now && { scheduledAt: null }),
    missedAt: null,
    status: post.locationWarning ? 'published_without_location' : 'published',
    publishedAt: isPublished(post.status) ? post.publishedAt : now,
  }
}

/** Adds a copy to its post. A planned post stays planned until its last target has it. */
export function recordCopy(
  { workspaceId, postId, platform }: Slot,
  asked: Submission,
  copy: Copy,
): DeliveryOutcome {
  const before = findPost(workspaceId, postId)
  if (before) {
    const others = before.publishRefs.filter((ref) => ref.platform !== platform)
    const hidden = isHidden(copy.video?.privacy) && { hidden: true }
    const ref = { platform, url: '', remoteId: copy.id, ...hidden }
    const post = {
      ...before,
      // The post keeps the business's place that it was tagged with, whatever becomes of that. One that somebody has
      // picked for it meanwhile is for the accounts that are left.
      ...(copy.place && !before.location && { location: copy.place, locationPageId: copy.placeId ?? '' }),
      publishRefs: [...others, ref],
      locationWarning: isPlaceRefused(asked, copy) ? INSTAGRAM_NOTES.placeRefused : before.locationWarning,
    }
    const staysPlanned = post.status === 'scheduled' && targetsLeft(post).length > 0
    updatePost(workspaceId, postId, staysPlanned ? post : { ...post, ...asPublished(post) })
    addToDiscover(workspaceId, postId, copy)
    learnFromPublished(workspaceId, post, platform)
  }
  return {
    ok: true,
    message: successMessage(asked, copy),
    copyId: copy.id,
    commentsClosed: Boolean(copy.closeComments),
  }
}
