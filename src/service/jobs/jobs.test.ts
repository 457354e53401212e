import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Refusal } from '#core/operations/refusal.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { defineJob, jobStatus } from './jobs.ts'
import { startJobs, stopJobs } from './runner.ts'

const ayse = makeActor().workspaceId
const ali = makeActor().workspaceId

const MINUTE = 60_000
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * MINUTE)

const work = vi.fn<(input: string) => unknown>()
const job = defineJob<string>('work', ({ input }) => work(input))

beforeEach(() => {
  vi.useFakeTimers()
  work.mockReset().mockImplementation((input) => input.toUpperCase())
  startJobs([job])
})

afterEach(async () => {
  await stopJobs()
  vi.useRealTimers()
})

test('runs once, at its time, and only its owner reads the result', async () => {
  const id = job.start(ayse, 'simit', { dueAt: inMinutes(10) })
  await vi.advanceTimersByTimeAsync(10 * MINUTE - 1)
  expect(jobStatus(ayse, id)).toEqual({ status: 'running' })

  await vi.advanceTimersByTimeAsync(1)
  expect(jobStatus(ayse, id)).toMatchObject({ status: 'completed', result: 'SIMIT' })
  expect(jobStatus(ali, id)).toBeUndefined()
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  expect(work).toHaveBeenCalledOnce()
})

test('what fell due while the service was stopped runs as soon as it is back', async () => {
  job.start(ayse, 'late', { dueAt: inMinutes(1) })
  await stopJobs()
  await vi.advanceTimersByTimeAsync(5 * MINUTE)
  expect(work).not.toHaveBeenCalled()

  startJobs([job])
  await vi.advanceTimersByTimeAsync(0)
  expect(work).toHaveBeenCalledExactlyOnceWith('late')
})

test('can be moved and cancelled by its id, also while it runs', async () => {
  const slow = Promise.withResolvers<void>()
  work.mockReturnValueOnce(slow.promise)
  job.start(ayse, 'first', { id: 'plan' })
  job.start(ayse, 'never', { id: 'other', dueAt: inMinutes(1) })
  await vi.advanceTimersByTimeAsync(0)

  job.cancel(ayse, 'other')
  job.start(ayse, 'moved', { id: 'plan', dueAt: inMinutes(2) })
  slow.resolve()
  await vi.advanceTimersByTimeAsync(3 * MINUTE)
  expect(work.mock.calls).toEqual([['first'], ['moved']])
})

test.each([
  [new Refusal({ tr: 'Olmaz.', en: 'No.' }), 'No.'],
  [new TypeError('secret detail'), 'Something went wrong. Please try again.'],
])('a failure is told in the language asked for: %s', async (error, told) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  work.mockRejectedValue(error)
  const id = job.start(ayse, '', { locale: 'en' })
  await vi.advanceTimersByTimeAsync(0)
  expect(jobStatus(ayse, id)).toMatchObject({ status: 'failed', error: told })
})
