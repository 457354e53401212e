/*
 * Runs `deletePost` on shops with sandbox copies and checks what is taken down, what is reported
 * as left, which files leave the disk and who may delete. The later tests cover a post that is
 * still being published, a deletion cut off halfway and the notifications that remain. State is
 * mostly arranged through the real services, so the order of publishing, breaking a link and
 * deleting matters in each test.
 */
import { existsSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { platformsOf } from '#posts/post.ts'
import { findAssetByRef, keepFile } from '#service/media/assets.ts'
import { fileOf } from '#service/media/files.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { begin } from '#service/publishing/deliver.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { prepareSubmission } from '#service/publishing/submission.ts'
import { removeCopy } from '#service/sandbox/copies.ts'
import { publishCopy } from '#service/sandbox/platform.ts'
import { ownerOf } from '#service/store/owner.ts'
import { tellOfApproval, tellOfStoppedPlan } from '#service/team/approval-notices.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import { signUp } from '#tests/kit/auth-calls.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { copiesOf, link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { deletePost } from './delete-post.ts'
import { addDraft } from './drafts.ts'
import { newDetails } from './new-post.ts'
import { addPost, findPost, requirePost, updateDetails, updatePost } from './posts.ts'

// With `spy` the real module keeps running, yet a test can replace a single call.
vi.mock('#service/sandbox/copies.ts', { spy: true })

test('deletes the copies that the question named, and says which stay up and why', async () => {
  const { shop, post } = await makeShopWithPost({
    targets: ['facebook', 'instagram', 'x'],
    platforms: ['instagram'],
  })
  await publishPostNow(shop, { id: post.id })
  expect(platformsOf(requirePost(shop.workspaceId, post.id)).sort()).toEqual(['facebook', 'instagram', 'x'])
  // Broken only after publishing, so the copy on X exists but access to it is refused.
  link(shop, 'x', { needsReconnect: true })

  // Facebook is the one that goes. Instagram is never tried, since `canDeleteCopy` leaves it out,
  // and comes back as manual; X is tried and fails.
  expect(await deletePost(shop, post.id)).toMatchObject({
    published: true,
    manual: [{ platform: 'instagram', url: expect.stringContaining('/copies/') }],
    failed: [{ platform: 'x', detail: expect.stringMatching(/silinemedi.*süresi doldu/) }],
  })
  expect(copiesOf(shop).map((copy) => copy.platform)).toEqual(['instagram', 'x'])
})

test('files go with the last post that uses them', async () => {
  const { shop, post } = await makeShopWithPost()
  const owner = shop.workspaceId
  const keep = () => keepFile(owner, 'variant', 'jpg', Uint8Array.of(1))
  const [variant, video, source] = await Promise.all([keep(), keep(), keep()])
  const sourceAssetId = source.assetId
  updateDetails(owner, post.id, { variants: { x: variant.ref }, videoAssetId: video.assetId, sourceAssetId })
  // The twin shares the post's pictures and its source, but neither the variant nor the video,
  // which its details do not name.
  addPost(owner, { ...post, id: 'twin' }, newDetails({ createdBy: ownerOf(owner), sourceAssetId }))
  const ids = [findAssetByRef(owner, post.thumbnail)!.id, sourceAssetId, variant.assetId, video.assetId]
  const onDisk = () => ids.map((id) => existsSync(fileOf(owner, id)))

  expect(await deletePost(shop, post.id)).toEqual({ published: false, manual: [], failed: [] })
  // In the order of `ids`: thumbnail and source stay for the twin, variant and video go with the
  // first post.
  expect(onDisk()).toEqual([true, true, false, false])
  await deletePost(shop, 'twin')
  expect(onDisk()).toEqual([false, false, false, false])
})

test('under the approval rule a member deletes drafts, and nothing that is planned or live', async () => {
  const { shop, post } = await makeShopWithPost()
  const member = makeMember(shop, 'approver')
  storeApprovalRule(shop.workspaceId, true)
  // A draft that was never shared, so the right to delete shared posts is not asked for.
  const { id } = addDraft(member, { key: 'draft', title: 'Simit', caption: '' })
  await deletePost(member, id)

  // An upload has just arrived, of which nobody has heard yet.
  const slot = { workspaceId: shop.workspaceId, postId: post.id, platform: 'instagram' } as const
  // The submission is recorded and the copy made, but the post is not told. `deletePost` learns of
  // it only through `releasePost`, which is why it has to judge the post again after that call.
  const { submission } = begin(slot, { key: 'a.mp4', uploadId: 'a', submission: prepareSubmission(slot) })
  await publishCopy(shop.workspaceId, submission)
  await expect(deletePost(member, post.id)).rejects.toThrow('yalnızca işletme sahibi')

  // The refusal above has left the post in place, or there would be nothing to plan here.
  updatePost(shop.workspaceId, post.id, { status: 'scheduled' })
  await expect(deletePost(member, post.id)).rejects.toThrow('yalnızca işletme sahibi')
  await publishPostNow(shop, { id: post.id })
  await expect(deletePost(member, post.id)).rejects.toThrow('yalnızca işletme sahibi')
  // Publishing has not put a second copy beside the one that had already arrived.
  expect(copiesOf(shop)).toHaveLength(1)
  await deletePost(shop, post.id)
})

test("neither another shop's post nor one that is on its way is deleted", async () => {
  const { shop, post } = await makeShopWithPost()
  await expect(deletePost(makeActor(), post.id)).rejects.toThrow('Paylaşım bulunamadı.')
  // Not awaited, so that the deletion comes while the post is still on its way. Awaiting it here
  // would test a published post instead.
  const publishing = publishPostNow(shop, { id: post.id })
  await expect(deletePost(shop, post.id)).rejects.toThrow('şu anda yayınlanıyor')
  await publishing
  expect(findPost(shop.workspaceId, post.id)?.status).toBe('published')
})

test('what a stop has cut off is finished at the next start, and the owner hears once what stays up', async () => {
  const { shop, post } = await makeShopWithPost({ targets: ['facebook', 'instagram', 'x'] })
  await publishPostNow(shop, { id: post.id })
  link(shop, 'x', { needsReconnect: true })
  // The first removal never settles, so `deletePost` hangs before it can cancel its job, as if the
  // process had stopped there. That call is the one for Facebook: Instagram is filtered out and X
  // fails before it gets this far.
  vi.mocked(removeCopy).mockReturnValueOnce(new Promise(() => {}))
  // The records go before the first await, so the job is already stored when this line returns.
  void deletePost(shop, post.id)
  expect(copiesOf(shop)).toHaveLength(3)

  // Data without a single account would not start.
  await signUp('owner@example.com')
  // The second start shows that a finished deletion is not taken up again and the owner is not
  // told twice.
  for (let start = 0; start < 2; start++) {
    // Fresh modules bring an empty `underWay`, as after a real restart. With the old map the job
    // would wait forever for the deletion that hangs.
    vi.resetModules()
    const { startJobs, stopJobs } = await import('#service/jobs/runner.ts')
    const { deletionJob } = await import('./delete-post.ts')
    startJobs([deletionJob])
    // The input is gone once the job is done; the id is the one that `deletionId` builds.
    await expect.poll(() => deletionJob.openInput(shop.workspaceId, `deletion/${post.id}`)).toBeUndefined()
    await stopJobs()
  }
  expect(copiesOf(shop).map((copy) => copy.platform)).toEqual(['instagram', 'x'])
  const told = listNotifications(shop).items.filter(({ title }) => title.startsWith('Silinen'))
  // One message for both copies: the post's name, then what can only be deleted by hand, then what
  // failed.
  expect(told.map(({ body }) => body)).toEqual([
    expect.stringMatching(
      /^“Simit” Instagram gönderisi buradan silinemez.*X gönderisi silinemedi.*süresi doldu/,
    ),
  ])
})

test('the bell forgets what leads to the post, but not that its plan was stopped', async () => {
  const { shop, post } = await makeShopWithPost()
  const member = makeMember(shop)
  // Both approval messages lead to the post and go with it. The stopped plan leads to the list, so
  // the owner keeps that one.
  tellOfApproval('asked', shop.workspaceId, post, [shop.userId])
  tellOfApproval('approved', shop.workspaceId, post, [member.userId])
  tellOfStoppedPlan(member, post)
  await deletePost(member, post.id)
  expect(listNotifications(member).items).toEqual([])
  expect(listNotifications(shop).items).toMatchObject([
    { title: 'Planlı bir gönderi durduruldu', url: expect.stringMatching(/\/posts\?/) },
  ])
})
