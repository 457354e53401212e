import { randomBytes } from 'node:crypto'
import { originOf } from '#core/config/hosts.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { keepFile, readAsset, removeAsset, type Asset } from '#service/media/assets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { comments, commentsOf } from './comments.ts'

/** What a platform is asked to publish. */
export interface Submission {
  /** The sender's mark, by which it can ask later whether this arrived. Sent twice, it is published twice. */
  reference: string
  platform: PlatformId
  title: string
  text: string
  /** The asset of the picture; of a video, its cover. Text alone has none. */
  pictureId?: string
  /** Those that follow the first. */
  morePictureIds?: string[]
  /** Without bytes where its file is missing, and without an asset where a device brings it to the platform itself. */
  video?: { assetId?: string; bytes: number; privacy: string }
  /** The name of the place that it is tagged with. */
  place?: string
  placeId?: string
  /** The account's own comment, written right after it. */
  firstComment?: string
  /** A first comment was wished, but the account has not allowed it: its tags are in the text. */
  lacksCommentRight?: boolean
  isStory?: boolean
  alsoStory?: boolean
  closeComments?: boolean
}

export const FIGURE_NAMES = ['reach', 'views', 'likes', 'saves', 'shares'] as const
/** One that is missing has not come yet, which is no zero. */
export type SetFigures = Partial<Record<(typeof FIGURE_NAMES)[number], number>>

/** A post as a platform holds it. */
export interface Copy extends Submission {
  id: string
  handle: string
  publishedAt: string
  /** Read with `withFigures`. */
  figures?: SetFigures
}

export const copies = collection<Copy>('sandbox-copy', {
  sortBy: (copy) => copy.publishedAt,
  keyBy: (copy) => copy.id,
})

export const newRemoteId = () => randomBytes(12).toString('base64url')

const COPY_PAGES = `${originOf('sandbox')}/copies`

/** Never stored: it holds the port, which may be another at the next start. */
export const copyUrl = (id: string) => `${COPY_PAGES}/${id}`

export function picturesOf({ pictureId, morePictureIds = [] }: Submission): string[] {
  return pictureId === undefined ? [] : [pictureId, ...morePictureIds]
}

export function findCopyByReference(workspaceId: WorkspaceId, reference: string): Copy | undefined {
  return copies.list(workspaceId).find((copy) => copy.reference === reference)
}

/** A platform takes a picture of its own, which outlives the post. Answers its asset's id. */
export async function takePicture(workspaceId: WorkspaceId, picture: Asset): Promise<string> {
  return (await keepFile(workspaceId, 'variant', picture.ext, await readAsset(picture))).assetId
}

export async function removePictures(workspaceId: WorkspaceId, copy: Copy): Promise<void> {
  await Promise.all(picturesOf(copy).map((assetId) => removeAsset(workspaceId, assetId)))
}

export async function removeCopy(workspaceId: WorkspaceId, id: string): Promise<void> {
  const copy = copies.get(workspaceId, id)
  if (!copy) return
  transaction(() => {
    for (const comment of commentsOf(workspaceId, id)) comments.remove(workspaceId, comment.id)
    copies.remove(workspaceId, id)
  })
  await removePictures(workspaceId, copy)
}
