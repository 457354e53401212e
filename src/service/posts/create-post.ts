import { randomUUID } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'
import { normalizePlace } from '#business/place/place-choice.ts'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { readTime } from '#locale/dates.ts'
import { usesStoryTextOverlay } from '#media/story/bare-story.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { businessPlaceOf } from '#service/business/place.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { defineJob, jobStatus, type Job } from '#service/jobs/jobs.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { pinnedTagsFor } from '#service/writer/place-hashtags.ts'
import { removeDraftsReplacedBy } from './drafts.ts'
import { newDetails, newPost } from './new-post.ts'
import { checkPicture, requireUpload } from './pictures.ts'
import { addPost, findPost, readPost, removePost, requireDetails, type PostDetails } from './posts.ts'
import { countUse } from './usage.ts'
import { writePost } from './write-post.ts'

/** A post that has everything but, perhaps, its caption. */
interface Wish {
  post: Post
  details: PostDetails
  needsWriter: boolean
}

type Pictures = Pick<Post, 'processedImage' | 'originalImage' | 'thumbnail'> & Pick<PostDetails, 'variants'>

const UNREADABLE_TIME = {
  tr: 'Yayın zamanı okunamadı. Tarihi ve saati yeniden seç.',
  en: 'The publish time could not be read. Pick the date and time again.',
}

async function makePost({ owner, locale, input: { post, details, needsWriter } }: Job<Wish>): Promise<Post> {
  const written =
    needsWriter && !findPost(owner, post.id) ? await writePost(owner, post, details, { locale }) : undefined
  // A stop may have come between storing the post and closing the job.
  if (!findPost(owner, post.id)) {
    transaction(() => {
      removeDraftsReplacedBy(owner, post)
      addPost(
        owner,
        { ...post, ...written },
        { ...details, draftedCaption: written?.caption ?? post.caption },
      )
      countUse(owner, 'postsUsed', new Date())
      if (written) countUse(owner, 'aiTextUsed', new Date())
    })
  }
  return readPost(owner, post.id)
}

export const postJob = defineJob('make-post', makePost)

/** What was wished, without the addresses that each attempt uploads anew. */
function keyOfWish(input: PostGenerationInput): string {
  const wished = { ...input, processedImage: '', variants: null, sourceAssetId: null }
  return digestOf(JSON.stringify(wished))
}

/** Whether a post is there, and nobody has worked on it since it was made. */
function isUntouched(workspaceId: WorkspaceId, id: string): boolean {
  return (
    findPost(workspaceId, id) !== undefined &&
    isDeepStrictEqual(readPost(workspaceId, id), jobStatus(workspaceId, id)?.result)
  )
}

/** Whether the post with this id was made, or is being made, from a form that has been changed since. */
function isOfEarlierForm(workspaceId: WorkspaceId, id: string, wishKey: string): boolean {
  const details = findPost(workspaceId, id)
    ? requireDetails(workspaceId, id)
    : postJob.openInput(workspaceId, id)?.details
  return details !== undefined && details.wishKey !== wishKey
}

/**
 * The id of both the job and the post follows from the wish: that is what makes one wish one post. When an answer
 * was lost and the form was changed before the next try, an untouched first draft makes way. Any other stays, and
 * the changed wish gets the id that follows from that one.
 */
function idOfWish(workspaceId: WorkspaceId, wishId: string, wishKey: string): string {
  const id = digestOf(`${workspaceId}/${wishId}`).slice(0, 24)
  const isTaken = isOfEarlierForm(workspaceId, id, wishKey) && !isUntouched(workspaceId, id)
  return isTaken ? idOfWish(workspaceId, id, wishKey) : id
}

function isUnderWayOrMade(workspaceId: WorkspaceId, id: string, wishKey: string): boolean {
  const status = jobStatus(workspaceId, id)?.status
  const isThere = status === 'running' || (status === 'completed' && findPost(workspaceId, id) !== undefined)
  return isThere && !isOfEarlierForm(workspaceId, id, wishKey)
}

function wishedTime(text: string | null): string | null {
  const time = readTime(text)
  if (text && !time) throw new Refusal(UNREADABLE_TIME)
  return time?.toISOString() ?? null
}

