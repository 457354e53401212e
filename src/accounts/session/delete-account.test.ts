/*
 * Checks what `requestDeletion` concludes when neither the deletion nor the session lookup gets an
 * answer.
 */
import { expect, test, vi } from 'vitest'
import { lostAnswer, UnsentCall } from '#core/operations/fetch-json.ts'
import { type Deletion, requestDeletion } from './delete-account.ts'

/**
 * Vitest lifts `vi.mock` above the imports, so the mock function has to be hoisted too, or the
 * factory could not reach it.
 */
const { deleteAccount } = vi.hoisted(() => ({ deleteAccount: vi.fn() }))
vi.mock('./operations.ts', () => ({ deleteAccount }))
// The lookup that would settle a lost answer fails as well, which leaves 'unknown' as the result.
vi.mock('#core/session/session.ts', () => ({ fetchSession: () => Promise.reject(lostAnswer()) }))

// The first and third rows differ in the earlier answer alone: an unsent call proves that the
// account stands only if no previous attempt may have reached the server.
test.for<[string, Error, Deletion | undefined, Deletion['state']]>([
  ['stands when the press never left the device', new UnsentCall(), undefined, 'kept'],
  ['may be gone when the line broke off', lostAnswer(), undefined, 'unknown'],
  ['may still be gone when the next press is offline', new UnsentCall(), { state: 'unknown' }, 'unknown'],
])('without a connection an account %s', async ([, failure, earlier, state]) => {
  deleteAccount.mockRejectedValue(failure)
  expect(await requestDeletion('SİL', earlier)).toMatchObject({ state })
})
