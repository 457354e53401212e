import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findAssetByRef, removeAsset } from '#service/media/assets.ts'
import { readOutsidePhoto } from '#service/products/outside-photo.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { addDraft, findDraft } from './drafts.ts'
import { checkPicture, pictureAsDataUrl } from './pictures.ts'

type DraftText = Omit<Parameters<typeof addDraft>[1], 'picture' | 'thumbnail'>

/** A draft with files of its own, made of data URLs. Asked for twice, even at once, it is stored once. */
export async function addPictureDraft(
  actor: Actor,
  draft: DraftText,
  dataUrl: string,
  smallDataUrl = dataUrl,
): Promise<Post> {
  const { workspaceId } = actor
  const known = findDraft(workspaceId, draft.key)
  if (known) return known
  const picture = await checkPicture(workspaceId, dataUrl, 'variant')()
  const thumbnail =
    smallDataUrl === dataUrl ? picture : await checkPicture(workspaceId, smallDataUrl, 'variant')()
  const post = addDraft(actor, { ...draft, picture, thumbnail })
  const unused = post.processedImage === picture ? [] : new Set([picture, thumbnail])
  for (const file of unused) await removeAsset(workspaceId, findAssetByRef(workspaceId, file)!.id)
  return post
}

async function photoOf(workspaceId: WorkspaceId, address: string): Promise<string | undefined> {
  const own = await pictureAsDataUrl(workspaceId, address)
  if (own) return own
  try {
    const { bytes, type } = await readOutsidePhoto(workspaceId, address)
    const photo = `data:${type};base64,${bytes.toString('base64')}`
    checkPicture(workspaceId, photo, 'variant')
    return photo
  } catch {
    return undefined
  }
}

/** Takes a copy of the card's photo. Where that lies on the shop's own site and cannot be had, the draft waits for one. */
export async function addCardDraft(
  actor: Actor,
  draft: DraftText,
  card: { photo: string } | undefined,
): Promise<Post> {
  const isNew = !findDraft(actor.workspaceId, draft.key)
  const photo = isNew && card && (await photoOf(actor.workspaceId, card.photo))
  return photo ? addPictureDraft(actor, draft, photo) : addDraft(actor, draft)
}
