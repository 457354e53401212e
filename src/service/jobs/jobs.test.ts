/*
 * Drives the job runner through its public calls under fake timers: a job is put in the store, a
 * timer wakes the runner, and the outcome is read back from the job's status or from the calls of
 * two shared mocks. Before each test the runner is started with one kind of job, and afterwards it
 * is stopped. Several tests stop it themselves first, to change the list of kinds, move the clock
 * or play a process that died. Time moves only when a test advances or sets it, so limits of
 * minutes can be checked to the millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Refusal } from '#core/operations/refusal.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { defineJob, defineRepeatingJob, type Job, jobStatus } from './jobs.ts'
import { openJobs } from './records.ts'
import { MAX_ATTEMPTS, startJobs, stopJobs } from './runner.ts'
import { dailyAt } from './times.ts'

const ayse = makeActor().workspaceId
const ali = makeActor().workspaceId

const MINUTE = 60_000
/**
 * Reads the clock at the moment of the call, so within a test it counts from the fake time.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * MINUTE)

const work = vi.fn<(input: string) => unknown>()
const givenUp = vi.fn<(job: Job<string>) => void>()
/**
 * The limits replace the usual 5 minutes and 16 at once; with room for two, a third job is enough
 * to show the waiting.
 */
const job = defineJob<string>('work', ({ input }) => work(input), {
  timeLimitMs: 10 * MINUTE,
  atOnce: 2,
  onGivenUp: givenUp,
})
const callsOf = () => work.mock.calls.flat()

beforeEach(() => {
  // Must come before `startJobs`, which sets a timer at once: that timer has to belong to the fake
  // clock.
  vi.useFakeTimers()
  givenUp.mockReset()
  work.mockReset().mockImplementation((input) => input.toUpperCase())
  startJobs([job])
})

afterEach(async () => {
  // Stops while the clock is still fake, so that the runner clears its timer on the clock that
  // made it.
  await stopJobs()
  vi.useRealTimers()
})

test('runs once, at its time, and only its owner reads the result', async () => {
  const id = job.start(ayse, 'simit', { dueAt: inMinutes(10) })
  // The runner sleeps 30 seconds at most, so many rounds pass in this time, and none may begin the
  // job a millisecond early.
  await vi.advanceTimersByTimeAsync(10 * MINUTE - 1)
  // A stored job that still waits for its time is also told as `running`.
  expect(jobStatus(ayse, id)).toEqual({ status: 'running' })

  await vi.advanceTimersByTimeAsync(1)
  expect(jobStatus(ayse, id)).toMatchObject({ status: 'completed', result: 'SIMIT' })
  expect(jobStatus(ali, id)).toBeUndefined()
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  expect(work).toHaveBeenCalledOnce()
})

test('what fell due while the service was stopped runs as soon as it is back', async () => {
  job.start(ayse, 'late', { dueAt: inMinutes(1) })
  // Stopping clears the timer and the list of kinds, so no round comes while the clock moves on
  // past the due time.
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
  // The new record under `plan` has another `run` value. When the first run ends it no longer
  // finds itself current, so it neither removes this record nor stores its own outcome.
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
  // The language is given because a job is started in Turkish by default.
  const id = job.start(ayse, '', { locale: 'en' })
  await vi.advanceTimersByTimeAsync(0)
  expect(jobStatus(ayse, id)).toMatchObject({ status: 'failed', error: told })
})

test('the log says when a job has failed, and for which shop', async () => {
  // Spying on a method that is already spied on gives back the same mock, so calls from an earlier
  // test would count without the reset.
  const log = vi.spyOn(console, 'error').mockReset().mockReturnValue()
  vi.setSystemTime('2026-03-02T08:00:00Z')
  const fault = new TypeError('Cannot read properties of null')
  work.mockRejectedValue(fault)
  job.start(ayse, '')
  await vi.advanceTimersByTimeAsync(0)
  expect(log).toHaveBeenCalledExactlyOnceWith(`2026-03-02T08:00:00.000Z job work, shop ${ayse}\n`, fault)
})

test('only so many of a kind run at once, and one that takes too long makes room', async () => {
  // Two promises that never settle hold both places until the time limit; the third call falls
  // back to the usual implementation.
  work.mockReturnValueOnce(new Promise(() => {})).mockReturnValueOnce(new Promise(() => {}))
  const [first = '', , last = ''] = ['a', 'b', 'c'].map((name) =>
    job.start(ayse, name, { id: name, locale: 'en' }),
  )
  await vi.advanceTimersByTimeAsync(10 * MINUTE - 1)
  expect(callsOf()).toEqual(['a', 'b'])

  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(jobStatus(ayse, first)).toMatchObject({ status: 'failed', error: 'It took too long. Try again.' })
  expect(jobStatus(ayse, last)).toMatchObject({ status: 'completed' })
  expect(givenUp.mock.calls.map(([{ input, signal }]) => [input, signal.aborted])).toEqual([
    ['a', true],
    ['b', true],
  ])
})

test('between two jobs that wait for nothing, the service answers others', async () => {
  const order: string[] = []
  // The job sets its timeout before the runner sets the timer for its next round. So "others after
  // a" comes before "b" only because a round begins one job and leaves the next to a later round.
  work.mockImplementation((name) => {
    order.push(name)
    setTimeout(() => order.push(`others after ${name}`))
  })
  for (const id of ['a', 'b']) job.start(ayse, id, { id })
  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(order).toEqual(['a', 'others after a', 'b', 'others after b'])
})

