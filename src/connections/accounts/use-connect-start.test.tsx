/*
 * Checks that coming back to the phone app calls `onConnected` only if the account works now and
 * did not before. Each case starts a connection with one list of accounts, swaps in another, and
 * plays the return through the focus manager, which makes the query read the list again.
 */
import { focusManager } from '@tanstack/react-query'
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { createConnectTicket, listConnections } from '#connections/operations.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { press, renderWithData, see, until } from '#core/testing/render.tsx'
import { enterPhoneApp } from '#tests/kit/phone-app.ts'
import { useConnectStart } from './use-connect-start.ts'

vi.mock('#connections/operations.ts', () => ({ createConnectTicket: vi.fn(), listConnections: vi.fn() }))

const x = (needsReconnect: boolean): PlatformConnection => ({
  platform: 'x',
  oauth: true,
  handle: 'simit',
  publishScopes: [],
  needsReconnect,
})

test.for([
  { name: 'connected', before: [], after: [x(false)], told: 1 },
  { name: 'connected again after its permission was lost', before: [x(true)], after: [x(false)], told: 1 },
  { name: 'as it was', before: [x(false)], after: [x(false)], told: 0 },
])('whoever comes back to the phone app with the account $name', async ({ before, after, told }) => {
  const calls = enterPhoneApp()
  const onConnected = vi.fn()
  function Start() {
    const { busy, start } = useConnectStart(onConnected)
    return <button onClick={() => start('x')}>{busy ?? 'Bağla'}</button>
  }
  vi.mocked(createConnectTicket).mockResolvedValue({ ticket: 'one-time' })
  vi.mocked(listConnections).mockResolvedValue(before)
  await renderWithData(<Start />)
  await see('Bağla')
  await press('Bağla')
  expect(calls).toHaveLength(1)
  expect(onConnected).not.toHaveBeenCalled()

  // Swapped only after the press, because the hook compares with the list it had when the start
  // was made.
  vi.mocked(listConnections).mockResolvedValue(after)
  await act(async () => {
    // Going to false first makes the next call a real change of focus, which sets off the refetch.
    focusManager.setFocused(false)
    focusManager.setFocused(true)
  })
  await until(() => expect(onConnected).toHaveBeenCalledTimes(told))
})
