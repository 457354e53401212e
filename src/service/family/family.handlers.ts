import { safeNextUrl } from '#accounts/sign-in/next-url.ts'
import { deskForHost } from '#core/config/desk.ts'
import { PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'

/** What the shared sign-in is told, by the name under which the product's sign-in reads it. */
const HANDED_ON = { next: 'next', lang: 'lang', p: 'provider', hesap: 'hesap' }

/** The product's sign-in, told what this address says. `/register` opens it as the form for a new account. */
function signInFrom({ pathname, searchParams }: URL): string {
  const told = new URLSearchParams()
  for (const [from, to] of Object.entries(HANDED_ON)) {
    const value = searchParams.get(from)
    if (value) told.set(to, value)
  }
  if (pathname.startsWith('/register')) told.set('hesap', 'yeni')
  return told.size > 0 ? `/login?${told}` : '/login'
}

const leadToSignIn = ({ url }: Call) => redirectTo(PRODUCT_ORIGIN + signInFrom(url))

/** The shop desk has no form of its own, and gets its new shopkeeper back from the product's. */
function openAccount({ url }: Call): Response {
  if (deskForHost(url.host) === 'pelora') return redirectTo(signInFrom(url))
  const from = new URL(url)
  const next = safeNextUrl(url.searchParams.get('next')) ?? '/bugun'
  from.searchParams.set('next', new URL(next, SHOP_DESK_ORIGIN).href)
  return redirectTo(PRODUCT_ORIGIN + signInFrom(from))
}

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', '/(login|git|register){/}?', leadToSignIn, { host: 'maker' }),
    openAddress('GET', '/register{/}?', openAccount),
  ],
}
