/*
 * Runs one waiting promise against each event that may end it: a finished read, a failed read, a
 * signed-out session or the time limit.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sessionStore } from '#core/session/session.ts'
import { firstAnswer } from './first-answer.ts'

beforeEach(() => {
  vi.useFakeTimers()
  // The session starts as pending, since a settled one without a user would end the wait at once.
  sessionStore.set({ user: null, isPending: true })
})
afterEach(() => vi.useRealTimers())

const read = (client: QueryClient, queryFn: () => Promise<string>) =>
  client.prefetchQuery({ queryKey: ['posts'], queryFn })

test.each<[string, (client: QueryClient) => unknown]>([
  ['a read is answered', (client) => read(client, () => Promise.resolve('posts'))],
  ['a read fails', (client) => read(client, () => Promise.reject(new Error('No connection')))],
  ['nobody is signed in', () => sessionStore.set({ user: null, isPending: false })],
  ['no answer comes', () => vi.advanceTimersByTimeAsync(1500)],
])('the wait ends when %s, and not for a read that is on its way', async (_, happen) => {
  const client = new QueryClient()
  const ended = vi.fn()
  void firstAnswer(client).then(ended)
  // This read never settles, so it stays unfetched and must not end the wait.
  void client.prefetchQuery({ queryKey: ['held'], queryFn: () => new Promise(() => {}) })
  await vi.advanceTimersByTimeAsync(100)
  expect(ended).not.toHaveBeenCalled()

  await happen(client)
  await vi.advanceTimersByTimeAsync(0)
  expect(ended).toHaveBeenCalledOnce()
})
