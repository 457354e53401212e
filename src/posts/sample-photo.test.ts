/*
 * Checks that `maySendSample` asks one question at a time, with the question mocked to answer yes.
 */
import { expect, test, vi } from 'vitest'
import { askAboutSample } from './ask-about-sample.ts'
import { maySendSample } from './sample-photo.ts'

vi.mock('./ask-about-sample.ts', () => ({ askAboutSample: vi.fn(async () => true) }))

test('a second press asks nothing more, and a later one does', async () => {
  const sample = { isSample: true }
  // The first call sets its flag before it awaits, so the second is refused.
  expect(await Promise.all([maySendSample(sample), maySendSample(sample)])).toEqual([true, false])
  expect(await maySendSample(sample)).toBe(true)
  expect(askAboutSample).toHaveBeenCalledTimes(2)
})
