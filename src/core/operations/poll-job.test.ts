/*
 * Runs `pollJobResult` against a stubbed global `fetch` that hands out prepared answers in call
 * order, so each attempt of the loop meets a chosen outcome. Zero intervals keep the waits short,
 * and the stub is removed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { pollJobResult } from './poll-job.ts'

const running = () => Response.json({ status: 'queued' })
const refused = () => new Response(null, { status: 500 })
const offline = () => Promise.reject(new TypeError('Failed to fetch'))

function serverAnswers(...answers: (() => Response | Promise<Response>)[]) {
  const fetch = vi.fn()
  for (const answer of answers) fetch.mockImplementationOnce(answer)
  vi.stubGlobal('fetch', fetch)
  return fetch
}

afterEach(() => vi.unstubAllGlobals())

test('waits through failed requests for the result', async () => {
  const fetch = serverAnswers(offline, refused, running, () =>
    Response.json({ status: 'completed', result: 7 }),
  )
  await expect(pollJobResult('a/b?', { intervalMs: 0 })).resolves.toBe(7)
  expect(fetch).toHaveBeenLastCalledWith(
    '/api/jobs/a%2Fb%3F',
    expect.objectContaining({ credentials: 'include' }),
  )
})

// With two attempts, `[offline, refused]` times out because the last answer is a 500, which reads
// as no status, while `[running, offline]` rethrows the network error since it falls on the last
// attempt.
test.each([
  ['Olmadı', [() => Response.json({ status: 'failed', error: 'Olmadı' })]],
  ['İşlem başarısız oldu', [() => Response.json({ status: 'failed', error: '' })]],
  ['İşlem zaman aşımına uğradı', [offline, refused]],
  ['Failed to fetch', [running, offline]],
])('ends with "%s"', async (message, answers) => {
  const fetch = serverAnswers(...answers)
  await expect(pollJobResult('1', { intervalMs: 0, maxAttempts: 2 })).rejects.toThrow(message)
  expect(fetch).toHaveBeenCalledTimes(answers.length)
})
