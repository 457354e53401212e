import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findAssetByRef, removeAsset } from '#service/media/assets.ts'
import { addDraft, findDraft } from './drafts.ts'
import { checkPicture } from './pictures.ts'

/** A draft with files of its own, made of data URLs. Asked for twice, even at once, it is stored once. */
export async function addPictureDraft(
  actor: Actor,
  draft: Omit<Parameters<typeof addDraft>[1], 'picture' | 'thumbnail'>,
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
