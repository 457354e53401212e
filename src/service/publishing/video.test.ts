/*
 * Follows a TikTok video of 100 bytes from its upload ticket to the published copy. Each test
 * makes its own shop and post, opens an upload, sends byte ranges straight to the sandbox platform
 * and then looks at copies, the stored post or notifications. Between them they cover the ways an
 * upload can end: by its last byte, by a report, by the follow-up job, by a newer upload or by the
 * removal of its post.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { HOUR_MS } from '#locale/dates.ts'
import { MAX_VIDEO_BYTES } from '#posts/picked-video.ts'
import { NO_TIKTOK_CHOICES } from '#posts/publish/tiktok-options.ts'
import type { VideoUploadRequest } from '#posts/publish/video-upload.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { requirePost, updatePost } from '#service/posts/posts.ts'
import { readPost } from '#service/posts/read-post.ts'
import { receivePart } from '#service/sandbox/uploads.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { bringVideo, copiesOf, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { followUpJob } from './deliver.ts'
import { startPlan } from './planned.ts'
import { releasePost } from './release-post.ts'
import { reportVideoUpload, startVideoUpload } from './video.ts'

const tiktok = { ...NO_TIKTOK_CHOICES, privacy: 'SELF_ONLY', musicConsent: true }
/**
 * Both ends of a range are inclusive, so 0 to 49 is 50 bytes. Passing bytes separately lets a test
 * send a body that disagrees with its range.
 */
const send = (id: string, start: number, end: number, bytes = end - start + 1) =>
  receivePart(id, { start, end, size: 100 }, [new Uint8Array(bytes)])

async function makeVideoPost() {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video', targets: ['tiktok'] })
  const where = { postId: post.id, platform: 'tiktok' } as const
  const file = { mime: 'video/mp4', size: 100, fileName: 'simit.mp4', transport: 'browser' } as const
  // The changes are spread last, so a test can override any default, even with undefined to take
  // the TikTok choices away.
  const ask = (changes: Partial<VideoUploadRequest> = {}) =>
    startVideoUpload(shop, { ...where, ...file, caption: 'Video', hashtags: '', tiktok, ...changes })
  return {
    shop,
    post,
    ask,
    // A refused request gives an empty id here; tests that care about the refusal use ask instead.
    open: (changes?: Partial<VideoUploadRequest>) =>
      ask(changes).then((ticket) => (ticket.ok ? ticket.publishId : '')),
    report: (ok: boolean, publishId: string) =>
      reportVideoUpload(shop, { ...where, ok, message: 'Koptu.', publishId }),
  }
}

test('parts may come twice but leave no gap, and the last one publishes', async () => {
  const { shop, ask, open, report } = await makeVideoPost()
  const id = await open()
  // Nothing has arrived yet, so a part starting at 50 would leave a gap.
  await expect(send(id, 50, 99)).rejects.toMatchObject({ status: 416 })
  // The last valid position of a 100-byte file is 99, so this range runs one byte past the end.
  await expect(send(id, 0, 100)).rejects.toMatchObject({ status: 416 })
  // The range promises 50 bytes but the body holds 49, which is a bad request and not a bad range.
  await expect(send(id, 0, 49, 49)).rejects.toMatchObject({ status: 400 })
  await Promise.all([send(id, 0, 49), send(id, 0, 49)])
  expect(copiesOf(shop)).toEqual([])
  await Promise.all([send(id, 50, 99), send(id, 50, 99)])

  expect(await report(true, id)).toMatchObject({ ok: true })
  // The array must match in length too, so the doubled last part may not have made a second copy.
  expect(copiesOf(shop)).toMatchObject([{ text: 'Video', video: { bytes: 100, privacy: 'SELF_ONLY' } }])
  expect(await ask()).toEqual({ ok: false, message: 'Bu paylaşım zaten yayında.' })
})

test('the platform is believed, not the report', async () => {
  const { shop, post, open, report } = await makeVideoPost()
  // Success is reported although no byte was sent, and no ref may be stored on the strength of it.
  expect(await report(true, await open())).toMatchObject({ ok: false })
  expect(requirePost(shop.workspaceId, post.id).publishRefs).toEqual([])

  const id = await open()
  await send(id, 0, 99)
  // The opposite case: all 100 bytes arrived, so a reported failure still ends as a success.
  expect(await report(false, id)).toMatchObject({ ok: true })
})

