import { afterEach, expect, test, vi } from 'vitest'
import { captureBearerToken, getBearerToken, setTokenCapture, writeBearerToken } from './bearer-token.ts'
import { signOutAndRedirect } from './sign-out.ts'

const signOut = vi.hoisted(() => vi.fn())
vi.mock('./auth-client.ts', () => ({ authClient: { signOut } }))

afterEach(() => {
  setTokenCapture(true)
  vi.unstubAllGlobals()
})

test.each([
  ['has ended the session', {}, null],
  ['has failed', { error: { message: 'Down' } }, 'renewed'],
])(
  'a late answer’s token counts only while the session lives: the sign-out %s',
  async (_outcome, answer, kept) => {
    vi.stubGlobal('fetch', async () => Response.json(null))
    vi.spyOn(location, 'replace').mockImplementation(() => {})
    signOut.mockResolvedValue(answer)
    writeBearerToken('first')

    await signOutAndRedirect().catch(() => {})
    captureBearerToken(new Response(null, { headers: { 'set-auth-token': 'renewed' } }))
    expect(getBearerToken()).toBe(kept)
  },
)
