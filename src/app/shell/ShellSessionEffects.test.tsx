/*
 * Mounts the component against a fake server and checks what a visit sends, shows and keeps in
 * browser storage. One hoisted object stands behind three mocked operation modules, and the mocked
 * entitlement reads its `onboarded` flag. Completing the tour sets that flag, so the next
 * entitlement read reports an onboarded account. The table case starts from a new account, the
 * other from an onboarded one that walks through the tour.
 */
import { act } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { press, renderWithData, see, until } from '#core/testing/render.tsx'
import { setTourStep } from '#locale/tour/tour-store.ts'
import { ShellSessionEffects } from './ShellSessionEffects.tsx'

/**
 * `vi.mock` is lifted above the imports, so whatever its factories use must come from
 * `vi.hoisted`, or it would not exist yet when they run.
 */
const server = vi.hoisted(() => ({
  onboarded: false,
  completeProductTour: vi.fn(async () => void (server.onboarded = true)),
  claimInviteCode: vi.fn<() => Promise<{ ok: boolean }>>(),
  recordSignupSource: vi.fn(async () => {}),
}))
const told = vi.hoisted(() => vi.fn())

vi.mock('#core/session/operations.ts', () => ({
  getEntitlement: async () => ({ onboarded: server.onboarded }),
}))
vi.mock('#locale/tour/operations.ts', () => server)
vi.mock('#accounts/invites/operations.ts', () => server)
vi.mock('#analytics/operations.ts', () => server)
vi.mock('#ads/operations.ts', () => ({}))
vi.mock('#core/ui/overlay/toast.ts', () => ({ toast: { success: told } }))
vi.mock('./use-path.ts', () => ({ usePath: () => '/bugun' }))

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
  sessionStorage.clear()
  // Clearing the mocks forgets their calls but not this plain field, which a completed tour in an
  // earlier case has left at true.
  server.onboarded = false
})

test.for([
  { outcome: 'accepted', answer: async () => ({ ok: true }), toasts: [['Davet kodu eklendi']], kept: null },
  { outcome: 'refused', answer: async () => ({ ok: false }), toasts: [], kept: null },
  { outcome: 'not answered', answer: () => Promise.reject(lostAnswer()), toasts: [], kept: 'ABCDE' },
])('a new account claims its invite in the first visit: $outcome', async ({ answer, toasts, kept }) => {
  localStorage.setItem('pelora-ref', 'ABCDE')
  server.claimInviteCode.mockImplementation(answer)
  await renderWithData(<ShellSessionEffects />)

  // Nothing in the component waits for the claim, so the test waits for its promise to settle,
  // either way, before it looks at toasts and storage.
  await until(() => expect(server.claimInviteCode.mock.settledResults[0]?.type).toMatch(/fulfilled|rejected/))
  expect(server.claimInviteCode.mock.calls).toEqual([[{ data: { code: 'ABCDE', locale: 'tr' } }]])
  expect(told.mock.calls).toEqual(toasts)
  expect(localStorage.getItem('pelora-ref')).toBe(kept)
  expect(server.completeProductTour).toHaveBeenCalledOnce()
  expect(server.recordSignupSource).toHaveBeenCalledOnce()
})

test('a tour goes back and forth, and its end is told to the server once', async () => {
  server.onboarded = true
  const page = await renderWithData(<ShellSessionEffects />)
  await until(() => expect(server.recordSignupSource).toHaveBeenCalled())
  expect(page.textContent).toBe('')

  act(() => setTourStep('assistant'))
  await see('4/5')
  // From step 4 this goes to 3, back to 4, on to 5, and then ends the tour.
  for (const name of ['Geri', 'İleri', 'İleri', 'Bitti']) await press(name)
  expect(page.textContent).toBe('')
  expect(sessionStorage.getItem('pelora-tour-step')).toBeNull()
  expect(server.completeProductTour).toHaveBeenCalledOnce()
})
