/*
 * Renders the helper strip twice against mocked server calls to pin down when keyword rules may
 * stand in for the server's pick. The first rendering gets an answer of null and then a failed
 * refetch, and must stay empty. The second fails on its first load, and must show the rule that
 * matches the message.
 */
import { expect, test, vi } from 'vitest'
import { fire, renderWithData, see } from '#core/testing/render.tsx'
import { listKeywordRules } from '#shopdesk/auto-replies/operations.ts'
import type { InboxItem } from '#shopdesk/inbox/inbox.ts'
import { getSavedReply, listOrderLinks } from '#shopdesk/inbox/operations.ts'
import { ReplyBoxHelpers } from './ReplyBoxHelpers.tsx'

vi.mock('#shopdesk/auto-replies/operations.ts')
vi.mock('#shopdesk/inbox/operations.ts')
vi.mock('@tanstack/react-router', () => ({ Link: 'a' }))

test('where the server does not say which saved reply fits, the keywords do, but never after it has', async () => {
  const rule = { id: '1', keywords: 'var mı', reply: 'Merhaba, var!', autoSend: false }
  vi.mocked(listKeywordRules).mockResolvedValue({
    rules: [rule],
    otherPrices: [],
    log: [],
    sentToday: 0,
    dailyCap: 50,
  })
  vi.mocked(listOrderLinks).mockResolvedValue([])
  // The order matters: the null is used up by the first load, so the refetch and the second
  // rendering both get the rejection.
  vi.mocked(getSavedReply).mockResolvedValueOnce(null).mockRejectedValue(new Error('Not found'))
  const item = { id: 'gomlek', channel: 'instagram_dm', text: 'Gömlek var mı?' } as InboxItem

  const page = await renderWithData(<ReplyBoxHelpers item={item} onUse={vi.fn()} />)
  await expect.poll(() => listKeywordRules).toHaveBeenCalled()
  // TanStack Query refetches on this event, which brings the second call, the failing one.
  await fire(window, new Event('visibilitychange'))
  await expect.poll(() => getSavedReply).toHaveBeenCalledTimes(2)
  await see('')
  expect(page.textContent).not.toContain('Merhaba, var!')

  await renderWithData(<ReplyBoxHelpers item={item} onUse={vi.fn()} />)
  await see('Merhaba, var!')
})
