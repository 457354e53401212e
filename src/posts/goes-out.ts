// A press sends what its page showed, or nothing. The page names what it shows, its own changes included, and the service
// compares that with the stored post before it approves or sends anything. A shop's settings hold as they are by then.
import { PLACE_PLATFORMS } from '#business/place/business-place.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { type Held, isBareStory, isPublished, livePlatforms, type Post } from './post.ts'

const PARTS = [
  'caption',
  'hashtags',
  'productName',
  'titles',
  'pictures',
  'mediaKind',
  'igFormat',
  'videoSize',
  'videoUrl',
  'place',
  'locationOff',
  'alsoStory',
  'targets',
] as const

/**
 * All of a post that decides what goes out, and when. What a page cannot know is missing. A plan and an approval also name
 * what the page has told of what holds the post back.
 */
export interface Shown
  extends Partial<Pick<Post, (typeof PARTS)[number]>>, Pick<Held, 'heldBy' | 'heldWords'> {
  picture?: string
  /** Null without a plan, and missing once one has run. */
  plannedFor?: string | null
  /** The button said that the owner is asked first. */
  toOwner?: boolean
}

/** It has gone out, or could not. A plan does either by itself. */
export const hasRun = ({ status }: Pick<Post, 'status'>) => isPublished(status) || status === 'failed'

export function shownOf(post: Post): Shown {
  const { processedImage, status, scheduledAt } = post
  return {
    ...Object.fromEntries(PARTS.map((part) => [part, post[part]])),
    // The hosted server may answer the picture itself, which is too much to send back.
    picture: processedImage.startsWith('data:') ? undefined : processedImage,
    // One that was cancelled after some account had the post has left no time.
    plannedFor: status === 'scheduled' ? scheduledAt : hasRun(post) && scheduledAt ? undefined : null,
  }
}

/** What one platform gets, before anything is shortened for it. */
function contentFor(platform: PlatformId, post: Shown): unknown[] {
  const { caption = '', hashtags = '', productName, titles, mediaKind, igFormat, locationOff } = post
  const isVideo = mediaKind === 'video'
  const isStory = isBareStory({ igFormat }, [platform])
  const takesPlace = PLACE_PLATFORMS.includes(platform) && !isStory && !locationOff
  return [
    isStory || textToPublish({ caption, hashtags: normalizeHashtagText(hashtags) }, platform),
    (titles?.[platform] || (productName ?? '')).trim(),
    post.pictures?.[platform] ?? post.picture,
    isVideo && [post.videoSize, post.videoUrl],
    takesPlace && [post.place?.id, post.place?.name],
    platform === 'instagram' && !isVideo && !isStory && post.alsoStory,
  ]
}

/**
 * Whether these platforms would get of the stored post what was shown. Where none are named, all count that still lack
 * it, and so do the choice of accounts and the plan's time.
 */
export function isAsShown(stored: Post, shown: Shown, platforms?: readonly PlatformId[]): boolean {
  const now = shownOf(stored)
  const isKnown = ([part, value]: [string, unknown]) =>
    value !== undefined && now[part as keyof Shown] !== undefined
  const seen: Shown = { ...now, ...Object.fromEntries(Object.entries(shown).filter(isKnown)) }
  const isSame = (partOf: (one: Shown) => unknown) =>
    JSON.stringify(partOf(now)) === JSON.stringify(partOf(seen))

  const live = livePlatforms(stored)
  const accountsOf = ({ targets = [] }: Shown) =>
    (targets.length > 0 ? targets : [stored.platform]).filter((id) => !live.includes(id)).toSorted()
  const left = accountsOf(now)
  if (!platforms && left.length > 0 && !isSame((one) => [accountsOf(one), one.plannedFor])) return false
  return (platforms ?? left).every((platform) => isSame((one) => contentFor(platform, one)))
}
