import type { Bilingual } from '#core/config/locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { isPublished, targetsLeft, type Post } from '#posts/post.ts'
import { INSTAGRAM_NOTES, INSTAGRAM_SUCCESS } from '#posts/publish/instagram-outcome.ts'
import { addToDiscover } from '#service/discover/discover.ts'
import { findPost, updatePost } from '#service/posts/posts.ts'
import type { Copy, Submission } from '#service/sandbox/copies.ts'
import { learnFromPublished } from '#service/voice/samples.ts'
import type { DeliveryOutcome, Slot } from './delivery.ts'

export const ALREADY_LIVE = { tr: 'Bu paylaşım zaten yayında.', en: 'Already live.' }

const VIDEO_MESSAGES: Record<string, Bilingual> = {
  private: {
    tr: 'Video gizli yüklendi. Doğrulama sonrası herkese açılabilir.',
    en: 'Video uploaded as private. It can be made public after verification.',
  },
  SELF_ONLY: {
    tr: 'Video TikTok’a ulaştı. Yalnızca sana görünür olarak işleniyor.',
    en: 'Video reached TikTok. Only you can see it.',
  },
}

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
  const name = platformDisplayName(copy.platform)
  return VIDEO_MESSAGES[copy.video?.privacy ?? ''] ?? { tr: 'Yayınlandı.', en: `Published on ${name}.` }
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
    const post = {
      ...before,
      // The post keeps the business's place that it was tagged with, whatever becomes of that. One that somebody has
      // picked for it meanwhile is for the accounts that are left.
      ...(copy.place && !before.location && { location: copy.place, locationPageId: copy.placeId ?? '' }),
      publishRefs: [...others, { platform, url: '', remoteId: copy.id }],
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
