/*
 * Checks that a post ends up on a platform once, however often, by whichever way in or with
 * whatever broken answer it is sent. The tests publish through the service's own entry points and
 * then compare two things: the copies the platform holds and what the post says of itself. Sending
 * to the platform goes through a spy that does the real work unless a test swaps in one bad
 * answer. Each test that publishes makes its own shop, so copies can be counted per shop.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findConnection } from '#service/connections/connections.ts'
import { requirePost } from '#service/posts/posts.ts'
import { readPost } from '#service/posts/read-post.ts'
import type { Copy } from '#service/sandbox/copies.ts'
import { publishCopy } from '#service/sandbox/platform.ts'
import { copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { runPublishTrial } from '#tests/kit/publish-trial.ts'
import { applyPostAction } from './post-actions.ts'
import { publishPostDirect, publishPostNow, repostToPlatforms } from './publish.ts'
import { releasePost } from './release-post.ts'

// The rest of the module stays real, so `deliver.ts` still recognises the errors it throws.
vi.mock(import('#service/sandbox/platform.ts'), async (original) => {
  const platform = await original()
  return { ...platform, publishCopy: vi.fn(platform.publishCopy) }
})
const platform = vi.mocked(publishCopy)
/**
 * Kept so that a faked call can still leave a real copy behind before it answers badly.
 */
const reallyPublish = platform.getMockImplementation()!

afterEach(() => vi.restoreAllMocks())

async function publish(
  shop: Actor,
  { id, caption, hashtags }: Post,
  key: string,
  to: PlatformId = 'instagram',
) {
  const request = { postId: id, platforms: [to], caption, hashtags, noLocation: false, idempotencyKey: key }
  return (await publishPostDirect(shop, request)).results[0]
}

test('over a line that loses, delays and repeats calls, each platform gets one copy or, refusing, none', async () => {
  const { faults, tallies } = await runPublishTrial(40, 8)
  // A run with few faults would prove little, so each of the three kinds must have come up at
  // least 21 times.
  expect(Math.min(faults.lost, faults.late, faults.repeated)).toBeGreaterThan(20)
  expect(tallies).toHaveLength(6)
  for (const { platform: name, posts, refused, ...copies } of tallies) {
    // With 10 posts of which 3 were refused, this demands 3 without a copy, 7 with one, and none
    // with more.
    expect(copies, name).toEqual({ none: refused, one: posts - refused, more: 0, untrue: 0 })
  }
})

test('every way in gets the first answer, while the post is on its way and once it is live', async () => {
  const { shop, post } = await makeShopWithPost()
  // The four calls start together, so the later ones meet an attempt under way. The second round
  // meets the stored outcome instead.
  const everyWay = () =>
    Promise.all([
      publish(shop, post, crypto.randomUUID()),
      publish(shop, { ...post, caption: 'Başka sekmede yazıldı' }, crypto.randomUUID()),
      publishPostNow(shop, { id: post.id }).then(({ results }) => results[0]),
      repostToPlatforms(shop, { postId: post.id, platforms: ['instagram'] }).then(
        ({ results }) => results[0],
      ),
    ])
  const rows = [...(await everyWay()), ...(await everyWay())]

  expect(rows[0]).toMatchObject({ ok: true, url: expect.stringContaining('/copies/') })
  expect(rows).toEqual(rows.map(() => rows[0]))
  // The text from the other tab is dropped, because a call that joins an attempt does not have its
  // own submission sent.
  expect(copiesOf(shop)).toMatchObject([{ text: 'Simitler çıktı.\n\n#simit' }])
  expect(readPost(shop.workspaceId, post.id)).toMatchObject({
    status: 'published',
    caption: post.caption,
    publishRefs: [{ platform: 'instagram', url: rows[0]?.url }],
  })
})

test('a copy that has come with its post counts, though nobody has sent it from here', async () => {
  const publishRefs = [{ platform: 'instagram' as const, url: '', remoteId: 'sample' }]
  const { shop, post } = await makeShopWithPost({ publishRefs })
  expect(await publish(shop, post, 'first')).toMatchObject({ ok: true })
  // The post's own reference answers the call before anything is sent.
  expect(copiesOf(shop)).toEqual([])
})

