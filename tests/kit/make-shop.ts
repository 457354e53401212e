import { randomUUID } from 'node:crypto'
import type { PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { livePlatforms, type Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { saveConnection } from '#service/connections/connections.ts'
import { keepFile } from '#service/media/assets.ts'
import { attachVideo } from '#service/posts/edit-post.ts'
import { newDetails, newPost } from '#service/posts/new-post.ts'
import { addPost, type PostDetails, requirePost } from '#service/posts/posts.ts'
import { copies, type Copy } from '#service/sandbox/copies.ts'
import { makeActor } from './make-actor.ts'

export function link(shop: Actor, platform: PlatformId, changes: Partial<PlatformConnection> = {}): void {
  saveConnection(shop.workspaceId, {
    platform,
    oauth: true,
    handle: 'tasfirin',
    professional: true,
    publishScopes: ['instagram_business_manage_comments'],
    needsReconnect: false,
    ...changes,
  })
}

/** A new shop with one draft, and an account on each of the draft's targets. */
export async function makeShopWithPost(
  changes: Partial<Post> = {},
  details: Partial<PostDetails> = {},
): Promise<{ shop: Actor; post: Post }> {
  const shop = makeActor()
  const picture = await keepFile(shop.workspaceId, 'processed', 'jpg', Uint8Array.of(0xff, 0xd8, 0xff))
  const post = newPost({
    id: randomUUID(),
    productName: 'Simit',
    caption: 'Simitler çıktı.',
    hashtags: '#simit',
    createdAt: new Date().toISOString(),
    processedImage: picture.ref,
    ...changes,
  })
  addPost(shop.workspaceId, post, newDetails({ createdBy: shop.userId, ...details }))
  for (const platform of post.targets) link(shop, platform)
  return { shop, post }
}

/** As the post's page brings one that was picked there: of so many bytes, all `filling`, with a cover of its own. */
export async function bringVideo(by: Actor, postId: string, bytes: number, filling = 0): Promise<void> {
  const { assetId } = await keepFile(by.workspaceId, 'video', 'mp4', new Uint8Array(bytes).fill(filling))
  const cover = await keepFile(by.workspaceId, 'processed', 'jpg', new Uint8Array(bytes))
  const live = livePlatforms(requirePost(by.workspaceId, postId))
  await attachVideo(by, { postId, assetId, coverId: cover.assetId, live })
}

/** What the platforms hold of a shop, by their names. */
export function copiesOf(shop: Actor): Copy[] {
  return copies.list(shop.workspaceId).sort((a, b) => a.platform.localeCompare(b.platform))
}
