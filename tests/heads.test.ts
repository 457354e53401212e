/*
 * Checks what the server writes into the head of a page for both sites, and how the head changes
 * while a person moves about in the browser. Most tests ask for plain HTML, turn the head into a
 * table of names and values, and compare parts of that table. One group goes over the whole list
 * of indexable paths and follows the addresses of our own sites that the heads mention. The last
 * tests need a real page, because the titles of later navigations come from a script.
 */
import { Window } from 'happy-dom'
import type { Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import type { Desk } from '#core/config/desk.ts'
import { type FamilySite, HOSTS } from '#core/config/hosts.ts'
import { INDEXABLE_PATHS } from '#site/meta/paths.ts'
import type { App } from './kit/app-client.ts'
import { ownApp, sharedApp, visit, visitor } from './kit/journey.ts'
import { open } from './kit/visitor.ts'

const PELORA = 'https://pelora.dovrel.localhost'
const ARDENA = 'https://ardena.dovrel.localhost'
const HERO_PHOTOS = '/samples/borek-360.webp 360w, /samples/borek-720.webp 720w'
const INDEXED = 'index,follow,max-image-preview:large'

/**
 * Parses as new (new Window(…)).DOMParser(): the window exists just for its parser. Stylesheets
 * and scripts named in the markup are not fetched, and each one skipped counts as loaded, so it
 * raises no error.
 */
const parser = new new Window({
  settings: {
    disableCSSFileLoading: true,
    disableJavaScriptFileLoading: true,
    handleDisabledFileLoadingAsSuccess: true,
  },
}).DOMParser()

/** The head as a crawler gets it: each tag under its name, the values of a repeated one joined by a space. */
async function headOf(site: Desk, path: string, app: App = sharedApp) {
  const { status, text } = await app.request(path, { site })
  const { head } = parser.parseFromString(text, 'text/html')
  const tags: Record<string, string> = {}
  for (const element of head.querySelectorAll('title, meta, link, script[type="application/ld+json"]')) {
    // Empty attributes are passed over like missing ones, because find(Boolean) takes the first
    // value with text in it.
    const first = (...names: string[]) => names.map((name) => element.getAttribute(name)).find(Boolean)
    // The order decides the key. An alternate link with hreflang="tr" is filed under tr, and a
    // preload with as="image" under image, before their rel is looked at. Icons have neither and
    // fall to rel, ahead of their type. A title has none of these and goes by its tag name.
    const name = first('hreflang', 'as', 'name', 'property', 'rel', 'type') ?? element.localName
    // The image set comes before href, so a preload that has both is compared by its full list of
    // sizes. Title and structured data have no such attribute and give their text.
    const value = first('content', 'imagesrcset', 'href', 'charset') ?? element.textContent
    // Two icon links, for example, become "/favicon.ico /favicon.svg", in the order of the
    // document.
    tags[name] = name in tags ? `${tags[name]} ${value}` : value
  }
  return { status, tags }
}

/** `undefined` says that the tag must be missing. */
const TELLING_PATHS: [Desk, string, Record<string, string | undefined>][] = [
  [
    'pelora',
    '/',
    {
      title: 'Pelora – Dovrel Works | Instagram Oto Paylaşım',
      description:
        'Dovrel Works Pelora: Instagram oto paylaşım ve çoklu platform. Fotoğraftan Türkçe açıklama, etiket ve takvim; onayın olmadan hiçbir gönderi yayınlanmaz.',
      robots: INDEXED,
      canonical: `${PELORA}/`,
      tr: `${PELORA}/`,
      en: `${PELORA}/en`,
      'x-default': `${PELORA}/`,
      'og:type': 'website',
      'og:locale': 'tr_TR',
      'og:image': `${PELORA}/og.png`,
      icon: '/favicon.ico /favicon.svg',
      manifest: '/manifest.webmanifest',
      image: HERO_PHOTOS,
    },
  ],
  ['pelora', '/en', { image: HERO_PHOTOS }],
  ['tarvik', '/en', { image: undefined }],
  [
    'pelora',
    '/?lang=en',
    {
      title: 'Pelora – Dovrel Works | Social Posts from a Product Photo',
      canonical: `${PELORA}/en`,
      'og:locale': 'en_US',
      'og:locale:alternate': 'tr_TR',
      'og:image:alt': 'Pelora: captions, descriptions and hashtags from a product photo',
    },
  ],
  [
    'tarvik',
    '/?lang=en',
    {
      title: 'Ardena – Dovrel Works | Dükkan günü',
      description:
        'Ardena ile dükkanının gününü tek ekrandan yönet: ürün fotoğrafından açıklama üret, paylaşım takvimini planla, stok otomasyonunu ve esnaf topluluğunu kullan.',
      canonical: `${ARDENA}/`,
      en: `${ARDENA}/en`,
      icon: '/favicon.ico /favicon-tarvik.svg',
      manifest: '/manifest-tarvik.webmanifest',
      'apple-touch-icon': '/apple-touch-icon-tarvik.png',
      image: undefined,
    },
  ],
  [
    'tarvik',
    '/about',
    {
      title: 'About Ardena | Dovrel Works',
      'twitter:title': 'About Ardena | Dovrel Works',
      'og:description':
        "Ardena is Dovrel Works's shop desk for small shops: the day's summary, product cards from photos, a calendar and links to stores such as Shopify and Trendyol.",
      canonical: `${ARDENA}/about`,
      tr: `${ARDENA}/hakkimizda`,
      en: `${ARDENA}/about`,
      'x-default': `${ARDENA}/hakkimizda`,
      'og:site_name': 'Ardena',
      'og:image': `${ARDENA}/og-tarvik.png`,
      'og:image:alt': 'Ardena: the shop day, product posts and stock automation',
    },
  ],
  ['tarvik', '/sss', { title: 'Sık Sorulan Sorular (SSS) | Ardena — Dovrel Works', en: `${ARDENA}/faq` }],
  [
    'tarvik',
    '/indir',
    {
      title: 'Pelora APK İndir: Ücretsiz Android Uygulama | Dovrel Works',
      tr: `${ARDENA}/indir`,
      en: undefined,
    },
  ],
  [
    'pelora',
    '/rehber/?q=hikaye',
    {
      title: 'Sosyal Medya Rehberi: Paylaşım, Etiket, Takvim | Pelora',
      canonical: `${PELORA}/rehber`,
      en: `${PELORA}/en/guides`,
    },
  ],
  [
    'pelora',
    '/rehber/instagram-hashtag-secimi',
    {
      title: 'Instagram Hashtag Seçimi: Doğru Etiketi Bulma | Pelora',
      en: undefined,
      'og:type': 'article',
      'og:image': `${PELORA}/og.png`,
      'og:image:alt': 'Pelora: ürün fotoğrafından Türkçe başlık, açıklama ve etiket',
    },
  ],
  [
    'tarvik',
    '/en/guides/instagram-story-size',
    {
      title: 'Instagram Story Size and Safe Zones Explained | Pelora',
      'apple-mobile-web-app-title': 'Pelora',
      canonical: `${PELORA}/en/guides/instagram-story-size`,
      tr: `${PELORA}/rehber/instagram-hikaye-boyutu`,
      'og:site_name': 'Pelora',
      'og:image': `${PELORA}/og/guides/instagram-story-size.jpg`,
      'og:image:alt': 'Instagram story size: dimensions and safe zones',
      manifest: '/manifest-tarvik.webmanifest',
    },
  ],
  [
    'pelora',
    '/araclar/hashtag-uretici',
    {
      'og:type': 'website',
      'twitter:image': `${PELORA}/og/araclar/hashtag-uretici.jpg`,
      en: `${PELORA}/en/tools/hashtag-generator`,
    },
  ],
  [
    'pelora',
    '/@tasfirin',
    { title: 'Taş Fırın | Pelora', manifest: undefined, 'apple-mobile-web-app-title': undefined },
  ],
  [
    'pelora',
    '/login',
    { title: 'Giriş | Pelora — Dovrel Works', robots: 'noindex,follow', canonical: undefined },
  ],
  [
    'tarvik',
    '/create',
    {
      title: 'Yeni gönderi · Ardena',
      description: 'Pelora. Dovrel Works paylaşım uygulaması.',
      robots: 'noindex,nofollow',
      canonical: undefined,
      tr: undefined,
      'og:title': undefined,
      'application/ld+json': undefined,
    },
  ],
]

test.each(TELLING_PATHS)('the head of %s %s', async (site, path, expected) => {
  const { tags } = await headOf(site, path)
  // Narrows the head to the names in the expectation, so further tags do not matter. A name that
  // is expected as undefined still gets looked up, and fails if the tag is there.
  expect(Object.fromEntries(Object.keys(expected).map((name) => [name, tags[name]]))).toEqual(expected)
})

test.each([
  '/boyle-bir-sayfa-yok',
  '/rehber/instagram-story-size',
  '/en/guides/instagram-hikaye-boyutu',
  '/araclar/Hashtag-Uretici',
  '/en/tools/constructor',
])('%s is not found, and its head says so', async (path) => {
  // The paths are near misses: a guide's name from the other language, capitals in a tool's name,
  // and "constructor", which a plain object inherits and a careless lookup by key would therefore
  // find.
  const { status, tags } = await headOf('tarvik', path)
  expect(status).toBe(404)
  expect(tags).toMatchObject({ title: 'Sayfa bulunamadı (404) | Ardena', robots: 'noindex,follow' })
  // A page that does not exist must not offer an address for search engines to keep.
  expect(tags).not.toHaveProperty('canonical')
})

test("the server's settings reach the head", async () => {
  // Settings are read by the server, so this case needs an app of its own. The canonical address
  // has to be the given origin followed by the path.
  const app = await ownApp({
    GOOGLE_SITE_VERIFICATION: 'abc123',
    ARDENA_ORIGIN: 'https://dukkan.example.com',
  })
  expect((await headOf('tarvik', '/sss', app)).tags).toMatchObject({
    'google-site-verification': 'abc123',
    canonical: 'https://dukkan.example.com/sss',
  })
})

describe.each(['pelora', 'tarvik'] as const)('every public page of %s', (site) => {
  // Keys as headOf files them. The English address is not among them, since some pages, such as
  // /indir, have no English version.
  const NEEDED =
    'title description robots canonical tr x-default og:title og:description og:url og:image og:image:alt twitter:card application/ld+json'

  /** The legal paths lead to the maker's site and have no head here. */
  async function loadHeads() {
    const heads = await Promise.all(
      [...INDEXABLE_PATHS].map(async (path) => ({ path, ...(await headOf(site, path)) })),
    )
    // Other statuses stay in the list, so a page that answers with an error is reported below
    // instead of dropping out.
    return heads.filter(({ status }) => status !== 301)
  }
  let loaded: ReturnType<typeof loadHeads> | undefined
  // Keeps the promise itself, so the second test shares the requests of the first, and either can
  // run alone. Nothing is requested while the tests are still being collected.
  const heads = () => (loaded ??= loadHeads())

  test('has a complete head and a title of its own', async () => {
    const pages = (await heads()).filter(({ path }) => path !== '/index')
    // Without a lower bound, a list that came back empty would pass the loop below unnoticed.
    expect(pages.length).toBeGreaterThan(40)
    for (const { path, status, tags } of pages) {
      // Collecting the missing names reports all gaps of a page at once, and an empty value counts
      // as missing too.
      expect({ status, missing: NEEDED.split(' ').filter((name) => !tags[name]) }, path).toEqual({
        status: 200,
        missing: [],
      })
      // Compares lists of paths, so that a title used twice shows both pages in the failure.
      expect(pages.filter((page) => page.tags.title === tags.title).map((page) => page.path)).toEqual([path])
    }
  })

  test('names only addresses of ours that answer', async () => {
    const manifest = (await headOf(site, '/')).tags.manifest ?? ''
    const texts = (await heads()).flatMap(({ tags }) => Object.values(tags))
    // The manifest names addresses too, such as icons, which no head needs to mention. Its text is
    // searched along with the values of the tags.
    texts.push((await sharedApp.request(manifest, { site })).text)
    // An address must stand at the start or after a space or quote, and ends before a space,
    // quote, ? or #. From "/samples/borek-360.webp 360w, /samples/borek-720.webp 720w" it takes
    // the two paths without the widths. Foreign hosts do not match: what follows their scheme's
    // colon is not a permitted start.
    const addresses = new Set(
      texts.join(' ').match(/(?<=^|[ "])(?:https:\/\/(?:pelora|ardena)\.[a-z.]+)?\/[^ "?#]*/g),
    )
    // Two finds that must be there: if the pattern stopped matching, the check of the answers
    // would otherwise pass with nothing to ask.
    expect([...addresses]).toEqual(
      expect.arrayContaining([`${PELORA}/icon-512.png`, expect.stringMatching(/-192\.png$/)]),
    )

    const answers = await Promise.all(
      [...addresses].map(async (address) => {
        // The base applies to addresses without a host, which belong to the site being read. A
        // full address keeps its own host, so a page of one site may name the other, and that one
        // is then asked.
        const { hostname, pathname } = new URL(address, `https://${HOSTS[site]}`)
        const owner: FamilySite = hostname === HOSTS.tarvik ? 'tarvik' : 'pelora'
        return { address, status: (await sharedApp.request(pathname, { site: owner })).status }
      }),
    )
    // Redirects fail as well, since anything but 200 remains in the list.
    expect(answers.filter(({ status }) => status !== 200)).toEqual([])
  })
})

/** The router follows the history as it follows a link. */
async function navigate(page: Page, path: string, title: string): Promise<void> {
  // The inner path is a parameter because the function runs in the browser, where the variables of
  // the test do not exist.
  await page.evaluate((path) => history.pushState({}, '', path), path)
  await expect.poll(() => page.title()).toBe(title)
}

test("the title follows each navigation, and the first page's description does not stay behind", async () => {
  const page = await visit('/sss', { site: 'tarvik' })
  const described = page
    .locator('head')
    .locator('[rel=canonical], [name=description], [property="og:title"], [type$=json]')
  expect(await page.title()).toBe('Sık Sorulan Sorular (SSS) | Ardena — Dovrel Works')
  // One each: canonical, description, og:title and the structured data.
  await expect.poll(() => described.count()).toBe(4)

  await navigate(page, '/araclar', 'Ücretsiz Sosyal Medya Araçları | Pelora')
  // These tags describe the page that was loaded first. Left in place, they would give /araclar
  // the address and description of /sss.
  await expect.poll(() => described.count()).toBe(0)
  await navigate(page, '/rehber/boyle-bir-rehber-yok', 'Sayfa bulunamadı (404) | Ardena')
  await navigate(page, '/hakkimizda', 'Hakkımızda | Ardena — Dovrel Works')

  // Back leads from /hakkimizda to the guide that does not exist, so the title has to follow the
  // history in this direction too.
  await page.goBack()
  await expect.poll(() => page.title()).toBe('Sayfa bulunamadı (404) | Ardena')
  // After several navigations each of these must still stand in the head once, neither doubled by
  // a new page nor lost with an old one.
  for (const once of ['title', '[name=viewport]', '[rel=stylesheet]', '[rel=manifest]']) {
    await expect.poll(() => page.locator(`head > ${once}`).count(), { message: once }).toBe(1)
  }
})

test('a page is usable before the titles have come, and can be left when they never do', async () => {
  const page = await visitor()
  // The reloads for a missing script are used up; one of them would race with the questions below.
  await page.addInitScript(() => sessionStorage.setItem('pelora-chunk-reload', '2'))
  // The titles for later navigations come from this script. The first page does not need it, as
  // its title is already in the HTML.
  await page.route('**/assets/page-titles-*.js', (route) => route.abort())
  await open(page, '/sss')
  expect(await page.title()).toBe('Sık Sorulan Sorular (SSS) | Pelora — Dovrel Works')
  // Without the titles the page still changes, and the bare name of the site takes the place of
  // the last page's title.
  await navigate(page, '/hakkimizda', 'Pelora')
})
