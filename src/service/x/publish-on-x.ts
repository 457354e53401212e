/*
 * Publishes a typed text with optional pictures on X and answers with the link or a Turkish
 * message. A request is trimmed, checked for faults and for the actor's right, then reduced to a
 * digest that identifies it. The same digest joins a publishing under way or finds a recent post;
 * otherwise the pictures are stored and a new post is made. Delivery comes last: a failed outcome
 * deletes the post again, and a success counts towards usage if the post is new.
 */
import { randomUUID } from 'node:crypto'
import {
  IMAGE_TOO_LARGE,
  NO_TEXT,
  TOO_LONG,
  X_IMAGE_MAX_CHARS,
  X_MAX_IMAGES,
  type XPost,
  type XPublishAnswer,
} from '#composer/x/x-post.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { firstLine } from '#locale/letters.ts'
import { escapeLabels } from '#platforms/caption/sections.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import { isValidXPost } from '#platforms/rules/x-length.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { newDetails, newPost } from '#service/posts/new-post.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { addPost, listPosts, requireDetails } from '#service/posts/posts.ts'
import { countUse } from '#service/posts/usage.ts'
import { deliver } from '#service/publishing/deliver.ts'
import { prepareSubmission } from '#service/publishing/submission.ts'
import { copyUrl } from '#service/sandbox/copies.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { requireRight } from '#service/team/rights.ts'
import { fitsPlatform } from '#service/writer/fits-platform.ts'

/** The same text and pictures within this time are a retry after a lost answer. */
const REPEAT_MS = 10 * 60_000
const NAME_LENGTH = 40

/** So that a retry which comes while the pictures are still being stored makes no second post. */
const underWay = new Map<string, Promise<XPublishAnswer>>()

/**
 * Gives the first fault found, or undefined. It expects trimmed text, since blanks alone would
 * pass as text. Pictures are measured as the strings they arrive in.
 */
function faultOf({ text, images }: XPost): string | undefined {
  if (!text) return NO_TEXT
  if (!fitsPlatform(text, 'x')) return `Metin ${TOO_LONG}`
  if (!isValidXPost(text)) return "Metinde X'in kabul etmediği bir karakter var."
  if (images.length > X_MAX_IMAGES) return `En fazla ${X_MAX_IMAGES} görsel eklenebilir.`
  return images.some((image) => image.length > X_IMAGE_MAX_CHARS) ? IMAGE_TOO_LARGE : undefined
}

/**
 * A deleted post is not found, so sending the same again after a failure or a deletion starts
 * afresh.
 */
function findRecent(workspaceId: WorkspaceId, wishKey: string): Post | undefined {
  return listPosts(workspaceId, { platform: 'x' }).find(
    ({ id, createdAt }) =>
      Date.now() - Date.parse(createdAt) < REPEAT_MS && requireDetails(workspaceId, id).wishKey === wishKey,
  )
}

async function makePost(
  { workspaceId, userId }: Actor,
  { text, images }: XPost,
  wishKey: string,
): Promise<Post> {
  // All pictures are checked before the first is kept, so a bad one among them leaves nothing
  // stored.
  const checked = images.map((image) => checkPicture(workspaceId, image, 'processed'))
  // Promise.all keeps the order of the input whichever picture is stored first. Of four, the first
  // becomes the post's picture and three go into its details; with none, the picture is an empty
  // string.
  const [picture = '', ...morePictures] = await Promise.all(checked.map((keep) => keep()))
  const post = newPost({
    id: randomUUID(),
    productName: shortenToFit(firstLine(text), (name) => name.length <= NAME_LENGTH),
    caption: escapeLabels(text),
    targets: ['x'],
    processedImage: picture,
    createdAt: new Date().toISOString(),
  })
  addPost(workspaceId, post, newDetails({ createdBy: userId, morePictures, wishKey }))
  return post
}

async function publish(actor: Actor, request: XPost, wishKey: string): Promise<XPublishAnswer> {
  const { workspaceId } = actor
  const known = findRecent(workspaceId, wishKey)
  const post = known ?? (await makePost(actor, request, wishKey))
  const slot = { workspaceId, postId: post.id, platform: 'x' } as const
  const outcome = await deliver(slot, randomUUID(), () => {
    // Asked a second time, because the approval rule may have been switched on while the pictures
    // were being stored.
    requireRight(actor, 'sendDirectly')
    // The text goes out as it was typed and counted, with nothing added.
    return { ...prepareSubmission(slot), text: request.text }
  })
  if (!outcome.ok) {
    // Otherwise the failed post would stay, and a retry within ten minutes would take it for a
    // known one.
    await deletePost(actor, post.id)
    return { ok: false, message: outcome.message.tr }
  }
  // A retry that found its post was counted the first time.
  if (!known) countUse(workspaceId, 'postsUsed', new Date())
  return { ok: true, url: copyUrl(outcome.copyId) }
}

/** Its page is Turkish only, and so are the answers. */
export async function publishOnX(actor: Actor, { text, images }: XPost): Promise<XPublishAnswer> {
  const request = { text: text.trim(), images }
  const fault = faultOf(request)
  if (fault) return { ok: false, message: fault }

  // The workspace belongs in the digest: underWay is shared by all shops, and two that send the
  // same words must not get each other's answer.
  const wishKey = digestOf(JSON.stringify([actor.workspaceId, request]))
  try {
    requireRight(actor, 'sendDirectly')
    // No await may come between this lookup and the set below, or two equal requests could both
    // find nothing and post twice. The entry goes when the promise settles, also on failure.
    const publishing =
      underWay.get(wishKey) ?? publish(actor, request, wishKey).finally(() => underWay.delete(wishKey))
    underWay.set(wishKey, publishing)
    // The await keeps a rejection inside this try; returning the bare promise would pass the catch
    // by.
    return await publishing
  } catch (error) {
    if (error instanceof Refusal) return { ok: false, message: error.sentence.tr }
    throw error
  }
}
