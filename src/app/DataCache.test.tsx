/*
 * Checks that what one person read and made leaves the screen when somebody else signs in, and
 * stays when the same person comes back. A small component inside the cache provider shows a
 * query's answer beside a mutation's, and the test steps the session store from person to person.
 */
import { useQuery } from '@tanstack/react-query'
import { act, useEffect, useEffectEvent } from 'react'
import { expect, test } from 'vitest'
import { useLastingChange } from '#core/data/use-lasting-change.ts'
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
  // The timer lets one more turn of the event loop pass inside `act`, so effects and settled
  // promises that follow the change have run before the caller goes on.
  await act(async () => {
    sessionStore.set({ user: id ? { id, ...blank } : null, isPending: false })
    await new Promise((resolve) => setTimeout(resolve))
  })
}

test.each([
  [['can'], ''],
  [[null, 'can'], ''],
  [[null, 'nermin'], 'Nermin’s orders and plan'],
])('after %j in the tab, what was read and made for the first person shows as %j', async (people, shown) => {
  const answers = ['Nermin’s orders']
  // Only the first reading is answered: nothing new can hide what is left of it.
  const queryFn = async () => answers.pop() ?? new Promise<string>(() => {})
  function Desk() {
    const plan = useLastingChange({ mutationKey: ['plan'], mutationFn: async () => ' and plan' })
    const make = useEffectEvent(() => void plan.send())
    useEffect(() => make(), [])
    return [useQuery({ queryKey: ['orders'], queryFn }).data, plan.answer]
  }

  await appears('nermin')
  const page = await render(
    <DataCache>
      <Desk />
    </DataCache>,
  )
  // Each try signs the same person in again, which must not clear anything while both answers are
  // still arriving.
  await expect.poll(() => appears('nermin').then(() => page.textContent)).toBe('Nermin’s orders and plan')

  for (const id of people) await appears(id)
  expect(page.textContent).toBe(shown)
})
