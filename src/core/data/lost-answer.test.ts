/*
 * Runs `recoverAnswer` over a real `fetchJson` call whose `fetch` always fails, and tells from one
 * string what came of it: 'found' when the look was made, otherwise the message of the error that
 * was thrown on.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { recoverAnswer } from './lost-answer.ts'

afterEach(() => void vi.unstubAllGlobals())

/** Sends a message whose words were sent before, so that a look finds them whatever becomes of this one. */
async function send(atPress: 'online' | 'offline', atFailure: 'online' | 'offline'): Promise<string> {
  // The `fetch` stub changes this same object just before it throws, so the line can differ
  // between the press and the failure.
  const line = { onLine: atPress === 'online' }
  vi.stubGlobal('navigator', line)
  vi.stubGlobal('fetch', async () => {
    line.onLine = atFailure === 'online'
    throw new TypeError('Load failed')
  })
  const call = fetchJson('/reply', { method: 'POST' }).then(() => 'answered')
  return recoverAnswer(call, async () => 'found').catch((error: Error) => error.message)
}

test('a change is looked for when the line broke off during its call, never when the call began offline', async () => {
  // The look would succeed in all four cases, so an error in the last two shows that it was never
  // made.
  expect([
    await send('online', 'online'),
    await send('online', 'offline'),
    await send('offline', 'offline'),
    await send('offline', 'online'),
  ]).toEqual(['found', 'found', 'Failed to fetch', 'Failed to fetch'])
})