test('one upload is open at a time, and a late word about an earlier one does not end it', async () => {
  const { shop, open, report } = await makeVideoPost()
  const first = await open()
  // Asking again for the same file gives back the open upload; a different file name below
  // replaces it.
  expect(await open()).toBe(first)
  const second = await open({ fileName: 'börek.mp4' })

  await expect(send(first, 0, 99)).rejects.toMatchObject({ status: 404 })
  // This failure belongs to the replaced upload. The second one must still take its bytes
  // afterwards and make the only copy.
  expect(await report(false, first)).toEqual({ ok: false, message: 'Koptu.' })
  await send(second, 0, 99)
  expect(copiesOf(shop)).toHaveLength(1)
})

test('a video whose page never reported is recorded all the same', async () => {
  const { shop, post, open } = await makeVideoPost()
  await send(await open(), 0, 99)
  // Nobody calls report here, so the follow-up job alone can mark the post as published. It runs
  // in its own time, hence the polling.
  startJobs([followUpJob])
  onTestFinished(stopJobs)
  await expect.poll(() => requirePost(shop.workspaceId, post.id).status).toBe('published')
})

test('an upload that ended with its page is told on the post’s page, and by the bell once it is given up', async () => {
  const { shop, post, open } = await makeVideoPost()
  const unfinished = () => readPost(shop.workspaceId, post.id).unfinishedUploads
  await open()
  expect(unfinished()).toEqual(['tiktok'])
  const slot = { workspaceId: shop.workspaceId, postId: post.id, platform: 'tiktok' } as const
  // Runs the job once by hand, so the test decides at what moment the upload is looked at.
  const lookAgain = () => followUpJob.run(makeJob(shop.workspaceId, slot))
  await lookAgain()
  expect(listNotifications(shop).items).toEqual([])

  // Only Date is faked; real timers keep running, so awaited work still finishes. Seven hours on,
  // the upload counts as given up.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 7 * HOUR_MS })
  onTestFinished(() => void vi.useRealTimers())
  await lookAgain()
  expect(unfinished()).toEqual([])
  expect(listNotifications(shop).items).toMatchObject([
    {
      title: 'Gönderin paylaşılamadı',
      body: '“Simit” TikTok: Video platforma ulaşmadı. Yeniden dene.',
      // It may be three in the morning.
      severity: 'info',
    },
  ])

  // The second round repeats the wait with a plan in place. The plan is due in 24 hours and the
  // clock moves on by 7, so it is still ahead when the job looks.
  await open()
  startPlan(
    shop.workspaceId,
    { postId: post.id, plannedBy: shop.userId },
    new Date(Date.now() + 24 * HOUR_MS),
  )
  updatePost(shop.workspaceId, post.id, { status: 'scheduled' })
  vi.setSystemTime(Date.now() + 7 * HOUR_MS)
  await lookAgain()
  expect(listNotifications(shop).items, 'its plan tells how it ends').toEqual([])
})

test('deleting a post ends its upload, and so does another video in its place', async () => {
  const { shop, post, open } = await makeVideoPost()
  const replaced = await open()
  // The new video makes the open upload's id unknown, so even a complete range for it is answered
  // with 404.
  await bringVideo(shop, post.id, 50)
  await expect(send(replaced, 0, 99)).rejects.toMatchObject({ status: 404 })
  const deleted = await open()
  releasePost(shop.workspaceId, post.id)
  await expect(send(deleted, 0, 99)).rejects.toMatchObject({ status: 404 })
})

test('the largest file gets chunks that cover it; a byte more, or missing choices, no ticket', async () => {
  const { ask } = await makeVideoPost()
  const ticket = await ask({ size: MAX_VIDEO_BYTES })
  const chunks = ticket.ok ? ticket.chunks : []
  // Compares each start with the end before it. Chunks 0–49 and 50–99 of a 100-byte file would
  // give 0, 50, 100 on both sides; a gap, an overlap or a refused ticket breaks the match.
  expect([...chunks.map(({ start }) => start), MAX_VIDEO_BYTES]).toEqual([
    0,
    ...chunks.map(({ end }) => end + 1),
  ])

  // The untouched choices are refused just like absent ones, so a ticket needs a real answer from
  // the user.
  for (const changes of [
    { size: MAX_VIDEO_BYTES + 1 },
    { tiktok: undefined },
    { tiktok: NO_TIKTOK_CHOICES },
  ]) {
    expect(await ask(changes)).toMatchObject({ ok: false })
  }
})
