/*
 * Covers the Discover feeds end to end: publishing puts a photo into them, and hiding or deleting
 * takes it out. All shops share the two feeds and nothing empties them between tests, so the
 * checks count a shop's own items rather than the whole feed. Each test therefore makes a shop of
 * its own and reads through its eyes.
 */
import { expect, test } from 'vitest'
import { DISCOVER_GROUPS, type DiscoverGroup } from '#posts/list/discover/discover.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import {
  addToDiscover,
  DISCOVER_PAGE_SIZE,
  findDiscoverPicture,
  hideFromDiscover,
  listDiscoverPosts,
} from './discover.ts'

async function published(changes: Partial<Post> = {}) {
  const made = await makeShopWithPost(changes)
  await publishPostNow(made.shop, { id: made.post.id })
  return made
}

/**
 * Sees the first page only: a shop whose item has moved to a later page counts 0 here.
 */
const ownIn = (shop: Actor, group: DiscoverGroup) =>
  listDiscoverPosts(shop.workspaceId, { group }).items.filter((item) => item.isOwn)
const counted = (shop: Actor) => DISCOVER_GROUPS.map((group) => ownIn(shop, group).length)

test('others get picture, user name and link of a published photo, and cannot hide it', async () => {
  const { shop } = await published({ targets: ['instagram', 'facebook', 'x'] })
  // Three copies give two entries, because Facebook and X share the `other` feed and the second of
  // them finds the post already there.
  expect(counted(shop)).toEqual([1, 1])
  const { id } = ownIn(shop, 'instagram')[0]!
  const stranger = makeActor().workspaceId
  expect(listDiscoverPosts(stranger, { group: 'instagram' }).items).toContainEqual({
    id,
    image: `/api/discover/${id}`,
    permalink: expect.stringContaining('/copies/'),
    username: 'tasfirin',
    isOwn: false,
  })
  // A stranger gets the answer for an unknown id, and the throw comes before anything is written.
  expect(() => hideFromDiscover(stranger, id)).toThrow('Paylaşım bulunamadı.')
  expect(findDiscoverPicture(id)).toBeDefined()
})

test('Stories and videos are not shown', async () => {
  const { shop, post } = await published({ igFormat: 'story' })
  const video = { bytes: 1, privacy: 'private' }
  // With `isStory` turned off, the video alone must keep this copy out.
  addToDiscover(shop.workspaceId, post.id, {
    ...copiesOf(shop)[0]!,
    platform: 'youtube',
    isStory: false,
    video,
  })
  expect(counted(shop)).toEqual([0, 0])
})

test('a hidden post leaves both feeds and does not return with a further platform', async () => {
  const { shop, post } = await published({ targets: ['instagram', 'facebook'] })
  const { id } = ownIn(shop, 'other')[0]!
  hideFromDiscover(shop.workspaceId, id)
  link(shop, 'x')
  await publishPostNow(shop, { id: post.id, platforms: ['x'] })
  // The third copy exists, yet `hiddenFromDiscover` on the post stops `addToDiscover` before it
  // reaches a feed.
  expect([copiesOf(shop).length, counted(shop), findDiscoverPicture(id)]).toEqual([3, [0, 0], undefined])
})

test('the next page neither skips nor repeats when a post is deleted in between', async () => {
  const made = await Promise.all(Array.from({ length: DISCOVER_PAGE_SIZE + 2 }, () => published()))
  const stranger = makeActor()
  const read = (cursor?: string) => listDiscoverPosts(stranger.workspaceId, { group: 'instagram', cursor })
  const first = read()
  const second = read(first.nextCursor)
  expect(new Set([...first.items, ...second.items].map(({ id }) => id)).size).toBe(
    DISCOVER_PAGE_SIZE + second.items.length,
  )

  // The deleted post must come from the first page, since only a gap before the cursor could shift
  // the second.
  const { shop, post } = made.find(({ shop }) => counted(shop)[0] === 1)!
  const { id } = ownIn(shop, 'instagram')[0]!
  await deletePost(shop, post.id)
  expect(findDiscoverPicture(id)).toBeUndefined()
  expect(read(first.nextCursor)).toEqual({ items: second.items })
  expect(counted(shop)).toEqual([0, 0])
})
