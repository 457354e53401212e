import { expect, test, vi } from 'vitest'
import { HOSTS } from '#core/config/hosts.ts'
import { render } from '#core/testing/render.tsx'
import { SharedSignInHandoff } from './SharedSignInHandoff.tsx'

test('a foreign address is not handed on: the shared sign-in leads back to the shop desk’s day', async () => {
  const replace = vi.fn()
  vi.stubGlobal('location', Object.assign(new URL(`http://${HOSTS.tarvik}/login`), { replace }))
  await render(<SharedSignInHandoff search={{ next: 'https://evil.example' }} />)

  const [[address]] = replace.mock.calls as [[string]]
  const { hostname, pathname, searchParams } = new URL(address)
  expect([hostname, pathname]).toEqual([HOSTS.maker, '/login'])
  expect(searchParams.get('next')).toBe(`http://${HOSTS.tarvik}/bugun`)
})
