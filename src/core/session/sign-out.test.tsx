/*
 * Runs `signOutAndRedirect` against a stubbed auth client and a stubbed server. Each case pairs
 * what the sign-out call gives with the session that the server still reports, because a lost
 * answer is settled by that second reading.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { captureBearerToken, getBearerToken, setTokenCapture, writeBearerToken } from './bearer-token.ts'
import { signOutAndRedirect } from './sign-out.ts'

/**
 * `vi.mock` is moved above the imports, so the function its factory uses has to be hoisted too.
 */
const signOut = vi.hoisted(() => vi.fn())
vi.mock('./auth-client.ts', () => ({ authClient: { signOut } }))

afterEach(() => {
  // A successful sign-out leaves token capture off, which would carry over into the next case.
  setTokenCapture(true)
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const OPEN = { user: { id: 'nermin' } }

test.each([
  ['worked', async () => ({}), null, true],
  ['failed', async () => ({ error: { message: 'Down' } }), OPEN, false],
  ['worked, but its answer was lost', () => Promise.reject(lostAnswer()), null, true],
  ['never arrived', () => Promise.reject(lostAnswer()), OPEN, false],
])('a sign-out that %s', async (_outcome, answer, session, isOut) => {
  vi.stubGlobal('fetch', async () => Response.json(session))
  const leave = vi.spyOn(location, 'replace').mockImplementation(() => {})
  signOut.mockImplementation(answer)
  writeBearerToken('first')

  // Success gives undefined and a failure its text, so the optional call below yields undefined or
  // true.
  const told = await signOutAndRedirect().catch(String)
  expect(told?.includes('hâlâ açık')).toBe(isOut ? undefined : true)
  expect(leave).toHaveBeenCalledTimes(isOut ? 1 : 0)

  captureBearerToken(new Response(null, { headers: { 'set-auth-token': 'renewed' } }))
  expect(getBearerToken(), 'a late token counts only while the session lives').toBe(isOut ? null : 'renewed')
})
