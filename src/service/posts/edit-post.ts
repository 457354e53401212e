import { normalizePlace } from '#business/place/place-choice.ts'
import { quotesReview } from '#composer/review-card/review-card.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import type { VideoAttachment } from '#posts/picked-video.ts'
import { hasGoneOut, isApproved, isPublished, isTextOpen, livePlatforms, type Post } from '#posts/post.ts'
import type { Submitted } from '#posts/review/approval.ts'
import type { RewriteRequest, Rewritten } from '#posts/rewrite-options.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findAsset, isSameFile, removeAsset } from '#service/media/assets.ts'
import { requireFitsPlan } from '#service/publishing/planned.ts'
import { haltDeliveries } from '#service/publishing/release-post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { editPost } from '#service/team/approval.ts'
import { needsApproval } from '#service/team/rights.ts'
import { withAmountsOf } from '#service/writer/amounts.ts'
import { changeAsSeen, PostChanged } from './change-as-seen.ts'
import { requireUpload } from './pictures.ts'
import { filesOf, unusedOf } from './post-files.ts'
import { requireDetails, requirePost, updateDetails, updatePost, type PostDetails } from './posts.ts'
import { priceUpdater } from './price-of-today.ts'
import { isKnownProduct, rewordPost } from './reword-post.ts'
import { countUse } from './usage.ts'
import { writePost } from './write-post.ts'

type Saved = { ok: true } & Submitted

const ALREADY_PUBLISHED = {
  tr: 'Bu gönderi yayınlandı; artık değiştirilemez.',
  en: 'This post has been published and can no longer be changed.',
}
const CHANGED_MEANWHILE = {
  tr: 'Metin bu arada değiştirildi. Yine de yenilemek istersen tekrar dene.',
  en: 'The text was changed in the meantime. Try again if you still want it rewritten.',
}
const IS_QUOTE = {
  tr: 'Bu metin müşterinin sözleri; yeniden yazılmaz. Eklemek istediğini kendin yazabilirsin.',
  en: 'These are the customer’s words and are not rewritten. You can add your own.',
}
const NO_NAME = { tr: 'Önce başlığa ürünün adını yaz.', en: 'First put the product’s name in the title.' }
const NOT_A_VIDEO = { tr: 'Bu gönderi bir video gönderisi değil.', en: 'This is not a video post.' }
const UNKNOWN_PLACE = {
  tr: 'Bu konum tanınmadı. Yeniden seç.',
  en: 'This place is not known. Pick it again.',
}

function requireUnpublished(workspaceId: WorkspaceId, id: string): Post {
  const post = requirePost(workspaceId, id)
  if (isPublished(post.status)) throw new Refusal(ALREADY_PUBLISHED, 409)
  return post
}

export function savePostText(
  actor: Actor,
  {
    id,
    caption,
    hashtags,
    productName,
    edits,
  }: Pick<Post, 'id' | 'caption' | 'hashtags' | 'productName' | 'edits'>,
): { hashtags: string } & Submitted {
  const { workspaceId } = actor
  const texts = { caption, hashtags: normalizeHashtagText(hashtags), productName }
  const save = () => {
    const before = requirePost(workspaceId, id)
    if (!isTextOpen(before)) throw new Refusal(ALREADY_PUBLISHED, 409)
    // A corrected title holds everywhere, also where the composer gave a platform one of its own.
    if (productName !== (before.productName ?? '')) updateDetails(workspaceId, id, { titles: {} })
    // The writer's words stay the writer's when a person takes them as they are.
    if (caption === requireDetails(workspaceId, id).proposedCaption)
      updateDetails(workspaceId, id, { draftedCaption: caption })
    const saved = updatePost(workspaceId, id, texts)
    if (saved.status === 'scheduled') requireFitsPlan(workspaceId, saved)
    // Whoever corrects what was rejected wants it to go out after all, and with these very words.
    if (saved.status === 'rejected' && saved.edits !== before.edits)
      updatePost(workspaceId, id, { status: 'review' })
  }
  const submitted = changeAsSeen(workspaceId, id, edits, () => editPost(actor, id, save))
  return { hashtags: texts.hashtags, ...submitted }
}

/** The staff can send a failed plan again. */
const goesOutUnasked = ({ status }: Post) => status === 'scheduled' || status === 'failed'

/**
 * Writes the caption anew and stores it, unless it could go out before anybody has read it. A rejected post becomes a
 * draft again.
 */
