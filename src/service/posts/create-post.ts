/*
 * Turns a request from the composer into a job that writes and stores a post. The time, the source
 * upload and the pictures are checked before the job starts, so a refusal reaches the caller
 * directly. An id found from the wish leads a repeated request to the job or post that exists
 * already, and the files brought by the repeat are dropped where nothing uses them. Storing
 * pictures takes time, so the id is looked up before and after it; from the second lookup to the
 * start of the job nothing awaits, and no other request can slip in between.
 */
import { randomUUID } from 'node:crypto'
import { normalizePlace } from '#business/place/place-choice.ts'
import type { PostGenerationInput } from '#composer/create/generation-input.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { readTime } from '#locale/dates.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { isBareStory, type Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { businessPlaceOf } from '#service/business/place.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { logFailure } from '#service/failure.ts'
import { removeAsset } from '#service/media/assets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { nameWithoutNote } from '#service/writer/notes/sort-notes.ts'
import { lines } from '#service/writer/own/lines.ts'
import { pinnedTagsFor } from '#service/writer/place-hashtags.ts'
import { postJob, type PreparedPost } from './make-post.ts'
import { newDetails, newPost } from './new-post.ts'
import { checkPicture, requireUpload } from './pictures.ts'
import { filesIn, filesOf, unusedOf } from './post-files.ts'
import { removePost, type PostDetails } from './posts.ts'
import { idOfWish, isOfEarlierForm, isUnderWayOrMade, keyOfWish } from './wish-id.ts'

/**
 * The variants belong to the details and the rest to the post, so `preparePost` takes them apart
 * again.
 */
type Pictures = Pick<Post, 'processedImage' | 'originalImage' | 'thumbnail'> & Pick<PostDetails, 'variants'>

const UNREADABLE_TIME = {
  tr: 'Yayın zamanı okunamadı. Tarihi ve saati yeniden seç.',
  en: 'The publish time could not be read. Pick the date and time again.',
}

/**
 * Text from which no time can be read is refused, or the post would silently lose its wished time.
 * A missing time is no error and stays null.
 */
function wishedTime(text: string | null): string | null {
  const time = readTime(text)
  if (text && !time) throw new Refusal(UNREADABLE_TIME)
  return time?.toISOString() ?? null
}

/**
 * Works in two rounds: `checkPicture` hands back a function for each picture, and these are called
 * only after all pictures have been checked. A refusal of the last variant thus comes before the
 * first of them has run.
 */
async function keepPictures(workspaceId: WorkspaceId, input: PostGenerationInput): Promise<Pictures> {
  const processed = checkPicture(workspaceId, input.processedImage, 'processed')
  // A video's cover comes three times.
  const check = (picture: string) =>
    picture === input.processedImage ? processed : checkPicture(workspaceId, picture, 'variant')
  // With the same picture in all three places, `checkPicture` runs once and its function is called
  // three times.
  const [original, thumbnail] = [check(input.originalImage), check(input.thumbnail)]
  // A variant without a picture is left out, so its name does not appear in the result.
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
  // Gives null for a location that is switched off, for a missing pick and for a pick that is the
  // business's own place.
  const place = locationOff ? null : normalizePlace(locationPick)
  return place?.id === businessPlaceOf(workspaceId)?.id ? null : place
}

/** The platforms that the post is for. The composer keeps Facebook apart from the others. */
function chosenTargets({
  platforms,
  platform,
  includeFacebook,
  facebookOnly,
}: PostGenerationInput): PlatformId[] {
  // `facebookOnly` counts only together with `includeFacebook`.
  if (includeFacebook && facebookOnly) return ['facebook']
  // The single `platform` steps in when the list is empty: no platforms, platform instagram and
  // `includeFacebook` give instagram, facebook. The set keeps a Facebook that was chosen already
  // from being listed twice, and the order matters, since the first target becomes the post's
  // `platform`.
  const chosen = platforms.length > 0 ? platforms : [platform]
  return [...new Set([...chosen, ...(includeFacebook ? ['facebook' as const] : [])])]
}

/**
 * Stores nothing itself. It expects pictures that `keepPictures` has already stored and an input
 * whose time has been read.
 */
