import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { EMPTY_DRAFT } from '#composer/draft/draft.ts'
import { markCardSaved } from '#posts/card-saved.ts'
import type { Post } from '#posts/post.ts'
import { noteKnownCard } from './keep-card.ts'

vi.mock('#posts/card-saved.ts')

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
