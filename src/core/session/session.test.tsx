import { afterEach, expect, test, vi } from 'vitest'
import { onNextPerson, refreshSession } from './session.ts'

const LAST_USER = 'pelora-last-user'

afterEach(() => vi.unstubAllGlobals())

async function readSessionOf(id: string | null): Promise<void> {
  vi.stubGlobal('fetch', async () => Response.json(id && { user: { id } }))
  await refreshSession()
}

test('a tab tells the others who has signed in, and one with a session of its own does not answer back', async () => {
  await readSessionOf('nermin')
  expect(localStorage.getItem(LAST_USER)).toBe('nermin')

  localStorage.setItem(LAST_USER, 'selin')
  await readSessionOf('nermin')
  expect(localStorage.getItem(LAST_USER)).toBe('selin')
})

test('what one person has typed is forgotten for the next, and not when they come back', async () => {
  const forget = vi.fn()
  onNextPerson(forget)
  for (const id of [null, 'nermin', null, 'nermin']) await readSessionOf(id)
  expect(forget).not.toHaveBeenCalled()
  for (const id of [null, 'selin', 'selin']) await readSessionOf(id)
  expect(forget).toHaveBeenCalledOnce()
})
