/*
 * Checks that readOutsidePhoto fetches an address only if it stands on a card of the asking shop,
 * hands on only real photos, and limits how many one shop reads at once. Each test passes its own
 * `ask` in place of the network.
 */
import { expect, test, vi } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { photo } from '#tests/kit/photos.ts'
import { saveCards } from './cards.ts'
import { readOutsidePhoto } from './outside-photo.ts'

const ADDRESS = 'https://magazam.example/kupa.jpg'

function shopWithCard(name: string) {
  const { workspaceId } = makeActor()
  saveCards(workspaceId, [{ name, photo: ADDRESS }], { waitsFor: null })
  return workspaceId
}

/**
 * The heading claims a page even for a JPEG, so a right type in the result can only come from the
 * bytes.
 */
const answering = (body: BodyInit, status = 200) =>
  vi.fn(async () => new Response(body, { status, headers: { 'content-type': 'text/html' } }))

test("only the photo of a card of one's own shop is asked for", async () => {
  const shop = shopWithCard('Kupa')
  const ask = answering(photo('quarters.jpg'))
  const { bytes, type } = await readOutsidePhoto(shop, ADDRESS, ask)
  expect([type, bytes.equals(photo('quarters.jpg'))]).toEqual(['image/jpeg', true])

  for (const [asker, address] of [
    [shop, 'https://magazam.example/admin'],
    [shop, ''],
    [makeActor().workspaceId, ADDRESS],
  ] as const)
    await expect(readOutsidePhoto(asker, address, ask)).rejects.toMatchObject({ status: 404 })
  // The one call is the good one above: the three refusals came before anything was fetched.
  expect(ask).toHaveBeenCalledTimes(1)
})

// “BMW” begins with the two letters that open a bitmap file.
test.each([
  ['a page', '<!doctype html><h1>Giriş</h1>', 200],
  ['a drawing', '<svg xmlns="http://www.w3.org/2000/svg"/>', 200],
  ['a text', 'BMW yedek parça', 200],
  ['a photo of a failure', photo('quarters.jpg'), 404],
])('%s is not handed on', async (_what, body, status) => {
  await expect(
    readOutsidePhoto(shopWithCard('Kupa'), ADDRESS, answering(body, status)),
  ).rejects.toMatchObject({
    status: 404,
  })
})

test('one shop has a dozen photos read at once, and others read theirs beside it', async () => {
  const shop = shopWithCard('Kupa')
  const { promise: released, resolve: release } = Promise.withResolvers<void>()
  const ask = async () => {
    await released
    return new Response(photo('quarters.jpg'))
  }
  // Each call counts itself before it first waits, so all twelve are under way by the next line.
  const asked = Array.from({ length: 12 }, () => readOutsidePhoto(shop, ADDRESS, ask))
  await expect(readOutsidePhoto(shop, ADDRESS, ask)).rejects.toMatchObject({ status: 429 })
  const other = readOutsidePhoto(shopWithCard('Kupa'), ADDRESS, ask)
  release()
  await Promise.all([...asked, other])
  // Works only if finished and refused readings no longer count.
  await readOutsidePhoto(shop, ADDRESS, ask)
})
