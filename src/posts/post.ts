import type { PlaceChoice } from '#business/place/place-choice.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import { cutText } from '#locale/letters.ts'
import type { Crop, InstagramFormatKey } from '#media/formats.ts'
import type { ImageScore } from '#media/score/image-score.ts'
import { usesStoryTextOverlay } from '#media/story/bare-story.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import type { Approval, Submitted } from './review/approval.ts'

export type PostStatus =
  | 'review'
  | 'approved'
  | 'scheduled'
  | 'published'
  | 'published_without_location'
  | 'rejected'
  | 'failed'

/** One platform's copy of a post. */
export interface PublishRef {
  platform: PlatformId
  url: string
  remoteId: string
  /** A video that was uploaded for its owner's eyes only. */
  hidden?: boolean
  /** The texts that this copy went out with, where the post's were changed afterwards for other platforms. */
  texts?: Pick<Post, 'caption' | 'hashtags'>
}

export interface PlatformRefusal extends Bilingual {
  /** The idempotency key of that try. */
  key: string
  /** Nothing could go to the account then. Once it is connected again, the reason is past. */
  lackedAccount?: boolean
}

/** One row of a publish run. Rows live on the screen only. */
export interface PublishResult extends Submitted {
  platform: PlatformId
  ok: boolean
  message: string
  url?: string
  commentsClosed?: boolean
  /** Set by the page while the platform is being published. */
  pending?: boolean
}

/** A post's product has sold out, or its text tells a price that has changed or a date that has passed by its time. */
export const HELD_BY = ['soldOut', 'oldPrice', 'ended'] as const
export type HeldBy = (typeof HELD_BY)[number]

/** What holds a post back. */
export interface Held {
  heldBy?: HeldBy | null
  /** What no longer holds, as it stands in the text: "14 Şubat’a kadar", "480 TL", "%20". */
  heldWords?: string
  /** They stand on the picture, and not in the text. */
  isOnPicture?: boolean
  /** The same as a sentence: "Metinde 480 TL, kartta 520 TL". */
  heldFor?: Bilingual
  /** What the card says by now that they are about. */
  priceNow?: {
    name: string
    /** The post is not about this card, but names it. */
    isOther: boolean
    priceTl: number | null
    discountPercent: number | null
  }
}

/** Only the server makes and changes a post. Times are ISO instants. */
export interface Post extends Held {
  id: string
  status: PostStatus
  /** Absent outside a team's approval. A `scheduled` post that is `pending` does not go out. */
  approval?: Approval | null
  /** The team has changed or stopped a plan that the owner had approved, or it failed. This is the owner's to delete. */
  ownersPlan?: boolean
  /** Counts the changes of texts, time and accounts, and nothing else. Texts are stored over the count that was read. */
  edits?: number
  /** One text, or a section for each platform: see `platforms/caption/sections.ts`. */
  caption: string
  /** One line for all platforms. */
  hashtags: string
  productName?: string | null
  /** The platform that the picture was framed for, and the target when there is no other. */
  platform: PlatformId
  /** As chosen in the composer. */
  platforms: PlatformId[]
  /** Where the post is to go, as last stored. */
  targets: PlatformId[]
  igFormat?: InstagramFormatKey | null
  /** Anything but `video` is an image. */
  mediaKind?: MediaKind | null
  /** The finished picture; of a video, its cover. */
  processedImage: string
  originalImage: string
  thumbnail: string
  crop?: Crop | null
  /** Its photo is the composer's sample, which shows nobody's product. */
  isSample: boolean
  createdAt: string
  scheduledAt?: string | null
  publishedAt?: string | null
  /** Of a plan: why it does not go out unless something changes by its time. Of any other, lists may do without it. */
  heldBy?: HeldBy | null
  /** The planned time that passed while the service was off, until the post is planned or shared again. */
  missedAt: string | null
  publishRefs: PublishRef[]
  location: string
  locationPageId: string
  /** Why a platform refused the location tag. */
  locationWarning: string
  adsHandoffUrl: string
  /** Spent on the caption. */
  tokens: number
  /** Who wrote the caption; empty when the words are the person's own. */
  aiProvider: string
  visualScore?: ImageScore | null
  /**
   * Typed for single platforms in the composer; the others take `productName`. In lists, planned posts alone have this
   * and the next six.
   */
  titles?: ByPlatform
  /** What single platforms get in place of `processedImage`: of a Story, its picture for feeds. */
  pictures?: ByPlatform<string[]>
  /** The one that it would be tagged with: its own, else the business's. */
  place?: PlaceChoice | null
  locationOff?: boolean
  alsoStory?: boolean
  /** Of the video that the server holds; 0 without one. A device knows its own by it. */
  videoSize?: number
  /** Where that video is played from. */
  videoUrl?: string
  /** Why the platforms that lack the post refused it at their last try. Lists do without it. */
  refusals?: ByPlatform<PlatformRefusal>
  /** Where a device has begun to bring the video. Lists do without it. */
  unfinishedUploads?: PlatformId[]
  /** A handle noted before accounts could be connected. It never counts as a connection. */
  legacyHandle: string
}

/** The server's answer for a post that is gone, or that never was this workspace's. */
export const POST_NOT_FOUND = { tr: 'Paylaşım bulunamadı.', en: 'Post not found.' }

/** The server's answer to a change that was made out over an older state of the post. */
export const POST_CHANGED = {
  tr: 'Gönderi bu arada değişti. Son hâline bakıp yeniden dene.',
  en: 'Someone has changed it meanwhile. Look at it again, then try once more.',
}

export function isPublished(status: PostStatus): boolean {
  return status === 'published' || status === 'published_without_location'
}

