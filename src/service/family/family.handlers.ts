import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { redirectTo } from '#service/http/answers.ts'

/** What the shared sign-in is told, by the name under which the product's sign-in reads it. */
const HANDED_ON = { next: 'next', lang: 'lang', p: 'provider', hesap: 'hesap' }

function leadToSignIn({ url }: Call): Response {
  const target = new URL('/login', PRODUCT_ORIGIN)
  for (const [from, to] of Object.entries(HANDED_ON)) {
    const value = url.searchParams.get(from)
    if (value) target.searchParams.set(to, value)
  }
  return redirectTo(target)
}

export const handlers: Handlers = {
  addresses: [
    { host: 'maker', method: 'GET', path: '/(login|git|register)', guard: 'open', answer: leadToSignIn },
    {
      host: 'sites',
      method: 'GET',
      path: '/register',
      guard: 'open',
      answer: ({ url }) => redirectTo(`/login${url.search}`),
    },
  ],
}
