/*
 * Drives uploads through their whole life with real files on disk: ask for a ticket, put the
 * parts, register the path, read or remove the asset. Refusals are checked along the way, by their
 * Turkish sentence or their status. `owner` is set anew before each test, so that paths such as
 * `uploads/a.jpg` can be used again, while `stranger` stays the same throughout. The last tests
 * cover the removal of an account's files and the answers to range requests.
 */
import { randomBytes } from 'node:crypto'
import { existsSync, mkdirSync, rmSync, symlinkSync } from 'node:fs'
import { dirname } from 'node:path'
import { beforeEach, expect, test, vi } from 'vitest'
import type { UploadKind } from '#media/upload/upload.ts'
import { asRefusal } from '#service/failure.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { jpegOf } from '#tests/kit/make-post.ts'
import { photo } from '#tests/kit/photos.ts'
import { findAsset, findAssetByRef, keepFile, readAsset, removeAsset } from './assets.ts'
import { fileOf } from './files.ts'
import { handlers } from './media.handlers.ts'
import { serveAsset } from './serve-asset.ts'
import { forgetUpload, issueTicket, PART_BYTES, registerUpload, takePart } from './uploads.ts'

const MB = 1024 * 1024
const jpeg = photo('quarters.jpg')

const stranger = makeActor().workspaceId
let owner: WorkspaceId
beforeEach(() => void (owner = makeActor().workspaceId))

const ticket = (pathname: string, kind: string, size: number) =>
  issueTicket(
    owner,
    { pathname, clientPayload: JSON.stringify({ kind, size }), multipart: size > 8 * MB },
    'http://site.test/',
  )
/**
 * Calls `takePart` directly, so routing and sign-in are not part of these tests; `by` lets another
 * workspace try the token.
 */
const put = (token: string, part: number, body: Uint8Array<ArrayBuffer>, by = owner) =>
  takePart(by, token, part, new Request('http://site.test/', { method: 'PUT', body }))

/**
 * Sends the photo as part 0 alone and stops before registering, which is left to the test.
 */
async function uploaded(pathname: string, kind: UploadKind = 'processed') {
  const { token } = ticket(pathname, kind, jpeg.length)
  await put(token, 0, jpeg)
  return token
}

test('a small file may hold a huge picture, and is refused', async () => {
  // 12,000 × 12,000 makes 144 megapixels against the 16 allowed, though the bytes fit into a
  // single part.
  const huge = Buffer.from(jpegOf({ width: 12_000, height: 12_000 }).split(',')[1]!, 'base64')
  for (const kind of ['processed', 'variant']) {
    const { token } = ticket(`uploads/${kind}.jpg`, kind, huge.length)
    await expect(put(token, 0, huge)).rejects.toThrow('16 megapiksel')
  }
  // Pixels are counted only for `processed` and `variant`, so the same bytes pass as a source.
  const { token } = ticket('uploads/source.jpg', 'source', huge.length)
  expect(await put(token, 0, huge)).toHaveProperty('blob')
})

test('parts come in any order and twice, and make one file that is registered once', async () => {
  // 524,289 bytes: two full parts and a third of a single byte.
  const video = randomBytes(2 * PART_BYTES + 1)
  const part = (index: number) => video.subarray(index * PART_BYTES, (index + 1) * PART_BYTES)
  const { token } = ticket('uploads/a.mp4', 'video', video.length)

  expect(await Promise.all([put(token, 2, part(2)), put(token, 0, part(0))])).toEqual([{}, {}])
  // Asking again gives the same token and names only the part that has not come, which is how a
  // broken upload goes on.
  expect(ticket('uploads/a.mp4', 'video', video.length)).toMatchObject({ token, missingParts: [1] })
  expect(() => registerUpload(owner, 'uploads/a.mp4', 'video')).toThrow('Dosya eksik geldi')
  const last = await put(token, 1, part(1))
  expect(last.blob?.pathname).toBe('uploads/a.mp4')
  // Having all parts makes no asset yet; only `registerUpload` does.
  expect(findAsset(owner, token)).toBeUndefined()

  const registered = registerUpload(owner, 'uploads/a.mp4', 'video')
  // Sends the bytes of part 0 as part 1. The length fits, but a part that is there is not written
  // again, and the comparison at the end would show it if it were.
  expect(await put(token, 1, part(0))).toEqual(last)
  expect(ticket('uploads/a.mp4', 'video', video.length)).toMatchObject({ missingParts: [], ...last })
  expect(registerUpload(owner, 'uploads/a.mp4', 'video')).toEqual(registered)
  expect((await readAsset(findAsset(owner, registered.assetId)!)).equals(video)).toBe(true)
})

