/*
 * Checks that `withoutCustomers` cuts the full names of message authors out of a JSON prompt. The
 * authors have to be stored before the prompt is cut, and the result is parsed again, so cutting
 * must leave valid JSON.
 */
import { expect, test } from 'vitest'
import { saveCards } from '#service/products/cards.ts'
import { directMessages } from '#service/sandbox/direct-messages.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { withoutCustomers } from './customer-names.ts'

test('the names of those who have written are cut out of whatever a provider is sent', () => {
  const { workspaceId } = makeActor()
  for (const author of ['Ayşe Yılmaz', 'Gül', 'merve_k', 'Butik Pasta'])
    directMessages.put(workspaceId, author, {
      id: author,
      author,
      senderId: author,
      text: 'Merhaba',
      at: '2027-01-01T00:00:00.000Z',
      platform: 'instagram',
      handle: 'tasfirin',
      kind: 'words',
      replies: [],
    })
  saveCards(workspaceId, [{ name: 'Butik Pasta' }])
  // "Gül" stays because only phrases of two or more words are compared, and "Yılmazer" because no
  // letter may follow a name.
  const prompt = JSON.stringify({
    product: 'Butik pasta',
    card: 'AYŞE YILMAZ’ın nişan pastası',
    note: 'Gül buketi\nAyşe Yılmaz arar',
    by: 'Ayşe Yılmazer',
  })
  expect(JSON.parse(withoutCustomers(workspaceId, prompt))).toEqual({
    product: 'Butik pasta',
    card: 'nişan pastası',
    note: 'Gül buketi\narar',
    by: 'Ayşe Yılmazer',
  })
})