function preparePost(
  { userId, workspaceId }: Actor,
  id: string,
  input: PostGenerationInput,
  { variants, ...pictures }: Pictures,
): PreparedPost {
  const targets = chosenTargets(input)
  const place = ownPlaceOf(workspaceId, input)
  const productName = nameWithoutNote(input.productName)
  // There are three cases. With `noText` or a bare story the caption stays empty and no writer is
  // needed. A ready caption is kept without the spaces around it. One that is missing or only
  // spaces leaves the caption empty and asks for the writer.
  const hasCaption = !input.noText && !isBareStory(input, targets)
  const caption = hasCaption ? (input.readyCaption?.trim() ?? '') : ''
  const { pinnedHashtags, fixedSchemaId } = readShopSettings(workspaceId)
  // A caption that the writer has yet to deliver gets no pinned tags here.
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
      productName,
      caption,
      hashtags: pinned.join(' '),
      platform: targets[0] ?? input.platform,
      targets,
      mediaKind: input.mediaKind ?? 'image',
      igFormat: input.igFormat,
      crop: input.crop ?? null,
      isSample: input.isSample ?? false,
      location: place?.name ?? '',
      locationPageId: place?.id ?? '',
    }),
    details: newDetails({
      createdBy: userId,
      shareDesk: input.shareDesk,
      visualScore: input.visualScore,
      pictureWords: input.pictureWords ?? '',
      variants,
      sourceAssetId: input.sourceAssetId ?? null,
      titles: input.titles ?? {},
      alsoStory: input.alsoStory ?? false,
      locationOff: input.locationOff,
      // The writer still hears what was to stay unsaid.
      topicBrief: lines(productName !== input.productName && input.productName, input.topicBrief),
      schemaId: input.schemaId ?? fixedSchemaId,
      brandId: input.brandId ?? null,
      chosenTags: input.platformHashtags ?? {},
      wishKey: keyOfWish(input),
    }),
  }
}

/**
 * The files named in the input of a job that is still open, whose post may not be stored yet.
 * Without an open job the set is empty.
 */
const filesOfJob = (workspaceId: WorkspaceId, jobId: string) => {
  const open = postJob.openInput(workspaceId, jobId)
  return open ? filesIn(open.post, open.details) : new Set<string>()
}

/** Each attempt at a wish brings pictures of its own, and its post uses those of one. */
function dropUnused(workspaceId: WorkspaceId, jobId: string, files: Set<string>): void {
  // The files of the open job are taken out first, then `unusedOf` narrows down the rest. Nobody
  // waits for the removal, and a failure is logged without spoiling the answer to the caller.
  for (const file of unusedOf(workspaceId, files.difference(filesOfJob(workspaceId, jobId))))
    removeAsset(workspaceId, file).catch(logFailure)
}

/** Whatever can be refused is refused here, at once; the job only writes and stores. */
export async function startPostGeneration(
  actor: Actor,
  request: PostGenerationInput,
): Promise<{ jobId: string }> {
  const { workspaceId, locale } = actor
  const { wishId = randomUUID() } = request
  const input = { ...request, scheduledAt: wishedTime(request.scheduledAt) }
  // Taken from the same input from which `preparePost` makes the key that is stored with the post.
  // The two have to agree, or a repeat would not be recognised.
  const wishKey = keyOfWish(input)
  const knownId = idOfWish(workspaceId, wishId, wishKey)
  if (isUnderWayOrMade(workspaceId, knownId, wishKey)) {
    // The request carries the fields of both the post and the details, so it stands in for each of
    // them.
    dropUnused(workspaceId, knownId, filesIn(input, input))
    return { jobId: knownId }
  }

  // Checked before any picture is kept, so a missing source leaves no new pictures behind.
  if (input.sourceAssetId) requireUpload(workspaceId, input.sourceAssetId, 'source')
  const pictures = await keepPictures(workspaceId, input)

  // Meanwhile the same wish may have come again and begun, so its id is looked up anew.
  const id = idOfWish(workspaceId, wishId, wishKey)
  const prepared = preparePost(actor, id, input, pictures)
  // Gathered before `removePost` and `start`, which change what these lookups find. If another
  // attempt has begun with picture A and this one brought B, both are in `known`; the open job
  // holds A, so only B can be dropped.
  const files = [filesOfJob(workspaceId, id), filesIn(prepared.post, prepared.details)]
  const known = files.reduce((all, some) => all.union(some), filesOf(workspaceId, id))
  if (isOfEarlierForm(workspaceId, id, wishKey)) removePost(workspaceId, id)
  // Where the same wish got ahead meanwhile, nothing is started, and both callers get the same id.
  if (!isUnderWayOrMade(workspaceId, id, wishKey)) postJob.start(workspaceId, prepared, { id, locale })
  dropUnused(workspaceId, id, known)
  return { jobId: id }
}