// Dots and slashes do not fit the name pattern, so the first path fails before its kind is looked
// at. `html` fits the pattern and fails on the list of endings. The last three sizes are one byte
// over their limits.
test.each([
  ['uploads/../../records.jpg', 'source', 1, 'geçerli değil'],
  ['uploads/a.jpg', 'avatar', 1, 'geçerli değil'],
  ['uploads/a.html', 'source', 1, 'türü yüklenemiyor'],
  ['uploads/a.jpg', 'video', 1, 'türü yüklenemiyor'],
  ['uploads/a.jpg', 'processed', 0, 'boş'],
  ['uploads/a.jpg', 'variant', 8 * MB + 1, 'En fazla 8 MB'],
  ['uploads/a.raw', 'source', 500 * MB + 1, 'En fazla 500 MB'],
  ['uploads/a.mov', 'video', 512 * MB + 1, 'En fazla 512 MB'],
])('no token for %s as %s of %i bytes', (pathname, kind, size, sentence) => {
  expect(() => ticket(pathname, kind, size)).toThrow(sentence)
})

test('a part must be what was announced', async () => {
  const { token } = ticket('uploads/a.jpg', 'processed', jpeg.length)
  await expect(put(token, 0, jpeg.subarray(0, 100))).rejects.toThrow('eksik geldi')
  await expect(put(token, 0, new Uint8Array(jpeg.length + 1))).rejects.toMatchObject({ status: 413 })
  // Zeros of the right length pass the size check and fail on the picture's signature.
  await expect(put(token, 0, new Uint8Array(jpeg.length))).rejects.toThrow('türü yüklenemiyor')
  await expect(put(token, 1, jpeg)).rejects.toThrow('geçerli değil')
  // The path already belongs to an upload of another size, which is a conflict and not a new
  // ticket.
  expect(() => ticket('uploads/a.jpg', 'processed', 5)).toThrow('geçerli değil')

  // A source is never checked as a picture, so it must not be registered as `processed`
  // afterwards.
  await uploaded('uploads/b.jpg', 'source')
  expect(() => registerUpload(owner, 'uploads/b.jpg', 'processed')).toThrow('bulunamadı')
})

// Records are looked up by workspace, so a stranger gets the same answer as for something that
// does not exist.
test("another shop can use neither a shop's token nor its path nor its picture", async () => {
  const token = await uploaded('uploads/a.jpg')
  const { ref } = registerUpload(owner, 'uploads/a.jpg', 'processed')
  await expect(put(token, 0, jpeg, stranger)).rejects.toMatchObject({ status: 404 })
  expect(() => registerUpload(stranger, 'uploads/a.jpg', 'processed')).toThrow('bulunamadı')
  expect(findAssetByRef(stranger, ref)).toBeUndefined()
  expect(findAssetByRef(owner, ref)?.id).toBe(token)
})

