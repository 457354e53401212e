import { randomBytes } from 'node:crypto'
import { Refusal } from '#core/operations/refusal.ts'
import { DISCOVER_GROUPS, type DiscoverGroup, type DiscoverPage } from '#posts/list/discover/discover.ts'
import { POST_NOT_FOUND } from '#posts/post.ts'
import { findAssetByRef, type Asset } from '#service/media/assets.ts'
import { findPost, requireDetails, updateDetails } from '#service/posts/posts.ts'
import { copyUrl, type Copy } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'

/** A published photo, kept under its post's id. Other shops know it by an id of its own. */
interface Entry {
  id: string
  copyId: string
  username: string
  publishedAt: string
}

export const DISCOVER_PAGE_SIZE = 24
export const DISCOVER_PICTURES = '/api/discover'

/** An entry's place in its feed. As a cursor it stays right while entries come and go. */
const placeOf = (entry: Entry) => `${entry.publishedAt}_${entry.id}`

const feedOf = (group: DiscoverGroup) =>
  collection<Entry>(`discover-${group}`, { sortBy: placeOf, keyBy: (entry) => entry.id })

const feeds = { instagram: feedOf('instagram'), other: feedOf('other') }

const findEntry = (id: string) =>
  DISCOVER_GROUPS.map((group) => feeds[group].findByKey(id)).find((found) => found !== undefined)

/** A post stands once in each feed. Stories pass and videos may be private, so neither is shown. */
export function addToDiscover(workspaceId: WorkspaceId, postId: string, copy: Copy): void {
  const isPhoto = copy.pictureId !== undefined && !copy.video && !copy.isStory
  if (!isPhoto || requireDetails(workspaceId, postId).hiddenFromDiscover) return
  const feed = feeds[copy.platform === 'instagram' ? 'instagram' : 'other']
  if (feed.get(workspaceId, postId)) return
  feed.put(workspaceId, postId, {
    id: randomBytes(12).toString('base64url'),
    copyId: copy.id,
    username: copy.handle,
    publishedAt: copy.publishedAt,
  })
}

export function removeFromDiscover(workspaceId: WorkspaceId, postId: string): void {
  for (const group of DISCOVER_GROUPS) feeds[group].remove(workspaceId, postId)
}

/** Of all shops, newest first. */
export function listDiscoverPosts(
  workspaceId: WorkspaceId,
  { group, cursor }: { group: DiscoverGroup; cursor?: string },
): DiscoverPage {
  const found = feeds[group].everyone({ upTo: cursor, limit: DISCOVER_PAGE_SIZE + 1 })
  const next = found[DISCOVER_PAGE_SIZE]
  return {
    items: found.slice(0, DISCOVER_PAGE_SIZE).map(({ owner, value: { id, copyId, username } }) => ({
      id,
      permalink: copyUrl(copyId),
      image: `${DISCOVER_PICTURES}/${id}`,
      username,
      isOwn: owner === workspaceId,
    })),
    ...(next && { nextCursor: placeOf(next.value) }),
  }
}

/** Takes the whole post out of both feeds, also for when it goes to further platforms. */
export function hideFromDiscover(workspaceId: WorkspaceId, itemId: string): { ok: true } {
  const entry = findEntry(itemId)
  if (entry?.owner !== workspaceId) throw new Refusal(POST_NOT_FOUND, 404)
  transaction(() => {
    updateDetails(workspaceId, entry.id, { hiddenFromDiscover: true })
    removeFromDiscover(workspaceId, entry.id)
  })
  return { ok: true }
}

export function findDiscoverPicture(itemId: string): Asset | undefined {
  const entry = findEntry(itemId)
  const post = entry && findPost(entry.owner, entry.id)
  return post && findAssetByRef(entry.owner, post.thumbnail)
}
