import { logFailure } from '#service/failure.ts'
import { findAssetByRef, keepFile, readAsset, removeAsset } from '#service/media/assets.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import type { StoredCard } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'

/**
 * The address that a card stores for a photo. A picture of the shop is copied, so that it outlives its post;
 * an https address is kept as it is and never fetched.
 */
export async function keepCardPhoto(workspaceId: WorkspaceId, photo: string): Promise<string> {
  if (!photo || isHttpsAddress(photo)) return photo
  const keep = checkPicture(workspaceId, photo, 'variant')
  const shared = findAssetByRef(workspaceId, photo)
  return shared ? (await keepFile(workspaceId, 'variant', shared.ext, await readAsset(shared))).ref : keep()
}

/** Each kept photo has one holder, so its file goes when that one has got another. */
export function dropCardPhoto(workspaceId: WorkspaceId, photo: string): void {
  const asset = findAssetByRef(workspaceId, photo)
  if (asset) removeAsset(workspaceId, asset.id).catch(logFailure)
}

export const hasOwnPhoto = ({ photo, storePhoto }: StoredCard) =>
  photo !== '' && photo !== storePhoto && !isHttpsAddress(photo)
