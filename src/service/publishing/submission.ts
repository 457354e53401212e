import { randomUUID } from 'node:crypto'
import { PLACE_PLATFORMS } from '#business/place/business-place.ts'
import { COMMENTS_SCOPE, hasGrantedScope } from '#connections/scopes.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { SHORTENED_FOR, splitClosingTags } from '#platforms/rules/shorten.ts'
import type { Shown } from '#posts/goes-out.ts'
import { isBareStory, isTextOpen, livePlatforms, type Post } from '#posts/post.ts'
import type { TikTokPostOptions } from '#posts/publish/tiktok-options.ts'
import { placeOfPost } from '#service/business/place.ts'
import { withCredit } from '#service/business/share-credit.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { findConnection } from '#service/connections/connections.ts'
import { findAsset, findAssetByRef } from '#service/media/assets.ts'
import { requireDetails, requirePost, updatePost, type PostDetails } from '#service/posts/posts.ts'
import type { Submission } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { shortenForPlatform } from '#service/writer/fits-platform.ts'
import type { Slot } from './delivery.ts'
import { privacyOf } from './video-privacy.ts'

export type PostTexts = Partial<Pick<Post, 'caption' | 'hashtags'>>

/** What a call brings along; for the rest, what is stored holds. */
export interface ShareRequest extends PostTexts {
  targets?: PlatformId[]
  /** The accounts of a press that changes no targets. */
  ticked?: PlatformId[]
  shown?: Shown
  noLocation?: boolean
  /** The one that a device brings to the platform itself. */
  video?: Submission['video']
  /** What was answered about the stored one. */
  tiktok?: TikTokPostOptions
}

const REJECTED = {
  tr: 'Reddedilen gönderi yayınlanmaz. Metni yeniden üret ya da yeni bir gönderi oluştur.',
  en: 'A rejected post is not published. Generate its text again or make a new post.',
}

/** Those that stood in the page's fields, else the post's. */
const textsOf = (post: Post, { caption, hashtags }: PostTexts) => ({
  caption: caption ?? post.caption,
  hashtags: hashtags === undefined ? post.hashtags : normalizeHashtagText(hashtags),
})

/** They are stored until all the post's targets have it. */
export function keepTexts(workspaceId: WorkspaceId, post: Post, texts: PostTexts): Post {
  return isTextOpen(post) ? updatePost(workspaceId, post.id, textsOf(post, texts)) : post
}

/**
 * Stores the targets of a share, so that the post's page knows later which platforms still lack it and which were never
 * meant. A planned post keeps the targets of its plan.
 */
export function keepTargets(workspaceId: WorkspaceId, post: Post, { targets }: ShareRequest): Post {
  if (!targets?.length || post.status === 'scheduled') return post
  return updatePost(workspaceId, post.id, { targets: [...new Set([...targets, ...livePlatforms(post)])] })
}

/** In their order. */
export function picturesFor(
  platform: PlatformId,
  { processedImage }: Pick<Post, 'processedImage'>,
  { variants, morePictures = [] }: PostDetails,
): string[] {
  if (platform === 'x') return [variants.x ?? variants.feed ?? processedImage, ...morePictures]
  return [platform === 'instagram' ? processedImage : (variants.feed ?? processedImage)]
}

function storedVideo(
  workspaceId: WorkspaceId,
  platform: PlatformId,
  { videoAssetId }: PostDetails,
  { tiktok }: ShareRequest,
): Submission['video'] {
  const file = findAsset(workspaceId, videoAssetId ?? '')
  const privacy = privacyOf(workspaceId, platform, tiktok)
  return { assetId: file?.id, bytes: file?.size ?? 0, privacy }
}

function instagramTexts(
  workspaceId: WorkspaceId,
  text: string,
): Pick<Submission, 'text' | 'firstComment' | 'lacksCommentRight'> {
  const { body, tags } = splitClosingTags(text)
  const credited = (caption: string) => withCredit(workspaceId, caption, 'instagram')
  if (tags.length === 0 || !readShopSettings(workspaceId).firstCommentOn) return { text: credited(text) }
  return hasGrantedScope(findConnection(workspaceId, 'instagram')?.publishScopes, COMMENTS_SCOPE)
    ? { text: credited(body), firstComment: tags.join(' ') }
    : { text: credited(text), lacksCommentRight: true }
}

/** What one platform gets of a post. An approval holds for just this, whatever is added here. */
export function submissionOf(
  workspaceId: WorkspaceId,
  post: Post,
  platform: PlatformId,
  share: ShareRequest = {},
): Submission {
  const details = requireDetails(workspaceId, post.id)
  const isVideo = post.mediaKind === 'video'
  const isStory = isBareStory(post, [platform])
  const takesPlace = PLACE_PLATFORMS.includes(platform) && !(share.noLocation ?? details.locationOff)
  // A Story takes none, so none is added unasked.
  const place = takesPlace && (post.location || !isStory) ? placeOfPost(workspaceId, post) : undefined
  const whole = textToPublish(post, platform)
  // One that is too long and can no longer be edited would be refused for ever.
  const isShortened = SHORTENED_FOR.includes(platform) || !isTextOpen(post)
  const text = isShortened ? shortenForPlatform(whole, platform) : whole
  const [pictureId, ...morePictureIds] = picturesFor(platform, post, details).map(
    (picture) => findAssetByRef(workspaceId, picture)?.id ?? '',
  )
  const common: Submission = {
    reference: randomUUID(),
    platform,
    title: details.titles[platform] || (post.productName ?? ''),
    text: withCredit(workspaceId, text, platform),
    ...(post.processedImage && { pictureId, morePictureIds }),
    ...(place && { place: place.name, placeId: place.id }),
    ...(isVideo && { video: share.video ?? storedVideo(workspaceId, platform, details, share) }),
  }
  if (platform !== 'instagram') return common

  return {
    ...common,
    ...(isStory ? { text: '' } : instagramTexts(workspaceId, text)),
    isStory,
    alsoStory: details.alsoStory && !isVideo && !isStory,
    closeComments: readShopSettings(workspaceId).closeComments,
  }
}

/** What is to be sent. `keep` stores what came along; the texts of a post that all its targets have stay as they are. */
export function prepareSubmission(
  { workspaceId, postId, platform }: Slot,
  share: ShareRequest = {},
  keep?: (post: Post) => void,
): Submission {
  const post = requirePost(workspaceId, postId)
  if (post.status === 'rejected') throw new Refusal(REJECTED)
  keep?.(post)
  const texts = textsOf(post, share)
  return submissionOf(workspaceId, { ...requirePost(workspaceId, postId), ...texts }, platform, share)
}
