/*
 * Renders the card with a mocked server answer and checks two things: whether it claims that the
 * texts are written with the shop's own key, and which failure it reports.
 */
import { expect, test, vi } from 'vitest'
import { renderWithData, see } from '#core/testing/render.tsx'
import { getOwnAiKeys } from './operations.ts'
import type { OwnAiKeys } from './own-ai-keys.ts'
import { OwnAiKeysCard } from './OwnAiKeysCard.tsx'

// Vitest lifts this above the imports, so the query of the card calls the mock. The mock has only
// getOwnAiKeys; a test that saves or removes a key has to add those operations.
vi.mock('./operations.ts', () => ({ getOwnAiKeys: vi.fn() }))

const since = '2027-03-01T09:00:00Z'
const WRITES = 'Metinler önce kendi anahtarınla yazılır'

// Each row holds the stored keys, whether the card says that they write, and a part of the failure
// text. Rows without a failure leave the text out; it becomes '', which every string contains.
test.each<[OwnAiKeys, boolean, string?]>([
  [{ failures: {} }, true],
  [{ gemini: 'AIza…WXYZ', failures: {} }, true],
  [
    { gemini: 'AIza…WXYZ', failures: { gemini: { kind: 'key', since } } },
    false,
    '1 Mart gününden beri kabul',
  ],
  [
    { gemini: 'AIza…WXYZ', openrouter: 'sk-o…1234', failures: { openrouter: { kind: 'credit', since } } },
    true,
    'kredisi 1 Mart gününden beri yetmiyor',
  ],
])('it says whether a key writes, and since when one does not (%#)', async (keys, writes, failure = '') => {
  vi.mocked(getOwnAiKeys).mockResolvedValue(keys)
  const page = await renderWithData(<OwnAiKeysCard />)
  // This sentence appears in every loaded state. Waiting for it matters for the row that expects
  // false, which would otherwise pass while the card is still loading.
  await see('Anahtarlar şifreli')
  expect(page.textContent.includes(WRITES)).toBe(writes)
  expect(page.textContent).toContain(failure)
})
