import { defineTexts } from '#core/config/locale.ts'
import { parseMediaRef } from '#media/upload/media-ref.ts'
import { platformDisplayName } from '#platforms/names.ts'
import {
  canDeleteCopy,
  copiesThatStay,
  type DeletePostResult,
  type LeftCopy,
} from '#posts/list/delete/deletion.ts'
import { hasGoneOut, isLive, isShared, type Post, type PublishRef } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { removeItems } from '#service/collections/items.ts'
import { removeFromDiscover } from '#service/discover/discover.ts'
import { asRefusal } from '#service/failure.ts'
import { removeAsset } from '#service/media/assets.ts'
import { releasePost } from '#service/publishing/release-post.ts'
import { removeCopy } from '#service/sandbox/copies.ts'
import { requireAccess } from '#service/sandbox/platform.ts'
import { transaction } from '#service/store/store.ts'
import { removeNotes } from '#service/team/notes.ts'
import { requireRight } from '#service/team/rights.ts'
import { listDetails, listPosts, removePost, requireDetails, requirePost, type PostDetails } from './posts.ts'
import { withLinks } from './read-post.ts'

const NOT_DELETED = defineTexts({
  tr: (name: string) => `${name} gönderisi silinemedi; yayında kalıyor.`,
  en: (name) => `The ${name} post could not be deleted; it stays up.`,
})

function filesOf(posts: Post[], details: PostDetails[]): Set<string> {
  const pictures = [
    ...posts.flatMap((post) => [post.processedImage, post.originalImage, post.thumbnail]),
    ...details.flatMap(({ variants, morePictures = [] }) => [...Object.values(variants), ...morePictures]),
  ]
  const ids = [
    ...pictures.map((ref) => ref && parseMediaRef(ref)?.id),
    ...details.flatMap(({ sourceAssetId, videoAssetId }) => [sourceAssetId, videoAssetId]),
  ]
  return new Set(ids.filter((id) => typeof id === 'string'))
}

/** Answers the post as it last stood, and the files that no other post uses. */
function removeRecords(actor: Actor, id: string): { post: Post; unused: Set<string> } {
  const { workspaceId } = actor
  return transaction(() => {
    const before = requirePost(workspaceId, id)
    // This may still add a copy to the post: that of an upload which has just arrived.
    releasePost(workspaceId, id)
    const post = requirePost(workspaceId, id)
    if (isShared(before) || isShared(post)) requireRight(actor, 'deleteShared')
    const files = filesOf([post], [requireDetails(workspaceId, id)])
    removeFromDiscover(workspaceId, id)
    removeNotes(workspaceId, id)
    removeItems(workspaceId, { kind: 'post', ref: id })
    removePost(workspaceId, id)
    return { post, unused: files.difference(filesOf(listPosts(workspaceId), listDetails(workspaceId))) }
  })
}

/** Answers the copy when it stays up. */
async function deleteCopy({ workspaceId, locale }: Actor, ref: PublishRef): Promise<LeftCopy | undefined> {
  const { platform, url, remoteId } = ref
  try {
    requireAccess(workspaceId, platform)
    await removeCopy(workspaceId, remoteId)
    return undefined
  } catch (error) {
    const reason = asRefusal(error).sentence[locale]
    return { platform, url, detail: `${NOT_DELETED[locale](platformDisplayName(platform))} ${reason}` }
  }
}

export async function deletePost(actor: Actor, id: string): Promise<DeletePostResult> {
  const { workspaceId, locale } = actor
  const { post, unused } = removeRecords(actor, id)
  const live = withLinks(post).publishRefs.filter(isLive)

  const [left] = await Promise.all([
    Promise.all(live.filter(canDeleteCopy).map((ref) => deleteCopy(actor, ref))),
    ...[...unused].map((assetId) => removeAsset(workspaceId, assetId)),
  ])
  return {
    published: hasGoneOut(post),
    manual: copiesThatStay(live, locale),
    failed: left.filter((copy) => copy !== undefined),
  }
}
