/*
 * Checks how drafts made from a product card come by their picture, with the outside fetch
 * answered by the test.
 */
import { expect, test, vi } from 'vitest'
import { fetchOutside } from '#service/http/fetch-outside.ts'
import { saveCards } from '#service/products/cards.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { photo } from '#tests/kit/photos.ts'
import { addCardDraft } from './picture-draft.ts'

vi.mock('#service/http/fetch-outside.ts', { spy: true })

test('the draft of an imported product takes a copy of its photo, or waits for one; neither is read twice', async () => {
  const shop = makeActor()
  const card = { name: 'Kupa', photo: 'https://magazam.example/kupa.jpg' }
  saveCards(shop.workspaceId, [card])
  const draft = (key: string) => addCardDraft(shop, { key, title: 'Kupa', caption: 'Yeni kupa.' }, card)
  // Answers are used up in call order: 'had' gets the photo, 'not had' the error.
  vi.mocked(fetchOutside)
    .mockResolvedValueOnce(new Response(photo('quarters.jpg')))
    .mockRejectedValue(new Error())
  for (const _again of [1, 2]) {
    expect((await draft('had')).processedImage).toMatch(/^\/api\/media\/\w/)
    expect((await draft('not had')).processedImage).toBe('')
  }
  // The second round finds both drafts by their keys, so four calls make two fetches.
  expect(fetchOutside).toHaveBeenCalledTimes(2)
})
