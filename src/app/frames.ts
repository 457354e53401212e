export type FrameKind = 'none' | 'public' | 'signed-in'

const WITHOUT_FRAME = [
  '/',
  '/index',
  '/en',
  '/@{$slug}',
  '/login',
  '/onboarding',
  '/oturum-sifirla',
  '/auth/approve-login',
  '/auth/onayla',
  '/davet/$code',
]

const PUBLIC = [
  '/ozellikler',
  '/features',
  '/sss',
  '/faq',
  '/hakkimizda',
  '/about',
  '/iletisim',
  '/contact',
  '/veri-silme',
  '/data-deletion',
  '/demo',
  '/indir',
  '/rehber',
  '/rehber/$slug',
  '/en/guides',
  '/en/guides/$slug',
  '/araclar',
  '/araclar/$slug',
  '/en/tools',
  '/en/tools/$slug',
  '/ui',
]

/** The frame of a route, by its path in the route table. A route that is not listed needs a session. */
export function frameOfRoute(routePath: string): FrameKind {
  const path = routePath.replace(/(.)\/$/, '$1')
  if (WITHOUT_FRAME.includes(path)) return 'none'
  return PUBLIC.includes(path) ? 'public' : 'signed-in'
}
