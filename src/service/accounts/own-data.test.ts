/*
 * Checks what a person’s download holds and what it leaves out. The tests of the download first
 * put records, an upload or sessions in place, then build it and look for values that must or must
 * not be there. The last test stands apart and reads the names of devices out of user agents.
 */
import { expect, test } from 'vitest'
import { merchantFeedOf, storeMerchantId } from '#service/merchant/merchant.ts'
import { startVideoUpload } from '#service/publishing/video.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { downloadOf } from '#tests/kit/handed-data.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { actorOf } from './actor.ts'
import { auth } from './auth.ts'
import { storageUsageOf } from './own-data.ts'
import { deviceName } from './security.ts'

/**
 * Registering a kind is enough to get it into the download, which reads the store by owner and
 * lists no kinds itself.
 */
const diary = collection<string, UserId>('test-diary')
const keys = collection<string, UserId>('test-key', { secret: true })

test('the download holds every kind of record but the secret ones, and a member’s nothing of the shop', async () => {
  const { shop, post } = await makeShopWithPost()
  const member = makeMember(shop)
  diary.put(shop.userId, 'one', 'Bugün simit')
  keys.put(shop.userId, 'one', 'sk-123')

  const { records, files } = await downloadOf(shop)
  expect(records).toMatchObject({ post: [{ id: post.id }], 'test-diary': ['Bugün simit'] })
  expect(records).not.toHaveProperty('test-key')
  expect(files.map((address) => new URL(address).pathname)).toEqual([post.processedImage])
  expect(await downloadOf(member)).toMatchObject({ files: [] })
  // Records are read by the member’s own id, so the shop’s post and diary stay out.
  expect(Object.keys((await downloadOf(member)).records)).toEqual(['account'])
  // Storage is counted for the workspace, so the member sees the shop’s 1 KB although their own
  // list of files is empty.
  expect(storageUsageOf(member)).toEqual({ usageLine: 'Depolama: 1 KB' })
})

test('neither the feed’s token nor the address of an open upload is in it', async () => {
  const { shop, post } = await makeShopWithPost({ mediaKind: 'video', targets: ['youtube'] })
  link(shop, 'youtube')
  storeMerchantId(shop, '123')
  const file = { size: 50, mime: 'video/mp4', fileName: 'a.mp4', transport: 'browser' } as const
  const ticket = await startVideoUpload(shop, { ...post, ...file, postId: post.id, platform: 'youtube' })

  const download = JSON.stringify(await downloadOf(shop))
  // The token is the last part but one of the address: in “/feed/abc/file” it would be “abc”.
  expect(download).not.toContain(merchantFeedOf(shop.workspaceId).feedUrl.split('/').at(-2))
  // A refused upload has no id to look for, so the test passes only if the ticket is ok.
  expect(ticket.ok && !download.includes(ticket.publishId)).toBe(true)
})

test('sessions are in it without their tokens, and ended ones not at all', async () => {
  const { internalAdapter } = await auth.$context
  const email = `${crypto.randomUUID()}@example.com`
  const user = await internalAdapter.createUser({ email, name: '' }, { method: 'seed' })
  const { id, token } = await internalAdapter.createSession(user.id)
  const ended = await internalAdapter.createSession(user.id)
  await internalAdapter.updateSession(ended.token, { expiresAt: new Date(0) })

  const data = await downloadOf(actorOf(user))
  // Arrays must match in length too, so this single entry also shows that the ended session is
  // left out.
  expect(data.sessions).toMatchObject([{ id }])
  expect(JSON.stringify(data)).not.toContain(token)
})

// The first and third agents also name Chrome and Safari, so the more particular name has to win.
test.each([
  [
    'Mozilla/5.0 (Linux; Android 13) SamsungBrowser/23.0 Chrome/115.0 Mobile Safari/537.36',
    'Samsung Internet · Android',
  ],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) Version/17.4 Safari/604.1', 'Safari · iPhone'],
  ['Mozilla/5.0 (Linux; Android 13; wv) Chrome/120.0 Safari/537.36 PeloraAndroid/1.0', 'Pelora · Android'],
  ['curl/8.5.0', 'Bilinmeyen cihaz'],
])('%s is %s', (userAgent, name) => {
  expect(deviceName(userAgent, 'tr')).toBe(name)
})