test('a job that kills the process is given up, and takes no other with it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Without a running service, starting a job only stores it, so both wait for the first turn of
  // the loop.
  await stopJobs()
  const killer = job.start(ayse, 'killer', { id: 'a' })
  const bystander = job.start(ayse, 'bystander', { id: 'b' })
  // In a process that is killed nothing ends.
  work.mockImplementation(() => (givenUp.mock.calls.length ? 'done' : new Promise(() => {})))

  for (let start = 0; start <= MAX_ATTEMPTS; start++) {
    vi.clearAllTimers()
    // A freshly loaded runner has an empty map of running jobs, as a new process would, while the
    // records with their attempts stay.
    vi.resetModules()
    const runner = await import('./runner.ts')
    runner.startJobs([job])
    await vi.advanceTimersByTimeAsync(10)
  }
  // First start: both begin, with one attempt each. Second and third: the killer runs alone,
  // because two jobs with earlier attempts may not run together. Fourth: its attempt would be
  // number 4, above the 3 allowed, so it is given up and the bystander gets its turn.
  expect(callsOf()).toEqual(['killer', 'bystander', 'killer', 'killer', 'bystander'])
  expect([killer, bystander].map((id) => jobStatus(ayse, id)?.status)).toEqual(['failed', 'completed'])
})

test('a repeating job comes again after a failure, and once after a long stop', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const daily = defineRepeatingJob('daily', dailyAt(10), ({ dueAt }) => work(dueAt))
  work.mockRejectedValueOnce(new Error('no'))
  async function runFrom(instant: string, hours: number) {
    await stopJobs()
    vi.setSystemTime(instant)
    startJobs([daily])
    await vi.advanceTimersByTimeAsync(hours * 60 * MINUTE)
  }

  await runFrom('2027-03-01T09:30:00+03:00', 25)
  await runFrom('2027-03-09T08:00:00+03:00', 3)
  // 10:00 in Turkey is 07:00 UTC. The first 25 hours cover the 1st, which fails, and the 2nd. The
  // 3rd is then waiting, runs at once on the 9th, and is followed by the 9th itself; the 4th to
  // the 8th are skipped.
  expect(callsOf()).toEqual(['01', '02', '03', '09'].map((day) => `2027-03-${day}T07:00:00.000Z`))
})

test('a release that gives a repeating job a later hour is followed at once', async () => {
  const at = (hour: number) => [defineRepeatingJob('moved', dailyAt(hour), ({ dueAt }) => work(dueAt))]
  await stopJobs()
  vi.setSystemTime('2027-03-01T09:30:00+03:00')
  startJobs(at(10))
  // Long enough for a round to store the job for 10:00, which the later list must then replace.
  await vi.advanceTimersByTimeAsync(MINUTE)
  await stopJobs()
  startJobs(at(18))
  await vi.advanceTimersByTimeAsync(24 * 60 * MINUTE)
  expect(callsOf()).toEqual(['2027-03-01T15:00:00.000Z'])
})

test.each(['runs', 'is stopped'])(
  'a clock that ran ahead holds up no repeating job, set right while the service %s',
  async (state) => {
    const daily = defineRepeatingJob(`daily-${state}`, dailyAt(10), ({ dueAt }) => work(dueAt))
    await stopJobs()
    vi.setSystemTime('2028-05-01T09:30:00+03:00')
    startJobs([daily])
    await vi.advanceTimersByTimeAsync(60 * MINUTE)
    if (state === 'is stopped') await stopJobs()
    // The record now waits for 2 May 2028. That is neither due within a minute nor the next time
    // by the new clock, so a round replaces it.
    vi.setSystemTime('2027-03-01T09:30:00+03:00')
    if (state === 'is stopped') startJobs([daily])
    await vi.advanceTimersByTimeAsync(60 * MINUTE)
    expect(callsOf()).toEqual(['2028-05-01T07:00:00.000Z', '2027-03-01T07:00:00.000Z'])

    // Clocks are put right by a little all the time.
    vi.setSystemTime('2027-03-01T09:59:50+03:00')
    // Ten seconds before 10:00 again, the next time is reckoned from a minute ahead, 10:00:50, and
    // is therefore tomorrow's. The waiting record already has that time and stays.
    await vi.advanceTimersByTimeAsync(60 * MINUTE)
    expect(work).toHaveBeenCalledTimes(2)
  },
)

test('a failure of the store costs a round, and a job that found no room comes again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const full = Object.assign(new Error('database or disk is full'), { errcode: 13 })
  vi.spyOn(openJobs, 'everyone').mockImplementationOnce(() => {
    throw full
  })
  work.mockRejectedValueOnce(full)
  const id = job.start(ayse, 'simit')
  // This round fails while reading the due jobs, but it had set the timer for the next one
  // beforehand.
  await vi.advanceTimersByTimeAsync(0)
  expect(work).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(MINUTE / 2)
  // A full disk is not recorded as an outcome, so the job is still open and a later round can
  // begin it again.
  expect(jobStatus(ayse, id)).toEqual({ status: 'running' })
  await vi.advanceTimersByTimeAsync(MINUTE / 2)
  expect(jobStatus(ayse, id)).toMatchObject({ status: 'completed', result: 'SIMIT' })
})

test('two kinds of one name stop the start', () => {
  expect(() => startJobs([job, defineJob('work', () => {})])).toThrow('"work" is used by more than one job')
})
