/*
 * Checks how `runMediaJob` tells a harmless photo from one that holds the worker, with a pretended
 * worker and faked time.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { runMediaJob } from './client.ts'
import type { JobReply, JobRequest } from './jobs.ts'

/** Begins every photo, and finishes none once it has been given the damaged one. */
class FakeWorker {
  static alive = new Set<FakeWorker>()
  onmessage?: (event: { data: JobReply }) => void
  isHeld = false

  postMessage({ id, input }: JobRequest<'convert'>) {
    FakeWorker.alive.add(this)
    // Once held, the worker also keeps back photos it was given earlier.
    this.isHeld ||= input.name === 'damaged.tif'
    setTimeout(() => this.onmessage?.({ data: { id, type: 'progress', stage: 'decode', pct: 20 } }))
    setTimeout(
      () => this.isHeld || this.onmessage?.({ data: { id, type: 'done', result: input.name } }),
      1000,
    )
  }

  terminate() {
    FakeWorker.alive.delete(this)
  }
}

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('of two photos under way when the worker is held, only the one that holds it is refused', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('window', new EventTarget())
  vi.stubGlobal('Worker', FakeWorker)
  vi.stubGlobal('OffscreenCanvas', {})
  const outcomes = ['good.heic', 'damaged.tif'].map((name) =>
    runMediaJob('convert', { file: new Blob(), name }).catch((error: Error) => error.message),
  )
  // At 60 seconds both have begun, so neither is blamed and each gets a worker of its own. There
  // `good.heic` is done after 1000 ms, while `damaged.tif`, now alone, is refused at the next
  // limit.
  await vi.runAllTimersAsync()
  expect(await Promise.all(outcomes)).toEqual(['good.heic', 'Fotoğraf okunamadı'])
  expect(FakeWorker.alive.size).toBe(0)
})
