import { useQuery } from '@tanstack/react-query'
import { act } from 'react'
import { expect, test } from 'vitest'
import { sessionStore } from '#core/session/session.ts'
import { render } from '#core/testing/render.tsx'
import { DataCache } from './DataCache.tsx'

async function appears(id: string | null): Promise<void> {
  const blank = {
    displayName: null,
    primaryEmail: null,
    profileImageUrl: null,
    isDevFallback: false,
  } as const
  await act(async () => {
    sessionStore.set({ user: id ? { id, ...blank } : null, isPending: false })
    await new Promise((resolve) => setTimeout(resolve))
  })
}

test.each([
  [['can'], ''],
  [[null, 'can'], ''],
  [[null, 'nermin'], 'Nermin’s orders'],
])('after %j in the tab, what was read for the first person shows as %j', async (people, shown) => {
  const answers = ['Nermin’s orders']
  // Only the first reading is answered: nothing new can hide what is left of it.
  const queryFn = async () => answers.pop() ?? new Promise<string>(() => {})
  const Orders = () => useQuery({ queryKey: ['orders'], queryFn }).data

  await appears('nermin')
  const page = await render(
    <DataCache>
      <Orders />
    </DataCache>,
  )
  await expect.poll(() => appears('nermin').then(() => page.textContent)).toBe('Nermin’s orders')

  for (const id of people) await appears(id)
  expect(page.textContent).toBe(shown)
})
