/*
 * Renders the handoff on a stubbed location and reads back the address given to `replace`, so the
 * tests can judge host, path and query without a navigation.
 */
import { expect, test, vi } from 'vitest'
import { HOSTS } from '#core/config/hosts.ts'
import { LAST_USER_STORAGE_KEY } from '#core/session/session-call.ts'
import { render } from '#core/testing/render.tsx'
import { SharedSignInHandoff } from './SharedSignInHandoff.tsx'

async function handOn(next?: string): Promise<URL> {
  const replace = vi.fn()
  // A real URL with `replace` added: host and origin still answer as in a browser, while the call
  // is only recorded.
  vi.stubGlobal('location', Object.assign(new URL(`http://${HOSTS.tarvik}/login`), { replace }))
  await render(<SharedSignInHandoff search={{ next }} />)
  const [[address]] = replace.mock.calls as [[string]]
  return new URL(address)
}

test('a foreign address is not handed on: the shared sign-in leads back to the shop desk’s day', async () => {
  const { hostname, pathname, searchParams } = await handOn('https://evil.example')
  expect([hostname, pathname]).toEqual([HOSTS.maker, '/login'])
  expect(searchParams.get('next')).toBe(`http://${HOSTS.tarvik}/bugun`)
})

// The order counts. The first handoff finds no last user in storage and adds the note; the key
// written after it makes the second one leave the note out.
test('the shared sign-in is told of somebody who has signed out, and not of one whose session has ended', async () => {
  expect((await handOn()).searchParams.get('hesap')).toBe('cikis')
  localStorage.setItem(LAST_USER_STORAGE_KEY, 'nermin')
  expect((await handOn()).searchParams.has('hesap')).toBe(false)
})
