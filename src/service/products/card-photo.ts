import { parseAddress } from '#core/config/safe-href.ts'
import { findAssetByRef, keepFile, readAsset } from '#service/media/assets.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

export const isOutsidePhoto = (photo: string) => parseAddress(photo)?.protocol === 'https:'

/**
 * The address that a card stores for a photo. A picture of the shop is copied, so that it outlives its post;
 * an https address is kept as it is and never fetched.
 */
export async function keepCardPhoto(workspaceId: WorkspaceId, photo: string): Promise<string> {
  if (!photo || isOutsidePhoto(photo)) return photo
  const keep = checkPicture(workspaceId, photo, 'variant')
  const shared = findAssetByRef(workspaceId, photo)
  return shared ? (await keepFile(workspaceId, 'variant', shared.ext, await readAsset(shared))).ref : keep()
}