export function isDraft(status: PostStatus): boolean {
  return status === 'review' || status === 'approved'
}

/** A plan that was made while nothing had to be approved counts as approved. */
export function isApproved({ approval, status }: Pick<Post, 'approval' | 'status'>): boolean {
  return approval ? approval === 'approved' : status === 'approved' || status === 'scheduled'
}

/** The owner counts on it, so their team may stop its plan, but not make the post go away. */
export function isOwnersPlan(post: Pick<Post, 'approval' | 'status' | 'ownersPlan'>): boolean {
  return post.ownersPlan === true || (post.status === 'scheduled' && isApproved(post))
}

/** A draft that the service wrote. It can be neither planned nor shared before it has one. */
export function lacksPhoto(post: Pick<Post, 'status' | 'processedImage'>): boolean {
  return isDraft(post.status) && !post.processedImage
}

/** Caption and hashtags as one text, in which form the composer takes them. */
export function wholeText({
  platform,
  caption,
  hashtags,
}: Pick<Post, 'platform' | 'caption' | 'hashtags'>): string {
  return `${captionForPlatform(caption, platform).trim()}\n\n${hashtags}`.trim()
}

/** Whether the post may be rewritten or rejected. For its text fields, see `isTextOpen`. */
export function isEditable(status: PostStatus): boolean {
  return !isPublished(status) && status !== 'rejected'
}

export function canSchedule(status: PostStatus): boolean {
  return isDraft(status) || status === 'scheduled'
}

export function isLive(ref: PublishRef): boolean {
  return Boolean(ref.url || ref.remoteId)
}

/** The platforms to which the post is never sent again. */
export function livePlatforms(post: Pick<Post, 'publishRefs'>): PlatformId[] {
  return post.publishRefs.filter(isLive).map((ref) => ref.platform)
}

export const targetsOf = ({ targets, platform }: Pick<Post, 'targets' | 'platform'>): PlatformId[] =>
  targets.length > 0 ? targets : [platform]

/** Where the post is still to go. */
export function targetsLeft(post: Pick<Post, 'targets' | 'platform' | 'publishRefs'>): PlatformId[] {
  const live = livePlatforms(post)
  return targetsOf(post).filter((platform) => !live.includes(platform))
}

/** Whether customers do not see the platform's copy. */
export const isHiddenOn = ({ publishRefs }: Pick<Post, 'publishRefs'>, platform: PlatformId) =>
  publishRefs.some((ref) => ref.platform === platform && ref.hidden)

/** Whether it is out, and customers see it nowhere. */
export function isAllHidden({ publishRefs }: Pick<Post, 'publishRefs'>): boolean {
  const live = publishRefs.filter(isLive)
  return live.length > 0 && live.every(({ hidden }) => hidden)
}

/** The texts that a platform has, or would get. */
export function textsOn(post: Post, platform: PlatformId): Pick<Post, 'caption' | 'hashtags'> {
  const { caption, hashtags } = post.publishRefs.find((ref) => ref.platform === platform)?.texts ?? post
  return { caption: captionForPlatform(caption, platform), hashtags }
}

export function isLiveOn(post: Pick<Post, 'publishRefs'>, platforms: readonly PlatformId[]): boolean {
  return platforms.every((platform) => livePlatforms(post).includes(platform))
}

/** A published post's texts can be changed while a target lacks it: that one may have refused them. */
export function isTextOpen(post: Pick<Post, 'status' | 'publishRefs' | 'targets'>): boolean {
  return !isPublished(post.status) || (post.publishRefs.some(isLive) && !isLiveOn(post, post.targets))
}

/** Also true of a planned post that some of its platforms have already. */
export function hasGoneOut(post: Pick<Post, 'status' | 'publishRefs'>): boolean {
  return isPublished(post.status) || post.publishRefs.some(isLive)
}

/** What a team's members may not delete while its approval rule is on. */
export function isShared(post: Pick<Post, 'status' | 'publishRefs' | 'ownersPlan'>): boolean {
  return post.status === 'scheduled' || hasGoneOut(post) || post.ownersPlan === true
}

/** The platforms to name beside a post: those that have it once it is out, else those that it is meant for. */
export function platformsOf(post: Post): PlatformId[] {
  const known = post.status === 'scheduled' ? [...livePlatforms(post), ...post.targets] : livePlatforms(post)
  const platforms = [known, post.targets, post.platforms].find((named) => named.length > 0)
  return platforms ? [...new Set(platforms)] : [post.platform]
}

/** Whether the platform was chosen in the composer. */
export function isMadeFor(post: Pick<Post, 'platform' | 'platforms'>, platform: PlatformId): boolean {
  return post.platform === platform || post.platforms.includes(platform)
}

/** A Story on Instagram alone has neither caption nor hashtags, and takes no comments. */
export function isBareStory({ igFormat }: Pick<Post, 'igFormat'>, targets: readonly PlatformId[]): boolean {
  return usesStoryTextOverlay(igFormat, targets)
}

/** More than a card shows; a screen reader would read out all the rest as the link's name. */
const CARD_CAPTION_MAX = 280

/** What a card shows of the post's words: the beginning of those for its own platform, else for the first with any. */
export function cardCaption(post: Post): string {
  const named = platformsOf(post)
  const shown = [post.platform, ...named].find((one) => named.includes(one) && !isBareStory(post, [one]))
  return shown ? cutText(textsOn(post, shown).caption, CARD_CAPTION_MAX) : ''
}

export function initialTargets(post: Pick<Post, 'targets'>): PlatformId[] {
  return post.targets.length > 0 ? post.targets : ['instagram']
}

export function isFailedResult(result: PublishResult): boolean {
  return !result.ok && !result.pending && !result.awaitsApproval
}
