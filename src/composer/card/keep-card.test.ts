import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { EMPTY_DRAFT } from '#composer/draft/draft.ts'
import { markCardSaved } from '#posts/card-saved.ts'
import type { Post } from '#posts/post.ts'
import { saveProductCard } from '#shopdesk/products/operations.ts'
import { keepCard, noteKnownCard } from './keep-card.ts'

vi.mock('#posts/card-saved.ts')
vi.mock('#shopdesk/products/operations.ts')

test('the post of a product that has its card, with a photo, is offered no other', () => {
  const client = new QueryClient()
  const cards = [
    { name: 'Simit', photo: '/api/media/simit.jpg' },
    { name: 'Kupa', photo: 'https://example.com/kupa.jpg' },
  ]
  client.setQueryData(['product-cards'], cards)
  for (const productName of ['Simit ', 'SİMİT 15 TL', 'Kupa', 'Börek'])
    noteKnownCard(client, { ...EMPTY_DRAFT, productName }, { id: productName } as Post)
  expect(vi.mocked(markCardSaved).mock.calls).toEqual([['Simit '], ['SİMİT 15 TL']])
})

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
  expect(saved).toEqual([null, null, 12])
})
