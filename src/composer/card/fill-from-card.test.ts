import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { ownName } from '#composer/draft/draft.ts'
import { withFlags } from '#shopdesk/products/product-card.ts'
import { fillFromLink } from './fill-from-card.ts'

const { listProductCards } = vi.hoisted(() => ({ listProductCards: vi.fn() }))
vi.mock('#shopdesk/products/operations.ts', () => ({ listProductCards }))

test.each([
  ['Simit', '20 TL'],
  ['Poğaça', ''],
])('a linked card that comes late finds %s in the form', async (nameByThen, topicBrief) => {
  const { promise, resolve } = Promise.withResolvers()
  listProductCards.mockReturnValue(promise)
  changeDraft({ ...ownName('Simit'), topicBrief: '' })
  const filled = fillFromLink('simit', new QueryClient())
  changeDraft(ownName(nameByThen))
  resolve([{ id: 'simit', name: 'Simit', photo: '', ...withFlags({ priceTl: 20 }) }])
  await filled
  expect(currentDraft()).toMatchObject({ productName: nameByThen, topicBrief })
})
