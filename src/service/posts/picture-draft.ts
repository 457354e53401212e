import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findAssetByRef, removeAsset } from '#service/media/assets.ts'
import { addDraft, findDraft } from './drafts.ts'
import { checkPicture } from './pictures.ts'

/** A draft with a file of its own, made of a data URL. Asked for twice, even at once, it is stored once. */
export async function addPictureDraft(
  actor: Actor,
  draft: Omit<Parameters<typeof addDraft>[1], 'picture'>,
  dataUrl: string,
): Promise<Post> {
  const { workspaceId } = actor
  const known = findDraft(workspaceId, draft.key)
  if (known) return known
  const picture = await checkPicture(workspaceId, dataUrl, 'variant')()
  const post = addDraft(actor, { ...draft, picture })
  if (post.processedImage !== picture)
    await removeAsset(workspaceId, findAssetByRef(workspaceId, picture)!.id)
  return post
}
