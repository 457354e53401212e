/*
 * Tests the welcome as a person meets it: who sees the sheet, how long a skip holds, and which
 * names reach the server. The server operations are mocked, so the tests read the arguments that
 * saveProfile and savePhone were called with. arrive renders Welcome for one person and answers
 * whether a dialog stands. localStorage is emptied before each test, so a skip carries over only
 * between the arrivals of one test.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { beforeEach, expect, test, vi } from 'vitest'
import { keepIdentity } from '#accounts/identity/kept-identity.ts'
import type { AccountHome, Entitlement } from '#core/session/account.ts'
import { getAccountHome, savePhone, saveProfile } from '#core/session/operations.ts'
import { press, render } from '#core/testing/render.tsx'
import { judgeIdentity } from './judge-identity.ts'
import { WELCOME_TEXTS } from './welcome-texts.ts'
import { Welcome } from './Welcome.tsx'

// Vitest lifts this call above the imports. HOME is read only when getAccountHome is called, by
// which time the constant further down exists.
vi.mock('#core/session/operations.ts', () => ({
  saveProfile: vi.fn(),
  savePhone: vi.fn(),
  // Never settles, so a refetch cannot replace the entitlement that arrive has put into the cache.
  getEntitlement: () => new Promise(() => {}),
  getAccountHome: vi.fn(async () => HOME),
}))
vi.mock('#locale/tour/operations.ts', () => ({ completeProductTour: async () => {} }))
vi.mock('#business/operations.ts', () => ({}))
// This desk has a single feature page, so one press of 'Devam' leads straight to the form.
vi.mock('#core/desk/use-desk.ts', () => ({ useDesk: () => 'tarvik' }))

const NAMES = { nickname: '', fullName: 'Ayla Öztürk', businessName: 'Ayla Atölye' }

const HOME = { ...NAMES, avatarData: 'photo' } as AccountHome

async function arrive(
  id: string,
  entitlement: Partial<Entitlement> = {},
  fullName = NAMES.fullName,
): Promise<boolean> {
  // A new client for each arrival keeps cached answers of the visit before out of this one.
  const client = new QueryClient()
  // An owner is asked by default; a test lays its own entitlement over that.
  client.setQueryData(['entitlement'], { teamRole: 'owner', ...entitlement })
  const user = {
    id,
    primaryEmail: `${id}@example.com`,
    displayName: 'Ayla Google',
    profileImageUrl: null,
    isDevFallback: false,
  } as const
  await render(
    <QueryClientProvider client={client}>
      <Welcome user={user} identity={{ ...NAMES, fullName, avatarData: 'photo', photo: '' }} />
    </QueryClientProvider>,
  )
  return document.querySelector('dialog') !== null
}

beforeEach(() => localStorage.clear())

test('a skip holds for the person who skipped, and for nobody else', async () => {
  expect(await arrive('ayla')).toBe(true)
  await press('Şimdi değil')
  expect(await arrive('ayla')).toBe(false)
  expect(await arrive('can')).toBe(true)
  await press('Şimdi değil')
  expect(await arrive('ayla'), 'also after somebody else has skipped').toBe(false)
})

test.each([{ reviewer: true }, { teamRole: 'member' }])('%j is never asked', async (entitlement) => {
  expect(await arrive('ayla', entitlement)).toBe(false)
})

test('the names and the number of a sign-up are saved unasked, and the photo stays', async () => {
  keepIdentity('elif@example.com', { ...NAMES, nickname: 'elif' }, '0532 111 22 33')
  expect(await arrive('elif')).toBe(false)
  // The photo is not among the kept names. It comes from the profile in HOME, over which the names
  // are laid.
  expect(saveProfile).toHaveBeenCalledExactlyOnceWith({
    data: { ...NAMES, nickname: 'elif', avatarData: 'photo' },
  })
  expect(savePhone).toHaveBeenCalledExactlyOnceWith({ data: { phone: '0532 111 22 33' } })
})

test('the name that came with the account stands in the form, and replaces none that another device gave', async () => {
  await arrive('ayla', {}, '')
  await press('Devam')
  expect(document.querySelector<HTMLInputElement>('[name=fullName]')?.value).toBe('Ayla Google')

  // Another device has given a user name and a new photo in the meantime. Only the full name
  // differs from the identity here ('' against 'Ayla Google'), so only that is sent, and both news
  // survive in the saved data.
  vi.mocked(getAccountHome).mockResolvedValueOnce({ ...HOME, nickname: 'ayla', avatarData: 'new photo' })
  await press(WELCOME_TEXTS.tr.go)
  expect(saveProfile).toHaveBeenLastCalledWith({
    data: { ...NAMES, fullName: 'Ayla Google', nickname: 'ayla', avatarData: 'new photo' },
  })
})

// Each row is laid over names that pass. With two names empty the upper field gets the problem,
// and 'Mail Kargo' is refused under the nickname because the empty user name borrows it.
test.each([
  [{ businessName: '', fullName: '' }, 'businessName', WELCOME_TEXTS.tr.missing],
  [{ businessName: 'Admin' }, 'businessName', 'Bu ad kullanılamaz, başka bir ad seç.'],
  [{ businessName: 'Mail Kargo' }, 'nickname', WELCOME_TEXTS.tr.noNickname],
  [{ nickname: 'a' }, 'nickname', WELCOME_TEXTS.tr.shortNickname],
])('%j is refused under %s', (typed, field, text) => {
  expect(judgeIdentity({ ...NAMES, ...typed }, 'tr').problem).toEqual({ field, text })
})

test('without a user name, the business name is one', async () => {
  await arrive('can')
  await press('Devam')
  await press(WELCOME_TEXTS.tr.go)
  // The form changes no field here, so an empty set of names is sent, and the empty nickname in
  // HOME is filled with the business name during the save.
  expect(saveProfile).toHaveBeenLastCalledWith({ data: { ...HOME, nickname: 'Ayla Atölye' } })
})
