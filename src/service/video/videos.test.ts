/*
 * Checks what a shop gets for its template videos: the products on offer, the videos listed and
 * the suggested title. Each test makes a shop of its own, so none sees another's cards or videos.
 */
import { expect, test } from 'vitest'
import { saveCards } from '#service/products/cards.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { suggestText } from './video-text.ts'
import { addTemplateVideo, readAiVideoState, readVideoTemplates } from './videos.ts'

test('only cards with a photo are offered, by name', () => {
  const shop = makeActor()
  saveCards(shop.workspaceId, [
    { name: 'Kupa', photo: 'https://example.com/kupa.jpg', priceTl: 90 },
    { name: 'Tabak' },
    { name: 'Çanak', photo: 'https://example.com/canak.jpg' },
  ])
  expect(readVideoTemplates(shop).products).toMatchObject([{ name: 'Çanak' }, { name: 'Kupa', priceTl: 90 }])
})

test('the list holds the newest twenty videos of the own shop', () => {
  const shop = makeActor()
  const member = makeMember(shop)
  // Each video is a millisecond later than the last, so their order has no ties and "Video 1" is
  // the one to drop out.
  for (let count = 1; count <= 21; count++) addTemplateVideo(member, `Video ${count}`, new Date(count))
  const titles = readAiVideoState(shop).videos.map((video) => video.prompt)
  expect([titles.length, titles[0], titles.at(-1)]).toEqual([20, 'Video 21', 'Video 2'])
  expect(readAiVideoState(makeActor()).videos).toEqual([])
})

test('a long name is cut between words, so that the suggestion fits the band', async () => {
  const { title } = await suggestText(makeActor(), 'El yapımı mavi benekli seramik kahve kupası')
  // These four words with their spaces are exactly 22 letters; "seramik" would make it 30.
  expect(title).toBe('El yapımı mavi benekli')
})
