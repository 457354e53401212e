/*
 * Checks that a failed start keeps its `wishId` for the next press, and that a success ends it.
 */
import { expect, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { generateImage } from './generate-image.ts'

/**
 * `vi.mock` is hoisted above the imports, so its factory can only use a `start` that is hoisted
 * too.
 */
const { start } = vi.hoisted(() => ({ start: vi.fn() }))
vi.mock('#posts/operations.ts', () => ({ startImageGenerationJob: start }))
vi.mock('#core/operations/poll-job.ts', () => ({ pollJobResult: async () => ({ dataUrl: 'data:,' }) }))

test('an image is sent for once, and after a lost answer the next press asks for the same one', async () => {
  start.mockRejectedValueOnce(lostAnswer()).mockResolvedValue({ jobId: 'job' })
  await expect(generateImage('simit')).rejects.toThrow('Failed to fetch')
  expect(start).toHaveBeenCalledOnce()
  await generateImage('simit')
  await generateImage('simit')
  // The calls are the failed one, its repeat and a new wish.
  const [lost, again, another] = start.mock.calls.map(([{ data }]) => data.wishId)
  expect([again === lost, another === lost]).toEqual([true, false])
})