async function keepPictures(workspaceId: WorkspaceId, input: PostGenerationInput): Promise<Pictures> {
  const processed = checkPicture(workspaceId, input.processedImage, 'processed')
  // A video's cover comes three times.
  const check = (picture: string) =>
    picture === input.processedImage ? processed : checkPicture(workspaceId, picture, 'variant')
  const [original, thumbnail] = [check(input.originalImage), check(input.thumbnail)]
  const variants = Object.entries(input.variants ?? {}).flatMap(([name, picture]) =>
    picture ? [{ name, keep: check(picture) }] : [],
  )

  return {
    processedImage: await processed(),
    originalImage: await original(),
    thumbnail: await thumbnail(),
    variants: Object.fromEntries(
      await Promise.all(variants.map(async ({ name, keep }) => [name, await keep()])),
    ),
  }
}

/** The business's place is not kept with the post, which gets the one that holds when it is sent. */
function ownPlaceOf(workspaceId: WorkspaceId, { locationOff, locationPick }: PostGenerationInput) {
  const place = locationOff ? null : normalizePlace(locationPick)
  return place?.id === businessPlaceOf(workspaceId)?.id ? null : place
}

function wishOf(
  actor: Actor,
  id: string,
  input: PostGenerationInput,
  { variants, ...pictures }: Pictures,
): Wish {
  const chosen = input.platforms.length > 0 ? input.platforms : [input.platform]
  const besideFacebook = input.facebookOnly ? [] : chosen
  const targets = [...new Set<PlatformId>(input.includeFacebook ? [...besideFacebook, 'facebook'] : chosen)]
  const place = ownPlaceOf(actor.workspaceId, input)
  const isStoryOnly = input.mediaKind !== 'video' && usesStoryTextOverlay(input.igFormat, targets)
  const hasCaption = !input.noText && !isStoryOnly
  const caption = hasCaption ? (input.readyCaption?.trim() ?? '') : ''
  const { pinnedHashtags, fixedSchemaId } = readShopSettings(actor.workspaceId)
  const pinned = caption
    ? pinnedTagsFor(pinnedHashtags, targets, (target) => captionForPlatform(caption, target))
    : []

  return {
    needsWriter: hasCaption && !caption,
    post: newPost({
      ...pictures,
      id,
      // Whatever time was wished: only the post's own page plans and publishes.
      status: 'review',
      scheduledAt: input.scheduledAt,
      createdAt: new Date().toISOString(),
      productName: input.productName,
      caption,
      hashtags: pinned.join(' '),
      platform: targets[0] ?? input.platform,
      targets,
      mediaKind: input.mediaKind ?? 'image',
      igFormat: input.igFormat,
      crop: input.crop ?? null,
      location: place?.name ?? '',
      locationPageId: place?.id ?? '',
    }),
    details: newDetails({
      createdBy: actor.userId,
      shareDesk: input.shareDesk,
      visualScore: input.visualScore,
      variants,
      sourceAssetId: input.sourceAssetId ?? null,
      titles: input.titles ?? {},
      alsoStory: input.alsoStory ?? false,
      locationOff: input.locationOff,
      topicBrief: input.topicBrief,
      schemaId: input.schemaId ?? fixedSchemaId,
      chosenTags: input.platformHashtags ?? {},
      wishKey: keyOfWish(input),
    }),
  }
}

/** Whatever can be refused is refused here, at once; the job only writes and stores. */
export async function startPostGeneration(
  actor: Actor,
  input: PostGenerationInput,
): Promise<{ jobId: string }> {
  const { workspaceId, locale } = actor
  const { wishId = randomUUID() } = input
  const wished = { ...input, scheduledAt: wishedTime(input.scheduledAt) }
  const wishKey = keyOfWish(wished)
  const knownId = idOfWish(workspaceId, wishId, wishKey)
  if (isUnderWayOrMade(workspaceId, knownId, wishKey)) return { jobId: knownId }

  if (input.sourceAssetId) requireUpload(workspaceId, input.sourceAssetId, 'source')
  const pictures = await keepPictures(workspaceId, input)
  const id = idOfWish(workspaceId, wishId, wishKey)
  if (isOfEarlierForm(workspaceId, id, wishKey)) removePost(workspaceId, id)
  if (!isUnderWayOrMade(workspaceId, id, wishKey))
    postJob.start(workspaceId, wishOf(actor, id, wished, pictures), { id, locale })
  return { jobId: id }
}
