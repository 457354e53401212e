import { afterAll, expect, test } from 'vitest'
import { frameOfRoute } from '#app/frames.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { doubleTextSize, pastTheEdge } from './kit/edges.ts'
import { sharedTab } from './kit/journey.ts'
import { PATHS } from './kit/paths.ts'
import { loaded, pageErrors, SMALL_PHONE } from './kit/visitor.ts'

/** An address for each path that has a parameter, or that leads elsewhere without one. */
const SAMPLES: Record<string, string> = {
  '/@{$slug}': '/@tasfirin',
  '/rehber/$slug': '/rehber/instagram-gonderi-boyutlari',
  '/en/guides/$slug': '/en/guides/instagram-post-sizes',
  '/araclar/$slug': '/araclar/instagram-boyut-donusturucu',
  '/en/tools/$slug': '/en/tools/hashtag-generator',
  '/veri-silme': '/veri-silme?code=ornek-silme',
  '/data-deletion': '/data-deletion?code=ornek-silme',
  '/admin': '/admin?bolum=rapor',
  '/davet/$code': '/davet/ABCD2345',
  '/posts/$id': '/posts/sesame-rings-published',
}

const ON_ARDENA = [
  '/mesajlar',
  '/musteriler',
  '/otoyanit',
  '/otomasyon',
  '/kampanyalar',
  '/siparisler',
  '/urunler',
]
/** These are other screens on the other site. */
const ON_BOTH = ['/index', '/bugun', '/connect', '/create', '/chat', '/topluluk']

/** It ends the session that the other screens need; `account.test.ts` opens it. */
const LEFT_OUT = '/oturum-sifirla'

/** Whoever is signed in is led on from these to the day. */
const FOR_STRANGERS = ['/', '/index', '/login']

type Person = 'shop' | 'newcomer' | 'stranger'

/** The bakery is full, and the newcomer's shop empty. Without a session of its own a page shows nothing of either. */
function peopleOf(path: string): Person[] {
  if (FOR_STRANGERS.includes(path)) return ['stranger']
  const isOfShop = frameOfRoute(path) === 'signed-in' || path === '/onboarding'
  return isOfShop ? ['shop', 'newcomer'] : ['shop']
}

const screens = PATHS.filter((path) => path !== LEFT_OUT).flatMap((path) => [
  ...(ON_ARDENA.includes(path) ? [] : [{ path, site: 'pelora' as const }]),
  ...([...ON_ARDENA, ...ON_BOTH].includes(path) ? [{ path, site: 'tarvik' as const }] : []),
])

const app = await startApp()
afterAll(() => app.stop())

/** One tab for each person and site: a browser that has the scripts opens a screen in half the time. */
const tabsOf = (as?: 'shop' | 'newcomer') => {
  const options = { app, as, viewport: SMALL_PHONE, reducedMotion: 'reduce' } as const
  return { pelora: sharedTab(options), tarvik: sharedTab({ ...options, site: 'tarvik' }) }
}
const tabs = { shop: tabsOf('shop'), newcomer: tabsOf('newcomer'), stranger: tabsOf() }

test.each(screens)('$path on $site stands', async ({ path, site }) => {
  const address = SAMPLES[path] ?? path
  expect(address, 'a sample address').not.toContain('$')

  const stands = async (as: Person) => {
    const page = await tabs[as][site](address)
    await page.getByRole('heading', { level: 1 }).first().waitFor({ state: 'attached' })
    await loaded(page)
    const untaken = () => page.evaluate(() => [...(window.__peloraEarly?.keys() ?? [])])
    await expect.poll(untaken, { message: `asked for early, and not by the screen, ${as}` }).toEqual([])
    expect.soft(await accessibilityFaults(page), as).toEqual([])
    expect.soft(await pastTheEdge(page), as).toEqual([])
    await doubleTextSize(page)
    expect.soft(await pastTheEdge(page), `${as}, with large text`).toEqual([])
    expect.soft(pageErrors(page).splice(0), `errors in the console, ${as}`).toEqual([])
  }
  await Promise.all(peopleOf(path).map(stands))
})
