/*
 * Tests the try-on from the gallery to the draft post, against a small local server that plays the
 * provider and records each request. The recorded list shows whether a picture was asked for at
 * all, and how often. The cases cover a missing key, a wish that is sent more than once, and input
 * that must be refused before any call.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { expect, onTestFinished, test, vi } from 'vitest'
import type { TryOnRequest } from '#composer/try-on/try-on.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { regenerateCaption } from '#service/posts/edit-post.ts'
import { pictureAsDataUrl } from '#service/posts/pictures.ts'
import { listPosts } from '#service/posts/posts.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { saveCards } from '#service/products/cards.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { photoDataUrl } from '#tests/kit/photos.ts'
import { addTryOnDraft, makeTryOn, readTryOnView } from './try-on.ts'

const PRODUCT = photoDataUrl('quarters.jpg')
/**
 * A PNG, unlike the JPEG product, so a test can tell the drawn picture from the one that was sent.
 */
const DRAWN = photoDataUrl('quarters.png')
const base64Of = (dataUrl: string) => dataUrl.split(',')[1]!

const tryOn = (shop: Actor, changes: Partial<TryOnRequest> = {}) =>
  makeTryOn(shop, { modelId: 'defne', productImage: PRODUCT, kind: 'photo', ...changes })

/** Answers every call with this part, and gives the list of what it was sent. */
async function playProvider(part: object): Promise<string[]> {
  const calls: string[] = []
  const server = createServer((request, response) => {
    void text(request).then((body) => {
      calls.push(body)
      return response.end(JSON.stringify({ candidates: [{ content: { parts: [part] } }] }))
    })
  }).listen(0, '127.0.0.1')
  // Port 0 lets the system choose a free port, which is known only once the server listens. The
  // origin below is built from it.
  await once(server, 'listening')
  vi.stubEnv('GEMINI_PAID_API_KEY', 'key')
  vi.stubEnv('GEMINI_API_ORIGIN', `http://127.0.0.1:${(server.address() as AddressInfo).port}`)
  // Registered inside the helper, so the variables and the server are cleared away after each test
  // that uses it, even a failed one.
  onTestFinished(() => {
    vi.unstubAllEnvs()
    server.close()
  })
  return calls
}

test('without the key, the view and the answer say why', async () => {
  const shop = makeActor()
  expect(readTryOnView(shop).inactiveReason).toBe('bağlantı bekleniyor')
  expect(await tryOn(shop)).toEqual({ ok: false, message: expect.stringContaining('anahtar') })
})

test('a gallery photo is drawn once for a wish, becomes one draft, and outlives it', async () => {
  const calls = await playProvider({ inlineData: { mimeType: 'image/png', data: base64Of(DRAWN) } })
  const shop = makeActor()
  saveCards(shop.workspaceId, [
    { name: 'Şal', photo: await keepCardPhoto(shop.workspaceId, PRODUCT) },
    { name: 'Bere', photo: 'https://example.com/bere.jpg' },
  ])
  // The second card's photo is an outside address with no stored asset, so the gallery leaves it
  // out.
  const { gallery } = readTryOnView(shop)
  expect(gallery).toMatchObject([{ name: 'Şal' }])

  const wish = { productImage: gallery[0]!.photo, wishId: 'wish' }
  // Two requests with one `wishId` run at the same time, and a third follows when they are done.
  // All three must get the same answer from a single call to the provider.
  const [answer, meanwhile] = await Promise.all([tryOn(shop, wish), tryOn(shop, wish)])
  expect([meanwhile, await tryOn(shop, wish)]).toEqual([answer, answer])
  expect(calls).toEqual([expect.stringContaining(base64Of(PRODUCT))])
  if (!answer.ok) throw new Error(answer.message)

  // A job belongs to the shop that ordered it; another shop is told that it was not found.
  await expect(addTryOnDraft(makeActor(), answer.jobId)).rejects.toThrow('bulunamadı')
  const { postId } = await addTryOnDraft(shop, answer.jobId)
  // The second call for the same job must not add another post, which the list below confirms.
  await addTryOnDraft(shop, answer.jobId)
  expect(listPosts(shop.workspaceId)).toMatchObject([{ id: postId }])
  await expect(regenerateCaption(shop, postId)).rejects.toThrow('ürünün adını')
  // Deleting the draft must leave the drawn picture readable, since the answer to the wish still
  // points to it.
  await deletePost(shop, postId)
  expect(await pictureAsDataUrl(shop.workspaceId, answer.resultUrl!)).toBe(DRAWN)
})

test('nothing foreign reaches the provider, and an answer without a picture is told', async () => {
  const calls = await playProvider({ text: 'Sorry.' })
  const shop = makeActor()
  // This photo is really stored, but in another shop's workspace, so its existence alone must not
  // be enough.
  const foreign = await keepCardPhoto(makeActor().workspaceId, PRODUCT)
  const faults: Partial<TryOnRequest>[] = [
    { productImage: foreign },
    { productImage: 'http://127.0.0.1/secret.jpg' },
    { modelId: 'nobody' },
    { kind: 'video' },
  ]
  for (const fault of faults) expect(await tryOn(shop, fault)).toMatchObject({ ok: false })
  // Checked before the valid request at the end, which does reach the provider and gets text in
  // place of a picture.
  expect(calls).toEqual([])
  expect(await tryOn(shop)).toEqual({ ok: false, message: expect.stringContaining('giydirme çıkmadı') })
})