test('a refused key stays refused, and a new one tries again', async () => {
  const { shop, post } = await makeShopWithPost()
  link(shop, 'instagram', { tokenExpiresAt: '2020-01-01T00:00:00.000Z' })
  const refusal = await publish(shop, post, 'first')
  expect(refusal).toMatchObject({ ok: false, message: expect.stringContaining('süresi doldu') })
  expect(findConnection(shop.workspaceId, 'instagram')?.needsReconnect).toBe(true)
  // Puts a newer refusal behind the first, so the first key must be found by its name and not as
  // the latest.
  await publish(shop, post, 'second')

  link(shop, 'instagram')
  // The account works again by now, yet the old key still gets its stored answer.
  expect(await publish(shop, post, 'first')).toEqual(refusal)
  expect(requirePost(shop.workspaceId, post.id)).toMatchObject({ status: 'review', publishRefs: [] })
  expect(await publish(shop, post, 'third')).toMatchObject({ ok: true })
  expect(copiesOf(shop)).toHaveLength(1)
})

// `hasIt` says whether the platform took the post before the bad answer. The first and third
// answers arrive but fail the comparison of references; the other two are thrown.
test.for([
  { hasIt: true, answer: () => Promise.resolve('<html>' as unknown as Copy) },
  { hasIt: true, answer: () => Promise.reject(new Error('socket hang up')) },
  { hasIt: false, answer: () => Promise.resolve({ reference: 'another' } as Copy) },
  { hasIt: false, answer: () => Promise.reject(new Error('socket hang up')) },
])(
  'a platform whose answer is of no use is asked whether it has the post (%#)',
  async ({ hasIt, answer }) => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const { shop, post } = await makeShopWithPost()
    platform.mockImplementationOnce(async (...call) => {
      if (hasIt) await reallyPublish(...call)
      return answer()
    })
    expect(await publish(shop, post, 'first')).toMatchObject({ ok: hasIt })
    expect(requirePost(shop.workspaceId, post.id).publishRefs).toHaveLength(hasIt ? 1 : 0)
    // Where the copy was found, this returns the stored outcome. Otherwise it is a fresh attempt,
    // and the faked answer is already used up.
    expect(await publish(shop, post, 'second')).toMatchObject({ ok: true })
    expect(copiesOf(shop)).toHaveLength(1)
  },
)

test.for(['before', 'after'])(
  'a stop %s the platform took the post ends in one copy, unasked',
  async (when) => {
    const { shop, post } = await makeShopWithPost()
    const stopped = Promise.withResolvers<void>()
    platform.mockImplementationOnce(async (...call) => {
      if (when === 'after') await reallyPublish(...call)
      stopped.resolve()
      // Never settles, as when the process dies while waiting: the attempt stays stored with no
      // outcome.
      return new Promise(() => {})
    })
    void publish(shop, post, 'first')
    await stopped.promise
    expect(requirePost(shop.workspaceId, post.id).status).toBe('review')

    // The same store, and nothing else of what was in memory.
    vi.resetModules()
    // Imported only after the reset, so that the new `deliver.ts` knows of no attempt under way
    // and must go by the stored one. With "after" it finds the copy and records it; with "before"
    // it sends the same submission again.
    const { startJobs, stopJobs } = await import('#service/jobs/runner.ts')
    startJobs([(await import('./deliver.ts')).followUpJob])
    await expect.poll(() => requirePost(shop.workspaceId, post.id).status).toBe('published')
    await stopJobs()

    const { publishRefs } = requirePost(shop.workspaceId, post.id)
    expect(copiesOf(shop).map((copy) => copy.id)).toEqual([publishRefs[0]?.remoteId])
  },
)

test('a post on its way can be neither rejected nor deleted', async () => {
  const { shop, post } = await makeShopWithPost()
  const publishing = publish(shop, post, 'first')
  // Runs without a wait after the call above, so it holds only if the attempt is stored before
  // publishing first pauses.
  expect(() => applyPostAction(shop, { id: post.id, action: 'reject' })).toThrow('şu anda yayınlanıyor')
  expect(() => releasePost(shop.workspaceId, post.id)).toThrow('şu anda yayınlanıyor')
  await publishing
  expect(() => releasePost(shop.workspaceId, post.id)).not.toThrow()
})
