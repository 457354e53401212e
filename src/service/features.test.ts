/*
 * Checks that one handler module listing an address without a guard makes the whole loading of
 * features fail.
 */
import { expect, test, vi } from 'vitest'
import { loadFeatures } from './features.ts'

vi.mock('./errors/errors.handlers.ts', () => ({
  handlers: { addresses: [{ host: 'sites', method: 'GET', path: '/api/anybody' }] },
}))

test('an address without a guard stops the start', async () => {
  await expect(loadFeatures()).rejects.toThrow('The address GET /api/anybody names no guard.')
})
