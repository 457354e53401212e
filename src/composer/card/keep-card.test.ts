/*
 * Checks what `keepCard` hands to the mocked `saveProductCard`: nothing for a sample post, and the
 * stock only once the name no longer fits the card that the draft came from.
 */
import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { EMPTY_DRAFT } from '#composer/draft/draft.ts'
import type { Post } from '#posts/post.ts'
import { saveProductCard } from '#shopdesk/products/operations.ts'
import { keepCard } from './keep-card.ts'

vi.mock('#posts/card-saved.ts')
vi.mock('#shopdesk/products/operations.ts')

test('the sample photo becomes no card by itself', async () => {
  await keepCard(new QueryClient(), EMPTY_DRAFT, { isSample: true } as Post)
  expect(saveProductCard).not.toHaveBeenCalled()
})

test('a card that is saved again keeps the stock it has by now, also from a name with a price', async () => {
  const cardForm = { stockCount: { on: true, text: '12' } }
  const fromCard = { id: 'simit', name: 'Simit', topicBrief: '', cardForm }
  const saved = []
  for (const productName of ['Simit', 'Simit 15 TL', 'Börek']) {
    await keepCard(new QueryClient(), { ...EMPTY_DRAFT, productName, cardForm, fromCard }, {} as Post)
    saved.push(vi.mocked(saveProductCard).mock.lastCall![0].data.stockCount)
  }
  // "Simit" and "Simit 15 TL" both count as the card "Simit", so its stock is sent as null.
  // "Börek" is another product and takes the 12 along.
  expect(saved).toEqual([null, null, 12])
})