export async function regenerateCaption(actor: Actor, request: RewriteRequest): Promise<Rewritten> {
  const { workspaceId, locale } = actor
  const { id, tone, length } =
    typeof request === 'string' ? ({ id: request, tone: '', length: '' } as const) : request
  const before = requireUnpublished(workspaceId, id)
  const details = requireDetails(workspaceId, id)
  if (quotesReview(details.draftedCaption)) throw new Refusal(IS_QUOTE)
  if (!before.productName?.trim()) throw new Refusal(NO_NAME)
  const update = priceUpdater(workspaceId, before)
  const shown = update(captionForPlatform(before.caption, before.platform))
  const told = {
    rewrites: details.rewrites + 1,
    topicBrief: withAmountsOf(shown, update(details.topicBrief), before.productName ?? ''),
  }
  const style = { locale, tone: tone || undefined, length: length || undefined }
  const isOfProduct =
    before.aiProvider !== '' ||
    details.topicBrief !== '' ||
    isKnownProduct(workspaceId, before.productName, locale)
  const written = isOfProduct
    ? await writePost(workspaceId, before, { ...details, ...told }, style)
    : await rewordPost(workspaceId, before, details, style)

  // A provider takes its time: meanwhile the post may have gone out, or somebody saved words of their own.
  const now = requireUnpublished(workspaceId, id)
  if (now.caption !== before.caption || now.hashtags !== before.hashtags)
    throw new Refusal(CHANGED_MEANWHILE, 409)
  const { caption, hashtags } = written
  countUse(workspaceId, 'aiTextUsed', new Date())
  if (goesOutUnasked(now)) {
    updateDetails(workspaceId, id, { ...told, proposedCaption: caption })
    return { caption, hashtags, proposedOver: now.edits ?? 0 }
  }
  const submitted = editPost(actor, id, () => {
    const status = now.status === 'rejected' ? 'review' : now.status
    updatePost(workspaceId, id, { ...written, tokens: now.tokens + written.tokens, status })
    updateDetails(workspaceId, id, { ...told, draftedCaption: caption })
  })
  return { caption, hashtags, ...submitted }
}

/** Two empty values take the place away. */
export function setPostLocation(
  actor: Actor,
  { id, location, locationPageId }: Pick<Post, 'id' | 'location' | 'locationPageId'>,
): Saved {
  requireUnpublished(actor.workspaceId, id)
  const place = normalizePlace({ id: locationPageId, name: location })
  if (!place && (location || locationPageId)) throw new Refusal(UNKNOWN_PLACE)
  const picked = { location: place?.name ?? '', locationPageId: place?.id ?? '' }
  return { ok: true, ...editPost(actor, id, () => updatePost(actor.workspaceId, id, picked)) }
}

export function setPostOption(
  actor: Actor,
  id: string,
  option: Partial<Pick<PostDetails, 'alsoStory' | 'locationOff'>>,
): Saved {
  requireUnpublished(actor.workspaceId, id)
  return { ok: true, ...editPost(actor, id, () => updateDetails(actor.workspaceId, id, option)) }
}

/** Nothing brings a platform the replaced video any more. Where one has got it since the pick, it stays the post's. */
function stopEarlierVideo(workspaceId: WorkspaceId, postId: string, live: PlatformId[]): void {
  haltDeliveries(workspaceId, postId)
  const now = livePlatforms(requirePost(workspaceId, postId))
  if (now.some((platform) => !live.includes(platform))) throw new PostChanged()
}

/**
 * A video that takes another one's place brings its own cover, and the replaced files go. A page that was loaded anew
 * brings the approved video once more: then the approved file stays the post's.
 */
export async function attachVideo(
  actor: Actor,
  { postId, assetId, coverId, live }: VideoAttachment,
): Promise<Saved> {
  const { workspaceId } = actor
  const storedVideo = () => findAsset(workspaceId, requireDetails(workspaceId, postId).videoAssetId ?? '')
  const compared = storedVideo()
  const isSame = await isSameFile(compared, findAsset(workspaceId, assetId))

  const post = requirePost(workspaceId, postId)
  if (post.mediaKind !== 'video') throw new Refusal(NOT_A_VIDEO)
  requireUpload(workspaceId, assetId, 'video')
  const cover = coverId && requireUpload(workspaceId, coverId, 'processed')
  const stored = storedVideo()
  const isBroughtAgain = isSame && stored?.id === compared?.id
  // The upload of a new post takes its time. What somebody has picked for it meanwhile stays, with its cover.
  if (!cover && !isBroughtAgain && stored) throw new PostChanged()
  if (isBroughtAgain && isApproved(post) && needsApproval(actor)) return { ok: true }
  const before = filesOf(workspaceId, postId)
  const submitted = editPost(actor, postId, () => {
    if (live && !isBroughtAgain) stopEarlierVideo(workspaceId, postId, live)
    updateDetails(workspaceId, postId, { videoAssetId: assetId, ...(cover && { visualScore: null }) })
    if (!cover) return
    const now = requirePost(workspaceId, postId)
    // Lists go on showing what customers see.
    const thumbnail = hasGoneOut(now) ? now.thumbnail : cover
    updatePost(workspaceId, postId, { processedImage: cover, originalImage: cover, thumbnail })
  })
  await Promise.all(unusedOf(workspaceId, before).map((file) => removeAsset(workspaceId, file)))
  return { ok: true, ...submitted }
}
