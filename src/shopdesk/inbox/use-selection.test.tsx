/*
 * Runs `useSelection` inside a small screen, `Desk`, which prints the open entry's name and texts
 * and shows the state of the customer query. Each test sets what `listCustomerItems` answers and
 * picks an item in the module's store before it renders.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { Loaded } from '#core/data/Loaded.tsx'
import { press, renderWithData, see } from '#core/testing/render.tsx'
import type { InboxItem } from './inbox.ts'
import { listCustomerItems } from './operations.ts'
import { pickItem, useSelection } from './use-selection.ts'

vi.mock('./operations.ts')
// Nothing is restored from an earlier visit, so the pick in the store decides what opens.
vi.mock('#core/browser/use-left-state.ts', () => ({ useLeftState: () => [undefined, vi.fn()] }))

const messageOf = (senderId: string): InboxItem => ({
  id: senderId,
  channel: 'instagram_dm',
  senderId,
  senderName: senderId,
  text: 'Simit?',
  timestamp: '2026-03-01T10:00:00Z',
  negative: false,
  postTitle: '',
  permalink: '',
})
const LISTED = [messageOf('Ali')]

function Desk({ items = LISTED }: { items?: InboxItem[] }) {
  const { open, written } = useSelection(items)
  return (
    <>
      Açık: {open?.name ?? 'kimse'}, {open?.bubbles.map(({ text }) => text).join(' ')}
      {written && <Loaded query={written} failed="Yüklenemedi." />}
    </>
  )
}

test('whoever was picked and cannot be read gives their place to nobody else', async () => {
  vi.mocked(listCustomerItems)
    .mockRejectedValueOnce(new Error('Down'))
    .mockResolvedValue([messageOf('Elif')])
  // Elif is not in `LISTED`, so only the customer query can supply this entry.
  pickItem(messageOf('Elif'))
  const page = await renderWithData(<Desk />)
  await see('Yüklenemedi.')
  // Ali heads the list and would be opened if a failed read counted as nobody being there.
  expect(page.textContent).toContain('Açık: kimse')
  await press('Yeniden dene')
  await see('Açık: Elif')
})

test('what the inbox leaves out of the open conversation stays in sight until it has been read', async () => {
  const asked = messageOf('Can')
  // `earlier: 1` says that one message is left out, which turns the customer query on.
  const next = { ...asked, id: 'next', text: 'Kaç para?', timestamp: '2026-03-01T10:01:00Z', earlier: 1 }
  function Shop() {
    const [items, setItems] = useState([asked])
    return (
      <>
        <Desk items={items} />
        <button onClick={() => setItems([next])}>Yenile</button>
      </>
    )
  }
  // Never settles, so `Simit?` can only come from the items held before the refresh.
  vi.mocked(listCustomerItems).mockReturnValue(new Promise(() => {}))
  pickItem(asked)
  await renderWithData(<Shop />)
  await press('Yenile')
  await see('Açık: Can, Simit? Kaç para?')
})