// Runs only where the system has `/dev/full`, a device on which every write fails for lack of
// space.
test.runIf(existsSync('/dev/full'))(
  'a full disk refuses the part, which can be sent again later',
  async () => {
    const { token } = ticket('uploads/a.jpg', 'processed', jpeg.length)
    const file = fileOf(owner, token)
    mkdirSync(dirname(file), { recursive: true })
    // The link lies where the upload's file would be, so `writeAt` opens the device through it.
    symlinkSync('/dev/full', file)
    vi.spyOn(console, 'error').mockImplementationOnce(() => {})
    const refusal = await put(token, 0, jpeg).catch(asRefusal)
    expect(refusal).toMatchObject({ status: 507, message: expect.stringMatching('Sunucuda yer kalmadı') })
    // A part is struck off the missing ones only after its write has succeeded, so here it still
    // counts as missing.
    expect(() => registerUpload(owner, 'uploads/a.jpg', 'processed')).toThrow('eksik geldi')

    // Takes away the link, not the device; the next write creates an ordinary file.
    rmSync(file)
    expect(await put(token, 0, jpeg)).toHaveProperty('blob')
  },
)

test('what was never registered is cleared away, what was stays', async () => {
  const tokens = [await uploaded('uploads/kept.jpg'), await uploaded('uploads/left.jpg')]
  registerUpload(owner, 'uploads/kept.jpg', 'processed')
  // Runs the job at once instead of a day later. It drops both upload records, but deletes a file
  // only if no asset has its id.
  for (const input of tokens) await forgetUpload.run(makeJob(owner, input, input))
  expect(tokens.map((token) => existsSync(fileOf(owner, token)))).toEqual([true, false])
  expect(() => registerUpload(owner, 'uploads/left.jpg', 'processed')).toThrow('bulunamadı')
})

test('a file that went with its post is uploaded anew under its path', async () => {
  const token = await uploaded('uploads/a.jpg')
  registerUpload(owner, 'uploads/a.jpg', 'processed')
  await removeAsset(owner, token)
  const anew = ticket('uploads/a.jpg', 'processed', jpeg.length)
  // The old upload record has no missing parts, yet its file is gone. The ticket therefore drops
  // it and starts over with a new token and part 0 to send.
  expect([anew.token === token, anew.missingParts, anew.blob]).toEqual([false, [0], undefined])
})

test("an account's files go with it, and nobody else's", async () => {
  const own = fileOf(owner, await uploaded('uploads/a.jpg'))
  const other = fileOf(stranger, (await keepFile(stranger, 'processed', 'jpg', jpeg)).assetId)
  await handlers.forget?.(ownerOf(owner))
  expect([existsSync(own), existsSync(other)]).toEqual([false, true])
})

// The last byte of a range counts: `2-4` is three bytes. An end past the file is cut to its size,
// while a start at 10 of 10 bytes gets 416. Several ranges, or an `if-range` that names another
// file, get the whole.
test.each([
  [{}, 200, '0123456789', null],
  [{ range: 'bytes=2-4' }, 206, '234', 'bytes 2-4/10'],
  [{ range: 'bytes=7-' }, 206, '789', 'bytes 7-9/10'],
  [{ range: 'bytes=8-99' }, 206, '89', 'bytes 8-9/10'],
  [{ range: 'bytes=-3' }, 206, '789', 'bytes 7-9/10'],
  [{ range: 'bytes=10-' }, 416, '', 'bytes */10'],
  [{ range: 'bytes=0-1,4-5' }, 200, '0123456789', null],
  [{ range: 'bytes=2-4', 'if-range': '"another"' }, 200, '0123456789', null],
])('a file asked for with %j answers %i', async (headers, status, body, contentRange) => {
  // Each digit stands at its own position, so the body shows which bytes were sent.
  const { assetId } = await keepFile(owner, 'video', 'mp4', Buffer.from('0123456789'))
  const response = await serveAsset(findAsset(owner, assetId)!, new Request('http://site.test/', { headers }))
  expect([response.status, await response.text(), response.headers.get('content-range')]).toEqual([
    status,
    body,
    contentRange,
  ])
})
